using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A cricketer in a list from which one is chosen.</summary>
abstract class SelectorItem(XMLGamePlayers.Player profile)
{
    public XMLGamePlayers.Player Profile { get; } = profile;

    public bool IsChosen { get; internal set; }

    /// <summary>Why he can't be chosen, in the words that the player reads when he points at the row. Null if he can.</summary>
    public string? WhyNot { get; init; }

    public abstract CricketerLine Line { get; }

    /// <summary>A word at the end of his row.</summary>
    public virtual string Label => "";

    protected Icon Role =>
        Profile switch
        {
            { isWicketKeeper: true } => Icon.Glove,
            { battingSkill: < XMLGamePlayers.Player.Skilled, bowlingSkill: > XMLGamePlayers.Player.Skilled } => Icon.Ball,
            { battingSkill: > XMLGamePlayers.Player.Skilled, bowlingSkill: > XMLGamePlayers.Player.Skilled } => Icon.AllRounder,
            _ => Icon.Bat,
        };
}
