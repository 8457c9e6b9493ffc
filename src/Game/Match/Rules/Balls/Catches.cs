using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.MatchManager;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A fielder holds the ball: a catch, an appeal, or a return to the stumps.</summary>
sealed class Catches(MatchEngine engine) : EnginePart(engine)
{
    // About half the pitch.
    const float FarFromHomeSquared = 90 * 90;

    public void BallCaughtByFielder(IFielder fielder, IBall ball)
    {
        if (InPlay.IsDead)
            return;
        bool comesFromTheShot = InPlay.State == State.BallPlayed;
        Batting.BallCaughtByFielder(fielder, ball);
        Fielding.CancelOverThrowCheck();
        InPlay.GatheredBy(fielder.GetProfile().id);
        Engine.DeadBalls.Watch();

        if (fielder.IsKeeper && Batting.HasMissed && InPlay.Type == BallType.GoodBall)
            Commentary.Queue(Comment.BatsmanMissedAndSafe);

        bool canBeCaught = !Engine.FreeHits.SpareStriker && !ball.HasBounced;
        bool guardsStumps = fielder.GuardedEnd != null;
        if (canBeCaught && ball.Thrower == PlayerType.Batsman)
            Catch(fielder);
        else if (canBeCaught && comesFromTheShot && Batting.LastStrikeResult is Shot.Nick or Shot.Close)
            AppealForCatch(fielder, ball);
        else if (guardsStumps && ball.Thrower != PlayerType.WicketKeeper)
            FielderCheckStumpHit(fielder, ball);
        else if (guardsStumps || !fielder.IsInField)
            FielderThrowBallToStump(fielder, ball, enableOverthrow: false);
        else
            fielder.WaitToRunOut(ball, enableOverThrow: false);
    }

    /// <summary>The fielder at a wicket has the ball. It is dead if the batsman there is home.</summary>
    public void FielderCheckStumpHit(IFielder fielder, IBall ball)
    {
        Batting.BallReachedGaurd();
        fielder.CheckStumpHit(ball);
        if (!InPlay.IsDead && fielder.GuardedEnd is { } end && IsHome(end))
            Engine.DeadBalls.Call();
    }

    // A batsman who is running away from this end isn't home.
    bool IsHome(StumpLocation end) => Batting.BatsmanInsideCrease(end) && Batting.BatsmanCreaseDistance(end) < FarFromHomeSquared;

    public void FielderThrowBallToStump(IFielder fielder, IBall ball, bool enableOverthrow)
    {
        if (InPlay.IsDead)
            return;
        Commentary.Queue(Comment.FielderSavesRuns);
        InPlay.IsHeld = false;
        var target = Batting.GetThrowTarget(fielder, enableOverthrow);
        Fielding.ThrowToTarget(fielder, ball, target);
        Engine.DeadBalls.Watch();
    }

    void Catch(IFielder fielder)
    {
        if (!fielder.IsBowler) // A catch by the bowler has a line of its own.
            Commentary.Queue(Comment.CaughtByFielder);
        Batting.EnableRun(false);
        Replays.BallCaught();
        Fielding.WicketCelebrate();
        Fielding.WicketByFielder(fielder);
        InPlay.PendingWicket = (Scorer.StrikerId, WicketType.Caught);
        var result = fielder switch
        {
            { IsBowler: true } => BallResult.Wicket_BallCaught_Bowler,
            { IsKeeper: true } => BallResult.Wicket_BallCaught_Keeper,
            _ => BallResult.Wicket_BallCaught_Fielder,
        };
        BallOutcomes.Decide(OutcomeSequence.Wicket(ReplayType.Caught), 1, result);
    }

    // The ball passed close to the bat, or touched it.
    void AppealForCatch(IFielder fielder, IBall ball)
    {
        Fielding.Appeal(Umpires.LookTarget, AppealType.caught);
        Commentary.Queue(Comment.FieldingTeamAppeal);
        Batting.EnableRun(false);
        Replays.BallCaught();
        if (Batting.LastStrikeResult == Shot.Nick)
            JudgeEdge(fielder, ball);
        else
            BallOutcomes.Decide(OutcomeSequence.TurnedDown() with { Replay = ReplayType.Caught }, 1, BallResult.Attempt_BallCaught);
    }

    // The umpire can't hear an edge, so he guesses or asks the third umpire.
    void JudgeEdge(IFielder fielder, IBall ball)
    {
        int striker = Scorer.StrikerId;
        InPlay.Appeal();
        InPlay.PendingWicket = (striker, WicketType.Caught);
        bool givesOut = Utility.Random(0, 100) < 50;
        bool asksThirdUmpire = Utility.Random(0, 100) > 69;
        var guess = givesOut ? Signal.Out : Signal.NotOut;
        var verdict = InPlay.Step(() => CaughtBehind(fielder));
        BallOutcomes.SetBallResult(
            () => Umpires.ShowSignal(InPlay.Step(Decision), 2, asksThirdUmpire ? Signal.Replay : guess),
            1,
            BallResult.Attempt_BallCaught
        );

        void Decision()
        {
            if (asksThirdUmpire)
                Reviews.CheckThirdUmpire(striker, DRS.Result.None, verdict);
            else if (givesOut)
                Reviews.WaitForLBWAppeal(ball, striker, DRS.Result.Out, DRS.DRSType.NICK, verdict);
            else
            {
                Commentary.Play(Comment.NotOut);
                Fielding.GetBowler()?.UmpireDecision(isOut: false);
                Reviews.WaitForLBWAppeal(ball, striker, DRS.Result.NotOut, DRS.DRSType.NICK, verdict);
            }
        }
    }

    void CaughtBehind(IFielder fielder)
    {
        InPlay.Decide();
        if (Reviews.IsThirdUmpireGivenOut)
        {
            Fielding.WicketByFielder(fielder);
            BallOutcomes.End(new() { IsOut = true });
        }
        else
        {
            InPlay.PendingWicket = null;
            BallOutcomes.End(new());
        }
    }
}
