/*
 * Decides how a ball that strikes the striker's legs is settled. BatsmanLegHitByBall sorts it
 * three ways: a spared striker cannot be given out, a ball that fails the first check simply ends,
 * and the rest go to AppealForLBW. The appeal then runs as a chain of delayed steps, from signal
 * to review offer to DecisionStands, with the umpire's answer held in a local that the steps
 * share. The ball's own state lives in InPlay, where the wicket has to be pending before the ball
 * is ended.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.MatchManager;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>The ball hits the striker's pads: leg before wicket, or not.</summary>
sealed class LegBeforeWicket(MatchEngine engine) : EnginePart(engine)
{
    public void BatsmanLegHitByBall(int batsmanId, IBall ball)
    {
        if (InPlay.IsDead || InPlay.HasHitBatsman)
            return; // It can touch both legs.
        Confidence.BallMissed();
        InPlay.HasHitBatsman = true;
        if (Engine.FreeHits.SparesStriker)
        {
            // A no-ball also sets FreeHit at its release, so it arrives here too, but it still
            // needs its signal. A legal free hit has nothing to signal and just ends.
            if (InPlay.IsNoBall)
                BallOutcomes.Decide(new(InPlay.NoBallSignal) { Replay = ReplayType.LBW }, 2, BallResult.HitPads, BallResult.NoBall);
            else
                EndAfterPads();
            return;
        }
        InPlay.Enter(State.LBW_BodyHit);
        bool isLbwInForce = Mode.HasReviews && !Engine.HasBeachRules; // Not in a duel either.
        if (isLbwInForce && Stumps.IsPosibilyLBW(ball, isUmpire: false))
            AppealForLBW(batsmanId, ball);
        else
            EndAfterPads();
    }

    // Nobody runs after the ball has hit the pads. After a free hit the pause is longer.
    void EndAfterPads()
    {
        Fielding.BallHitPads();
        InPlay.Timeout?.Cancel();
        // Off a free hit, Wait puts 3 more seconds before End. The empty sequence in End brings no
        // signal, replay or scene.
        BallOutcomes.SetBallResult(Engine.FreeHits.SparesStriker ? Wait : End, 2, BallResult.HitPads);

        void Wait() => InPlay.ContinueAfter(3, End);

        void End() => BallOutcomes.End(new());
    }

    void AppealForLBW(int batsmanId, IBall ball)
    {
        // The earlier check with isUmpire false only decided whether to appeal. This one is the
        // umpire's answer, so an appeal can still be turned down.
        bool givesOut = Stumps.IsPosibilyLBW(ball, isUmpire: true);
        InPlay.Appeal();
        Fielding.CancelOverThrowCheck();
        Fielding.Appeal(Umpires.LookTarget, AppealType.lbw);
        Commentary.Play(Comment.LBWAppeal);
        BallOutcomes.SetBallResult(
            () => Umpires.ShowSignal(InPlay.Step(OfferReview), 2, givesOut ? Signal.Out : Signal.NotOut),
            1,
            givesOut ? BallResult.LBW : BallResult.HitPads
        );

        // A review that is taken comes back as a verdict of the third umpire.
        void OfferReview()
        {
            if (!givesOut)
                Commentary.Play(Comment.NotOut);
            Fielding.GetBowler()?.UmpireDecision(givesOut);
            var decision = givesOut ? DRS.Result.Out : DRS.Result.NotOut;
            Reviews.WaitForLBWAppeal(ball, batsmanId, decision, DRS.DRSType.LBW, InPlay.Step(DecisionStands));
        }

        void DecisionStands()
        {
            // Once the ball is decided, ReviewVerdicts ignores a verdict that comes in afterwards.
            InPlay.Decide();
            if (givesOut)
                InPlay.PendingWicket = (batsmanId, WicketType.LBW);
            BallOutcomes.End(new() { Replay = ReplayType.LBW, IsOut = givesOut });
        }
    }
}
