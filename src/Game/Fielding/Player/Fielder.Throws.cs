using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

// What he does with the ball: holds it, throws it, or breaks the wicket.
public sealed partial class Fielder
{
    // A batsman counts as safely home only after he has been there so long.
    const float MAX_BATSMAN_CREASE_REACH_TIME = 0.5f;

    // He holds the ball at most so long while both are home.
    const float LongestHold = 0.35f;

    const float ShortThrow = 10000, LongThrow = 50000; // squared
    static readonly Vector3 throwHeight = new(0, 9, 0);

    bool isThrowing;
    Vector3 throwTarget;

    /// <summary>Where he wants to have the ball when he covers a wicket: chest high, on the side of the stumps.</summary>
    public Vector3 GetBallThrowTarget() => Position + throwHeight + Vector3.Transform(Vector3.UnitZ * 4, Object.Rotation);

    public void WaitToRunOut(IBall ball, bool enableOverThrow) => Run(DoRunOut(enableOverThrow));

    IEnumerator<Wait> DoRunOut(bool enableOverThrow)
    {
        for (float held = 0; held <= LongestHold && side.AreHome(MAX_BATSMAN_CREASE_REACH_TIME); held += Time.Delta) yield return Wait.Frame;
        side.ThrowAtStumps(this, enableOverThrow);
    }

    /// <summary>Seconds for each unit of a throw so far: nobody hurls it at a man who stands near.</summary>
    internal static float PaceOfThrow(float distance) => distance * distance <= ShortThrow ? 0.011f : 0.006f;

    /// <summary>Winds up and throws.</summary>
    public void ThrowToTarget(Vector3 aim)
    {
        throwTarget = aim;
        isHolding = isThrowing = true;
        Ball.Hold();
        CurrentState = State.Idle;
        Object.Rotation = Turn.Towards((aim - Position) with { Y = 0 });
        actor.Act(IsInField ? Vector3.DistanceSquared(aim, Position) < ShortThrow / 4 ? "throw_under" : "throw_short" : "throw_long", 0.2f);
    }

    void Release()
    {
        isThrowing = isHolding = false;
        var hand = HandPlace;
        throwTarget = side.AimOf(hand, throwTarget);
        Ball.Follow(hand);
        Ball.RemoveAllDestinations();
        float distance = Vector3.Distance(hand, throwTarget), squared = distance * distance;
        float seconds = distance * (PaceOfThrow(distance) + Utility.Random(-0.001f, 0.001f));
        if (squared > LongThrow && Utility.Random(0, 10) < 4)
        {
            // In on one bounce.
            Ball.AddDestination(Vector3.Lerp(Position, throwTarget, 0.75f) with { Y = 0 }, seconds * 0.75f);
            Ball.AddDestination(throwTarget, seconds * 0.25f);
        }
        else Ball.AddDestination(throwTarget, seconds);
        Ball.Reset();
        Ball.EnableTrail(true);
        Ball.Throw(PlayerType.Fielder);
        side.HandleOverThrow(throwTarget, this, Ball);
    }

    public void CheckStumpHit(IBall ball)
    {
        if (CurrentState == State.TargetAcquired && side.IsHome(End, 0) && IsKeeper) actor.Act(Utility.Probablity(0, 2) ? "keeper_safe_1" : "keeper_safe_2", 0.3f);
        Run(DoStumpHit());
    }

    /// <summary>Waits until the batsman at his end leaves his ground, and breaks the wicket.</summary>
    IEnumerator<Wait> DoStumpHit()
    {
        if (!GuardsStumps) yield break;
        while (side.IsHome(End, MAX_BATSMAN_CREASE_REACH_TIME)) yield return Wait.Frame;
        var stumps = side.StumpsAt(End);
        if (Vector3.DistanceSquared(stumps with { Y = 0 }, Position) > 400)
        {
            if (IsBowler || side.IsRunMade) ThrowToTarget(stumps);
            yield break;
        }
        Object.Rotation = Turn.Towards((stumps - Position) with { Y = 0 });
        actor.Act("stumps_break", 0.1f);
    }

    /// <summary>The hand with the ball goes through the stumps.</summary>
    void BreakStumps()
    {
        isHolding = false;
        var stumps = side.StumpsAt(End);
        Ball.SetDestination(stumps + (stumps - HandPlace) * 0.3f, 0.06f);
        Ball.Reset();
        Ball.Throw(PlayerType.Fielder);
        CurrentState = State.Idle;
    }
}
