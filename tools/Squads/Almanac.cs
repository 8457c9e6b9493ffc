using System.Text.RegularExpressions;
using System.Xml;

namespace Zorvanta.Tools.Squads;

/// <summary>
/// Reads the pages of the almanac: a page for each type of team, a heading for each team, and its squad as a table in batting
/// order. Everything else on a page is for people.
/// </summary>
static partial class Almanac
{
    /// <summary>The beach has no squads of its own: these seven one-day sides play there.</summary>
    static readonly string[] beachTeams = ["IND", "PAK", "SL", "BAN", "AFG", "NEP", "UAE"];

    /// <summary>How the almanac calls a kind of bowling, with the arm and the type that the game knows.</summary>
    static readonly Dictionary<string, (string Arm, string Type)> bowlingKinds = new()
    {
        ["right fast"] = ("Right", "fast"),
        ["left fast"] = ("Left", "fast"),
        ["right medium"] = ("Right", "medfast"),
        ["left medium"] = ("Left", "medfast"),
        ["off spin"] = ("Right", "offspin"),
        ["leg spin"] = ("Right", "legspin"),
        ["left orthodox"] = ("Left", "offspin"),
        ["left wrist"] = ("Left", "legspin"),
    };

    public static XmlDocument Read(string folder)
    {
        var document = new XmlDocument();
        var groups = document.AppendChild(document.CreateElement("groups"))!;
        foreach (
            string page in Directory.GetFiles(folder, "*.md").Where(f => Path.GetFileName(f) != "README.md").Order(StringComparer.Ordinal)
        )
            ReadPage(page, groups);

        var beach = Add(groups, "teams", ("type", "BEACH"));
        foreach (string id in beachTeams)
            beach.AppendChild(groups.SelectSingleNode($"teams[@type='ODI']/team[@id='{id}']")!.CloneNode(deep: true));
        return document;
    }

    static void ReadPage(string page, XmlNode groups)
    {
        XmlElement? type = null;
        XmlElement? team = null;
        XmlElement? players = null;
        int number = 0;
        foreach (string line in File.ReadLines(page))
        {
            number++;
            if (Heading().Match(line) is { Success: true } heading)
            {
                string code = heading.Groups["code"].Value;
                string name = heading.Groups["name"].Value;
                if (heading.Groups["level"].Value == "#")
                    type = Add(groups, "teams", ("type", code));
                else
                {
                    team = Add(type ?? throw Wrong("a team before the type of its page"), "team", ("id", code));
                    Add(team, "name", name);
                    players = null;
                }
            }
            else if (Ranks().Match(line) is { Success: true } ranks && team != null)
            {
                Add(team, "battingrank", ranks.Groups[1].Value);
                Add(team, "bowlingrank", ranks.Groups[2].Value);
            }
            else if (line.StartsWith("| Id ", StringComparison.Ordinal))
                players = Add(team ?? throw Wrong("a squad without a team"), "players");
            else if (!line.StartsWith('|'))
                players = null;
            else if (players != null && !line.StartsWith("|-", StringComparison.Ordinal))
                ReadPlayer([.. line.Trim('|').Split('|').Select(cell => cell.Trim())], players, Wrong);
        }

        FormatException Wrong(string what) => new($"{page}({number}): error : {what}");
    }

    static void ReadPlayer(string[] row, XmlElement players, Func<string, Exception> wrong)
    {
        if (row is not [var id, var name, var bats, var bowls, var battingSkill, var bowlingSkill, var shirt, var number, var face])
            throw wrong("a player has nine columns");
        if (bats is not ("left" or "right"))
            throw wrong($"nobody bats \"{bats}\"");
        if (!bowlingKinds.TryGetValue(bowls, out var kind))
            throw wrong($"nobody bowls \"{bowls}\"");
        foreach (string figure in new[] { id, battingSkill, bowlingSkill, number })
            if (!int.TryParse(figure, out _))
                throw wrong($"\"{figure}\" is no number");

        var player = Add(players, "player", ("id", id), ("battingorder", $"{players.ChildNodes.Count + 1}"));
        Add(player, "name", Marks().Replace(name, ""));
        Add(player, "captain", name.Contains("(c)") ? "Yes" : "No");
        Add(player, "wicketkeeper", name.Contains("(wk)") ? "Yes" : "No");
        Add(player, "battingstyle", bats == "left" ? "Left" : "Right");
        Add(player, "bowlingstyle", kind.Arm);
        Add(player, "battingskill", battingSkill);
        Add(player, "bowlingskill", bowlingSkill);
        Add(player, "bowlingtype", kind.Type);
        Add(player, "faceid", face);
        Add(player, "jerseynum", number);
        Add(player, "jerseyname", shirt);
    }

    static XmlElement Add(XmlNode parent, string name, params (string Name, string Value)[] attributes)
    {
        var element = parent.OwnerDocument!.CreateElement(name);
        foreach (var attribute in attributes)
            element.SetAttribute(attribute.Name, attribute.Value);
        parent.AppendChild(element);
        return element;
    }

    static void Add(XmlNode parent, string name, string text) => Add(parent, name).InnerText = text;

    [GeneratedRegex("^(?<level>##?) (?<code>[A-Z0-9]+): (?<name>.+)$")]
    private static partial Regex Heading();

    [GeneratedRegex(@"^Batting (\d+), bowling (\d+)\.$")]
    private static partial Regex Ranks();

    [GeneratedRegex(@" \((c|wk)\)")]
    private static partial Regex Marks();
}
