using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>
/// Decides what a fielder does with the ball that he holds: he keeps it, throws it to a wicket, or breaks the wicket himself. His
/// <see cref="ThrowingArm"/> only makes the movements.
/// </summary>
sealed class Returns(FielderController side, BattingController batting, IFieldingReferee referee, IMatchConditions match)
{
    // How long a fielder holds the ball while both batsmen are home, before he throws it anyway.
    const float LongestHoldSeconds = 0.35f;

    // Up to this distance, the guard of a wicket carries the ball to the stumps.
    const float CarryingDistance = 26;

    // Somebody throws at the stumps if the batsman will be home no more than this many seconds before the ball.
    const float CloseRunSeconds = 0.35f;

    // From farther away, nobody throws at the stumps while somebody guards them.
    const float FarthestThrowAtStumps = 260;

    // From the ring.

    public void WaitToRunOut(Fielder holder, bool enableOverThrow) => holder.Start(DoRunOut(holder, enableOverThrow));

    /// <summary>He holds the ball until a batsman leaves his crease, and then throws. He throws after a while in any case.</summary>
    IEnumerator<Wait> DoRunOut(Fielder holder, bool enableOverThrow)
    {
        float held = -holder.Hands.Gathering;
        while (side.Wickets.AreHome(Wickets.MAX_BATSMAN_CREASE_REACH_TIME) && held <= LongestHoldSeconds)
        {
            holder.Arm.TurnTo(side.Wickets.TargetFor(holder, enableOverThrow));
            yield return Wait.Frame;
            held += side.Host.Time.Delta;
        }
        ThrowToTarget(holder, side.Wickets.TargetFor(holder, enableOverThrow));
    }

    // A throw.

    /// <summary>Every throw begins here, and goes on in <see cref="Release"/> when the ball leaves the hand.</summary>
    public void ThrowToTarget(Fielder thrower, Vector3 target)
    {
        thrower.Arm.Throw(target, hand => Release(thrower, hand, target));
        batting.BallThrownToStump();
    }

    void Release(Fielder thrower, Vector3 hand, Vector3 target)
    {
        var aim = AimOf(hand, target);
        ThrowFlight.Throw(side.Ball, hand, aim);
        var end = Wickets.NearerTo(aim);
        if (!side.Pursuit.BallThrown(end))
            return;
        side.Duties.AwaitThrow(thrower.Position, end);
        side.HandleOverThrow(aim, thrower);
    }

    /// <summary>Where a throw that leaves the hand now will end. Few throws hit exactly what they aim at.</summary>
    Vector3 AimOf(Vector3 hand, Vector3 target)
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

    // At a wicket.

    public void CheckStumpHit(Fielder guard)
    {
        if (guard.GuardedEnd is { } end)
            guard.Start(DoStumpHit(guard, end));
    }

    /// <summary>Waits until the batsman at his end isn't home, or only just is, and breaks the wicket.</summary>
    IEnumerator<Wait> DoStumpHit(Fielder guard, StumpLocation end)
    {
        var stumps = side.Wickets.StumpsAt(end);
        float away = Vector3.Distance(stumps with { Y = 0 }, guard.Position);
        // what counts is how long the batsman will have been home when the bails are off
        float safeAfter = away < 2 * ThrowingArm.SweepDistance ? Wickets.MAX_BATSMAN_CREASE_REACH_TIME - ThrowFlight.BreakSeconds : 0;
        if (side.Wickets.IsHome(end, safeAfter) && side.Wickets.IsRunMade && guard.IsKeeper)
            guard.Reactions.RueTheRun();
        while (side.Wickets.IsHome(end, safeAfter))
            yield return Wait.Frame;
        if (away <= CarryingDistance)
            guard.Start(BreakStumps(guard, stumps with { Y = 0 }));
        else if (side.Wickets.IsRunMade)
            ThrowToTarget(guard, stumps);
        else
        {
            // from that far back nobody is stumped: the ball is dead once the batsman is home
            while (!side.Wickets.IsHome(end, 0))
                yield return Wait.Frame;
            referee.FielderCheckStumpHit(guard, side.Ball, match.IsNoBall);
        }
    }

    /// <summary>Goes up to the stumps if they are out of reach, and breaks them.</summary>
    IEnumerator<Wait> BreakStumps(Fielder guard, Vector3 stumps)
    {
        var place = stumps + Vector3.Normalize(guard.Position - stumps) * ThrowingArm.SweepDistance;
        if (Vector3.Distance(place, guard.Position) > ThrowingArm.SweepDistance)
        {
            while (guard.Hands.Gathering > 0)
                yield return Wait.Frame;
            while (!guard.Arm.CarryTo(place))
            {
                yield return Wait.Frame;
                if (!side.Wickets.AreHome(Wickets.MAX_BATSMAN_CREASE_REACH_TIME))
                    continue;
                CheckStumpHit(guard); // he is too late, and waits for another chance
                yield break;
            }
        }
        guard.Arm.BreakWicket(stumps, place);
    }
}
