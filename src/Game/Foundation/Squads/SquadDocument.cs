using System.Globalization;
using System.Xml;
using Zorvanta.Game.Foundation.Files;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>The teams and players of one data file, as records to read and as fields to change.</summary>
sealed class SquadDocument(string name)
{
    const string Yes = "Yes";
    const string No = "No";

    readonly EncryptedDataFile file = new(name);
    readonly XmlDocument document = new();

    public string Name => name;

    public bool Load() => file.LoadXMLFromAssest(document, SquadEdits.CarryOver);

    public void Save() => file.Save(document);

    public IEnumerable<(XmlElement Element, Team Team)> Teams()
    {
        foreach (var type in Children(document.DocumentElement))
        foreach (var team in Children(type))
            yield return (team, ToTeam(team, type.GetAttribute("type")));
    }

    public (XmlElement Element, Team Team)? Find(string teamType, string teamId)
    {
        var type = Children(document.DocumentElement).FirstOrDefault(t => t.GetAttribute("type") == teamType);
        var team = Children(type).FirstOrDefault(t => t.GetAttribute("id") == teamId);
        return team == null ? null : (team, ToTeam(team, teamType));
    }

    public static IEnumerable<XmlElement> PlayersOf(XmlElement team) => Children(team["players"]);

    public static XmlElement? PlayerOf(XmlElement team, int id) => PlayersOf(team).FirstOrDefault(p => Number(p.GetAttribute("id")) == id);

    public static List<Player> SquadOf(XmlElement element, Team team) =>
        [.. PlayersOf(element).Select(p => ToPlayer(p, team)).OrderBy(p => p.battingOrder)];

    /// <summary>The fields that a squad screen may change. These don't include id, batting order and skill.</summary>
    public static void Write(XmlElement player, Player changed)
    {
        // Records have names in capitals, so only another name is a change.
        if (changed.name != Word(player, "name").ToUpperInvariant())
            SquadEdits.Set(player, "name", changed.name);
        SquadEdits.Set(player, "captain", changed.isCaptain ? Yes : No);
        SquadEdits.Set(player, "wicketkeeper", changed.isWicketKeeper ? Yes : No);
        SquadEdits.Set(player, "battingstyle", changed.battingStyle);
        SquadEdits.Set(player, "bowlingstyle", changed.bowlingStyle);
        SquadEdits.Set(player, "bowlingtype", changed.bowlingType);
        SquadEdits.Set(player, "faceid", changed.faceId);
        SquadEdits.Set(player, "jerseynum", changed.jerseyNum.ToString(CultureInfo.InvariantCulture));
        SquadEdits.Set(player, "jerseyname", changed.jerseyName);
    }

    /// <summary>Takes a mark ("captain" or "wicketkeeper") from everybody except one player.</summary>
    public static void ClearMark(XmlElement team, string mark, int keptId)
    {
        foreach (var player in PlayersOf(team))
            if (Number(player.GetAttribute("id")) != keptId)
                SquadEdits.Set(player, mark, No);
    }

    /// <summary>Writes ranks and records of the team. Figures are written only where the file has a place for them.</summary>
    public static void Write(XmlElement element, Team team)
    {
        element["battingrank"]?.InnerText = Text(team.battingRank);
        element["bowlingrank"]?.InnerText = Text(team.bowlingRank);
        foreach (var player in team.players)
        {
            if (PlayerOf(element, player.id) is not { } target)
                continue;
            target.SetAttribute("unlocked", player.unlocked ? "True" : "False");
            target["matches_played"]?.InnerText = Text(player.matches_played);
            target["matches_won"]?.InnerText = Text(player.matches_won);
            target["total_runs"]?.InnerText = Text(player.total_runs);
            target["high_score"]?.InnerText = Text(player.high_score);
            target["fours"]?.InnerText = Text(player.fours);
            target["sixers"]?.InnerText = Text(player.sixers);
            target["fifties"]?.InnerText = Text(player.fifties);
            target["hundreds"]?.InnerText = Text(player.hundreds);
            target["avg_strike_rate"]?.InnerText = Text(player.avg_strike_rate);
            target["mom_awards"]?.InnerText = Text(player.mom_awards);
        }
    }

    static Team ToTeam(XmlElement team, string type)
    {
        string id = team.GetAttribute("id");
        string name = Word(team, "name").ToUpperInvariant();
        return new()
        {
            id = id,
            name = name,
            country = name,
            teamType = type,
            flag = ResourcePaths.Flag(type, id),
            battingRank = (int)Number(Word(team, "battingrank")),
            bowlingRank = (int)Number(Word(team, "bowlingrank")),
            players = [],
        };
    }

    static Player ToPlayer(XmlElement player, Team team)
    {
        var read = new Player
        {
            id = (int)Number(player.GetAttribute("id")),
            battingOrder = (int)Number(player.GetAttribute("battingorder")),
            country = team.name,
            name = Word(player, "name").ToUpperInvariant(),
            isCaptain = Word(player, "captain") == Yes,
            isWicketKeeper = Word(player, "wicketkeeper") == Yes,
            battingStyle = Word(player, "battingstyle"),
            bowlingStyle = Word(player, "bowlingstyle"),
            battingSkill = Number(Word(player, "battingskill")),
            bowlingSkill = Number(Word(player, "bowlingskill")),
            bowlingType = Word(player, "bowlingtype"),
            faceId = Word(player, "faceid"),
            jerseyName = Word(player, "jerseyname"),
            jerseyNum = (int)Number(Word(player, "jerseynum")),
            teamType = team.teamType,
            teamId = team.id,
        };
        read.skillSprite = RoleIcon(read);
        return read;
    }

    public static string RoleIcon(Player player) =>
        "sprites/ui_icons/"
        + player switch
        {
            { isWicketKeeper: true } => "ui_wicketkeeper_batsman",
            { battingSkill: >= 50, bowlingSkill: < 50 } => "ui_batsman",
            { battingSkill: >= 50 } => "ui_all_rounder",
            _ => "ui_bowler",
        };

    static IEnumerable<XmlElement> Children(XmlElement? element) => element?.ChildNodes.OfType<XmlElement>() ?? [];

    static string Word(XmlElement element, string child) => element[child]?.InnerText ?? "";

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0;

    static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);
}
