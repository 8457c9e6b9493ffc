namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The field, as far as bowler and batsmen know it.</summary>
interface IField
{
    ProfileStrength FieldStrength { get; }

    /// <summary>No wicket can be broken within these seconds, and there is something to run for: a six is only watched.</summary>
    bool LeavesTime(float seconds);

    /// <summary>The same, even if a fielder does better than expected. A ball that he may catch promises nothing.</summary>
    bool SurelyLeavesTime(float seconds);

    /// <summary>The ball flies over the rope, and nobody gets a hand to it: there is nothing left to run for.</summary>
    bool IsSixCertain { get; }
}
