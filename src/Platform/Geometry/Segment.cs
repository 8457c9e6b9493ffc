using System.Numerics;

namespace Zorvanta.Platform.Geometry;

public static class Segment
{
    /// <summary>The distance of a point from the line between two others.</summary>
    public static float Distance(Vector3 point, Vector3 from, Vector3 to)
    {
        var line = to - from;
        float along = Math.Clamp(Vector3.Dot(point - from, line) / line.LengthSquared(), 0, 1);
        return Vector3.Distance(point, from + line * along);
    }
}
