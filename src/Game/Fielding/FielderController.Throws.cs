using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Fielding.Movement;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

// Returns to the wicket: to the man who covers it, or at the stumps; and those that run on.
public sealed partial class FielderController
{
    const float OVERTHROW_SQR_RANGE = 1000;

    // A run is so close that it is worth a shy at the stumps when the batsman needs no more than so many seconds less than the ball.
    const float Hope = 0.35f;

    // From farther away nobody aims at the stumps while they are covered.
    const float FarthestShy = 260;

    // So far a man leaves his wicket for a wide throw.
    const float WidestThrow = 18;

    StumpLocation thrownTo;

    public void ThrowToTarget(IFielder fielder, IBall ball, Vector3 target) => ((Fielder)fielder).ThrowToTarget(target);

    /// <summary>Throws at the end that the batting side names.</summary>
    internal void ThrowAtStumps(Fielder fielder, bool enableOverThrow)
    {
        fielder.ThrowToTarget(Wickets.TargetFor(fielder, enableOverThrow));
        batting.BallThrownToStump();
    }

    /// <summary>Somebody will be at the wicket when his throw gets there.</summary>
    internal bool IsCovered(Fielder thrower) =>
        Duties.GuardOf(Wickets.EndFor(thrower))?.SecondsToStump < ChaseJudge.ReturnTime(thrower, thrower.Position);

    /// <summary>
    /// Where a throw that leaves the hand now will end. It is meant for the man at the wicket, or for the stumps when nobody is there
    /// or there is no time to gather it; and few hit what they aim at.
    /// </summary>
    internal Vector3 AimOf(Vector3 hand, Vector3 target)
    {
        var end = Wickets.NearerTo(target);
        var stumps = Wickets.StumpsAt(end);
        float distance = Vector3.Distance(hand, stumps),
            flight = Return.Seconds(distance),
            run = Wickets.SecondsToHome(end);
        var guard = Duties.GuardOf(end);
        bool isShy =
            run > 0 && (guard?.SecondsToStump > flight || distance < FarthestShy && run > flight - Hope && run < flight + Return.Break);
        var aim = guard == null || isShy ? stumps : guard.GetBallThrowTarget();
        var way = aim - hand;
        return aim + Vector3.Normalize(new(way.Z, 0, -way.X)) * skill.Stray(distance, match.PlayerTeam == Team.Bowling);
    }

    internal void BallThrown(Fielder thrower, Vector3 aim)
    {
        if (phase == Phase.Dead)
            return;
        (phase, thrownTo) = (Phase.Thrown, Wickets.NearerTo(aim));
        Duties.AwaitThrow(thrower.Position, thrownTo);
        HandleOverThrow(aim, thrower, Ball);
    }

    /// <summary>Where the man at a wicket has a throw in front of him; his post while none is coming.</summary>
    internal Vector3 BehindThrow(Fielder guard, Vector3 post)
    {
        if (phase != Phase.Thrown || guard != Duties.GuardOf(thrownTo))
            return post;
        var line = Vector3.Normalize(Ball.Velocity with { Y = 0 });
        var aside = (Ball.Position - post) with { Y = 0 };
        aside -= line * Vector3.Dot(aside, line);
        if (aside.Length() > WidestThrow)
            return post;
        bool isAtStumps = Vector3.Distance(post + aside, Wickets.StumpsAt(thrownTo) with { Y = 0 }) < Fielder.HandsAhead;
        return post + aside + line * (isAtStumps ? 1.5f * Fielder.HandsAhead : 0);
    }

    /// <summary>The keeper has held the ball until the batsman was back in his ground.</summary>
    internal void BallIsSafe(Fielder holder) => referee.FielderCheckStumpHit(holder, Ball, match.IsNoBall);

    public void HandleOverThrow(Vector3 throwDestination, IFielder thrower, IBall ball) =>
        Run(CheckOverThrow(throwDestination, thrower.Position));

    public void CancelOverThrowCheck() => StopRoutines();

    public void OverThrow(IBall ball) => RetrieveBall();

    IEnumerator<Wait> CheckOverThrow(Vector3 destination, Vector3 thrower)
    {
        while (Ball.IsHolded || Vector3.Dot(thrower - destination, Ball.Position - destination) > 0)
            yield return Wait.Frame;
        while (Vector3.DistanceSquared(Ball.Position, destination) < OVERTHROW_SQR_RANGE)
            yield return Wait.Frame;
        referee.OverThrow(Ball);
    }
}
