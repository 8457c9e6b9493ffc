/*
 * Turns the rules into XML by asking them for the outcome of each combination of level, bowling,
 * band, shot, length and timing. Write makes a branch per level and a group per kind of bowling,
 * and WriteGroup fills the group, covering both halves of the field from the bands of one.
 */
using System.Globalization;
using System.Xml;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Tools.Shots;

/// <summary>Writes the rules out as the document that the game looks shots up in: a cell for every shot that can be played.</summary>
static class OutcomeTable
{
    /// <summary>
    /// These serve both as element names and as the shot names that the rules are asked for, so the
    /// page must use the same words.
    /// </summary>
    static readonly string[] shots = ["stroke", "loft"];

    public static XmlDocument Write(OutcomeRules rules)
    {
        var document = new XmlDocument();
        var root = document.AppendChild(document.CreateElement("conseq"))!;
        foreach (string level in rules.Levels.Keys)
        {
            var modes = (XmlElement)Add(root, "modes");
            modes.SetAttribute("type", level);
            foreach (var (bowling, types) in rules.Bowling)
                WriteGroup(Add(modes, bowling), rules, level, bowling, types);
        }
        return document;
    }

    static void WriteGroup(XmlNode group, OutcomeRules rules, string level, string bowling, string[] types)
    {
        var names = Add(group, "bowling_types");
        foreach (string type in types)
            Add(names, "type", type);
        foreach (var band in rules.Bands)
            WriteBand(band, band);
        // The other half mirrors the first: 0 to 30 becomes 330 to 360. Going backwards keeps the
        // angles rising if the page lists them so.
        foreach (var band in Enumerable.Reverse(rules.Bands))
            WriteBand(band, new(360 - band.To, 360 - band.From));

        // The outcome is looked up by rule, while place gives the angles written, so a mirrored
        // band gets the outcomes of its twin.
        void WriteBand(OutcomeRules.Band rule, OutcomeRules.Band place)
        {
            var shot = Add(group, "shot");
            Add(shot, "swipe_from_angle", place.From.ToString(CultureInfo.InvariantCulture));
            Add(shot, "swipe_to_angle", place.To.ToString(CultureInfo.InvariantCulture));
            foreach (string kind in shots)
            {
                var cells = Add(shot, kind);
                for (int length = 0; length < ShotTableWords.Lengths.Length; length++)
                {
                    var row = Add(cells, ShotTableWords.Lengths[length]);
                    for (int timing = 0; timing < ShotTableWords.Timings.Length; timing++)
                        Add(row, ShotTableWords.Timings[timing], rules.Outcome(level, bowling, kind, rule, length, timing));
                }
            }
        }
    }

    /// <summary>
    /// Returns the new element, so that callers can add to it in turn.
    /// </summary>
    static XmlNode Add(XmlNode parent, string name, string? text = null)
    {
        var added = parent.AppendChild(parent.OwnerDocument!.CreateElement(name))!;
        if (text != null)
            added.InnerText = text;
        return added;
    }
}
