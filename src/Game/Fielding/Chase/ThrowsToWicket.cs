using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Returns to the wicket: to the man who covers it, or at the stumps; and those that run on.</summary>
sealed class ThrowsToWicket(FielderController side, BattingController batting, IFieldingReferee referee, IMatchConditions match)
{
    const float OVERTHROW_SQR_RANGE = 1000;

    // A run-out is worth a shy at the stumps when the batsman will be home at most this many seconds before the ball.
    const float CloseRunSeconds = 0.35f;

    // From farther away nobody aims at the stumps while they are covered.
    const float FarthestShy = 260;

    // How far a man leaves his wicket for a wide throw.
    const float WidestThrow = 18;

    // So far behind a wicket that is thrown at he has his hands clear of it: nobody shall think that he has broken it without the ball.
    const float BehindStumps = 12;

    Ball Ball => side.Ball;

    /// <summary>Throws at the end that the batting side names.</summary>
    public void ThrowAtStumps(Fielder fielder, bool enableOverThrow)
    {
        fielder.Arm.ThrowToTarget(side.Wickets.TargetFor(fielder, enableOverThrow));
        batting.BallThrownToStump();
    }

    /// <summary>
    /// Where a throw that leaves the hand now will end. It is meant for the man at the wicket, or for the stumps when nobody is there
    /// or there is no time to gather it; and few hit what they aim at.
    /// </summary>
    public Vector3 AimOf(Vector3 hand, Vector3 target)
    {
        var end = Wickets.NearerTo(target);
        var stumps = side.Wickets.StumpsAt(end);
        float distance = Vector3.Distance(hand, stumps);
        var guard = side.Duties.GuardOf(end);
        var aim = guard == null || IsShyAtStumps(guard, end, distance) ? stumps : guard.GetBallThrowTarget();
        var way = aim - hand;
        return aim + Vector3.Normalize(new(way.Z, 0, -way.X)) * side.Skill.Stray(distance);
    }

    /// <summary>He throws at the stumps when the guard would come too late, or would lose the moment that decides a close run.</summary>
    bool IsShyAtStumps(Fielder guard, StumpLocation end, float distance)
    {
        float run = side.Wickets.SecondsToHome(end);
        if (run <= 0)
            return false;
        float flight = ThrowFlight.Seconds(distance);
        if (guard.SecondsToStump > flight)
            return true;
        bool isCloseRun = run > flight - CloseRunSeconds && run < flight + ThrowFlight.Break;
        return isCloseRun && distance < FarthestShy;
    }

    public void BallThrown(Fielder thrower, Vector3 aim)
    {
        var end = Wickets.NearerTo(aim);
        if (!side.Pursuit.BallThrown(end))
            return;
        side.Duties.AwaitThrow(thrower.Position, end);
        side.HandleOverThrow(aim, thrower, Ball);
    }

    /// <summary>Where the man at a wicket has a throw in front of him; his post while none is coming.</summary>
    public Vector3 BehindThrow(Fielder guard, Vector3 post)
    {
        if (side.Pursuit.ThrownTo is not { } thrownTo || guard != side.Duties.GuardOf(thrownTo))
            return post;
        var line = Vector3.Normalize(Ball.Velocity with { Y = 0 });
        var aside = (Ball.Position - post) with { Y = 0 };
        aside -= line * Vector3.Dot(aside, line);
        if (aside.Length() > WidestThrow)
            return post;
        bool isAtStumps = Vector3.Distance(post + aside, side.Wickets.StumpsAt(thrownTo) with { Y = 0 }) < Fielder.HandsAhead;
        return post + aside + line * (isAtStumps ? BehindStumps : 0);
    }

    /// <summary>Seen from this post, the wicket is to the left of where the ball is thrown.</summary>
    public bool IsWicketLeft(StumpLocation end, Vector3 post)
    {
        var stumps = side.Wickets.StumpsAt(end) - post;
        var from = Ball.OriginPosition - post;
        return stumps.X * from.Z < stumps.Z * from.X;
    }

    /// <summary>The keeper has held the ball until the batsman was back in his ground.</summary>
    public void BallIsSafe(Fielder holder) => referee.FielderCheckStumpHit(holder, Ball, match.IsNoBall);

    /// <summary>Tells the referee when a throw has run past where it was meant to end.</summary>
    public IEnumerator<Wait> CheckOverThrow(Vector3 destination, Vector3 thrower)
    {
        while (Ball.IsHolded || Vector3.Dot(thrower - destination, Ball.Position - destination) > 0)
            yield return Wait.Frame;
        while (Vector3.DistanceSquared(Ball.Position, destination) < OVERTHROW_SQR_RANGE)
            yield return Wait.Frame;
        referee.OverThrow(Ball);
    }
}
