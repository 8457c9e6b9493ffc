using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>The ball crosses the rope: six when it hasn't touched the ground, else four.</summary>
sealed class Boundaries(MatchEngine engine) : EnginePart(engine)
{
    public void BallReachedBoundary(IBall ball)
    {
        if (InPlay.IsDead || Progress.HasInningsEnded)
            return;
        bool isSix = !ball.HasBounced;
        Cameras.BallReachedBoundary();
        Fielding.CancelRetrieve();
        TellAll(listener => listener.BallReachedBoundary(ball));
        if (isSix)
            Confidence.BallReachedSixer();
        else
            Confidence.BallReachedBoundary();
        Engine.RunRules.TakeBackRuns(InPlay.RunsSinceOverThrow);
        InPlay.Enter(isSix ? State.Sixer : State.Boundary);
        Fielding.StopFielding();

        Engine.Extras.Count(); // First, so that the boundary is recorded under the number of the last legal ball.
        var runType = Engine.Extras.BoundaryCountsAs;
        if (runType == RunType.Secured)
            Mode.BoundaryHit(isSix);
        if (isSix)
            Scorer.AddSixers(runType);
        else
            Scorer.AddFours(runType);
        BallOutcomes.Decide(isSix ? Engine.Script.Six(runType) : Engine.Script.Four(runType), 1, Results(isSix, runType));
    }

    BallResult[] Results(bool isSix, RunType runType)
    {
        var boundary = isSix ? BallResult.Sixer : BallResult.Boundary;
        return runType switch
        {
            _ when InPlay.IsNoBall => [boundary, BallResult.NoBall],
            RunType.Wide => [boundary, BallResult.Wide],
            RunType.Secured => [boundary],
            // Streaks count four byes as a four.
            _ => isSix ? [BallResult.Byes_Sixer] : [BallResult.Boundary, BallResult.Byes_Boundary],
        };
    }
}
