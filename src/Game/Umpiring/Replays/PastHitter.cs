using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// The camera that sees a hit past the man who plays it: low behind his wicket, on the other side of him than the ball flies to. So he, the
/// ball and the stands stay in one picture.
/// </summary>
static class PastHitter
{
    /// <summary>The lens with which it follows a ball that is near, and one at the rope.</summary>
    public const float NearFov = 38;
    public const float FarFov = 33;

    public static readonly Vector3 Batsman = new(0, 9, 88.4f);

    // Degrees from straight down the ground. Beyond the first it soon has the ball without the batsman, and beyond the second the ball passes
    // it at once.
    const float Square = 75;
    const float BehindWicket = 100;

    const float Height = 8.5f;
    const float Away = 42;

    // Degrees from the line of the pitch, as seen from the batsman. Half way round to a square hit it keeps him beside the bowler first, and
    // beside the ball later.
    const float LeastAside = 17;
    const float MostAside = 37;

    // The keeper stands between them when the ball is slow.
    const float NearestPerson = 36;

    /// <param name="end">Where the ball ends up.</param>
    public static CameraPose Of(Vector3 end)
    {
        float aside = Math.Clamp(SquareOf(end) / 2, LeastAside, MostAside) * (end.X > Batsman.X ? -1 : 1);
        var eye = Batsman with { Y = Height } + Vector3.Transform(Vector3.UnitZ * Away, Turn.Yaw(aside));
        return new(eye, Batsman, NearestPerson);
    }

    /// <summary>Seconds after the stroke at which it has lost the ball or the batsman; none if it keeps both.</summary>
    public static float? LosesAfter(Vector3 end) =>
        SquareOf(end) switch
        {
            > BehindWicket => 0.2f,
            > Square => 0.8f,
            _ => null,
        };

    static float SquareOf(Vector3 end) => MathF.Abs(Turn.Between(-Vector3.UnitZ, end - Batsman));
}
