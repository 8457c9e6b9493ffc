/*
 * Reads and edits one XML team file, chosen in the constructor by the stored match format. Load
 * gives the document from the file or, if that can't be read, builds it from the squads of
 * XMLGamePlayers. SquadOf turns a team's elements into cricketers, and SaveEditedPlayerInfo
 * changes the elements and writes the whole document back. The document isn't kept between calls,
 * so each of them loads it anew.
 */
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

    /// <summary>
    /// The format is read only here, so a reader keeps its file if the format changes later.
    /// Formats other than the three listed use the quick match file.
    /// </summary>
    public XMLPlayersReader(Host host)
    {
        this.host = host;
        squads = host.Scenes.Require<XMLGamePlayers>();
        (TeamType, file) = files.GetValueOrDefault(MatchSetup.FormatIn(host.Preferences), files[GameData.QUICK_MATCH]);
    }

    public string TeamType { get; }

    /// <summary>
    /// The names and ids come from the game's squads, not from the edited file.
    /// </summary>
    public List<XMLGamePlayers.Team> Teams => squads.GetTeamsFromTeamType(TeamType);

    public List<XMLGamePlayers.Player> SquadOf(string teamId) =>
        [.. CricketersOf(Load(), teamId).Select(cricketer => Read(cricketer, teamId))];

    /// <summary>If the cricketer is made captain or keeper, the others in his team lose that duty.</summary>
    public void SaveEditedPlayerInfo(XMLGamePlayers.Player edited)
    {
        var document = Load();
        foreach (var cricketer in CricketersOf(document, edited.teamId))
        {
            if (Number(cricketer.Attribute("id")?.Value) == edited.id)
            {
                Write(cricketer, edited);
                // Without this he would lose the duty he has just been given.
                continue;
            }
            if (edited.isCaptain)
                cricketer.SetElementValue("captain", No);
            if (edited.isWicketKeeper)
                cricketer.SetElementValue("wicketkeeper", No);
        }
        host.Data.Write(file, Encoding.UTF8.GetBytes(document.ToString()));
    }

    /// <summary>
    /// The copy of the squads exists only in memory until an edit writes it.
    /// </summary>
    XElement Load()
    {
        var local = new XmlDocument();
        return new EncryptedDataFile(file).Read(local)
            ? XElement.Parse(local.DocumentElement!.OuterXml)
            : new XElement("teams", Teams.Select(ToElement));
    }

    XElement ToElement(XMLGamePlayers.Team team) =>
        new(
            "team",
            new XAttribute("id", team.id),
            new XElement("name", team.name),
            new XElement("players", squads.LoadTeamSquadFromTeamType(TeamType, team.id).Select(ToElement))
        );

    static XElement ToElement(XMLGamePlayers.Player cricketer, int index)
    {
        // Ids count from 1 in squad order: the third cricketer gets 3, by which
        // SaveEditedPlayerInfo later finds him.
        var element = new XElement("player", new XAttribute("id", index + 1));
        Write(element, cricketer);
        element.Add(new XElement("battingskill", cricketer.battingSkill), new XElement("bowlingskill", cricketer.bowlingSkill));
        return element;
    }

    /// <summary>
    /// An unknown team gives an empty sequence.
    /// </summary>
    static IEnumerable<XElement> CricketersOf(XElement document, string teamId) =>
        document.Elements("team").Where(team => team.Attribute("id")?.Value == teamId).Elements("players").Elements();

    /// <summary>
    /// Serves new and existing elements, because SetElementValue adds a missing child and replaces
    /// a present one. The skills are left out, so an edit keeps the stored ones.
    /// </summary>
    static void Write(XElement element, XMLGamePlayers.Player cricketer)
    {
        element.SetElementValue("name", cricketer.name);
        element.SetElementValue("captain", cricketer.isCaptain ? Yes : No);
        element.SetElementValue("wicketkeeper", cricketer.isWicketKeeper ? Yes : No);
        element.SetElementValue("battingstyle", cricketer.battingStyle);
        element.SetElementValue("bowlingstyle", cricketer.bowlingStyle);
        element.SetElementValue("bowlingtype", cricketer.bowlingType);
    }

    XMLGamePlayers.Player Read(XElement element, string teamId)
    {
        string TextOf(string name) => element.Element(name)?.Value ?? "";
        var cricketer = new XMLGamePlayers.Player
        {
            id = Number(element.Attribute("id")?.Value),
            name = TextOf("name").ToUpperInvariant(),
            isCaptain = TextOf("captain") == Yes,
            isWicketKeeper = TextOf("wicketkeeper") == Yes,
            battingStyle = TextOf("battingstyle"),
            bowlingStyle = TextOf("bowlingstyle"),
            battingSkill = Number(TextOf("battingskill")),
            bowlingSkill = Number(TextOf("bowlingskill")),
            bowlingType = TextOf("bowlingtype"),
            teamType = TeamType,
            teamId = teamId,
        };
        // The sprite is worked out from the finished record and is not in the file.
        return cricketer with { skillSprite = SquadDocument.RoleSprite(cricketer) };
    }

    /// <summary>
    /// Missing or unreadable text counts as 0.
    /// </summary>
    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
