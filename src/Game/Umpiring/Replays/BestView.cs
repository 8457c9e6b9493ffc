using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Finds from where somebody is seen best over a stretch of time.</summary>
/// <param name="looks">How he stands, at even steps of time.</param>
/// <param name="weights">How much each of them matters.</param>
sealed class BestView(IReadOnlyList<Silhouette> looks, float[] weights)
{
    // Degrees between the sides that are tried, and how many of those the camera goes round at most. It always moves where it can.
    const int Step = 15;
    const int Glide = 2;

    // A stand close behind him is worse than one beyond the field, with the sky above it; a dark front is worse than a lit one.
    const float Deep = 500;
    const float Closed = 0.8f;
    const float Dark = 0.65f;

    // Who leaps for joy belongs before the crowd: alone under the sky he would be lost.
    const float Empty = 0.4f;

    // Beyond the ends of the pitch the stands are low, and half of the picture would be empty sky.
    const float OverEnds = 0.7f;
    const float PastEnds = 0.6f;

    // From beside a wicket its three stumps look like one post, if it isn't left out there.
    const float NearWicket = 30;
    const float BesideStumps = 0.94f;
    const float OnePost = 0.55f;

    // A wicket that breaks has to show its stumps, from so far before it or behind it on, and must not stand before his legs or the eye.
    const float LostStumps = 0.05f;
    const float OneStump = 0.35f;
    const float ThreeStumps = 0.6f;
    const float BeforeLegs = 1.5f;
    const float BesideLegs = 4.5f;

    // Nearer to the eye than he is by so much, it is large, and he looks back at it and the eye.
    const float SmallStumps = 0.2f;
    const float NearStumps = 3;

    // A known side again would look like the same picture, and one beside it still a little.
    const float Same = 12;
    const float Other = 42;
    const float Known = 0.2f;

    // Two who race, or a man with his broken wicket, are seen well from few sides: better twice from one of them than once from behind.
    const float KnownRace = 0.45f;

    // Others behind him are so far beside him in the picture, on one side or the other, and large enough together.
    const float LeastBeside = 6;
    const float MostBeside = 22;
    const float Enough = 0.5f;

    // What is left of a picture in which one of two hides the other, or nearly: so far beside each other they have to be seen.
    const float Hidden = 0.15f;
    const float Touching = 5;
    const float Free = 9;

    // A hand of one of them that is seen so near to the middle of the other's face seems to hit him.
    const float AtFace = 2.2f;
    const float OffFace = 3.4f;

    // What is left of one that shows the other's back. Half of his face is seen from beside him, and so far from his middle he hides nothing.
    const float RivalsBack = 0.1f;
    const float Profile = 0.5f;
    const float Shoulders = 4;

    // Who is nearer to the eye than this part of its way fills the picture himself.
    const float TooNear = 0.4f;

    // What is left of one in which the ball bursts before his lap: so far from it in the picture it is beside him.
    const float InLap = 0.15f;
    const float BeforeLap = 2.2f;
    const float OffLap = 5;

    // From low down he looks mighty.
    const float High = 0.04f;

    /// <summary>Where he is.</summary>
    public required Vector3 Place { get; init; }

    /// <summary>How high the camera may be.</summary>
    public required IReadOnlyList<float> Heights { get; init; }

    /// <summary>How far from him the camera will be.</summary>
    public required float Away { get; init; }

    /// <summary>Where the others are.</summary>
    public required IReadOnlyList<Vector3> Company { get; init; }

    /// <summary>What he is worth without them, against a picture with some of them behind him.</summary>
    public required float Alone { get; init; }

    /// <summary>Where somebody is who has to be seen beside him, if there is one.</summary>
    public Vector3? Rival { get; init; }

    /// <summary>Where that one is at the end: who runs up to the eye would soon be cut off.</summary>
    public Vector3? RivalLater { get; init; }

    /// <summary>Where that one's chest points.</summary>
    public Vector3 RivalFacing { get; init; }

    /// <summary>The hands of each of them, with the other's face at the same time.</summary>
    public IReadOnlyList<(Vector3 Hand, Vector3 Face)> Reaching { get; init; } = [];

    /// <summary>For what they race: it shall not be behind his back.</summary>
    public Vector3 Prize { get; init; }

    /// <summary>Whether that has to be seen, too: a wicket that breaks.</summary>
    public bool HasPrize { get; init; }

    /// <summary>The ball as it bursts on his bat, and his lap then.</summary>
    public (Vector3 Ball, Vector3 Lap)? Burst { get; init; }

    /// <summary>Whether he is seen before the crowd, and not before the sky.</summary>
    public bool HasCrowd { get; init; }

    /// <summary>Whether a wicket that would look like one post is left out.</summary>
    public bool IsWithoutPost { get; init; }

    /// <summary>Where the light comes from.</summary>
    public required Vector3 Light { get; init; }

    /// <summary>Whether his face is lit wherever he is seen from.</summary>
    public bool HasOwnLight { get; init; }

    /// <summary>The sides from which he has been seen already.</summary>
    public required IReadOnlyList<float> KnownSides { get; init; }

    /// <summary>What else speaks for a side, from 0 to 1.</summary>
    public Func<float, float>? Liking { get; init; }

    /// <summary>Whether each look has to be good, and not only the best of them.</summary>
    public bool HoldsThroughout { get; init; }

    /// <summary>Whether the camera may go round him.</summary>
    public bool Moves { get; init; } = true;

    /// <summary>The side that the camera has to be near, and by how many degrees.</summary>
    public (float Yaw, float Reach)? Near { get; init; }

    bool IsAtWicket => Vector2.Distance(new(Place.X, MathF.Abs(Place.Z)), new(0, Creases.Bowling)) < NearWicket;

    /// <summary>The best way for a camera through the looks, one after the other.</summary>
    public ViewPath Find() => Heights.SelectMany(PathsAt).MaxBy(ValueOf);

    float ValueOf(ViewPath path) =>
        (1 - High * path.Height)
        * (
            HoldsThroughout
                ? MathF.Exp(path.Worths.Select((worth, look) => weights[look] * MathF.Log(worth)).Sum() / weights.Sum())
                : path.Worths.Select((worth, look) => weights[look] * worth * worth).Sum()
        );

    IEnumerable<ViewPath> PathsAt(float height)
    {
        bool isFree = Near == null;
        var (first, count) = Near is { } near ? (near.Yaw - near.Reach, 2 * (int)near.Reach / Step + 1) : (0, 360 / Step);
        var worths = Enumerable.Range(0, count).Select(side => WorthsFrom(first + side * Step, height)).ToArray();
        var freedoms = Enumerable.Range(0, count).Select(side => FreedomOfFaces(first + side * Step, height)).ToArray();
        for (int side = 0; side < count; side++)
        for (int turn = Moves ? -Glide : 0; turn <= (Moves ? Glide : 0); turn++)
            if (isFree ? turn != 0 : side + turn >= 0 && side + turn < count)
                yield return new(first + side * Step, first + (side + turn) * Step, height, AlongPath(side, turn));

        float[] AlongPath(int side, int turn)
        {
            var along = new float[looks.Count];
            float free = float.Lerp(Hidden, 1, MathF.Min(freedoms[side], freedoms[(side + turn + count) % count]));
            for (int look = 0; look < looks.Count; look++)
            {
                float at = side + count + turn * look / (looks.Count - 1f);
                int before = (int)at;
                along[look] = free * float.Lerp(worths[before % count][look], worths[(before + 1) % count][look], at - before);
            }
            return along;
        }
    }

    float[] WorthsFrom(float yaw, float height)
    {
        var way = Turn.Ahead(yaw);
        float depth = MathF.Min(Boundary.DistanceFrom(Boundary.Within(Place, margin: 1), yaw + 180) / Deep, 1);
        float lit = HasOwnLight ? 1 : (1 + Vector3.Dot(way, Vector3.Normalize(Light with { Y = 0 }))) / 2;
        float worth = (HasCrowd ? float.Lerp(1, Empty, depth) : float.Lerp(Closed, 1, depth)) * float.Lerp(Dark, 1, lit);
        worth *= float.Lerp(OverEnds, 1, MathF.Min(MathF.Abs(way.X) / PastEnds, 1)) * (Liking?.Invoke(yaw) ?? 1);
        if (HasPrize)
            worth *= float.Lerp(LostStumps, 1, StumpsFrom(way)) * (Rival == null ? float.Lerp(SmallStumps, 1, NearnessOfStumps(way)) : 1);
        else if (IsAtWicket && !IsWithoutPost && MathF.Abs(way.X) > BesideStumps)
            worth *= OnePost;
        worth *= float.Lerp(Rival == null && !HasPrize ? Known : KnownRace, 1, NewnessOf(yaw));
        if (Rival is { } rival)
            worth *=
                float.Lerp(Hidden, 1, MathF.Min(SightOf(rival, way), SightOf(RivalLater ?? rival, way)))
                * float.Lerp(RivalsBack, 1, FaceOf(rival, way));
        if (Burst is var (ball, lap))
        {
            float beside = Vector3.Cross(ball - lap, way).Length();
            worth *= float.Lerp(InLap, 1, Math.Clamp((beside - BeforeLap) / (OffLap - BeforeLap), 0, 1));
        }
        worth *= float.Lerp(Alone, 1, MathF.Min(Company.Sum(place => SizeOf(place, way)) / Enough, 1));
        return [.. looks.Select(look => worth * look.From((look.Face + Away * way) with { Y = height }))];
    }

    float NewnessOf(float yaw)
    {
        float nearest = Other;
        foreach (float known in KnownSides)
            nearest = MathF.Min(nearest, MathF.Abs(MathF.IEEERemainder(yaw - known, 360)));
        return Math.Clamp((nearest - Same) / (Other - Same), 0, 1);
    }

    // How well somebody is seen together with him, between 0 and 1.
    float SightOf(Vector3 rival, Vector3 way) =>
        Vector3.Dot(rival - Place, way) > TooNear * Away ? 0 : Math.Clamp((Beside(rival, way) - Touching) / (Free - Touching), 0, 1);

    // How well the wicket is seen beside him, between 0 and 1.
    float StumpsFrom(Vector3 way)
    {
        if (Vector3.Dot(Prize - Place, way) > TooNear * Away)
            return 0;
        float broad = (MathF.Abs(way.Z) - OneStump) / (ThreeStumps - OneStump);
        float beside = (Beside(Prize, way) - BeforeLegs) / (BesideLegs - BeforeLegs);
        return Math.Clamp(broad, 0, 1) * Math.Clamp(beside, 0, 1);
    }

    // How far each face is from the other's hands in the picture, between 0 and 1.
    float FreedomOfFaces(float yaw, float height)
    {
        var eye = (Place + Away * Turn.Ahead(yaw)) with { Y = height };
        float nearest = OffFace;
        foreach (var (hand, face) in Reaching)
            nearest = MathF.Min(nearest, Vector3.Cross(face - eye, Vector3.Normalize(hand - eye)).Length());
        return Math.Clamp((nearest - AtFace) / (OffFace - AtFace), 0, 1);
    }

    float NearnessOfStumps(Vector3 way) => Math.Clamp((Vector3.Dot(Prize - Place, way) / NearStumps + 1) / 2, 0, 1);

    // How much one sees of the rival's face, and of what he stands before, between 0 and 1.
    float FaceOf(Vector3 rival, Vector3 way)
    {
        float turned = Vector3.Dot(Vector3.Normalize(RivalFacing with { Y = 0 }), way);
        var off = rival - Prize;
        float beside = MathF.Abs(Vector3.Dot(off, Vector3.Cross(way, Vector3.UnitY)));
        bool isBefore = Vector3.Dot(off, way) > 0;
        return Math.Clamp((turned + Profile) / (2 * Profile), 0, 1) * (isBefore ? MathF.Min(beside / Shoulders, 1) : 1);
    }

    // How far beside him somebody is seen, in his plane.
    float Beside(Vector3 place, Vector3 way)
    {
        var off = place - Place;
        return MathF.Abs(Vector3.Dot(off, Vector3.Cross(way, Vector3.UnitY))) * Away / MathF.Max(Away - Vector3.Dot(off, way), 1);
    }

    // How large somebody is behind him, if he is in the picture.
    float SizeOf(Vector3 place, Vector3 way)
    {
        var off = place - Place;
        float behind = -Vector3.Dot(off, way);
        if (behind < LeastBeside)
            return 0;
        float size = Away / (Away + behind);
        return Beside(place, way) is > LeastBeside and < MostBeside ? size : 0;
    }
}
