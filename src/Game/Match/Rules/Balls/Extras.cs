using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// Runs that aren't off the bat. A wide or a no-ball brings one run, and isn't counted, neither for the over nor as one that the striker
/// has faced.
/// </summary>
sealed class Extras(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>
    /// A run that the batsmen run is the striker's if he hit the ball, and otherwise a bye, also off a wide or a no-ball.
    /// </summary>
    public RunType RunCountsAs => InPlay.WasHit ? RunType.Secured : RunType.Byes;

    /// <summary>A four or a six that he didn't hit counts as wides off a wide, as no-balls off a no-ball, and otherwise as byes.</summary>
    public RunType BoundaryCountsAs =>
        InPlay switch
        {
            { WasHit: true } => RunType.Secured,
            { IsNoBall: true } => RunType.NoBall,
            { IsWide: true } => RunType.Wide,
            _ => RunType.Byes,
        };

    /// <summary>Enters a wide or a no-ball, once.</summary>
    public void Count()
    {
        if (InPlay.IsExtraCounted || !(InPlay.IsNoBall || InPlay.IsWide))
            return;
        InPlay.IsExtraCounted = true;
        Scorer.AddBalls(-1);
        Scorer.AddRuns(1, InPlay.IsNoBall ? RunType.NoBall : RunType.Wide);
        if (InPlay.IsNoBall && !InPlay.Has(MatchManager.State.StumpHit)) // Else the meter knows it already.
            Confidence.WideOrNoBall();
    }
}
