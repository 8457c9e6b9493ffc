/*
 * Builds a hat from two parts that meet along one tipped plane: a crown sculpted from a distance
 * field, and a brim laid out point by point as a sheet. AboveBrim defines that plane for both, so
 * a change to it moves the cut of the crown and the height of the brim together.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>A soft hat with a wide brim, for fielders in the sun and for umpires.</summary>
static class SunHat
{
    public static readonly Part Crown = new()
    {
        Name = "sun hat",
        Solid = Distance,
        Box = (new(-0.115f, 1.700f, -0.150f), new(0.115f, 1.850f, 0.140f)),
        Cell = 0.0056f,
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.08f,
        Charts = [BodyParts.TopChart("sun hat", Atlas.SunHat, 1.70f)],
    };

    public static readonly Part Brim = new()
    {
        Name = "sun hat brim",
        Handmade = Ring,
        Pull = Pull.Only(Bone.Head),
        Gloss = _ => 0.08f,
        DarkestAt = _ => 0.85f,
        Shades = false,
    };

    /// <summary>How far above the tipped plane of the brim a point of the head lies.</summary>
    public static float AboveBrim(Vector3 q) => q.Y - 0.031f - 0.19f * q.Z;

    static float Distance(Vector3 p)
    {
        var q = Head.ToHead(p);
        // The ellipsoid alone would reach 0.036 + 0.098 = 0.134 high. The plane below cuts it near
        // 0.118, with a soft edge.
        var crown = Solid.Ellipsoid(q, new(0, 0.036f, -0.007f), new(0.0850f, 0.0980f, 0.1040f));
        // The top is level, however the brim is tipped.
        return Solid.Common(Solid.Common(crown, q.Y - 0.118f - 0.06f * q.Z, 0.024f), -AboveBrim(q) - 0.002f, 0.002f) * Head.Size;
    }

    static Surface Ring(int level)
    {
        (float Out, float Up)[] profile =
            level < 2
                ? [(-0.004f, 0.003f), (0.028f, 0.001f), (0.048f, -0.003f), (0.050f, -0.005f), (0.048f, -0.007f), (-0.010f, -0.002f)]
                : [(-0.004f, 0.003f), (0.050f, -0.005f), (-0.010f, -0.004f)];
        var around = level < 2 ? 40 >> level : 12;
        return Surface.Sheet(around, profile.Length, true, (i, row) =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
            var (outwards, up) = profile[row];
            // Rows with a negative outwards lie within the crown, so both ends of the sheet are
            // hidden in it.
            var q = new Vector3(sin * (0.083f + outwards), 0, -0.007f + cos * (0.102f + outwards));
            // With Y at 0, subtracting AboveBrim gives the height of the plane, 0.031 + 0.19 * Z.
            // The last term droops the brim more at front and back than at the sides: 0.050 out,
            // by 0.0196 against 0.0056.
            return Head.FromHead(q with { Y = up - AboveBrim(q) + 0.14f * outwards * (sin * sin - cos * cos - 1.8f) });
        });
    }
}
