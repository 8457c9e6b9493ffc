using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;
using CurtainEvent = Zorvanta.Game.Screens.Curtain.EventType;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>The ball crosses the rope: six when it hasn't touched the ground, else four.</summary>
sealed class Boundaries(MatchEngine engine) : EnginePart(engine)
{
    const float SignalDelaySeconds = 2;

    public void BallReachedBoundary(IBall ball)
    {
        if (InPlay.IsDead || Progress.HasEnded)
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

        BallOutcomes.CountExtra(); // First, so that the boundary is recorded under the number of the last legal ball.
        var runType = Engine.RunRules.BoundaryCountsAs;
        if (runType == RunType.Secured)
            Mode.BoundaryHit(isSix);
        if (isSix)
            Scorer.AddSixers(runType);
        else
            Scorer.AddFours(runType);
        var after = isSix ? AfterSix(runType) : AfterFour(runType);
        BallOutcomes.Decide(after with { Delay = SignalDelaySeconds }, 1, Results(isSix, runType));
    }

    BallResult[] Results(bool isSix, RunType runType)
    {
        var boundary = isSix ? BallResult.Sixer : BallResult.Boundary;
        return runType switch
        {
            _ when InPlay.IsNoBall => [boundary, BallResult.NoBall],
            RunType.Wide => [boundary, BallResult.Wide],
            RunType.Secured => [boundary],
            _ => isSix ? [BallResult.Byes_Sixer] : [BallResult.Boundary, BallResult.Byes_Boundary],
        };
    }

    OutcomeSequence AfterSix(RunType runType)
    {
        if (InPlay.IsNoBall)
            return new(Signal.Sixer, InPlay.NoBallSignal) { Replay = ReplayType.NoBall, Scene = Scene.CaptainNotHappy };
        var six = new OutcomeSequence(Signal.Sixer) { Replay = ReplayType.Boundry, Curtain = CurtainEvent.Sixer };
        return runType switch
        {
            RunType.Wide => six with { Signals = [Signal.Wide, Signal.Sixer], Scene = Scene.BowlerNotHappy },
            RunType.Byes => six with { Signals = [Signal.Bye, Signal.Sixer] },
            _ when Mode.CelebratesSixes => six with
            {
                Scene = LooksRandom.Chance(60) ? Scene.Dugout : Scene.BatsmenDiscussion,
                SceneFirst = true,
            },
            _ => six,
        };
    }

    OutcomeSequence AfterFour(RunType runType)
    {
        var four = new OutcomeSequence(Signal.Boundary) { Replay = ReplayType.Boundry, Curtain = CurtainEvent.Four };
        return runType switch
        {
            _ when InPlay.IsNoBall => four with { Signals = [Signal.Boundary, InPlay.NoBallSignal], Replay = ReplayType.NoBall },
            RunType.Wide => four with { Signals = [Signal.Wide, Signal.Boundary], Scene = Scene.BowlerNotHappy },
            RunType.Byes => four with { Signals = [Signal.Bye, Signal.Boundary] },
            _ => four,
        };
    }
}
