using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Selection;

/// <summary>A player in a list from which one is chosen.</summary>
public abstract class SelectorItem(XMLGamePlayers.Player profile)
{
    public XMLGamePlayers.Player Profile { get; } = profile;

    /// <summary>He is the choice, or one of the opening pair.</summary>
    public bool IsToggled { get; internal set; }

    /// <summary>He has no more part in this innings: he is out, or has bowled all his overs.</summary>
    public bool IsDisabled { get; internal set; }

    /// <summary>Not this time: he is at the crease already, or bowled the last over.</summary>
    public bool IsGrayedOut { get; internal set; }

    /// <summary>The player may choose him.</summary>
    public bool IsSelectable { get; internal set; }

    internal ChoiceMark Mark =>
        IsToggled ? ChoiceMark.Chosen
        : IsDisabled || IsGrayedOut ? ChoiceMark.Blocked
        : ChoiceMark.Free;
}
