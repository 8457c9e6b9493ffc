using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Screens.Selection;

sealed class BatsmanSelectorItem(XMLGamePlayers.Player profile) : SelectorItem(profile)
{
    public string Name { get; } = profile.name + (profile.isCaptain ? " (C)" : "");
    public string Style { get; } = $"{profile.battingStyle.Trim().ToUpperInvariant()}-HANDED BATSMAN";

    /// <summary>"OUT", "STRIKER", "NON STRIKER", or nothing.</summary>
    public string PlayerInfo { get; internal set; } = "";

    public override PlayerLine Line => new(Role, Name, Style, (int)Profile.battingSkill);
    public override string Label => IsGrayedOut ? "NOT OUT" : PlayerInfo;

    public override string? WhyNot =>
        IsDisabled ? "He is out"
        : IsGrayedOut ? "He is at the crease"
        : null;
}
