using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Judges whether a shot is early or late, by how far the ball still is from where the bat would meet it.</summary>
static class ShotTiming
{
    // Squared distances.
    const float EARLY_RANGE = 15000;
    const float LATE_RANGE = 1000;

    public static ActionTime Of(Vector3 ball, Place grabPoint, bool isNarrow)
    {
        var way = ball - grabPoint.Position;
        if (Vector3.Dot(grabPoint.Forward, way) <= 0)
            return ActionTime.TooLate;
        var (perfectRange, goodRange) = Ranges(isNarrow);
        return way.LengthSquared() switch
        {
            < LATE_RANGE => ActionTime.Late,
            float range when range < perfectRange => ActionTime.Perfect,
            float range when range < goodRange => ActionTime.Good,
            < EARLY_RANGE => ActionTime.Early,
            _ => ActionTime.TooEarly,
        };
    }

    public static float UntilPerfect(Vector3 ball, Place grabPoint, bool isNarrow) =>
        Vector3.Distance(ball, grabPoint.Position) - MathF.Sqrt(Ranges(isNarrow).Perfect);

    static (float Perfect, float Good) Ranges(bool isNarrow) => isNarrow ? (9000, 12000) : (10000, 13000);
}
