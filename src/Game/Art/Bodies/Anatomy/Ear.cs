using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The right ear, by points of the head on its right side.</summary>
static class Ear
{
    static readonly Vector3 middle = new(0.0790f, -0.012f, -0.008f);

    /// <summary>How far outside the ear a point lies. Inside it is below 0.</summary>
    public static float Distance(Vector3 m)
    {
        var away = m - middle;
        if (away.LengthSquared() > 0.0030f)
            return away.Length() - 0.040f;
        var e = InEar(m);
        var shell = Solid.Ellipsoid(e, new(-0.001f, 0.004f, 0), new(0.0075f, 0.0250f, 0.0175f));
        var lobe = Solid.Ellipsoid(e, new(0, -0.0200f, 0.0040f), new(0.0052f, 0.0090f, 0.0085f));
        var hollow = Solid.Ellipsoid(e, new(0.0065f, 0.006f, 0.001f), new(0.0055f, 0.0170f, 0.0110f));
        var canal = Solid.Ellipsoid(e, new(0.0045f, -0.003f, 0.005f), new(0.0065f, 0.0085f, 0.0060f));
        var flapBeforeCanal = Solid.Ellipsoid(e, new(0.0025f, -0.005f, 0.0135f), new(0.0040f, 0.0060f, 0.0040f));
        var ear = Solid.Carve(Solid.Carve(Solid.Join(shell, lobe, 0.006f), hollow, 0.003f), canal, 0.003f);
        return Solid.Join(ear, flapBeforeCanal, 0.004f);
    }

    /// <summary>How much a point lies in the hollow of the ear, from 0 to 1.</summary>
    public static float Hollow(Vector3 m) => Ramp.Hill(InEar(m) - new Vector3(0, 0.002f, 0.003f), new(0.006f, 0.014f, 0.008f));

    /// <summary>How much a point lies in the furrow inside the rim, from 0 to 1.</summary>
    public static float Furrow(Vector3 m)
    {
        var e = InEar(m);
        var rim = new Vector2((e.Y - 0.004f) / 0.0250f, e.Z / 0.0175f).Length();
        return Ramp.Hill(rim - 0.68f, 0.11f) * SoftStep.Between(0.010f, 0, e.Z) * SoftStep.Between(-0.014f, -0.006f, e.Y);
    }

    /// <summary>A point as seen from the middle of the ear, which stands off the head and leans back: x outwards, y up, z ahead.</summary>
    static Vector3 InEar(Vector3 m)
    {
        var away = m - middle;
        return new(
            away.X * 0.82f + away.Z * 0.57f - away.Y * 0.10f,
            away.Y + away.Z * 0.14f,
            away.Z * 0.82f - away.X * 0.57f + away.Y * 0.14f
        );
    }
}
