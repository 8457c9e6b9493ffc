using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A player in a list from which one is chosen.</summary>
abstract class SelectorItem(XMLGamePlayers.Player profile)
{
    const float GoodSkill = 50;

    public XMLGamePlayers.Player Profile { get; } = profile;

    public bool IsToggled { get; internal set; }

    /// <summary>Whether he can't be chosen again in this innings, because he is out or has bowled all his overs.</summary>
    public bool IsDisabled { get; internal set; }

    /// <summary>Whether he can't be chosen this time, because he is at the crease already or bowled the last over.</summary>
    public bool IsGrayedOut { get; internal set; }

    public bool IsSelectable { get; internal set; }

    public abstract PlayerLine Line { get; }

    /// <summary>A word at the end of his row.</summary>
    public virtual string Label => "";

    /// <summary>What the player is told when he points at a row that can't be chosen.</summary>
    public abstract string? WhyNot { get; }

    protected Icon Role =>
        Profile switch
        {
            { isWicketKeeper: true } => Icon.Glove,
            { battingSkill: < GoodSkill, bowlingSkill: > GoodSkill } => Icon.Ball,
            { battingSkill: > GoodSkill, bowlingSkill: > GoodSkill } => Icon.AllRounder,
            _ => Icon.Bat,
        };
}
