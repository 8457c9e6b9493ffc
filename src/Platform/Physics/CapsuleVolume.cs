using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>Everything nearer to a line than a radius, such as a head, a body or a leg.</summary>
public sealed class CapsuleVolume(float radius) : Volume
{
    public Vector3 Start { get; set; }
    public Vector3 End { get; set; }
    public float Radius { get; set; } = radius;

    protected override float? Meeting(Vector3 from, Vector3 to, float ballRadius)
    {
        float reach = Radius + ballRadius;
        // The nearest points of both lines tell whether they meet. The ball touches a little before them.
        var (part, distance) = Nearest(from, to);
        if (distance > reach)
            return null;
        float length = (to - from).Length();
        if (length < 1e-6f)
            return 0;
        float inside = MathF.Sqrt(reach * reach - distance * distance) / length;
        return Math.Clamp(part - inside, 0, 1);
    }

    /// <summary>The part of the way at which it comes nearest to this capsule's line, and how near it comes.</summary>
    (float Part, float Distance) Nearest(Vector3 from, Vector3 to)
    {
        Vector3 way = to - from;
        Vector3 line = End - Start;
        Vector3 apart = from - Start;
        float a = Vector3.Dot(way, way);
        float b = Vector3.Dot(way, line);
        float c = Vector3.Dot(line, line);
        float d = Vector3.Dot(way, apart);
        float e = Vector3.Dot(line, apart);
        float wide = a * c - b * b;
        float part = wide > 1e-6f ? Math.Clamp((b * e - c * d) / wide, 0, 1) : 0;
        float other = c > 1e-6f ? Math.Clamp((b * part + e) / c, 0, 1) : 0;
        part = a > 1e-6f ? Math.Clamp((b * other - d) / a, 0, 1) : 0;
        return (part, (from + way * part - Start - line * other).Length());
    }
}
