using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// A four that is seen from beyond the rope comes over it in one long hop: one that rolls would lie behind it. Only the look of the
/// ball does that.
/// </summary>
static class RopeHop
{
    // Seconds before the rope at which it leaves the grass for the last time, how long a hop lasts, and how high it is.
    const float Last = 1;
    const float Lasts = 1.4f;
    const float High = 5;

    const float Slowest = 20;

    /// <summary>Where it is seen. A ball that flies higher is seen as it is.</summary>
    public static Vector3 Lift(Vector3 place, Vector3 velocity)
    {
        var way = velocity with { Y = 0 };
        float left = Boundary.DistanceFrom(place, Turn.YawOf(way)) / MathF.Max(way.Length(), Slowest);
        if (!(MathF.Abs(left - Last) < Lasts)) // nor does one that comes back from the boards
            return place;
        float part = (Last - left) / Lasts;
        part -= MathF.Floor(part);
        return place with { Y = MathF.Max(place.Y, 4 * High * part * (1 - part)) };
    }
}
