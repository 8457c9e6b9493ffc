using static Zorvanta.Game.Umpiring.Replays.BallMoment;
using static Zorvanta.Game.Umpiring.Replays.ReplayController;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How one kind of replay is cut. Poses are those for a bowler who runs in on the left, and for the striker's end.</summary>
/// <param name="Pose">Where the camera begins.</param>
/// <param name="Fov">The lens with which it holds that pose; without one it follows the ball.</param>
/// <param name="End">When the replay is over.</param>
sealed record ReplayScript(CameraPose Pose, float? Fov, ReplayScript.Time End, params ReplayScript.ReplayCue[] Cues)
{
    public const float REPLAY_DEF_TIMESCALE = 0.75f;

    /// <summary>A number of seconds after a moment of the ball.</summary>
    public readonly record struct Time(BallMoment Moment, float Seconds);

    /// <summary>A change of speed, a cut to another pose, or both. A camera that follows the ball can also come closer.</summary>
    public sealed record ReplayCue(
        Time At,
        float? Scale = null,
        bool HidesUmpires = false,
        CameraPose? Pose = null,
        float Fov = 20,
        float Closeness = 1,
        bool IsFromRope = false
    );

    static readonly CameraPose behindArm = new(new(-2, 25, -215), new(0, 11, -20));

    // From beside the ball, which has just left the hand.
    static readonly CameraPose onBatsman = new(new(15, 11.5f, -22), new(1, 11.5f, 90), BlurBeyond: 190);
    static readonly CameraPose onFrontFoot = new(new(-92, 10, -124), new(-2, 8, -89), NearestPerson: 40);

    // The cameras at the rope, beside the sight screens: from there a long lens has the batsman large, with the crowd behind him.
    static readonly CameraPose fromLongOff = new(new(-150, 17, -520), new(0, 12, -200), NearestPerson: 200);
    static readonly CameraPose fromThirdMan = new(new(-150, 17, 560), new(0, 12, -200), NearestPerson: 200);

    static readonly CameraPose behindStumps = new(new(10.5f, 6, 113), new(-2, 7, 86), NearestPerson: 8);
    static readonly CameraPose alongCrease = new(new(-106, 7.5f, 90), new(0, 12, 88), NearestPerson: 85, BlurBeyond: 260);

    // csharpier-ignore
    static readonly Dictionary<ReplayType, ReplayScript> scripts = new()
    {
        [ReplayType.LBW]       = new(behindArm, 20, End: new(Delivered, 2),
                                     new ReplayCue(new(Delivered, -1), Scale: 0.5f, HidesUmpires: true),
                                     new ReplayCue(new(Delivered, 0.25f), Pose: onBatsman)),
        [ReplayType.UltraEdge] = new(behindArm, 20, End: new(Delivered, 0.7f),
                                     new ReplayCue(new(Delivered, -1), Scale: 0.5f),
                                     new ReplayCue(new(Delivered, 0.25f), Pose: onBatsman, Fov: 40)),
        [ReplayType.NoBall]    = new(onFrontFoot, 20, End: new(Delivered, 1),
                                     new ReplayCue(new(Delivered, -1), Scale: 0.5f, HidesUmpires: true)),
        [ReplayType.Boundry]   = new(fromLongOff, null, End: new(ReachedBoundary, 2)) { FromOtherEnd = fromThirdMan, PastHitterTo = new(ReachedBoundary, 0) },
        [ReplayType.Bowled]    = new(fromLongOff, null, End: new(StumpHit, 0.8f),
                                     new ReplayCue(new(StumpHit, -0.75f), Scale: 0.35f, Pose: behindStumps, Fov: 60))
                                     { PastHitterTo = new(Delivered, 0) },
        [ReplayType.StumpHit]  = new(fromLongOff, null, End: new(StumpHit, 0.75f),
                                     new ReplayCue(new(StumpHit, -1), Scale: 0.25f, HidesUmpires: true, Pose: alongCrease))
                                     { OpeningScale = null, LooksAtBrokenWicket = true, PastHitterTo = new(StumpHit, -0.8f) },
        [ReplayType.Caught]    = new(fromLongOff, null, End: new(Caught, 1),
                                     new ReplayCue(new(Caught, -0.75f), Scale: 0.45f, Closeness: 2, IsFromRope: true)) { FromOtherEnd = fromThirdMan, PastHitterTo = new(Caught, 0) },
    };

    /// <summary>The speed at which the curtain opens on it; none keeps that of play.</summary>
    public float? OpeningScale { get; private init; } = REPLAY_DEF_TIMESCALE;

    /// <summary>Where the camera begins if the ball would fly over it, and show it nothing but the sky.</summary>
    public CameraPose? FromOtherEnd { get; private init; }

    /// <summary>When the ball is where the batsman has sent it: the camera then begins behind him, and sees it past him.</summary>
    public Time? PastHitterTo { get; private init; }

    /// <summary>Its cues' poses go to whichever end was broken.</summary>
    public bool LooksAtBrokenWicket { get; private init; }

    // Of a ball that rolls over the rope there is nothing more to see.
    static readonly ReplayScript four = scripts[ReplayType.Boundry] with { End = new(ReachedBoundary, 0.8f) };

    public static ReplayScript Of(ReplayType replayType, bool isFour) =>
        isFour && replayType == ReplayType.Boundry ? four : scripts[replayType];
}
