/*
 * Decides what follows when a fielder gets the ball. BallCaughtByFielder sorts the case into a
 * clean catch, an appeal for a nick, a check at the stumps, a throw, or a wait for a run-out. A
 * clean catch and a dead ball are settled at once, while an appeal goes through the umpire's
 * signal and the reviews and ends in CaughtBehind. IsDead guards the entry points, so a ball that
 * is settled or under appeal can't be settled a second time.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using DRS = Zorvanta.Game.Umpiring.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

// A fielder holds the ball: a catch, an appeal, or a return to the stumps.
public sealed partial class MatchManager
{
    // The umpire is asked: until he and the reviews have answered, nothing else can happen to the ball.
    bool isAppealed;

    /// <summary>
    /// The states are searched as a list and not just the latest one, so a broken wicket still
    /// counts after the state has moved on.
    /// </summary>
    bool IsDead =>
        isDecided
        || isAppealed
        || states.Exists(state => state is State.LBW_BodyHit or State.Out or State.StumpHit or State.Sixer or State.Boundary);

    public void BallCaughtByFielder(IFielder fielder, IBall ball)
    {
        if (IsDead)
            return;
        // Kept because the state is overwritten with BallCaught just below, and an appeal is only
        // possible straight from BallPlayed.
        var before = CurrentState;
        batting.BallCaughtByFielder(fielder, ball);
        fielding.CancelOverThrowCheck();
        CurrentState = State.BallCaught;
        fieldersInvolved.Add(fielder.GetProfile().id);
        isHeld = true;
        WatchBall();

        bool canBeCaught = !IsNoBall && !FreeHit && ball.GroundPitchCount <= 0;
        bool guardsStumps = fielder.GuardedEnd != null;
        // The first match wins. A ball off the bat is a catch before anything else is asked; a
        // guard who gets the ball from the keeper skips the stump check and throws instead, and a
        // fielder away from the stumps waits for a run-out if he is in the field.
        if (canBeCaught && ball.Thrower == PlayerType.Batsman)
            Catch(fielder);
        else if (canBeCaught && before == State.BallPlayed && batting.LastStrikeResult is Shot.Nick or Shot.Close)
            AppealForCatch(fielder, ball);
        else if (guardsStumps && ball.Thrower != PlayerType.WicketKeeper)
            FielderCheckStumpHit(fielder, ball, IsNoBall);
        else if (guardsStumps || !fielder.IsInField)
            FielderThrowBallToStump(fielder, ball, enableOverthrow: false);
        else
            fielder.WaitToRunOut(ball, enableOverThrow: false);
    }

    /// <summary>Somebody has missed the ball. It just rolls on.</summary>
    public void BallMissedByFielder(float fielderBallSqrRange) { }

    /// <summary>The man who looks after a wicket has the ball: it is dead when the batsman there is home.</summary>
    public void FielderCheckStumpHit(IFielder fielder, IBall ball, bool noball)
    {
        // The batsmen hear of it before the stumps are checked, and IsDead is asked again
        // afterwards because that check can itself bring a wicket.
        batting.BallReachedGaurd();
        fielder.CheckStumpHit(ball);
        if (IsDead)
            return;
        // With the batsman still out of his crease the ball stays live, so a run-out remains
        // possible.
        if (fielder.GuardedEnd is { } end && batting.BatsmanInsideCrease(end))
            DeadBall();
    }

    /// <summary>The fielder throws at the end where it is most dangerous.</summary>
    public void FielderThrowBallToStump(IFielder fielder, IBall ball, bool enableOverthrow)
    {
        if (IsDead)
            return;
        commentary.Queue(Comment.FielderSavesRuns);
        // The ball leaves his hand, so it no longer counts as held while it is on its way to the
        // stumps.
        isHeld = false;
        var target =
            batting.GetRunOutTargetStump(fielder) == StumpLocation.Lower
                ? stumps.GetLowerStumpTarget(fielder, enableOverthrow)
                : stumps.GetUpperStumpTarget(fielder, enableOverthrow);
        fielding.ThrowToTarget(fielder, ball, target);
        fielding.HandleOverThrow(target, fielder, ball);
        batting.BallThrownToStump();
        WatchBall();
    }

    // Nothing more can happen to this ball: count what it has brought.
    void DeadBall()
    {
        bool isWide = ballType == BallType.Wide;
        // A fair ball that was played, or that brought no run, ends here without a signal. Two
        // runs off the bat take this way; two runs without the bat are byes and go on below.
        if (!IsNoBall && !isWide && (WasPlayed || runsRun == 0))
        {
            // The wicket may still be broken while everybody walks back.
            StopWatching();
            SetBallResult(() => BeginNextBall(), 2, BallResult.None);
            return;
        }
        fielding.StopFielding();
        if (IsNoBall)
            Decide(new AfterBallSequence(NoBallSignal) { Replay = ReplayType.NoBall }, 1, BallResult.NoBall);
        else if (runsRun == 0)
            Decide(new AfterBallSequence(Signal.Wide) { Scene = Scene.CaptainNotHappy }, 1, BallResult.Wide);
        else
        {
            // A wide on which two were run is signalled as wide and bye but recorded as Byes; one
            // without a run was recorded as Wide above.
            Signal[] signals = isWide ? [Signal.Wide, Signal.Bye] : [Signal.Bye];
            Decide(new AfterBallSequence(signals) { Scene = Scene.CaptainNotHappy }, 1, BallResult.Byes);
        }
    }

    void Catch(IFielder fielder)
    {
        commentary.Queue(Comment.CaughtByFielder);
        replays.BallCaught();
        fielding.WicketCelebrate();
        fielding.WicketByFielder(fielder);
        Hold(scoreController.StrikerId, WicketType.Caught);
        // The bowler is asked first, so a catch off his own bowling is credited as such.
        var result =
            fielder.IsBowler ? BallResult.Wicket_BallCaught_Bowler
            : fielder.IsKeeper ? BallResult.Wicket_BallCaught_Keeper
            : BallResult.Wicket_BallCaught_Fielder;
        Decide(
            new AfterBallSequence(Signal.Out)
            {
                Replay = ReplayType.Caught,
                Curtain = Curtain.EventType.Wicket,
                IsOut = true,
            },
            1,
            result
        );
    }

    // The ball went past the bat, and the fielders heard something.
    void AppealForCatch(IFielder fielder, IBall ball)
    {
        fielding.Appeal(umpire.LookTarget, AppealType.caught);
        commentary.Queue(Comment.FieldingTeamAppeal);
        batting.EnableRun(false);
        replays.BallCaught();
        // A close miss is turned down at once. It returns before isAppealed is set and never
        // reaches the reviews.
        if (batting.LastStrikeResult == Shot.Close)
        {
            Decide(
                new AfterBallSequence(Signal.NotOut)
                {
                    Delay = 2,
                    Says = Comment.NotOut,
                    Interrupts = true,
                    Replay = ReplayType.Caught,
                },
                1,
                BallResult.Attempt_BallCaught
            );
            return;
        }
        isAppealed = true;
        // Kept in a local because the decision comes only after the signal, in a later callback.
        int striker = scoreController.StrikerId;
        Hold(striker, WicketType.Caught);
        // Both are drawn now so that signal and decision agree. The third umpire goes first: with
        // draws of 20 and 80 the replay is signalled and the 20, which would have given him out,
        // has no effect; a second draw of 69 leaves it to the umpire.
        bool givesOut = Utility.Random(0, 100) < 50;
        bool asksThirdUmpire = Utility.Random(0, 100) > 69;
        var verdict = OfThisBall(() => CaughtBehind(fielder));
        StopWatching();
        var signal =
            asksThirdUmpire ? Signal.Replay
            : givesOut ? Signal.Out
            : Signal.NotOut;
        SetBallResult(() => umpire.ShowSignal(OfThisBall(Decision), 2, signal), 1, BallResult.Attempt_BallCaught);

        // Runs after the signal. The three ways differ in the decision the reviews start from,
        // None when the umpire gave none, but they all hand over the same verdict, so CaughtBehind
        // closes the appeal.
        void Decision()
        {
            if (asksThirdUmpire)
                reviews.CheckThirdUmpire(striker, DRS.Result.None, verdict);
            else if (givesOut)
                reviews.WaitForLBWAppeal(ball, striker, DRS.Result.Out, DRS.DRSType.NICK, verdict);
            else
            {
                commentary.Play(Comment.NotOut);
                fielding.GetBowler()?.UmpireDecision(isOut: false);
                reviews.WaitForLBWAppeal(ball, striker, DRS.Result.NotOut, DRS.DRSType.NICK, verdict);
            }
        }
    }

    void CaughtBehind(IFielder fielder)
    {
        // Set before anything else, so that the ball counts as dead while the dismissal or the
        // next ball is prepared.
        isDecided = true;
        if (reviews.IsThirdUmpireGivenOut)
        {
            fielding.WicketByFielder(fielder);
            FinishDismissal();
        }
        else
        {
            // Not out: whatever was still waiting for this ball is dropped before the next one
            // begins.
            pendingAction = null;
            BeginNextBall();
        }
    }
}
