using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>From where somebody who hits is seen, and how much.</summary>
/// <param name="Yaw">In degrees, from him to the eye.</param>
/// <param name="Away">How far away the eye is, and how high.</param>
/// <param name="Low">The picture's foot and its top, in his plane.</param>
/// <param name="Aside">How far its middle is to the right of him.</param>
readonly record struct StrokeFrame(Vector3 Place, float Yaw, float Away, float Eye, float Low, float Top, float Aside)
{
    // Below his feet there is room for the score, above his helmet for the sky, and beside him for the ball: shares of the picture's height.
    const float Foot = 0.075f;
    const float OverScore = 0.11f;
    const float Sky = 0.055f;
    const float Wide = 1.6f;
    const float MostAside = 0.2f;

    // What stands out round a joint, and how far beside him a ball has all the room that there is.
    const float Room = 0.7f;
    const float Beside = 8;

    // How large he looks depends on where the eye will be, and that on how he looks.
    const int Passes = 8;

    // Sparks need so much room around the ball.
    const float Burst = 2;

    // His wicket is left out where it would stand out from behind his legs, seem to be hit by his bat, or be cut by the picture's edge: so far it
    // has to be from them.
    const float BesideLegs = 5;
    const float FromEdge = 4.5f;

    // A bat that swings up or towards the eye may leave the picture rather than make its man small.
    const float Tallest = 24;
    const float Nearest = 0.45f;

    static readonly Vector3 crown = new(0, 2.8f, 0);
    static readonly Vector3 toes = new(0, -0.8f, 2);

    /// <summary>By how many degrees it leans to the right.</summary>
    public float Tilt { get; init; }

    /// <summary>How good a picture it makes, if nothing like it has been seen before.</summary>
    public float Worth { get; init; }

    /// <summary>His wicket isn't seen.</summary>
    public bool IsWithoutWicket { get; init; }

    Vector3 Way => Turn.Ahead(Yaw);
    Vector3 Right => Vector3.Cross(Way, Vector3.UnitY);

    /// <summary>Where the eye is, where it looks, and how much fits into the picture there, from its foot to its top.</summary>
    /// <param name="more">How much higher it reaches.</param>
    public (Vector3 From, Vector3 Target, float Height) Picture(float more)
    {
        var middle = Place + Aside * Right;
        return (middle + Away * Way + Eye * Vector3.UnitY, middle + (Low + Top + more) / 2 * Vector3.UnitY, Top + more - Low);
    }

    /// <summary>How far a point is seen to the right of the picture's middle, and above it. What is nearer is larger.</summary>
    public Vector2 Seen(Vector3 point)
    {
        var (from, target, _) = Picture(0);
        var ahead = Vector3.Normalize(target - from);
        var off = point - from;
        float away = Vector3.Distance(from, target);
        float larger = away / MathF.Max(Vector3.Dot(off, ahead), Nearest * away);
        return Tilted(larger * new Vector2(Vector3.Dot(off, Right), Vector3.Dot(off, Vector3.Cross(ahead, Right))), Tilt);
    }

    /// <summary>The picture that a man fills. Where he is too tall for it, it has the ball rather than his shoes.</summary>
    /// <param name="looks">Where his joints are while it is seen, as a silhouette has them.</param>
    /// <param name="ball">Where that bursts on his bat.</param>
    /// <param name="room">Where there shall be more of it.</param>
    public static StrokeFrame Around(Vector3 place, float yaw, StrokeSight sight, IEnumerable<Place[]> looks, Vector3 ball, Vector3 room)
    {
        Vector3[] spots = [.. looks.SelectMany(at => SpotsOf(at, sight.IsNear)), ball + Burst * Vector3.UnitY, ball];
        var frame = new StrokeFrame(place, yaw, 60, sight.Height, -2, 20, 0);
        float foot = sight.IsNear ? OverScore : Foot;
        frame = frame with { Tilt = frame.Seen(spots[^1]).X > frame.Seen(place).X ? sight.Tilt : -sight.Tilt };
        for (int pass = 0; pass < Passes; pass++)
        {
            var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var seen in spots.Select(frame.Seen))
                (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
            var size = high - low + 2 * new Vector2(Room);
            float height = MathF.Min(MathF.Max(size.Y / (1 - foot - Sky), size.X / Wide), Tallest);
            float free = MathF.Min(MostAside * height, MathF.Max(Wide * height - size.X, 0) / 2);
            float across = (low.X + high.X) / 2;
            float bottom = MathF.Max(low.Y - Room - foot * height, frame.Seen(spots[^1]).Y + 2 * Room - (1 - Sky) * height);
            float aside = across + free * Math.Clamp((frame.Seen(room).X - across) / Beside, -1, 1);
            var moved = Tilted(new(aside, bottom + height / 2), -frame.Tilt);
            float middle = (frame.Low + frame.Top) / 2 + moved.Y;
            frame = frame with
            {
                Away = height / 2 / MathF.Tan(float.DegreesToRadians(sight.Lens / 2)),
                Low = middle - height / 2,
                Top = middle + height / 2,
                Aside = frame.Aside + moved.X,
            };
        }
        return frame;
    }

    /// <summary>Whether it would stand out from behind him, or be cut.</summary>
    public bool IsWicketInTheWay(Place[] at)
    {
        float wicket = Seen(new(0, 0, MathF.CopySign(Creases.Bowling, Place.Z))).X;
        Vector3[] spots =
        [
            at[2].Position,
            at[10].Position,
            at[11].Position,
            at[13].Position,
            at[14].Position,
            at[15].Carry(BatsmanBody.BatToe),
        ];
        float[] beside = [.. spots.Select(Seen).Select(static spot => spot.X)];
        bool isAtHim = wicket > beside.Min() - BesideLegs && wicket < beside.Max() + BesideLegs;
        return isAtHim || MathF.Abs(wicket) > (Top - Low) * 8 / 9 - FromEdge;
    }

    // The bat is the last joint.
    static IEnumerable<Vector3> SpotsOf(Place[] at, bool isNear) =>
        isNear
            ?
            [
                at[0].Carry(crown),
                at[3].Position,
                at[4].Position,
                at[5].Position,
                at[6].Position,
                at[7].Position,
                at[8].Position,
                at[9].Position,
                at[15].Carry(BatsmanBody.BatToe),
            ]
            :
            [
                at[0].Carry(crown),
                at[5].Position,
                at[8].Position,
                at[10].Position,
                at[13].Position,
                at[11].Carry(toes),
                at[14].Carry(toes),
                at[15].Carry(BatsmanBody.BatToe),
            ];

    static Vector2 Tilted(Vector2 seen, float tilt) => Vector2.Transform(seen, Matrix3x2.CreateRotation(-float.DegreesToRadians(tilt)));
}
