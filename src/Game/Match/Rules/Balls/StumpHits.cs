using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.MatchManager;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A wicket is broken by the delivery, by a ball off the striker's bat, or by a fielder who tries for a run-out.</summary>
sealed class StumpHits(MatchEngine engine) : EnginePart(engine)
{
    public void StumpHit(IStump stump)
    {
        if (InPlay.IsDead)
            return;
        var before = InPlay.State;
        bool byDelivery = before == State.BallDelivered;
        InPlay.Enter(State.StumpHit);
        InPlay.Timeout?.Cancel();
        InPlay.CancelNextStep();
        Fielding.CancelOverThrowCheck();
        Cameras.BallHitStump(stump.Location);
        Stumps.StumpHitType(stump, byDelivery ? DeliveryHit() : StumpHitType.CloseHit);
        if (Progress.HasEnded)
            return;
        TellAll(listener => listener.StumpHit(stump));

        bool isHome = Batting.BatsmanInsideCrease(stump.Location);
        if (InPlay.IsNoBall && (byDelivery || isHome))
            BallOutcomes.Decide(HarmlessNoBall(byDelivery), 0, BallResult.NoBall);
        else if (InPlay.IsWide && isHome)
            BallOutcomes.Decide(HarmlessWide(), 0, BallResult.Wide);
        else
            Judge(stump, wasFielded: !byDelivery && before != State.BallPlayed);
    }

    StumpHitType DeliveryHit() => Bowling.GetBowlingType() >= BowlingType.RightArmOffSpin ? StumpHitType.SlowBall : StumpHitType.FastBall;

    OutcomeSequence HarmlessNoBall(bool byDelivery)
    {
        var noBall = new OutcomeSequence(InPlay.NoBallSignal) { Delay = 2, Replay = ReplayType.NoBall };
        if (byDelivery)
            return noBall with { Scene = Scene.BowlerNotHappy };
        if (Batting.IsRunMade)
            return AppealInVain() with { Replay = ReplayType.NoBall };
        return noBall with { Says = Comment.NoBall, Interrupts = true, Scene = Scene.CaptainNotHappy };
    }

    OutcomeSequence HarmlessWide()
    {
        if (Batting.IsRunMade)
            return AppealInVain();
        return new(Signal.Wide)
        {
            Delay = 2,
            Says = Comment.Wide,
            Interrupts = true,
            Scene = Scene.BowlerNotHappy,
        };
    }

    OutcomeSequence AppealInVain()
    {
        Fielding.Appeal(Umpires.LookTarget, AppealType.runout_upper);
        Commentary.Queue(Comment.FieldingTeamAppeal);
        return OutcomeSequence.TurnedDown(InPlay.ExtraSignal) with { Scene = Scene.CaptainNotHappy };
    }

    void Judge(IStump stump, bool wasFielded)
    {
        if (InPlay.IsNoBall || InPlay.IsWide)
            Confidence.WideOrNoBall();
        Participants.Sounds.PlaySound(SoundManager.SoundType.StumpHit);
        if (wasFielded)
            Engine.RunOuts.WicketBroken(stump.Location);
        else if (Engine.FreeHits.SpareStriker)
            BallOutcomes.Decide(new(), 2, BallResult.BatsmanMissed);
        else if (stump.Location == StumpLocation.Lower)
            BallOutcomes.Decide(new(), 2, BallResult.None);
        else
            Bowled();
    }

    void Bowled()
    {
        Fielding.Appeal(Umpires.LookTarget, AppealType.bowled);
        Bowling.Bowled();
        Batting.Bowled();
        InPlay.PendingWicket = (Scorer.StrikerId, WicketType.Bowled);
        BallOutcomes.Decide(OutcomeSequence.Wicket(ReplayType.Bowled) with { Delay = 2, Says = Comment.Out }, 1, BallResult.Wicket_Bowled);
    }
}
