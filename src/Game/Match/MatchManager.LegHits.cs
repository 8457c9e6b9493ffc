using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using DRS = Zorvanta.Game.Umpiring.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.ReplayController.ReplayType;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

// The ball hits the striker's pads: leg before wicket, or not.
public sealed partial class MatchManager
{
    public void BatsmanLegHitByBall(int batsmanId, IBall ball)
    {
        if (IsDead || hasHitBatsman)
            return; // It can touch both legs.
        confidence.BallMissed();
        hasHitBatsman = true;
        if (FreeHit)
        {
            if (IsNoBall)
                Decide(new AfterBallSequence(NoBallSignal) { Replay = ReplayType.LBW }, 2, BallResult.HitPads, BallResult.NoBall);
            else
                EndAfterPads(new AfterBallSequence { Delay = 3 });
            return;
        }
        CurrentState = State.LBW_BodyHit;
        if (IsMultiplayerMode() || isBeachMode || !stumps.IsPosibilyLBW(ball, isUmpire: false))
            EndAfterPads(new AfterBallSequence());
        else
            AppealForLBW(batsmanId, ball);
    }

    // Not final yet: the batsmen may still steal a leg bye.
    void EndAfterPads(AfterBallSequence after)
    {
        StopWatching();
        SetBallResult(() => Show(after), 2, BallResult.HitPads);
    }

    void AppealForLBW(int batsmanId, IBall ball)
    {
        bool givesOut = stumps.IsPosibilyLBW(ball, isUmpire: true);
        isAppealed = true;
        StopWatching();
        fielding.CancelOverThrowCheck();
        fielding.Appeal(umpire.LookTarget, AppealType.lbw);
        commentary.Play(Comment.LBWAppeal);
        SetBallResult(
            () => umpire.ShowSignal(OfThisBall(Decision), 2, givesOut ? Signal.Out : Signal.NotOut),
            1,
            givesOut ? BallResult.LBW : BallResult.HitPads
        );

        // The side that lost the decision may ask for a review, which comes back as DRSResult. Otherwise the decision stands.
        void Decision()
        {
            if (!givesOut)
                commentary.Play(Comment.NotOut);
            fielding.GetBowler()?.UmpireDecision(givesOut);
            reviews.WaitForLBWAppeal(
                ball,
                batsmanId,
                givesOut ? DRS.Result.Out : DRS.Result.NotOut,
                DRS.DRSType.LBW,
                OfThisBall(givesOut ? () => LegBefore(batsmanId) : NotLegBefore)
            );
        }
    }

    void LegBefore(int batsmanId)
    {
        isDecided = true;
        Hold(batsmanId, WicketType.LBW);
        Show(new AfterBallSequence { Replay = ReplayType.LBW, IsOut = true });
    }

    void NotLegBefore()
    {
        isDecided = true;
        Show(new AfterBallSequence { Replay = ReplayType.LBW });
    }
}
