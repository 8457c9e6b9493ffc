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

    /// <summary>The part of the path at which it comes nearest to this capsule's line, and how near it comes.</summary>
    (float Part, float Distance) Nearest(Vector3 from, Vector3 to)
    {
        Vector3 path = to - from;
        Vector3 line = End - Start;
        Vector3 apart = from - Start;
        float pathSquared = Vector3.Dot(path, path);
        float lineSquared = Vector3.Dot(line, line);
        float alike = Vector3.Dot(path, line);
        float alongPath = Vector3.Dot(path, apart);
        float alongLine = Vector3.Dot(line, apart);
        float askew = pathSquared * lineSquared - alike * alike; // 0 if they are parallel
        float part = askew > 1e-6f ? Math.Clamp((alike * alongLine - lineSquared * alongPath) / askew, 0, 1) : 0;
        float partOfLine = lineSquared > 1e-6f ? Math.Clamp((alike * part + alongLine) / lineSquared, 0, 1) : 0;
        part = pathSquared > 1e-6f ? Math.Clamp((alike * partOfLine - alongPath) / pathSquared, 0, 1) : 0;
        return (part, (from + path * part - Start - line * partOfLine).Length());
    }
}
