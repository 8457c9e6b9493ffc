using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>
/// Shapes as distances in metres: below 0 inside, above 0 outside. Bodies and clothes are carved from these few, which are melted together.
/// </summary>
static class Solid
{
    public static float Ellipsoid(Vector3 p, Vector3 centre, Vector3 radii)
    {
        p -= centre;
        var near = (p / radii).Length();
        var slope = (p / (radii * radii)).Length();
        return slope < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : near * (near - 1) / slope;
    }

    public static float Sphere(Vector3 p, Vector3 centre, float radius) => (p - centre).Length() - radius;

    public static float Capsule(Vector3 p, Vector3 from, Vector3 to, float fromRadius, float toRadius)
    {
        var along = to - from;
        var t = Ramp.Clamp(Vector3.Dot(p - from, along) / along.LengthSquared());
        return (p - from - along * t).Length() - Ramp.Mix(fromRadius, toRadius, t);
    }

    public static float Box(Vector3 p, Vector3 centre, Vector3 halfSize, float rounding)
    {
        var q = Vector3.Abs(p - centre) - halfSize + new Vector3(rounding);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - rounding;
    }

    /// <summary>Both shapes, melted together over the given width.</summary>
    public static float Join(float a, float b, float width)
    {
        var h = MathF.Max(width - MathF.Abs(a - b), 0) / width;
        return MathF.Min(a, b) - h * h * width * 0.25f;
    }

    /// <summary>What two shapes have in common, with a soft edge.</summary>
    public static float Common(float a, float b, float width) => -Join(-a, -b, width);

    /// <summary>The first shape without the second, with a soft edge.</summary>
    public static float Carve(float a, float tool, float width) => -Join(-a, tool, width);

    /// <summary>The point of the surface that is nearest to a point close to it.</summary>
    public static Vector3 Nearest(Func<Vector3, float> shape, Vector3 p, float step)
    {
        for (var i = 0; i < 5; i++)
        {
            // Lofts overstate their distance where they quickly get narrower.
            var (normal, distance) = (Normal(shape, p, step), shape(p));
            p -= normal * distance / MathF.Max(1, (shape(p + normal * step) - distance) / step);
        }
        return p;
    }

    /// <summary>The direction in which the distance grows fastest, which is the surface's normal. It takes four samples.</summary>
    public static Vector3 Normal(Func<Vector3, float> shape, Vector3 p, float step)
    {
        var a = new Vector3(1, -1, -1);
        var b = new Vector3(-1, -1, 1);
        var c = new Vector3(-1, 1, -1);
        var d = Vector3.One;
        var slope = a * shape(p + a * step) + b * shape(p + b * step) + c * shape(p + c * step) + d * shape(p + d * step);
        var length = slope.Length();
        return length < 1e-9f ? Vector3.UnitY : slope / length;
    }
}
