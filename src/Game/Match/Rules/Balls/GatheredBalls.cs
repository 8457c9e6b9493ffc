using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A fielder holds the ball. If it isn't a catch, it goes back to a wicket.</summary>
sealed class GatheredBalls(MatchEngine engine) : EnginePart(engine)
{
    // About half the pitch.
    const float FarFromHomeSquared = 90 * 90;

    public void BallCaughtByFielder(IFielder fielder, IBall ball)
    {
        if (InPlay.IsDead)
            return;
        bool comesFromTheShot = InPlay.State == MatchManager.State.BallPlayed;
        Batting.BallCaughtByFielder(fielder, ball);
        Fielding.CancelOverThrowCheck();
        InPlay.GatheredBy(fielder.GetProfile().id);
        Engine.DeadBalls.Watch();

        if (fielder.IsKeeper && Batting.HasMissed && InPlay.Type == BallType.GoodBall)
            Commentary.Queue(Comment.BatsmanMissedAndSafe);

        if (Engine.Catches.Decides(fielder, ball, comesFromTheShot))
            return;
        bool guardsStumps = fielder.GuardedEnd != null;
        if (guardsStumps && ball.Thrower != PlayerType.WicketKeeper)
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

    // If the one who runs to this end is still far off, whoever is inside the crease is leaving it.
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
}
