using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// How who only watches sees somebody hit, in play and again in a replay: from wherever his face, his bat and the ball are best seen in this
/// very stroke, and as none of the last ones was.
/// </summary>
sealed class StrokeChoice(View view)
{
    // Degrees from the bowler's way within which the eye is: from behind the wicket one sees a back.
    const float Bowler = 180;
    const float Reach = 100;

    // What is left of a picture in which a bat comes at the eye: it is short from the first of these on, and a block at the second.
    const float Stub = 0.3f;
    const float WholeBat = 0.5f;
    const float NoBat = 0.85f;

    // And of one in which one sees its edge, up to the first of these, and not its face.
    const float Strip = 0.25f;
    const float Edge = 0.35f;
    const float Face = 0.7f;

    // A ball that is lower than this isn't in a picture from the thigh up.
    const float AboveKnee = 4.5f;

    // Half of what is seen of him from bottom to top: it tells how near the eye will be, and whether his gloves hide his face from there.
    const float HalfOfWhole = 11;
    const float HalfOfNear = 8;

    // How new the last picture still is.
    const float Known = 0.05f;

    readonly SeenStrokes seen = new();
    readonly Backdrop backdrop = new(view);

    /// <param name="looks">Where his joints are while it is seen, as a silhouette has them.</param>
    /// <param name="room">Where there shall be more of it: where the ball goes.</param>
    public StrokeFrame Find(Place[][] looks, Vector3 room)
    {
        Vector3[] balls = [.. looks.Select(static at => at[^1].Carry(BatsmanBody.BatMiddle))];
        Silhouette[] silhouettes = [.. looks.Zip(balls, static (at, ball) => new Silhouette(at, hasBat: true, ball) { IsStroke = true })];
        var place = looks[0][2].Position with { Y = 0 };
        var bat = looks[0][^1];
        var blade = Vector3.Transform(Vector3.UnitY, bat.Rotation);
        Vector3[] outline = [.. OutlineOf(looks[0])];
        var (best, frame, look) = (float.MinValue, default(StrokeFrame), default(SeenStrokes.Look));
        foreach (var sight in StrokeSight.All)
        {
            if (sight.IsNear && balls[0].Y < AboveKnee)
                continue;
            float away = (sight.IsNear ? HalfOfNear : HalfOfWhole) / MathF.Tan(float.DegreesToRadians(sight.Lens / 2));
            var path = new BestView(silhouettes, [.. looks.Select(static _ => 1f)])
            {
                Place = place,
                Heights = [sight.Height],
                Away = away,
                Company = [],
                Alone = 1,
                Light = view.Light.Key,
                HasOwnLight = true,
                KnownSides = [],
                IsWithoutPost = true,
                Burst = (balls[0], looks[0][2].Position),
                Near = (Bowler, Reach),
                HoldsThroughout = true,
                Moves = false,
                Liking = Liking,
            }.Find();
            float worth = path.Worths.Min();
            if (worth <= best)
                continue;
            (best, look) = (worth, SeenStrokes.Look.Of(sight, path.FirstSide, outline));
            frame = StrokeFrame.Around(place, path.FirstSide, sight, looks, balls[0], room);

            float Liking(float yaw)
            {
                var eye = (place + away * Turn.Ahead(yaw)) with { Y = sight.Height };
                float newness = MathF.Max(seen.NewnessOf(SeenStrokes.Look.Of(sight, yaw, outline)), Known);
                var way = Vector3.Normalize(eye - balls[0]);
                float stub = MathF.Abs(Vector3.Dot(blade, way));
                float face = MathF.Abs(Vector3.Dot(bat.Forward, way));
                float breadth = float.Lerp(Strip, 1, Math.Clamp((face - Edge) / (Face - Edge), 0, 1));
                float length = float.Lerp(1, Stub, Math.Clamp((stub - WholeBat) / (NoBat - WholeBat), 0, 1));
                return sight.Worth * newness * newness * length * breadth * backdrop.Behind(eye, balls[0]);
            }
        }
        float worthAnew = best / MathF.Pow(MathF.Max(seen.NewnessOf(look!), Known), 2);
        seen.Add(look!);
        return frame with { Worth = worthAnew, IsWithoutWicket = look!.Sight.IsNear || frame.IsWicketInTheWay(looks[0]) };
    }

    // By what one tells his pose.
    static IEnumerable<Vector3> OutlineOf(Place[] at) =>
        [
            at[2].Position,
            at[0].Position,
            at[8].Position,
            at[10].Position,
            at[13].Position,
            at[11].Position,
            at[14].Position,
            at[15].Carry(BatsmanBody.BatToe),
        ];
}
