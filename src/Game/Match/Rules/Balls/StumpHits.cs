using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.MatchManager;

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
        if (Progress.HasInningsEnded)
            return;
        TellAll(listener => listener.StumpHit(stump));

        bool isHome = Batting.BatsmanInsideCrease(stump.Location);
        bool isSpared = (InPlay.IsNoBall && (byDelivery || isHome)) || (InPlay.IsWide && isHome);
        if (isSpared)
            SpareBatsman(byDelivery);
        else
            Judge(stump, wasFielded: !byDelivery && before != State.BallPlayed);
    }

    StumpHitType DeliveryHit() => Bowling.GetBowlingType() >= BowlingType.RightArmOffSpin ? StumpHitType.SlowBall : StumpHitType.FastBall;

    // A wide or a no-ball can only bring a run-out, and the batsman is home, or the delivery itself hit the stumps.
    void SpareBatsman(bool byDelivery)
    {
        bool isAppealed = !byDelivery && Batting.IsRunMade;
        if (isAppealed)
        {
            Fielding.Appeal(Umpires.LookTarget, AppealType.runout_upper);
            Commentary.Queue(Comment.FieldingTeamAppeal);
        }
        BallOutcomes.Decide(Engine.Script.WicketBrokenInVain(byDelivery, isAppealed), 0, InPlay.ExtraResult);
    }

    void Judge(IStump stump, bool wasFielded)
    {
        if (InPlay.IsNoBall || InPlay.IsWide)
            Confidence.WideOrNoBall();
        Participants.Sounds.PlaySound(SoundManager.SoundType.StumpHit);
        if (wasFielded)
            Engine.RunOuts.WicketBroken(stump.Location);
        else if (Engine.FreeHits.SparesStriker)
            BallOutcomes.Decide(new(), 2, BallResult.BatsmanMissed);
        else if (stump.Location == StumpLocation.Lower) // The striker has hit the ball on to the bowler's stumps.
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
        BallOutcomes.Decide(Engine.Script.Bowled(), 1, BallResult.Wicket_Bowled);
    }
}
