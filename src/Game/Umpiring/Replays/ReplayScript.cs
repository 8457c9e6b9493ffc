using static Zorvanta.Game.Umpiring.Replays.BallMoment;
using static Zorvanta.Game.Umpiring.Replays.ReplayController;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How one kind of replay is cut.</summary>
/// <param name="End">When it is over.</param>
/// <param name="Slower">When it slows down, and to which speed.</param>
/// <param name="Cuts">What it shows, one take after the other: in several ways, so that no replay is like the last one.</param>
sealed record ReplayScript(ReplayScript.Time End, (ReplayScript.Time At, float Scale)? Slower, params ReplayTake[][] Cuts)
{
    public const float REPLAY_DEF_TIMESCALE = 0.75f;

    /// <summary>A number of seconds after a moment of the ball.</summary>
    public readonly record struct Time(BallMoment Moment, float Seconds);

    // Low down he is mighty, with the sky and the roofs behind him; from afar the crowd fills the picture.
    static readonly ReplayAngle onStriker = new(ReplaySubject.Striker, Lens: 54) { Heights = [2.5f, 4] };

    // He has the crowd behind him, which a long lens makes large.
    static readonly ReplayAngle onHolder = new(ReplaySubject.Holder, Lens: 26) { Heights = [5] };
    static readonly ReplayAngle onBowler = new(ReplaySubject.Bowler, Lens: 34);

    // A bat that he stretches towards the camera needs its room.
    static readonly ReplayAngle onRunner = new(ReplaySubject.Runner, Lens: 34);

    // From farther away the runner behind him is nearly as large as he.
    static readonly ReplayAngle onBreaker = new(ReplaySubject.Breaker, Lens: 28) { Size = 0.88f };
    static readonly ReplayAngle onWicket = new(ReplaySubject.Wicket, Lens: 30);

    // The bat comes down, meets the ball, and goes on round him while the ball flies off.
    // From nearer his neck would be long and his face large.
    static readonly ReplayTake hit = new(AtBat, Before: 0.04f, After: 0.08f, onStriker with { Lens = 40 })
    {
        Slowest = 0.05f,
        Lingering = 0.11f,
    };

    // The same from another side. From the ground he is a giant; from farther away roofs and lights are large behind him.
    static readonly ReplayTake fromGround = hit with { Angle = onStriker with { Lens = 44, Heights = [1.4f] } };
    static readonly ReplayTake fromAfar = fromGround with { Angle = onStriker with { Lens = 34, Heights = [2], Size = 0.88f } };

    // No more of it than ball and blade together: in any of its pictures they meet.
    static readonly ReplayTake meets = hit with { Before = 0, After = 0.015f, Slowest = 0.012f, IsOnePicture = true };

    // The ball comes from the pitch, strikes him and drops: then one has seen all that is asked.
    static readonly ReplayTake reachesBatsman = hit with
    {
        Before = 0.16f,
        After = 0.1f,
        Slowest = 0.07f,
        Delay = -0.02f,
        Lingering = 0.045f,
        IsNeeded = true,
    };

    // Before it bursts there, a white ball is lost before a white pad.
    static readonly ReplayTake strikesPad = reachesBatsman with { Before = -0.01f, After = 0.07f };

    // The ball comes into his hands at its own pace; what is seen slowly is his leap with it.
    static readonly ReplayTake catches = new(Caught, Before: 0.03f, After: 0.66f, onHolder)
    {
        Slowest = 0.32f,
        Quickest = 1,
        Delay = 0.4f,
        Lingering = 0.3f,
        IsNeeded = true,
    };

    // So soon after the ball is there, the stumps fly: against the seconds before it.
    const float Broken = -0.02f;

    static readonly ReplayTake isBowled = new(StumpHit, Before: 0.025f, After: 0.2f, onStriker) { Slowest = 0.11f, Lingering = 0.1f };
    static readonly ReplayTake wicketBreaks = isBowled with { Angle = onWicket };

    // Where nobody is near it, that is soon seen.
    static readonly ReplayTake bailsFly = new(StumpHit, Before: 0.1f, After: 0.3f, onBreaker);

    // It begins as the hand with the ball is there: before, a whole wicket tells nothing.
    static readonly ReplayTake wicketIsBroken = new(StumpHit, Before: 0.01f, After: 0.2f, onBreaker)
    {
        Slowest = 0.12f,
        Lingering = 0.1f,
        Otherwise = bailsFly,
    };
    static readonly ReplayTake isRunOut = wicketIsBroken with { Angle = onRunner, Otherwise = wicketIsBroken };

    // The same as long as sparks and bails fly: then they only run on.
    static readonly ReplayTake bursts = wicketIsBroken with
    {
        After = 0.07f,
        Slowest = 0.16f,
        Otherwise = bailsFly with { Before = 0, After = 0.1f },
    };

    // All that a no-ball is about: his foot comes down at the line, and there the picture stops. The ball is still beside his head.
    static readonly ReplayTake footLands = new(Delivered, Before: 0.19f, After: -0.07f, onBowler)
    {
        Slowest = 0.07f,
        Delay = -0.15f,
        Lingering = 0.08f,
        IsNeeded = true,
    };

    // Who has no foot to judge sees the arm come over and the ball leave his hand, with the non-striker beside him.
    static readonly ReplayTake letsGo = new(
        Delivered,
        Before: 0.03f,
        After: 0.01f,
        onBowler with
        {
            Subject = ReplaySubject.BowlersEnd,
            Lens = 20,
        }
    )
    {
        Slowest = 0.03f,
        Delay = -0.03f,
        Lingering = 0.04f,
        IsNeeded = true,
    };

    // csharpier-ignore
    static readonly Dictionary<ReplayType, ReplayScript> scripts = new()
    {
        [ReplayType.LBW]       = new(End: new(Delivered, 2), Slower: (new(Delivered, -1), 0.5f), [reachesBatsman]),
        [ReplayType.UltraEdge] = new(End: new(Delivered, 0.7f), Slower: (new(Delivered, -1), 0.5f), [reachesBatsman]),
        [ReplayType.NoBall]    = new(End: new(Delivered, 1), Slower: (new(Delivered, -1), 0.5f),
                                     [footLands]),
        [ReplayType.Boundry]   = new(End: new(ReachedBoundary, 2), Slower: null,
                                     [hit, fromGround],
                                     [fromGround, fromAfar],
                                     [fromAfar, hit]),
        [ReplayType.Bowled]    = new(End: new(StumpHit, 2), Slower: (new(StumpHit, -0.75f), 0.35f),
                                     [isBowled, wicketBreaks],
                                     [wicketBreaks, isBowled]),
        [ReplayType.StumpHit]  = new(End: new(StumpHit, 0.75f), Slower: (new(StumpHit, -1), 0.25f),
                                     [isRunOut, wicketIsBroken],
                                     [wicketIsBroken, isRunOut])
                                     { OpeningScale = null },
        [ReplayType.Caught]    = new(End: new(Caught, 1), Slower: (new(Caught, -0.75f), 0.45f),
                                     [hit, catches],
                                     [fromGround, catches],
                                     [fromAfar, catches]),
    };

    // Who only watches has nothing to judge: he sees bat and ball instead of a man who stands alone with it on the grass, the ball at a pad
    // instead of one on its way, and no wicket that is still whole.
    static readonly Dictionary<ReplayType, ReplayTake[][]> shows = new()
    {
        [ReplayType.LBW] =
        [
            [strikesPad],
        ],
        [ReplayType.UltraEdge] =
        [
            [strikesPad],
        ],
        [ReplayType.StumpHit] =
        [
            [bursts],
        ],
        [ReplayType.NoBall] =
        [
            [letsGo],
        ],
        [ReplayType.Boundry] =
        [
            [meets, meets],
        ],
        [ReplayType.Caught] =
        [
            [meets, meets],
        ],
        [ReplayType.Bowled] =
        [
            [isBowled with { Before = Broken }, wicketBreaks with { Before = Broken }],
            [wicketBreaks with { Before = Broken }, isBowled with { Before = Broken }],
        ],
    };

    /// <summary>The speed at which the curtain opens on it; none keeps that of play.</summary>
    public float? OpeningScale { get; private init; } = REPLAY_DEF_TIMESCALE;

    /// <summary>Whether umpires are seen; of what they judge they would hide too much.</summary>
    public bool HasUmpires { get; private init; }

    /// <summary>The takes of the cut that was chosen.</summary>
    public ReplayTake[] Takes { get; private init; } = [];

    /// <param name="showing">Which replay of the match it is.</param>
    /// <param name="isShow">Whoever sees it only watches the match.</param>
    public static ReplayScript Of(ReplayType replayType, int showing, bool isShow)
    {
        var script = scripts[replayType];
        var cuts = isShow ? shows.GetValueOrDefault(replayType, script.Cuts) : script.Cuts;
        return script with
        {
            Takes = cuts[showing % cuts.Length],
            HasUmpires = replayType is ReplayType.Boundry or ReplayType.Caught or ReplayType.Bowled,
        };
    }
}
