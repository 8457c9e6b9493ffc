using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Moves a fielder who holds the ball: he throws it, or breaks the wicket with it. <see cref="Returns"/> decides which.</summary>
sealed class ThrowingArm(Fielder man, FielderController side, Actor actor, FielderLegs legs, FielderHands hands)
{
    /// <summary>From this distance, his arms sweep through the stumps.</summary>
    public const float SweepDistance = 5.6f;

    // Up to this distance he throws underarm. It is short, because whoever picks a ball up already draws his arm back for an overarm throw.
    const float UnderarmDistance = 50;

    // While he gathers the ball, he turns to his target only in the last moments.
    const float TurningSeconds = 0.3f;

    // How long a throw leaves him off balance.
    const float AfterThrowSeconds = 0.7f;

    const string ThrowLong = "throw_long";
    const string ThrowShort = "throw_short";
    const string ThrowUnder = "throw_under";
    const string BreakMotion = "stumps_break";

    Action<Vector3>? released;

    /// <summary>Whether his arm is swinging with the ball. Whatever happens meanwhile, he finishes the swing.</summary>
    public bool IsSwinging => hands.HasBall && actor.Motion.Current is (ThrowLong or ThrowShort or ThrowUnder or BreakMotion);

    /// <summary>The seconds from having the ball in his throwing hand until he lets it go.</summary>
    public float WindUp => man.IsInField ? 0.36f : 0.65f;

    /// <summary>Turns towards the target of his throw. While he still gathers the ball, his motion turns him.</summary>
    public void TurnTo(Vector3 target)
    {
        if (hands.Gathering < TurningSeconds)
            legs.TurnTo(target, FielderLegs.QuickTurn);
    }

    /// <param name="released">Called when the ball leaves his hand, with the place of the hand.</param>
    public void Throw(Vector3 target, Action<Vector3> released)
    {
        this.released = released;
        man.Start(Swing(target));
    }

    IEnumerator<Wait> Swing(Vector3 target)
    {
        while (hands.Gathering > 0)
        {
            TurnTo(target);
            yield return Wait.Frame;
        }
        hands.ShiftToThrowingHand();
        actor.Act(
            !man.IsInField ? ThrowLong
                : Vector3.Distance(target, man.Position) < UnderarmDistance ? ThrowUnder
                : ThrowShort,
            0.16f
        );
        if (!man.IsInField && LooksRandom.Chance(50))
            side.Cameras.ShowThrow(man.Object, target);
        while (hands.HasBall)
        {
            legs.TurnTo(target, FielderLegs.QuickTurn);
            yield return Wait.Frame;
        }
    }

    /// <summary>Runs a frame farther to a place with the ball. Returns true once he is there.</summary>
    public bool CarryTo(Vector3 place) => legs.Go(place, FielderLegs.Sprint);

    /// <param name="place">From where he sweeps through the stumps.</param>
    public void BreakWicket(Vector3 stumps, Vector3 place)
    {
        hands.ShiftToThrowingHand();
        actor.Act(BreakMotion, 0.08f);
        man.Start(Sweep(stumps, place));
    }

    IEnumerator<Wait> Sweep(Vector3 stumps, Vector3 place)
    {
        var from = man.Position;
        while (actor.Motion.Time < ThrowFlight.BreakSeconds)
        {
            yield return Wait.Frame;
            legs.TurnTo(stumps, 1.5f * FielderLegs.QuickTurn);
            man.Object.Position = Vector3.Lerp(from, place, MathF.Min(actor.Motion.Time / ThrowFlight.BreakSeconds, 1));
        }
    }

    public void MotionHappened(ClipEvent moment)
    {
        if (hands.HasBall && moment.Name == "release")
        {
            var hand = hands.LetGo();
            man.Start(hands.Recover(AfterThrowSeconds));
            released?.Invoke(hand);
        }
        else if (hands.HasBall && moment.Name == "break")
            side.Ball.Sweep(side.Wickets.StumpsAt(man.GuardedEnd!.Value));
    }
}
