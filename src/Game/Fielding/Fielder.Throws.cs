using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding.Movement;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

// What he does with the ball: holds it, throws it, or breaks the wicket.
public sealed partial class Fielder
{
    // A batsman counts as safely home only after he has been there so long.
    const float MAX_BATSMAN_CREASE_REACH_TIME = 0.5f;

    // While both are home he holds the ball so long, or at most so long until somebody is at the stumps to take it.
    const float ShortestHold = 0.35f,
        LongestHold = 2.5f;

    // Up to so far he throws underarm, and from so far he carries the ball to the stumps.
    const float Underarm = 50,
        Carry = 26;

    // Seconds from the release until he is steady again.
    const float AfterThrow = 0.7f;

    // From here his arms sweep through the stumps.
    const float AtTheStumps = 5.6f;

    Vector3 throwTarget;

    /// <summary>Where he wants to have the ball when he covers a wicket: waist high, on the side that it comes from.</summary>
    public Vector3 GetBallThrowTarget() =>
        target + Vector3.Normalize((Ball.Position - target) with { Y = 0 }) * HandsAhead + Vector3.UnitY * 9.5f;

    /// <summary>Seconds until he stands at the wicket that he is going to cover.</summary>
    internal float SecondsToStump =>
        CurrentState == State.WaitToStumpHit ? 0 : HeldUp + 0.4f + Vector3.Distance(Position, target) / Legs.Sprint;

    /// <summary>Seconds from the ball in his hand to the release.</summary>
    internal float WindUp => IsInField ? 0.36f : 0.65f;

    public void WaitToRunOut(IBall ball, bool enableOverThrow) => Run(DoRunOut(enableOverThrow));

    IEnumerator<Wait> DoRunOut(bool enableOverThrow)
    {
        float held = -Gathering;
        while (side.Wickets.AreHome(MAX_BATSMAN_CREASE_REACH_TIME) && held <= (side.IsCovered(this) ? ShortestHold : LongestHold))
        {
            yield return Wait.Frame;
            held += Time.Delta;
        }
        side.ThrowAtStumps(this, enableOverThrow);
    }

    /// <summary>Winds up and throws, as soon as he has the ball firmly.</summary>
    public void ThrowToTarget(Vector3 aim) => Run(Throw(aim));

    IEnumerator<Wait> Throw(Vector3 aim)
    {
        throwTarget = aim;
        while (Gathering > 0)
            yield return Wait.Frame;
        holdingHand = Bone.RightHand;
        actor.Act(
            !IsInField ? "throw_long"
                : Vector3.Distance(aim, Position) < Underarm ? "throw_under"
                : "throw_short",
            0.16f
        );
        if (!IsInField && Utility.Random(0, 10) <= 4)
            side.Cameras?.ShowThrow(Object, aim);
        while (HasBall)
        {
            legs.TurnTo(aim, Legs.QuickTurn);
            yield return Wait.Frame;
        }
    }

    void Release()
    {
        var hand = PalmOf(Bone.RightHand);
        holdingHand = null;
        var aim = side.AimOf(hand, throwTarget);
        Return.Throw(Ball, hand, aim);
        Run(Recover(AfterThrow));
        side.BallThrown(this, aim);
    }

    public void CheckStumpHit(IBall ball) => Run(DoStumpHit());

    /// <summary>Waits until the batsman at his end is out of his ground or only just in it, and breaks the wicket.</summary>
    IEnumerator<Wait> DoStumpHit()
    {
        if (GuardedEnd is not { } end)
            yield break;
        var stumps = side.Wickets.StumpsAt(end);
        var foot = stumps with { Y = 0 };
        float away = Vector3.Distance(foot, Position);
        // What counts is how long the batsman will have been home when the bails are off.
        float safe = away < 2 * AtTheStumps ? MAX_BATSMAN_CREASE_REACH_TIME - Return.Break : 0;
        if (side.Wickets.IsHome(end, safe) && side.Wickets.IsRunMade && IsKeeper)
            Run(RueTheRun());
        while (side.Wickets.IsHome(end, safe))
            yield return Wait.Frame;
        if (away <= Carry)
            Run(BreakStumps(foot));
        else if (side.Wickets.IsRunMade)
            ThrowToTarget(stumps);
        else
        {
            // From so far back nobody stumps a man: the ball is dead when he has found his crease.
            while (!side.Wickets.IsHome(end, 0))
                yield return Wait.Frame;
            side.BallIsSafe(this);
        }
    }

    IEnumerator<Wait> BreakStumps(Vector3 stumps)
    {
        var place = stumps + Vector3.Normalize(Position - stumps) * AtTheStumps;
        if (Vector3.Distance(place, Position) > AtTheStumps)
        {
            while (Gathering > 0)
                yield return Wait.Frame;
            while (!legs.Go(place, Legs.Sprint))
                yield return Wait.Frame;
        }
        actor.Act("stumps_break", 0.08f);
        for (var from = Position; actor.Motion.Time < Return.Break; )
        {
            yield return Wait.Frame;
            legs.TurnTo(stumps, 1.5f * Legs.QuickTurn);
            Object.Position = Vector3.Lerp(from, place, MathF.Min(actor.Motion.Time / Return.Break, 1));
        }
    }
}
