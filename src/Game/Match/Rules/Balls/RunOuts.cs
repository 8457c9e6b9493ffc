using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// A fielder has broken a wicket: the batsman who stands there or runs there is out unless he is home. A close call goes to the third
/// umpire. A stumping counts as a run-out, too, even off a wide or a no-ball.
/// </summary>
sealed class RunOuts(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Squared: nearer to the crease than this, on either side of it, a batsman is a close call.</summary>
    public const float BAD_RUN_OUT_DECISION_BATSMAN_CREASE_SQR_DISTANCE = 400;

    /// <summary>The percentage of close calls that go to the third umpire: all of them, except on the beach, which has none.</summary>
    public int UMPIRE_REQUEST_REPLAY_CHANCE => Engine.HasBeachRules ? 0 : 100;

    public void WicketBroken(StumpLocation end)
    {
        bool isHome = Batting.BatsmanInsideCrease(end);
        bool isClose = Batting.BatsmanCreaseDistance(end) < BAD_RUN_OUT_DECISION_BATSMAN_CREASE_SQR_DISTANCE;
        Fielding.CancelRetrieve();
        bool isNonStrikerSafe = !Batting.IsRunMade && end == StumpLocation.Lower; // Unless they run, only the striker can be out: stumped.
        if (isNonStrikerSafe || (isHome && !isClose))
        {
            BallOutcomes.Decide(new(), 2, BallResult.Attempt_StumpHit);
            return;
        }
        Fielding.Appeal(Umpires.LookTarget, end == StumpLocation.Lower ? AppealType.runout_lower : AppealType.runout_upper);
        int runner = Batting.GetBatsman(end).Id;
        if (Mode.HasReviews && isClose && UMPIRE_REQUEST_REPLAY_CHANCE >= Utility.Random(1, 101))
            AskThirdUmpire(runner, isHome);
        else if (isHome)
            NotOut();
        else
            Out(runner);
        // Queued last, because the outcome has just queued the line about the broken wicket.
        Commentary.Queue(Comment.FieldingTeamAppeal);
    }

    // His answer comes back to ReviewVerdicts.
    void AskThirdUmpire(int batsmanId, bool isHome)
    {
        var decision = isHome ? DRS.Result.NotOut : DRS.Result.Out;
        Reviews.ShowResult(batsmanId, decision, decision, WicketType.RunOut, ReplayType.StumpHit);
    }

    void NotOut() => BallOutcomes.Decide(Engine.Script.NotRunOut(), 1, [.. InPlay.ExtraResult, BallResult.Attempt_StumpHit]);

    void Out(int batsmanId)
    {
        InPlay.PendingWicket = (batsmanId, WicketType.RunOut);
        BallOutcomes.Decide(Engine.Script.RunOut(), 1, [.. InPlay.ExtraResult, BallResult.Wicket_StumpHit]);
    }
}
