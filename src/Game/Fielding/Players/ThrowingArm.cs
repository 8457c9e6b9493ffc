using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Decides what a fielder does with the ball in his hand: hold it, throw it or break the wicket.</summary>
sealed class ThrowingArm(Fielder man, FielderController side, Actor actor, FielderLegs legs, FielderHands hands)
{
    // A batsman who has been home for this many seconds is safe.
    public const float MAX_BATSMAN_CREASE_REACH_TIME = 0.5f;

    // How long he holds the ball while both batsmen are home, before he throws it anyway.
    const float LongestHoldSeconds = 0.35f;

    // Up to which distance he throws underarm, and up to which he carries the ball to the stumps. Whoever picks a ball up draws his arm back
    // for an overarm throw, so anything else would look like a second one.
    const float UnderarmDistance = 50;
    const float CarryingDistance = 26;

    const float TurningSeconds = 0.3f;

    const float AfterThrowSeconds = 0.7f;

    // From this distance, his arms sweep through the stumps.
    const float SweepDistance = 5.6f;

    const string ThrowLong = "throw_long";
    const string ThrowShort = "throw_short";
    const string ThrowUnder = "throw_under";
    const string BreakWicket = "stumps_break";

    Ball Ball => side.Ball;
    GameClock Time => man.Host.Time;

    public Vector3 Target { get; private set; }

    /// <summary>Whether his arm is swinging with the ball. Whatever happens meanwhile, he finishes the swing.</summary>
    public bool IsSwinging => hands.HasBall && actor.Motion.Current is (ThrowLong or ThrowShort or ThrowUnder or BreakWicket);

    /// <summary>The seconds from having the ball in his throwing hand until he lets it go.</summary>
    public float WindUp => man.IsInField ? 0.36f : 0.65f;

    public void WaitToRunOut(bool enableOverThrow) => man.Start(DoRunOut(enableOverThrow));

    IEnumerator<Wait> DoRunOut(bool enableOverThrow)
    {
        float held = -hands.Gathering;
        while (side.Wickets.AreHome(MAX_BATSMAN_CREASE_REACH_TIME) && held <= LongestHoldSeconds)
        {
            Target = side.Wickets.TargetFor(man, enableOverThrow);
            ComeUpTo(Target);
            yield return Wait.Frame;
            held += Time.Delta;
        }
        side.Throws.ThrowAtStumps(man, enableOverThrow);
    }

    public void ThrowToTarget(Vector3 aim) => man.Start(Throw(aim));

    IEnumerator<Wait> Throw(Vector3 aim)
    {
        Target = aim;
        while (hands.Gathering > 0)
        {
            ComeUpTo(aim);
            yield return Wait.Frame;
        }
        hands.ShiftToThrowingHand();
        actor.Act(
            !man.IsInField ? ThrowLong
                : Vector3.Distance(aim, man.Position) < UnderarmDistance ? ThrowUnder
                : ThrowShort,
            0.16f
        );
        if (!man.IsInField && LooksRandom.Chance(50))
            side.Cameras.ShowThrow(man.Object, aim);
        while (hands.HasBall)
        {
            legs.TurnTo(aim, FielderLegs.QuickTurn);
            yield return Wait.Frame;
        }
    }

    void ComeUpTo(Vector3 aim)
    {
        if (hands.Gathering < TurningSeconds)
            legs.TurnTo(aim, FielderLegs.QuickTurn);
    }

    public void MotionHappened(ClipEvent moment)
    {
        if (hands.HasBall && moment.Name == "release")
            Release();
        else if (hands.HasBall && moment.Name == "break")
            Ball.Sweep(side.Wickets.StumpsAt(man.GuardedEnd!.Value));
    }

    void Release()
    {
        var hand = hands.LetGo();
        var aim = side.Throws.AimOf(hand, Target);
        ThrowFlight.Throw(Ball, hand, aim);
        man.Start(hands.Recover(AfterThrowSeconds));
        side.Throws.BallThrown(man, aim);
    }

    public void CheckStumpHit() => man.Start(DoStumpHit());

    /// <summary>Waits until the batsman at his end isn't home, or only just is, and breaks the wicket.</summary>
    IEnumerator<Wait> DoStumpHit()
    {
        if (man.GuardedEnd is not { } end)
            yield break;
        var stumps = side.Wickets.StumpsAt(end);
        Target = stumps;
        var foot = stumps with { Y = 0 };
        float away = Vector3.Distance(foot, man.Position);
        // what counts is how long the batsman will have been home when the bails are off
        float safe = away < 2 * SweepDistance ? MAX_BATSMAN_CREASE_REACH_TIME - ThrowFlight.BreakSeconds : 0;
        if (side.Wickets.IsHome(end, safe) && side.Wickets.IsRunMade && man.IsKeeper)
            man.Reactions.RueTheRun();
        while (side.Wickets.IsHome(end, safe))
            yield return Wait.Frame;
        if (away <= CarryingDistance)
            man.Start(BreakStumps(foot));
        else if (side.Wickets.IsRunMade)
            ThrowToTarget(stumps);
        else
        {
            // from that far back nobody is stumped: the ball is dead once the batsman is home
            while (!side.Wickets.IsHome(end, 0))
                yield return Wait.Frame;
            side.Throws.BallIsSafe(man);
        }
    }

    IEnumerator<Wait> BreakStumps(Vector3 stumps)
    {
        var place = stumps + Vector3.Normalize(man.Position - stumps) * SweepDistance;
        if (Vector3.Distance(place, man.Position) > SweepDistance)
        {
            while (hands.Gathering > 0)
                yield return Wait.Frame;
            while (!legs.Go(place, FielderLegs.Sprint))
            {
                yield return Wait.Frame;
                if (!side.Wickets.AreHome(MAX_BATSMAN_CREASE_REACH_TIME))
                    continue;
                CheckStumpHit(); // he is too late, and waits for another chance
                yield break;
            }
        }
        hands.ShiftToThrowingHand();
        actor.Act(BreakWicket, 0.08f);
        for (var from = man.Position; actor.Motion.Time < ThrowFlight.BreakSeconds; )
        {
            yield return Wait.Frame;
            legs.TurnTo(stumps, 1.5f * FielderLegs.QuickTurn);
            man.Object.Position = Vector3.Lerp(from, place, MathF.Min(actor.Motion.Time / ThrowFlight.BreakSeconds, 1));
        }
    }
}
