using System.Globalization;
using System.Xml;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>
/// The player's own changes to squads. They are marked in the file, so that they can be brought over into its next edition.
/// </summary>
static class SquadEdits
{
    const string Mark = "edited";
    const string Order = "battingorder";

    /// <summary>Changes one field of a player, and marks it if the value is new.</summary>
    public static void Set(XmlElement player, string field, string value)
    {
        if (player[field] is not { } element || element.InnerText == value)
            return;
        element.InnerText = value;
        element.SetAttribute(Mark, "True");
    }

    public static void SetOrder(XmlElement player, int order)
    {
        player.SetAttribute(Order, order.ToString(CultureInfo.InvariantCulture));
        player.SetAttribute(Mark, "True");
    }

    /// <summary>Copies the changes from the old edition to the new one, by team and player id.</summary>
    public static void CarryOver(XmlDocument from, XmlDocument to)
    {
        foreach (XmlElement old in from.SelectNodes($"/groups/teams/*[players/*[@{Mark} or */@{Mark}]]")!)
        {
            var team = to.SelectNodes("/groups/teams/*")!
                .OfType<XmlElement>()
                .FirstOrDefault(t => t.GetAttribute("id") == old.GetAttribute("id") && Type(t) == Type(old));
            if (team != null)
                CarryOver(old, team);
        }
    }

    static void CarryOver(XmlElement from, XmlElement to)
    {
        foreach (XmlElement field in from.SelectNodes($"players/*/*[@{Mark}]")!)
        {
            if (Twin((XmlElement)field.ParentNode!, to) is not { } player)
                continue;
            // A newly appointed captain or keeper makes way for the one whom the player chose.
            if (field.InnerText == "Yes")
                foreach (var other in SquadDocument.PlayersOf(to))
                    other[field.Name]?.InnerText = "No";
            Set(player, field.Name, field.InnerText);
        }
        if (from.SelectSingleNode($"players/*[@{Mark}]") != null)
            CarryOrder(from, to);
    }

    /// <summary>The whole order is copied, so that no two players get the same place. New players go last.</summary>
    static void CarryOrder(XmlElement from, XmlElement to)
    {
        var order = SquadDocument.PlayersOf(to).OrderBy(p => Twin(p, from) is { } old ? Place(old) : int.MaxValue).ThenBy(Place).ToList();
        for (int i = 0; i < order.Count; i++)
            SetOrder(order[i], i + 1);
    }

    static int Place(XmlElement player) => int.Parse(player.GetAttribute(Order), CultureInfo.InvariantCulture);

    static string Type(XmlElement team) => ((XmlElement)team.ParentNode!).GetAttribute("type");

    static XmlElement? Twin(XmlElement player, XmlElement team) =>
        SquadDocument.PlayersOf(team).FirstOrDefault(p => p.GetAttribute("id") == player.GetAttribute("id"));
}
