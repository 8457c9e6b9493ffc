/*
 * Reads a squad file into an XML tree and turns its elements into Team and Player records. Load
 * must come first, because until then the tree has no root and the lookups find nothing. Teams and
 * Find return the element next to its record, and SquadOf reads the players separately. The
 * records are copies, so a change reaches the tree only through the Write methods or ClearMark,
 * and the file only through Save.
 */
using System.Globalization;
using System.Xml;
using Zorvanta.Game.Foundation.Files;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>The teams and cricketers of one data file, as records to read and as fields to change.</summary>
sealed class SquadDocument(string name)
{
    /// <summary>
    /// SquadEdits.CarryOver compares and writes the same two words as literals, so they must change
    /// together.
    /// </summary>
    const string Yes = "Yes";
    const string No = "No";

    readonly EncryptedDataFile file = new(name);
    readonly XmlDocument document = new();

    public string Name => name;

    public bool Load() => file.LoadXMLFromAssest(document, SquadEdits.CarryOver);

    public void Save() => file.Save(document);

    /// <summary>
    /// The root's children are team types and their children are teams. The walk is lazy, so don't
    /// add or remove elements while it runs.
    /// </summary>
    public IEnumerable<(XmlElement Element, Team Team)> Teams()
    {
        foreach (var type in Children(document.DocumentElement))
        foreach (var team in Children(type))
            yield return (team, ToTeam(team, type.GetAttribute("type")));
    }

    /// <summary>
    /// An id is looked up only within its type. An unknown type has no children, so it ends in null
    /// just like an unknown id.
    /// </summary>
    public (XmlElement Element, Team Team)? Find(string teamType, string teamId)
    {
        var type = Children(document.DocumentElement).FirstOrDefault(t => t.GetAttribute("type") == teamType);
        var team = Children(type).FirstOrDefault(t => t.GetAttribute("id") == teamId);
        return team == null ? null : (team, ToTeam(team, teamType));
    }

    public static IEnumerable<XmlElement> CricketersOf(XmlElement team) => Children(team["players"]);

    public XmlElement? FindCricketer(string teamType, string teamId, int id) =>
        Find(teamType, teamId) is (var team, _) ? FindCricketer(team, id) : null;

    /// <summary>
    /// Ids are compared as numbers, so "07" matches 7. A missing or unreadable id counts as 0.
    /// </summary>
    public static XmlElement? FindCricketer(XmlElement team, int id) =>
        CricketersOf(team).FirstOrDefault(c => Number(c.GetAttribute("id")) == id);

    /// <summary>
    /// Cricketers with the same batting order stay in file order, and one without a readable order
    /// counts as 0 and comes before those from 1 up.
    /// </summary>
    public static List<Player> SquadOf(XmlElement element, Team team) =>
        [.. CricketersOf(element).Select(c => ToPlayer(c, team)).OrderBy(c => c.battingOrder)];

    /// <summary>The fields that a squad screen may change. These don't include id, batting order and skill.</summary>
    public static void Write(XmlElement cricketer, Player changed)
    {
        // A record has its name in capitals, unlike the file. That alone is no change.
        if (changed.name != TextOf(cricketer, "name").ToUpperInvariant())
            SquadEdits.Set(cricketer, "name", changed.name);
        // Set skips a field that is missing or already has this text, and marks the others as
        // edited so that CarryOver can find them. It compares text: a jersey number stored as "07"
        // is read as 7, and so is rewritten as "7" and marked.
        SquadEdits.Set(cricketer, "captain", changed.isCaptain ? Yes : No);
        SquadEdits.Set(cricketer, "wicketkeeper", changed.isWicketKeeper ? Yes : No);
        SquadEdits.Set(cricketer, "battingstyle", changed.battingStyle);
        SquadEdits.Set(cricketer, "bowlingstyle", changed.bowlingStyle);
        SquadEdits.Set(cricketer, "bowlingtype", changed.bowlingType);
        SquadEdits.Set(cricketer, "faceid", changed.faceId);
        SquadEdits.Set(cricketer, "jerseynum", changed.jerseyNum.ToString(CultureInfo.InvariantCulture));
        SquadEdits.Set(cricketer, "jerseyname", changed.jerseyName);
    }

    /// <summary>Takes a mark ("captain" or "wicketkeeper") from everybody in a team except one cricketer.</summary>
    public static void ClearMark(XmlElement team, string mark, int keptId)
    {
        // The kept cricketer isn't given the mark here, only spared from losing it.
        foreach (var cricketer in CricketersOf(team))
            if (Number(cricketer.GetAttribute("id")) != keptId)
                SquadEdits.Set(cricketer, mark, No);
    }

    /// <summary>Writes ranks and records of the team. Figures are written only where the file has a place for them.</summary>
    public static void Write(XmlElement element, Team team)
    {
        // Ranks and figures bypass SquadEdits.Set, so they get no edited mark and CarryOver
        // doesn't copy them.
        element["battingrank"]?.InnerText = Text(team.battingRank);
        element["bowlingrank"]?.InnerText = Text(team.bowlingRank);
        foreach (var cricketer in team.players)
        {
            // A player whom the file doesn't have is skipped, never added.
            if (FindCricketer(element, cricketer.id) is not { } target)
                continue;
            // Unlike the figures below, this attribute is created if it is missing.
            target.SetAttribute("unlocked", cricketer.unlocked ? "True" : "False");
            target["matches_played"]?.InnerText = Text(cricketer.matches_played);
            target["matches_won"]?.InnerText = Text(cricketer.matches_won);
            target["total_runs"]?.InnerText = Text(cricketer.total_runs);
            target["high_score"]?.InnerText = Text(cricketer.high_score);
            target["fours"]?.InnerText = Text(cricketer.fours);
            target["sixers"]?.InnerText = Text(cricketer.sixers);
            target["fifties"]?.InnerText = Text(cricketer.fifties);
            target["hundreds"]?.InnerText = Text(cricketer.hundreds);
            target["avg_strike_rate"]?.InnerText = Text(cricketer.avg_strike_rate);
            target["mom_awards"]?.InnerText = Text(cricketer.mom_awards);
        }
    }

    /// <summary>
    /// The players list starts empty, and a caller that needs it fills it from SquadOf. A rank
    /// loses its fraction, so "87.9" becomes 87.
    /// </summary>
    static Team ToTeam(XmlElement team, string type)
    {
        string id = team.GetAttribute("id");
        string name = TextOf(team, "name").ToUpperInvariant();
        return new()
        {
            id = id,
            name = name,
            country = name,
            teamType = type,
            flag = ResourcePaths.Flag(type, id),
            battingRank = (int)Number(TextOf(team, "battingrank")),
            bowlingRank = (int)Number(TextOf(team, "bowlingrank")),
            players = [],
        };
    }

    /// <summary>
    /// The unlocked flag and the match figures aren't read here. Fill them in before passing such a
    /// player to the team's Write, which would otherwise replace the file's values with the
    /// record's initial ones.
    /// </summary>
    static Player ToPlayer(XmlElement cricketer, Team team)
    {
        var read = new Player
        {
            id = (int)Number(cricketer.GetAttribute("id")),
            battingOrder = (int)Number(cricketer.GetAttribute("battingorder")),
            country = team.name,
            name = TextOf(cricketer, "name").ToUpperInvariant(),
            isCaptain = TextOf(cricketer, "captain") == Yes,
            isWicketKeeper = TextOf(cricketer, "wicketkeeper") == Yes,
            battingStyle = TextOf(cricketer, "battingstyle"),
            bowlingStyle = TextOf(cricketer, "bowlingstyle"),
            battingSkill = Number(TextOf(cricketer, "battingskill")),
            bowlingSkill = Number(TextOf(cricketer, "bowlingskill")),
            bowlingType = TextOf(cricketer, "bowlingtype"),
            faceId = TextOf(cricketer, "faceid"),
            jerseyName = TextOf(cricketer, "jerseyname"),
            jerseyNum = (int)Number(TextOf(cricketer, "jerseynum")),
            teamType = team.teamType,
            teamId = team.id,
        };
        // Needs the keeper mark and both skills, so it comes after they are read. It doesn't
        // follow later changes to the record.
        read.skillSprite = RoleSprite(read);
        return read;
    }

    /// <summary>
    /// The order of the cases matters: a keeper is shown as one whatever his skills, and the third
    /// case means all-rounder only because the second has taken those with weak bowling. Somebody
    /// below Skilled in both is shown as a bowler.
    /// </summary>
    public static string RoleSprite(Player cricketer) =>
        "sprites/ui_icons/"
        + cricketer switch
        {
            { isWicketKeeper: true } => "ui_wicketkeeper_batsman",
            { battingSkill: >= Player.Skilled, bowlingSkill: < Player.Skilled } => "ui_batsman",
            { battingSkill: >= Player.Skilled } => "ui_all_rounder",
            _ => "ui_bowler",
        };

    /// <summary>
    /// OfType passes over whitespace and comments between the elements, and a missing parent counts
    /// as one without children.
    /// </summary>
    static IEnumerable<XmlElement> Children(XmlElement? element) => element?.ChildNodes.OfType<XmlElement>() ?? [];

    static string TextOf(XmlElement element, string child) => element[child]?.InnerText ?? "";

    /// <summary>
    /// Text and Number both use the invariant culture, so 72.5 is written and read with a dot
    /// whatever the device's language. Empty or unreadable text gives 0 instead of an exception.
    /// </summary>
    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0;

    static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);
}
