using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Throws to the wicket, at the stumps or to whoever guards it, and what happens when they go past.</summary>
sealed class ThrowsToWicket(FielderController side, BattingController batting, IFieldingReferee referee, IMatchConditions match)
{
    const float OVERTHROW_SQR_RANGE = 1000;

    // Somebody throws at the stumps if the batsman will be home no more than this many seconds before the ball.
    const float CloseRunSeconds = 0.35f;

    // From farther away, nobody throws at the stumps while somebody guards them.
    const float FarthestThrowAtStumps = 260;

    const float FarthestFromWicket = 18;

    // The guard stands this far behind a wicket at which somebody throws, so that nobody thinks he has broken it with his hands.
    const float BehindStumps = 12;

    Ball Ball => side.Ball;

    public void ThrowAtStumps(Fielder fielder, bool enableOverThrow)
    {
        fielder.Arm.ThrowToTarget(side.Wickets.TargetFor(fielder, enableOverThrow));
        batting.BallThrownToStump();
    }

    /// <summary>Where a throw that leaves the hand now will end. Few throws hit exactly what they aim at.</summary>
    public Vector3 AimOf(Vector3 hand, Vector3 target)
    {
        var end = Wickets.NearerTo(target);
        var stumps = side.Wickets.StumpsAt(end);
        float distance = Vector3.Distance(hand, stumps);
        var guard = side.Duties.GuardOf(end);
        var aim = guard == null || ShouldThrowAtStumps(guard, end, distance) ? stumps : guard.GetBallThrowTarget();
        var way = aim - hand;
        return aim + Vector3.Normalize(new(way.Z, 0, -way.X)) * side.Skill.Stray(distance);
    }

    /// <summary>Whether to throw at the stumps. The guard might come too late, or lose the moment that decides a close run.</summary>
    bool ShouldThrowAtStumps(Fielder guard, StumpLocation end, float distance)
    {
        float run = side.Wickets.SecondsToHome(end);
        if (run <= 0)
            return false;
        float flight = ThrowFlight.Seconds(distance);
        if (guard.SecondsToStump > flight)
            return true;
        bool isCloseRun = run > flight - CloseRunSeconds && run < flight + ThrowFlight.BreakSeconds;
        return isCloseRun && distance < FarthestThrowAtStumps;
    }

    public void BallThrown(Fielder thrower, Vector3 aim)
    {
        var end = Wickets.NearerTo(aim);
        if (!side.Pursuit.BallThrown(end))
            return;
        side.Duties.AwaitThrow(thrower.Position, end);
        side.HandleOverThrow(aim, thrower, Ball);
    }

    /// <summary>Where the guard of a wicket can take the throw in front of him, or his post while none is coming.</summary>
    public Vector3 BehindThrow(Fielder guard, Vector3 post)
    {
        if (side.Pursuit.ThrownTo is not { } thrownTo || guard != side.Duties.GuardOf(thrownTo))
            return post;
        var line = Vector3.Normalize(Ball.Velocity with { Y = 0 });
        var aside = (Ball.Position - post) with { Y = 0 };
        aside -= line * Vector3.Dot(aside, line);
        if (aside.Length() > FarthestFromWicket)
            return post;
        bool isAtStumps = Vector3.Distance(post + aside, side.Wickets.StumpsAt(thrownTo) with { Y = 0 }) < Fielder.HandsAhead;
        return post + aside + line * (isAtStumps ? BehindStumps : 0);
    }

    public bool IsWicketOnLeft(StumpLocation end, Vector3 post)
    {
        var stumps = side.Wickets.StumpsAt(end) - post;
        var from = Ball.OriginPosition - post;
        return stumps.X * from.Z < stumps.Z * from.X;
    }

    /// <summary>The keeper has held the ball until the batsman was home again.</summary>
    public void BallIsSafe(Fielder holder) => referee.FielderCheckStumpHit(holder, Ball, match.IsNoBall);

    public IEnumerator<Wait> CheckOverThrow(Vector3 destination, Vector3 thrower)
    {
        while (Ball.IsHolded || Vector3.Dot(thrower - destination, Ball.Position - destination) > 0)
            yield return Wait.Frame;
        while (Vector3.DistanceSquared(Ball.Position, destination) < OVERTHROW_SQR_RANGE)
            yield return Wait.Frame;
        referee.OverThrow(Ball);
    }
}
