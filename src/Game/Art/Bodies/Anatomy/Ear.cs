using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The right ear.</summary>
static class Ear
{
    static readonly Vector3 place = new(0.0790f, -0.012f, -0.008f);

    public static float Distance(Vector3 m)
    {
        var q = m - place;
        if (q.LengthSquared() > 0.0030f)
            return q.Length() - 0.040f;
        var e = Own(m);
        var shell = Solid.Ellipsoid(e, new(-0.001f, 0.004f, 0), new(0.0075f, 0.0250f, 0.0175f));
        shell = Solid.Join(shell, Solid.Ellipsoid(e, new(0, -0.0200f, 0.0040f), new(0.0052f, 0.0090f, 0.0085f)), 0.006f);
        shell = Solid.Carve(shell, Solid.Ellipsoid(e, new(0.0065f, 0.006f, 0.001f), new(0.0055f, 0.0170f, 0.0110f)), 0.003f);
        shell = Solid.Carve(shell, Solid.Ellipsoid(e, new(0.0045f, -0.003f, 0.005f), new(0.0065f, 0.0085f, 0.0060f)), 0.003f);
        return Solid.Join(shell, Solid.Ellipsoid(e, new(0.0025f, -0.005f, 0.0135f), new(0.0040f, 0.0060f, 0.0040f)), 0.004f);
    }

    public static float Hollow(Vector3 m) => Ramp.Hill(Own(m) - new Vector3(0, 0.002f, 0.003f), new(0.006f, 0.014f, 0.008f));

    public static float Furrow(Vector3 m)
    {
        var e = Own(m);
        var rim = new Vector2((e.Y - 0.004f) / 0.0250f, e.Z / 0.0175f).Length();
        return Ramp.Hill(rim - 0.68f, 0.11f) * SoftStep.Between(0.010f, 0, e.Z) * SoftStep.Between(-0.014f, -0.006f, e.Y);
    }

    static Vector3 Own(Vector3 m)
    {
        var q = m - place;
        return new(q.X * 0.82f + q.Z * 0.57f - q.Y * 0.10f, q.Y + q.Z * 0.14f, q.Z * 0.82f - q.X * 0.57f + q.Y * 0.14f);
    }
}
