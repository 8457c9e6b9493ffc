using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Selection;

/// <summary>A batsman to choose.</summary>
public sealed class BatsmanSelectorItem(XMLGamePlayers.Player profile)
{
    public XMLGamePlayers.Player Profile => profile;
    public string Name { get; } = profile.name + (profile.isCaptain ? " (C)" : "");
    public string Style { get; } = $"{profile.battingStyle.Trim().ToUpperInvariant()}- HANDED BATSMAN";

    /// <summary>"OUT", "STRIKER", "NON STRIKER", or nothing.</summary>
    public string PlayerInfo { get; internal set; } = "";

    /// <summary>He is a choice.</summary>
    public bool IsToggled { get; internal set; }

    public bool IsDisabled { get; internal set; }

    /// <summary>He is at the crease already.</summary>
    public bool IsGrayedOut { get; internal set; }

    public bool IsSelectable { get; internal set; }
}
