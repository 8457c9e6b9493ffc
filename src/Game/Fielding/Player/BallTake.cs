using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Fielding;

/// <summary>A way to take the ball: the motion knows when and where the hands are at it.</summary>
/// <param name="Moment">When the ball is in the hands, and where, as seen from the body at the start.</param>
/// <param name="Reach">How far the hands can be guided from there.</param>
/// <param name="Effort">What is easier is done first, even when the hands have to be guided a little farther.</param>
public sealed record BallTake(string Motion, ClipEvent Moment, float Reach, float Effort)
{
    const float Plain = 0, Awkward = 0.3f, Dive = 0.6f;

    static readonly (string Motion, float Reach)[] standing =
    [
        ("pick_up_close_1", 3.4f), ("pick_up_close_2", 3.2f), ("catch_low", 3), ("catch_chest", 3.2f), ("catch_face", 3), ("catch_overhead", 3.4f),
        ("catch_right", 3.2f), ("catch_left", 3.2f),
    ];

    static readonly (string, float)[] diving = [("dive_stop_right", 4), ("dive_stop_left", 4), ("dive_right", 3.6f), ("dive_left", 3.6f)];

    static readonly (string, float)[] running = [("pick_up_long_1", 4), ("pick_up_long_2", 3.6f), ("slide_stop", 4), ("catch_running", 4)];

    static readonly (string, float)[] keeping =
    [
        ("keeper_take_centre", 3.4f), ("keeper_take_high", 3.4f), ("keeper_take_low", 3.4f), ("keeper_take_right", 3.6f), ("keeper_take_left", 3.6f),
    ];

    static readonly (string, float)[] keeperDives = [("keeper_dive_right", 4), ("keeper_dive_left", 4)];

    /// <summary>What somebody can do who stands ready, who comes running, or who keeps wicket.</summary>
    public sealed record Skills(BallTake[] Standing, BallTake[] Running, BallTake[] Keeping)
    {
        public static Skills Of(MotionLibrary motions) =>
            new([.. Find(motions, standing, Plain), .. Find(motions, diving, Dive)],
                [.. Find(motions, running, Plain), .. Find(motions, standing, Awkward), .. Find(motions, diving, Dive)],
                [.. Find(motions, keeping, Plain), .. Find(motions, standing, Awkward), .. Find(motions, keeperDives, Dive)]);
    }

    public bool IsDive => Effort == Dive;

    /// <summary>Off the ground: no way to catch a batsman out.</summary>
    public bool IsPickUp => Moment.Name == "pick";

    /// <summary>How far the ball will be from where the hands are, at the right moment.</summary>
    public float Miss(Vector3 ballAsSeen) => Vector3.Distance(ballAsSeen, Moment.Place);

    static IEnumerable<BallTake> Find(MotionLibrary motions, (string Motion, float Reach)[] takes, float effort) =>
        takes.Select(take => new BallTake(take.Motion, motions[take.Motion].Event("pick") ?? motions[take.Motion].Event("catch")!, take.Reach, effort));
}
