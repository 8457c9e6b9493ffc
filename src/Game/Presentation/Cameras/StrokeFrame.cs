using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>From where he is seen, and how much.</summary>
/// <param name="Yaw">In degrees, from him to the eye.</param>
/// <param name="Away">How far away the eye is, and how high.</param>
/// <param name="Low">The picture's foot and its top, in his plane.</param>
/// <param name="Aside">How far its middle is to the right of him.</param>
readonly record struct StrokeFrame(Vector3 Place, float Yaw, float Away, float Eye, float Low, float Top, float Aside)
{
    // Below his feet there is room for the score, above his helmet for the sky, and beside him for the ball: shares of the picture's height.
    const float Foot = 0.075f;
    const float OverScore = 0.11f;
    const float Sky = 0.03f;
    const float Wide = 1.6f;
    const float MostAside = 0.2f;

    // What stands out round a joint, and how far beside him a ball has all the room that there is.
    const float Room = 0.7f;
    const float Beside = 8;

    // How large he looks depends on where the eye will be, and that on how he looks.
    const int Passes = 8;

    // A bat that swings up or towards the eye may leave the picture rather than make its man small.
    const float Tallest = 24;
    const float Nearest = 0.45f;

    /// <summary>By how many degrees it leans to the right.</summary>
    public float Tilt { get; init; }

    Vector3 Way => Turn.Ahead(Yaw);

    /// <param name="more">How much higher it reaches.</param>
    public Framing Picture(float more)
    {
        var middle = Place + Aside * Sight.RightOf(Way);
        return new(middle + Away * Way + Eye * Vector3.UnitY, middle + (Low + Top + more) / 2 * Vector3.UnitY, Top + more - Low);
    }

    /// <summary>How far a point is seen to the right of the picture's middle, and above it. What is nearer is larger.</summary>
    public Vector2 Seen(Vector3 point)
    {
        var (from, target, _) = Picture(0);
        var right = Sight.RightOf(Way);
        var ahead = Vector3.Normalize(target - from);
        var off = point - from;
        float away = Vector3.Distance(from, target);
        float larger = away / MathF.Max(Vector3.Dot(off, ahead), Nearest * away);
        return Tilted(larger * new Vector2(Vector3.Dot(off, right), Vector3.Dot(off, Vector3.Cross(ahead, right))), Tilt);
    }

    /// <summary>The picture that a man fills. Where he is too tall for it, it has the ball rather than his shoes.</summary>
    /// <param name="spots">What shall be in it; the ball is the last.</param>
    /// <param name="room">Where there shall be more of it.</param>
    public static StrokeFrame Around(Vector3 place, float yaw, StrokeSight sight, Vector3[] spots, Vector3 room)
    {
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

    static Vector2 Tilted(Vector2 seen, float tilt) => Vector2.Transform(seen, Matrix3x2.CreateRotation(-float.DegreesToRadians(tilt)));
}
