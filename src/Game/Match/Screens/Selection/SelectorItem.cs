using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A player in a list from which one is chosen.</summary>
abstract class SelectorItem(XMLGamePlayers.Player profile)
{
    const float Skilled = 50;

    public XMLGamePlayers.Player Profile { get; } = profile;

    /// <summary>He is the choice, or one of the opening pair.</summary>
    public bool IsToggled { get; internal set; }

    /// <summary>He has no more part in this innings: he is out, or has bowled all his overs.</summary>
    public bool IsDisabled { get; internal set; }

    /// <summary>Not this time: he is at the crease already, or bowled the last over.</summary>
    public bool IsGrayedOut { get; internal set; }

    /// <summary>The player may choose him.</summary>
    public bool IsSelectable { get; internal set; }

    public abstract PlayerLine Line { get; }

    /// <summary>A word at the end of his row.</summary>
    public virtual string Label => "";

    /// <summary>What the player is told when he points at a blocked row.</summary>
    public abstract string? WhyNot { get; }

    /// <summary>The sign of what he is picked for.</summary>
    protected Icon Role =>
        Profile switch
        {
            { isWicketKeeper: true } => Icon.Glove,
            { battingSkill: < Skilled, bowlingSkill: > Skilled } => Icon.Ball,
            { battingSkill: > Skilled, bowlingSkill: > Skilled } => Icon.AllRounder,
            _ => Icon.Bat,
        };
}
