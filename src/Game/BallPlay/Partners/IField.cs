namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The field, as far as bowler and batsmen know it.</summary>
interface IField
{
    ProfileStrength FieldStrength { get; }

    /// <summary>Whether no wicket can be broken within these seconds and a run is worth it. For a six nobody runs.</summary>
    bool LeavesTime(float seconds);

    /// <summary>The same, even if a fielder does better than expected. It is false while the ball may still be caught.</summary>
    bool SurelyLeavesTime(float seconds);

    /// <summary>Whether the ball will surely fly over the boundary, so that there is nothing to run for.</summary>
    bool IsSixCertain { get; }
}
