using static Zorvanta.Game.Umpiring.Replays.BallMoment;
using static Zorvanta.Game.Umpiring.Replays.ReplayController;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How one kind of replay is cut. The poses are for a bowler on the left side of the stumps, and for the striker's end.</summary>
/// <param name="Fov">The field of view of a camera that keeps still. If it is null, the camera turns after the ball.</param>
sealed record ReplayScript(CameraPose Pose, float? Fov, ReplayScript.Time End, params ReplayScript.Cue[] Cues)
{
    public const float REPLAY_DEF_TIMESCALE = 0.75f;

    public readonly record struct Time(BallMoment Moment, float Seconds);

    /// <summary>A change of speed, a cut to another pose, or both.</summary>
    public sealed record Cue(Time At, float? Scale = null, bool HidesUmpires = false, CameraPose? Pose = null, float Fov = 20);

    // From so high up, nobody hides anybody else, and there are stands behind a ball in the air, not only sky.
    static readonly CameraPose fromGantry = new(new(-34, 72, -420), new(0, 10, -160));
    static readonly CameraPose behindArm = new(new(-2, 30, -215), new(0, 9, -20));
    static readonly CameraPose onBatsman = new(new(0, 17, -22), new(0, 6.5f, 90));
    static readonly CameraPose onFrontFoot = new(new(-52, 13, -245), new(-16, 9.5f, -95));

    // From behind the middle stump one sees the ball pass both right-handers and left-handers.
    static readonly CameraPose behindStumps = new(new(0, 8.5f, 114), new(0, 6.5f, 80));

    // This camera looks over the heads of fielders who stand in front of it.
    static readonly CameraPose alongCrease = new(new(-118, 42, 92), new(0, 6, 91));

    // csharpier-ignore
    static readonly Dictionary<ReplayType, ReplayScript> scripts = new()
    {
        [ReplayType.LBW]       = new(behindArm, 20, End: new(Delivered, 2),
                                     new Cue(new(Delivered, -1), Scale: 0.5f, HidesUmpires: true),
                                     new Cue(new(Delivered, 0.25f), Pose: onBatsman)),
        [ReplayType.UltraEdge] = new(behindArm, 20, End: new(Delivered, 0.7f),
                                     new Cue(new(Delivered, -1), Scale: 0.5f),
                                     new Cue(new(Delivered, 0.25f), Pose: onBatsman, Fov: 40)),
        [ReplayType.NoBall]    = new(onFrontFoot, 20, End: new(Delivered, 1),
                                     new Cue(new(Delivered, -1), Scale: 0.5f, HidesUmpires: true)),
        [ReplayType.Boundry]   = new(fromGantry, null, End: new(ReachedBoundary, 2)),
        [ReplayType.Bowled]    = new(fromGantry, null, End: new(StumpHit, 2),
                                     new Cue(new(StumpHit, -0.75f), Scale: 0.35f, Pose: behindStumps, Fov: 60)),
        [ReplayType.StumpHit]  = new(fromGantry, null, End: new(StumpHit, 0.75f),
                                     new Cue(new(StumpHit, -1), Scale: 0.25f, HidesUmpires: true, Pose: alongCrease))
                                     { OpeningScale = null, LooksAtBrokenWicket = true },
        [ReplayType.Caught]    = new(fromGantry, null, End: new(Caught, 1),
                                     new Cue(new(Caught, -0.75f), Scale: 0.45f)),
    };

    /// <summary>The speed at which the replay begins. If it is null, the speed of play stays.</summary>
    public float? OpeningScale { get; private init; } = REPLAY_DEF_TIMESCALE;

    /// <summary>Whether the poses of its cues are for the end whose wicket was broken.</summary>
    public bool LooksAtBrokenWicket { get; private init; }

    public static ReplayScript Of(ReplayType replayType) => scripts[replayType];
}
