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

    /// <summary>Changes one field of a cricketer, and marks it if the value is new.</summary>
    public static void Set(XmlElement cricketer, string field, string value)
    {
        if (cricketer[field] is not { } element || element.InnerText == value)
            return;
        element.InnerText = value;
        element.SetAttribute(Mark, "True");
    }

    public static void SetOrder(XmlElement cricketer, int order)
    {
        cricketer.SetAttribute(Order, order.ToString(CultureInfo.InvariantCulture));
        cricketer.SetAttribute(Mark, "True");
    }

    /// <summary>Copies the changes from the old edition to the new one, by team and cricketer id.</summary>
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
            if (FindSame((XmlElement)field.ParentNode!, to) is not { } cricketer)
                continue;
            // A newly appointed captain or keeper makes way for the one whom the player chose.
            if (field.InnerText == "Yes")
                foreach (var other in SquadDocument.CricketersOf(to))
                    other[field.Name]?.InnerText = "No";
            Set(cricketer, field.Name, field.InnerText);
        }
        if (from.SelectSingleNode($"players/*[@{Mark}]") != null)
            CarryOrder(from, to);
    }

    /// <summary>The whole order is copied, so that no two cricketers get the same place. New cricketers go last.</summary>
    static void CarryOrder(XmlElement from, XmlElement to)
    {
        var order = SquadDocument
            .CricketersOf(to)
            .OrderBy(c => FindSame(c, from) is { } old ? PlaceOf(old) : int.MaxValue)
            .ThenBy(PlaceOf)
            .ToList();
        for (int i = 0; i < order.Count; i++)
            SetOrder(order[i], i + 1);
    }

    static int PlaceOf(XmlElement cricketer) => int.Parse(cricketer.GetAttribute(Order), CultureInfo.InvariantCulture);

    static string Type(XmlElement team) => ((XmlElement)team.ParentNode!).GetAttribute("type");

    /// <summary>The same cricketer in another edition of his team.</summary>
    static XmlElement? FindSame(XmlElement cricketer, XmlElement team) =>
        SquadDocument.CricketersOf(team).FirstOrDefault(c => c.GetAttribute("id") == cricketer.GetAttribute("id"));
}
