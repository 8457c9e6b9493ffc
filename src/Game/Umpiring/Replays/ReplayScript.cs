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

    // Low and near he is mighty, with the sky and the roofs behind him; from afar the crowd fills the picture.
    static readonly ReplayAngle onStriker = new(ReplaySubject.Striker, Lens: 54) { Heights = [2.5f, 4] };
    static readonly ReplayAngle onHolder = new(ReplaySubject.Holder, Lens: 48);
    static readonly ReplayAngle closeOnHolder = onHolder with { Lens = 28, IsClose = true };
    static readonly ReplayAngle onBowler = new(ReplaySubject.Bowler, Lens: 48);
    static readonly ReplayAngle onFrontFoot = new(ReplaySubject.FrontFoot);
    static readonly ReplayAngle onChaser = new(ReplaySubject.Chaser);

    // A bat that he stretches towards the camera needs its room.
    static readonly ReplayAngle onRunner = new(ReplaySubject.Runner, Lens: 34);

    // From farther away the runner behind him is nearly as large as he.
    static readonly ReplayAngle onBreaker = new(ReplaySubject.Breaker, Lens: 28) { Size = 0.88f };
    static readonly ReplayAngle onWicket = new(ReplaySubject.Wicket, Lens: 30);

    // The ball is so near that bat, ball and his eyes share the picture.
    static readonly ReplayTake hit = new(3.5f, AtBat, Before: 0.03f, After: BladeContact.Lying + 0.008f, onStriker) { FollowsBall = true };

    // The same from another side. From the ground he is a giant; from farther away roofs and lights are large behind him; and past the
    // bowler's arm the eye sees the ball come towards it.
    static readonly ReplayTake fromGround = hit with { Angle = onStriker with { Lens = 64, Heights = [1.4f] } };
    static readonly ReplayTake fromAfar = fromGround with { Angle = onStriker with { Lens = 34, Heights = [2], Size = 0.88f } };
    static readonly ReplayTake fromBowler = fromGround with { Angle = onStriker with { Lens = 40, Heights = [3, 8], IsFromBowler = true } };

    // As near as bat, hands and face allow.
    static readonly ReplayTake nearHit = fromGround with
    {
        Before = 0.015f,
        Angle = new(ReplaySubject.Striker, Lens: 40, IsClose: true),
        Otherwise = fromAfar,
    };

    static readonly ReplayTake reachesBatsman = hit with { Before = 0.12f, After = 0.18f, IsNeeded = true };

    static readonly ReplayTake chase = new(3, ReachedBoundary, Before: 0.6f, After: 0.2f, onChaser) { Otherwise = fromGround };

    static readonly ReplayTake catches = new(1.4f, Caught, Before: 0.08f, After: 0.1f, onHolder, Still: 0.02f)
    {
        IsNeeded = true,
        HasGuest = true,
    };
    static readonly ReplayTake enjoysCatch = new(1.4f, Caught, Before: -0.4f, After: 2.4f, closeOnHolder, Length: 1.1f) { HasGuest = true };

    // A stump needs a moment to get out of the ground, and is soon out of the picture.
    static readonly ReplayTake isBowled = new(5, StumpHit, Before: 0.01f, After: 0.12f, onStriker, Still: 0.06f) { IsNeeded = true };
    static readonly ReplayTake wicketBreaks = new(4, StumpHit, Before: 0.01f, After: 0.14f, onWicket, Still: 0.07f);

    // Where nobody is near it, that is soon seen.
    static readonly ReplayTake bailsFly = new(1.2f, StumpHit, Before: 0.03f, After: 0.25f, onBreaker, Still: 0.08f);

    // He reaches for it with the ball; as soon as the bails are off, he only straightens up.
    static readonly ReplayTake wicketIsBroken = new(3, StumpHit, Before: 0.04f, After: 0.14f, onBreaker, Still: 0.03f)
    {
        Otherwise = bailsFly,
    };
    static readonly ReplayTake isRunOut = new(4, StumpHit, Before: 0.01f, After: 0.13f, onRunner, Still: 0.05f)
    {
        Otherwise = wicketIsBroken,
    };

    // csharpier-ignore
    static readonly Dictionary<ReplayType, ReplayScript> scripts = new()
    {
        [ReplayType.LBW]       = new(End: new(Delivered, 2), Slower: (new(Delivered, -1), 0.5f),
                                     [reachesBatsman, new ReplayTake(3, AtBat, Before: -0.4f, After: 1.2f, onBowler)]),
        [ReplayType.UltraEdge] = new(End: new(Delivered, 0.7f), Slower: (new(Delivered, -1), 0.5f), [reachesBatsman]),
        [ReplayType.NoBall]    = new(End: new(Delivered, 1), Slower: (new(Delivered, -1), 0.5f),
                                     [new ReplayTake(3, Delivered, Before: 1.1f, After: 0.4f, onBowler),
                                      new ReplayTake(1.5f, Delivered, Before: 0.15f, After: 0.05f, onFrontFoot)]),
        [ReplayType.Boundry]   = new(End: new(ReachedBoundary, 2), Slower: null,
                                     [hit, nearHit, fromGround],
                                     [fromBowler, fromGround, hit],
                                     [nearHit, hit, fromBowler],
                                     [fromAfar, fromBowler, hit],
                                     [fromGround, nearHit, fromAfar]),
        [ReplayType.Bowled]    = new(End: new(StumpHit, 0.8f), Slower: (new(StumpHit, -0.75f), 0.35f),
                                     [isBowled, wicketBreaks],
                                     [wicketBreaks, isBowled]),
        [ReplayType.StumpHit]  = new(End: new(StumpHit, 0.75f), Slower: (new(StumpHit, -1), 0.25f),
                                     [isRunOut, wicketIsBroken],
                                     [wicketIsBroken, isRunOut])
                                     { OpeningScale = null },
        [ReplayType.Caught]    = new(End: new(Caught, 1), Slower: (new(Caught, -0.75f), 0.45f),
                                     [Needed(hit), nearHit, fromAfar, catches, enjoysCatch],
                                     [Needed(fromGround), catches, enjoysCatch],
                                     [Needed(nearHit), hit, catches, enjoysCatch],
                                     [fromBowler, Needed(hit), catches, enjoysCatch],
                                     [Needed(fromAfar), catches, enjoysCatch]),
    };

    // Of a ball that rolls over the rope there is nothing more to see.
    static readonly ReplayScript four = new(
        End: new(ReachedBoundary, 0.8f),
        Slower: null,
        [hit, nearHit, fromGround, chase],
        [fromBowler, fromGround, hit],
        [nearHit, hit, fromBowler],
        [fromAfar, fromBowler, hit, chase],
        [fromGround, nearHit, fromAfar]
    );

    /// <summary>The speed at which the curtain opens on it; none keeps that of play.</summary>
    public float? OpeningScale { get; private init; } = REPLAY_DEF_TIMESCALE;

    /// <summary>Whether umpires are seen; of what they judge they would hide too much.</summary>
    public bool HasUmpires { get; private init; }

    /// <summary>The takes of the cut that was chosen.</summary>
    public ReplayTake[] Takes { get; private init; } = [];

    /// <param name="showing">Which replay of the match it is.</param>
    public static ReplayScript Of(ReplayType replayType, bool isFour, int showing)
    {
        var script = isFour && replayType == ReplayType.Boundry ? four : scripts[replayType];
        return script with
        {
            Takes = script.Cuts[showing % script.Cuts.Length],
            HasUmpires = replayType is ReplayType.Boundry or ReplayType.Caught or ReplayType.Bowled,
        };
    }

    // However much better the rest is.
    static ReplayTake Needed(ReplayTake take) => take with { IsNeeded = true };
}
