using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>
/// The team files of the older screens, one for each of three match formats. They begin as copies of the game's squads, and edits change
/// only the copies.
/// </summary>
sealed class XMLPlayersReader
{
    const string Yes = "Yes";
    const string No = "No";

    static readonly Dictionary<int, (string TeamType, string File)> files = new()
    {
        [GameData.QUICK_MATCH] = ("ODI", "odi_teams"),
        [GameData.TEST] = ("TEST", "test_teams"),
        [GameData.PLC] = ("PLC", "ipl_teams"),
    };

    readonly Host host;
    readonly XMLGamePlayers squads;
    readonly string file;

    public XMLPlayersReader(Host host)
    {
        this.host = host;
        squads = host.Scenes.Require<XMLGamePlayers>();
        (TeamType, file) = files.GetValueOrDefault(MatchSetup.FormatIn(host.Preferences), files[GameData.QUICK_MATCH]);
    }

    public string TeamType { get; }

    public List<XMLGamePlayers.Team> Teams => squads.GetTeamsFromTeamType(TeamType);

    public List<XMLGamePlayers.Player> SquadOf(string teamId) => [.. PlayersOf(Load(), teamId).Select(player => Read(player, teamId))];

    /// <summary>If the player is made captain or keeper, the others in his team lose that duty.</summary>
    public void SaveEditedPlayerInfo(XMLGamePlayers.Player edited)
    {
        var document = Load();
        foreach (var player in PlayersOf(document, edited.teamId))
        {
            if (Number(player.Attribute("id")?.Value) == edited.id)
            {
                Write(player, edited);
                continue;
            }
            if (edited.isCaptain)
                player.SetElementValue("captain", No);
            if (edited.isWicketKeeper)
                player.SetElementValue("wicketkeeper", No);
        }
        host.Data.Write(file, Encoding.UTF8.GetBytes(document.ToString()));
    }

    XElement Load()
    {
        var local = new XmlDocument();
        return new EncryptedDataFile(file).Read(local)
            ? XElement.Parse(local.DocumentElement!.OuterXml)
            : new XElement("teams", Teams.Select(Shipped));
    }

    XElement Shipped(XMLGamePlayers.Team team) =>
        new(
            "team",
            new XAttribute("id", team.id),
            new XElement("name", team.name),
            new XElement("players", squads.LoadTeamSquadFromTeamType(TeamType, team.id).Select(Shipped))
        );

    static XElement Shipped(XMLGamePlayers.Player player, int index)
    {
        var element = new XElement("player", new XAttribute("id", index + 1));
        Write(element, player);
        element.Add(new XElement("battingskill", player.battingSkill), new XElement("bowlingskill", player.bowlingSkill));
        return element;
    }

    static IEnumerable<XElement> PlayersOf(XElement document, string teamId) =>
        document.Elements("team").Where(team => team.Attribute("id")?.Value == teamId).Elements("players").Elements();

    static void Write(XElement element, XMLGamePlayers.Player player)
    {
        element.SetElementValue("name", player.name);
        element.SetElementValue("captain", player.isCaptain ? Yes : No);
        element.SetElementValue("wicketkeeper", player.isWicketKeeper ? Yes : No);
        element.SetElementValue("battingstyle", player.battingStyle);
        element.SetElementValue("bowlingstyle", player.bowlingStyle);
        element.SetElementValue("bowlingtype", player.bowlingType);
    }

    XMLGamePlayers.Player Read(XElement element, string teamId)
    {
        string Word(string name) => element.Element(name)?.Value ?? "";
        var player = new XMLGamePlayers.Player
        {
            id = Number(element.Attribute("id")?.Value),
            name = Word("name").ToUpperInvariant(),
            isCaptain = Word("captain") == Yes,
            isWicketKeeper = Word("wicketkeeper") == Yes,
            battingStyle = Word("battingstyle"),
            bowlingStyle = Word("bowlingstyle"),
            battingSkill = Number(Word("battingskill")),
            bowlingSkill = Number(Word("bowlingskill")),
            bowlingType = Word("bowlingtype"),
            teamType = TeamType,
            teamId = teamId,
        };
        return player with { skillSprite = SquadDocument.RoleIcon(player) };
    }

    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
