/*
 * Judges what a broken wicket means for the ball in play. StumpHit is the way in: it records the
 * new state, stops what was still pending, and uses the state before the hit to tell a delivery or
 * a played ball from a fielder's throw. No-balls and wides with the batsman home have their own
 * methods, Bowled takes the striker's wicket, and CheckRunOut weighs the rest. Nearly every path
 * ends in Decide with the signals, scene and results to record; a close run-out may go to the
 * reviews instead. ExtraSignal and ExtraResult add the wide or no-ball to run-out decisions.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Screens;
using DRS = Zorvanta.Game.Umpiring.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

// A wicket is broken: by the delivery, by the striker who plays on, or by a fielder who wants a run-out.
public sealed partial class MatchManager
{
    /// <summary>Squared: a batsman whose bat is this far inside the crease is clearly home.</summary>
    public const float BAD_RUN_OUT_DECISION_BATSMAN_CREASE_SQR_DISTANCE = 400;

    /// <summary>The percent chance that a close run-out goes to the third umpire.</summary>
    public int UMPIRE_REQUEST_REPLAY_CHANCE { get; set; } = 100;

    /// <summary>
    /// A dead ball is ignored altogether. Once the game has ended, the stumps still fall and the
    /// camera still follows, but nothing is decided.
    /// </summary>
    public void StumpHit(IStump stump, IBall ball)
    {
        if (IsDead)
            return;
        // Must be read before the next assignment: setting CurrentState appends to the list, and
        // the state that tells who broke the wicket would no longer be the current one.
        var before = CurrentState;
        CurrentState = State.StumpHit;
        StopWatching();
        // A result still waiting from earlier in this ball is dropped, since the broken wicket now
        // decides it.
        ballResultCallback?.Cancel();
        fielding.CancelOverThrowCheck();
        cameras.BallHitStump(stump.Location);
        bool byDelivery = before == State.BallDelivered;
        stumps.StumpHitType(
            stump,
            !byDelivery ? StumpHitType.CloseHit
                : IsSpin(bowling.GetBowlingType()) ? StumpHitType.SlowBall
                : StumpHitType.FastBall
        );
        if (gameStatus == GameStatus.GameEnded)
            return;
        fielding.StumpHit();
        batting.StumpHit();
        replays.StumpHit(stump);

        // Asked for the end that was hit, not for the striker: at the other end it is his
        // partner's ground that counts.
        bool isHome = batting.BatsmanInsideCrease(stump.Location);
        // A no-ball goes this way if the delivery itself hit, or if the batsman is home. When a
        // fielder breaks the wicket with the batsman short, it goes on to the run-out check,
        // because a run-out counts on a no-ball too.
        if (IsNoBall && (byDelivery || isHome))
            StumpHitOnNoBall(byDelivery);
        else if (ballType == BallType.Wide && isHome)
            StumpHitOnWide();
        else
        {
            sounds?.PlaySound(SoundManager.SoundType.StumpHit);
            // After BallDelivered or BallPlayed the ball came from the bowler or off the bat;
            // after another state it is a run-out attempt. The free hit is tested before Bowled so
            // that it spares the striker, and a hit at the Lower end takes no wicket here.
            if (!byDelivery && before != State.BallPlayed)
                CheckRunOut(stump);
            else if (FreeHit)
                Decide(new AfterBallSequence(), 2, BallResult.BatsmanMissed);
            else if (stump.Location == StumpLocation.Lower)
                Decide(new AfterBallSequence(), 2, BallResult.None);
            else
                Bowled();
        }
    }

    /// <summary>
    /// When the delivery didn't do it, StumpHit has already found the batsman home, so no branch
    /// here gives a wicket.
    /// </summary>
    void StumpHitOnNoBall(bool byDelivery)
    {
        if (byDelivery)
            Decide(
                new AfterBallSequence(NoBallSignal)
                {
                    Delay = 2,
                    Replay = ReplayType.NoBall,
                    Scene = Scene.BowlerNotHappy,
                },
                0,
                BallResult.NoBall
            );
        else if (batting.IsRunMade)
        {
            // The fielders appeal only when a run was tried, and the umpire then answers it with
            // NotOut before he signals the no-ball.
            Appeal(AppealType.runout_upper);
            Decide(
                new AfterBallSequence(Signal.NotOut, NoBallSignal)
                {
                    Delay = 2,
                    Says = Comment.NotOut,
                    Interrupts = true,
                    Replay = ReplayType.NoBall,
                    Scene = Scene.CaptainNotHappy,
                },
                0,
                BallResult.NoBall
            );
        }
        else
        {
            Decide(
                new AfterBallSequence(NoBallSignal)
                {
                    Delay = 2,
                    Says = Comment.NoBall,
                    Interrupts = true,
                    Replay = ReplayType.NoBall,
                    Scene = Scene.CaptainNotHappy,
                },
                0,
                BallResult.NoBall
            );
        }
    }

    /// <summary>
    /// The batsman is home whenever this is called, so the ball is recorded as a wide and nothing
    /// else; a tried run only adds the appeal and its NotOut.
    /// </summary>
    void StumpHitOnWide()
    {
        if (batting.IsRunMade)
        {
            Appeal(AppealType.runout_upper);
            Decide(
                new AfterBallSequence(Signal.NotOut, Signal.Wide)
                {
                    Delay = 2,
                    Says = Comment.NotOut,
                    Interrupts = true,
                    Scene = Scene.CaptainNotHappy,
                },
                0,
                BallResult.Wide
            );
        }
        else
        {
            Decide(
                new AfterBallSequence(Signal.Wide)
                {
                    Delay = 2,
                    Says = Comment.Wide,
                    Interrupts = true,
                    Scene = Scene.BowlerNotHappy,
                },
                0,
                BallResult.Wide
            );
        }
    }

    void Bowled()
    {
        Appeal(AppealType.bowled);
        bowling.Bowled();
        batting.Bowled();
        Hold(scoreController.StrikerId, WicketType.Bowled);
        Decide(
            new AfterBallSequence(Signal.Out)
            {
                Delay = 2,
                Says = Comment.Out,
                Replay = ReplayType.Bowled,
                Curtain = Curtain.EventType.Wicket,
                IsOut = true,
            },
            1,
            BallResult.Wicket_Bowled
        );
    }

    /// <summary>
    /// The margin is compared with a squared limit, so 400 stands for a distance of 20. A batsman
    /// home by 450 gets no appeal; home by 100 he is appealed against and may be reviewed; short by
    /// 900 he is run out without a review.
    /// </summary>
    void CheckRunOut(IStump stump)
    {
        var end = stump.Location;
        bool isHome = batting.BatsmanInsideCrease(end);
        float margin = batting.BatsmanCreaseDistance(end);
        fielding.CancelRetrieve();
        // At the Lower end without a run there is no appeal, whatever the margin. At the other end
        // a batsman can be out without running.
        bool nobodyRuns = !batting.IsRunMade && end == StumpLocation.Lower;
        if (nobodyRuns || (isHome && margin >= BAD_RUN_OUT_DECISION_BATSMAN_CREASE_SQR_DISTANCE))
        {
            Decide(new AfterBallSequence(), 2, BallResult.Attempt_StumpHit);
            return;
        }
        Appeal(end == StumpLocation.Lower ? AppealType.runout_lower : AppealType.runout_upper);
        int runner = batting.GetBatsman(end).Id;
        bool isClose = margin < BAD_RUN_OUT_DECISION_BATSMAN_CREASE_SQR_DISTANCE;
        // Online matches skip the review and decide at once. The random number is drawn only when
        // the run-out is close.
        if (!IsMultiplayerMode() && isClose && UMPIRE_REQUEST_REPLAY_CHANCE >= Utility.Random(1, 101))
        {
            // The verdict is settled here from isHome; the review is given it as its result and
            // doesn't weigh the margin again.
            var decision = isHome ? DRS.Result.NotOut : DRS.Result.Out;
            reviews.ShowResult(runner, decision, decision, WicketType.RunOut, ReplayType.StumpHit);
        }
        else if (isHome)
            NotRunOut();
        else
            RunOut(runner);
    }

    void NotRunOut()
    {
        // NotOut comes first and the extra's signal after it; on a good ball the spread adds
        // nothing.
        var after = new AfterBallSequence([Signal.NotOut, .. ExtraSignal]) { Delay = 2, Says = Comment.NotOut };
        if (IsNoBall)
            after = after with { Replay = ReplayType.NoBall, Scene = Scene.CaptainNotHappy };
        else if (ballType == BallType.Wide)
            after = after with { Scene = Scene.BowlerNotHappy };
        else
            after = after with { Replay = ReplayType.StumpHit, Scene = Scene.CaptainNotHappy };
        Decide(after, 1, [.. ExtraResult, BallResult.Attempt_StumpHit]);
    }

    /// <summary>
    /// A run-out on a wide gives the signals Out and Wide, and records Wide together with
    /// Wicket_StumpHit.
    /// </summary>
    void RunOut(int batsmanId)
    {
        Hold(batsmanId, WicketType.RunOut);
        Decide(
            new AfterBallSequence([Signal.Out, .. ExtraSignal])
            {
                Delay = 2,
                Says = Comment.RunOut,
                Replay = IsNoBall ? ReplayType.NoBall : ReplayType.StumpHit,
                Curtain = Curtain.EventType.Wicket,
                IsOut = true,
            },
            1,
            [.. ExtraResult, BallResult.Wicket_StumpHit]
        );
    }

    // What a wide or a no-ball adds to every decision.
    Signal[] ExtraSignal =>
        IsNoBall ? [NoBallSignal]
        : ballType == BallType.Wide ? [Signal.Wide]
        : [];
    /// <summary>
    /// Tests the same ball types in the same order as ExtraSignal, and the two must stay in step,
    /// or the umpire would signal something other than what is recorded. Both kinds of no-ball are
    /// recorded as NoBall; only the signal tells them apart.
    /// </summary>
    BallResult[] ExtraResult =>
        IsNoBall ? [BallResult.NoBall]
        : ballType == BallType.Wide ? [BallResult.Wide]
        : [];

    /// <summary>
    /// Only shows and voices the appeal; the caller decides the outcome.
    /// </summary>
    void Appeal(AppealType appealType)
    {
        fielding.Appeal(umpire.LookTarget, appealType);
        commentary.Queue(Comment.FieldingTeamAppeal);
    }

    /// <summary>
    /// Relies on the order of BowlingType: spin types must stand from RightArmOffSpin onwards, and
    /// a pace type placed after it would count as spin.
    /// </summary>
    static bool IsSpin(BowlingType type) => type >= BowlingType.RightArmOffSpin;
}
