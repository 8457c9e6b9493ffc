using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// A ball that a fielder holds before it has bounced is a catch. If it only passed close to the bat, the fielders appeal.
/// </summary>
sealed class Catches(MatchEngine engine) : EnginePart(engine)
{
    // Out of a hundred edges, the umpire gives so many out, and leaves so many to the third umpire whatever he thinks.
    const int GivenOutOf100 = 50;
    const int ReferredOf100 = 30;

    /// <summary>Returns whether the ball ends here, as a catch or with an appeal for one.</summary>
    /// <param name="comesFromTheShot">Whether nobody has had it since the striker played at it.</param>
    public bool Decides(IFielder fielder, IBall ball, bool comesFromTheShot)
    {
        if (Engine.FreeHits.SparesStriker || ball.HasBounced)
            return false;
        if (ball.Thrower == PlayerType.Batsman)
            Catch(fielder);
        else if (comesFromTheShot && Batting.LastStrikeResult is Shot.Nick or Shot.Close)
            AppealForCatch(fielder, ball);
        else
            return false;
        return true;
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
        bool givesOut = Utility.Random(0, 100) < GivenOutOf100;
        bool asksThirdUmpire = Utility.Random(0, 100) >= 100 - ReferredOf100;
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
