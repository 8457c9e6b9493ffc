using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;

namespace Zorvanta.Game.Fielding;

// Who goes for the ball. It is looked at again several times a second, so that a ball that beats one man finds the next.
public sealed partial class FielderController
{
    const float OVERTHROW_SQR_RANGE = 1000;

    // Seconds between two looks, and by how much another man has to be faster to take over.
    const float LookEvery = 0.2f, TakeOver = 0.35f;

    // So much of its way a throw at bare stumps can end beside them.
    const float Stray = 0.04f;

    // The keeper and the bowler don't leave their wickets for balls farther away than this.
    const float GuardRange = 130;

    Fielder? pursuer;
    bool isLive;
    double nextLook;

    /// <summary>The striker has played the ball.</summary>
    public bool WasPlayed { get; private set; }

    /// <summary>The ball is on its way from the bowler's hand.</summary>
    public bool IsComing => !Ball.IsStopped && Ball.Thrower == PlayerType.Bowler && !WasPlayed;

    /// <summary>The ball is high in the air, and somebody may stand under it.</summary>
    public bool IsHigh => Ball.Height > Reach && Ball.GroundPitchCount == 0;

    public void BallDelivered(IBall ball)
    {
        WasPlayed = isLive = false;
        foreach (var fielder in fielders) fielder.BallDelivered();
    }

    /// <summary>Everybody watches the ball himself.</summary>
    public void BallFaced(IBall ball) { }

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult)
    {
        if (strikeResult < StrikeController.Result.Defense_Level_1) return;
        Remember(isLoft, shotAngle);
        WasPlayed = true;
        foreach (var fielder in fielders) fielder.BallPlayed();
        Retrieve();
    }

    public void BallMissedByFielder(Fielder fielder)
    {
        match.BallMissedByFielder(Vector3.DistanceSquared(fielder.Position, Ball.Position));
        Retrieve();
    }

    public void BallCaughtByFielder(Fielder fielder)
    {
        CancelRetrieve();
        match.BallCaughtByFielder(fielder, Ball);
    }

    /// <summary>Whether he may take the ball: a throw is for those who cover the wickets, and of two men only one goes for it.</summary>
    internal bool CanBeTaken(Fielder fielder)
    {
        if (Ball.IsStopped) return false;
        if (Ball.Thrower == PlayerType.Fielder && !isLive) return fielder.CurrentState == Fielder.State.WaitToStumpHit;
        if (fielder.CurrentState == Fielder.State.Idle) return false;
        return !fielders.Exists(static other => other.CurrentState == Fielder.State.AcquireTarget);
    }

    protected override void OnPhysicsStep()
    {
        if (Ball.IsStopped) return;
        Forecast.Watch(Ball, Time.Now);
        // It came past the striker and past the keeper.
        if (IsComing && keeper != null && Ball.Position.Z > keeper.Position.Z + ArmsLength && !isLive) Retrieve();
        if (isLive && Time.Now >= nextLook) Look();
    }

    void Retrieve()
    {
        isLive = true;
        nextLook = 0;
    }

    void Look()
    {
        nextLook = Time.Now + LookEvery;
        var first = pursuer;
        float soonest = pursuer == null ? float.MaxValue : MeetingPlace(pursuer).Seconds - TakeOver;
        foreach (var fielder in fielders)
        {
            if (fielder == pursuer || fielder.CurrentState is Fielder.State.AcquireTarget or Fielder.State.TargetAcquired) continue;
            var (seconds, place) = MeetingPlace(fielder);
            if ((fielder.IsBowler || fielder.IsKeeper) && Vector3.Distance(place, StumpsAt(fielder.End)) > GuardRange) continue;
            if (seconds < soonest) (first, soonest) = (fielder, seconds);
        }
        if (first != pursuer) pursuer?.Leave();
        pursuer = first;
        pursuer?.Pursue(PlaceToWait(pursuer));
    }

    // Throws.

    /// <summary>Where a throw at a wicket goes: to the man who covers it by now, or at the stumps, which few hit from afar.</summary>
    internal Vector3 AimOf(Vector3 from, Vector3 target)
    {
        var guard = target.Z > 0 ? keeper : bowler;
        if (Vector3.DistanceSquared(target, StumpsAt(target.Z > 0 ? StumpLocation.Upper : StumpLocation.Lower)) > 1) return target;
        if (guard?.CurrentState == Fielder.State.WaitToStumpHit) return guard.GetBallThrowTarget();
        var way = target - from;
        return target + Vector3.Normalize(new(way.Z, 0, -way.X)) * (way.Length() * Utility.Random(-Stray, Stray));
    }

    public void ThrowToTarget(IFielder fielder, IBall ball, Vector3 target) => ((Fielder)fielder).ThrowToTarget(target);

    /// <summary>Throws at the end that the batting side has left open.</summary>
    internal void ThrowAtStumps(Fielder fielder, bool enableOverThrow)
    {
        if (batting == null || stumps == null) return;
        var target = batting.GetRunOutTargetStump(fielder) == StumpController.StumpLocation.Lower
            ? stumps.GetLowerStumpTarget(fielder, enableOverThrow)
            : stumps.GetUpperStumpTarget(fielder, enableOverThrow);
        fielder.ThrowToTarget(target);
        batting.BallThrownToStump();
    }

    public void HandleOverThrow(Vector3 throwDestination, IFielder thrower, IBall ball) => Run(CheckOverThrow(throwDestination, thrower.Position));

    IEnumerator<Wait> CheckOverThrow(Vector3 destination, Vector3 thrower)
    {
        while (Vector3.Dot(thrower - destination, Ball.Position - destination) > 0) yield return Wait.Frame;
        while (Vector3.DistanceSquared(Ball.Position, destination) < OVERTHROW_SQR_RANGE) yield return Wait.Frame;
        match.OverThrow(Ball);
    }

    public void OverThrow(IBall ball)
    {
        bowler?.MoveToStump();
        keeper?.MoveToStump();
        Retrieve();
    }

    // The end of the chase.

    public void CancelOverThrowCheck()
    {
        StopRoutines();
        CancelRetrieve();
    }

    public void CancelRetrieve()
    {
        isLive = false;
        pursuer?.Leave();
        pursuer = null;
    }

    public void StopFielding() => CancelRetrieve();

    public void StumpHit()
    {
        CancelRetrieve();
        foreach (var fielder in fielders) fielder.Stand();
    }
}
