/*
 * Holds the words for one batsman's row; name and style are built once, while the label follows
 * PlayerInfo, which BatsmanSelector changes as openers are chosen and released.
 */
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A batsman to choose.</summary>
sealed class BatsmanSelectorItem(XMLGamePlayers.Player profile) : SelectorItem(profile)
{
    public string Name { get; } = profile.name + (profile.isCaptain ? " (C)" : "");
    /// <summary>
    /// The trimmed style goes before the hyphen, so "right " gives "RIGHT-HANDED BATSMAN".
    /// </summary>
    public string Style { get; } = $"{profile.battingStyle.Trim().ToUpperInvariant()}-HANDED BATSMAN";

    /// <summary>"OUT", "NOT OUT", "STRIKER", "NON STRIKER", or nothing.</summary>
    public string PlayerInfo { get; internal set; } = "";

    public override CricketerLine Line => new(Role, Name, Style, (int)Profile.battingSkill);
    public override string Label => PlayerInfo;
}
