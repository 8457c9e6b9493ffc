/*
 * Closes a ball that has gone over the rope. BallReachedBoundary tells the replays, cameras,
 * fielders and batsmen, takes back the runs already run, moves the state on and only then has the
 * score controller add the four or six. One run type, worked out from how the ball was bowled and
 * played, steers the rest: AfterSix or AfterFour builds the signals, replay and scene from it, and
 * BoundaryResults the list of results. Decide takes both and ends the ball.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Screens;
using ReplayType = Zorvanta.Game.Umpiring.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

// The ball crosses the rope: six when it hasn't touched the ground, else four.
public sealed partial class MatchManager
{
    public void BallReachedBoundary(IBall ball)
    {
        // IsDead also looks for State.Sixer and State.Boundary, which are set further down, so the
        // check has to come before any score is touched.
        if (IsDead || gameStatus == GameStatus.GameEnded)
            return;
        bool isSix = ball.GroundPitchCount <= 0;
        replays.BallReachedBoundary();
        cameras.BallReachedBoundary();
        fielding.CancelRetrieve();
        batting.BallReachedBoundary(ball);
        if (isSix)
            confidence.BallReachedSixer();
        else
            confidence.BallReachedBoundary();
        sounds?.PlaySound(SoundManager.SoundType.AudienceCheerup);
        // The boundary stands in place of the runs: with two already run, those two go back before
        // four are added, so the ball brings 4 and not 6.
        TakeBackRuns(runsRun);
        CurrentState = isSix ? State.Sixer : State.Boundary;
        // Has to come before AddSixers or AddFours, because the notice adds one for this hit to
        // the striker's card itself.
        CheckMyCareerObjectiveNotification(isSix ? 6 : 4);
        fielding.StopFielding();

        CountExtra(); // Before the boundary is recorded, under the number of the last legal ball.
        // The first match wins, so a no-ball hit by the bat is Secured and not NoBall. That is why
        // the methods below ask IsNoBall before they look at the run type.
        var runType =
            WasPlayed ? RunType.Secured
            : IsNoBall ? RunType.NoBall
            : ballType == BallType.Wide ? RunType.Wide
            : RunType.Byes;
        if (isSix)
            scoreController.AddSixers(runType);
        else
            scoreController.AddFours(runType);
        Decide(isSix ? AfterSix(runType) : AfterFour(runType), 1, BoundaryResults(isSix, runType));
    }

    BallResult[] BoundaryResults(bool isSix, RunType runType)
    {
        var boundary = isSix ? BallResult.Sixer : BallResult.Boundary;
        if (IsNoBall)
            return [boundary, BallResult.NoBall];
        if (runType == RunType.Wide)
            return [boundary, BallResult.Wide];
        if (runType == RunType.Secured)
            return [boundary];
        // A six in byes has a single result of its own, while four byes are reported both as a
        // boundary and as byes.
        return isSix ? [BallResult.Byes_Sixer] : [BallResult.Boundary, BallResult.Byes_Boundary];
    }

    AfterBallSequence AfterSix(RunType runType)
    {
        const Curtain.EventType picture = Curtain.EventType.Sixer;
        if (IsNoBall)
            return new(Signal.Sixer, NoBallSignal)
            {
                Delay = 2,
                Replay = ReplayType.NoBall,
                Scene = Scene.CaptainNotHappy,
            };
        if (runType == RunType.Wide)
            return new(Signal.Wide, Signal.Sixer)
            {
                Delay = 2,
                Replay = ReplayType.Boundry,
                Curtain = picture,
                Scene = Scene.BowlerNotHappy,
            };
        if (runType == RunType.Byes)
            return new(Signal.Bye, Signal.Sixer)
            {
                Delay = 2,
                Replay = ReplayType.Boundry,
                Curtain = picture,
            };
        // Off the bat, a draw below 6 shows the dugout and one of 6 or more the batsmen's talk; a
        // Test match gets no scene.
        return new(Signal.Sixer)
        {
            Delay = 2,
            Replay = ReplayType.Boundry,
            Curtain = picture,
            Scene =
                matchFormat == GameData.TEST ? null
                : Utility.Random(0, 10) < 6 ? Scene.Dugout
                : Scene.BatsmenDiscussion,
            SceneFirst = true,
        };
    }

    AfterBallSequence AfterFour(RunType runType)
    {
        Signal[] signals =
            IsNoBall ? [Signal.Boundary, NoBallSignal]
            : runType == RunType.Wide ? [Signal.Wide, Signal.Boundary]
            : runType == RunType.Byes ? [Signal.Bye, Signal.Boundary]
            : [Signal.Boundary];
        return new(signals)
        {
            Delay = 2,
            Replay = IsNoBall ? ReplayType.NoBall : ReplayType.Boundry,
            Curtain = Curtain.EventType.Four,
            Scene = runType == RunType.Wide ? Scene.BowlerNotHappy : null,
        };
    }
}
