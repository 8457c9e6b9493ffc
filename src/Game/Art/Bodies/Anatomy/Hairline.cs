using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>Where hair grows on the head, by points on its right side.</summary>
static class Hairline
{
    /// <summary>How far above the edge of the hair a point of the head lies.</summary>
    public static float Above(HairStyle style, Vector3 m)
    {
        var isDrawnBack = style is HairStyle.Ponytail or HairStyle.Long or HairStyle.Flowing;
        var brow =
            style == HairStyle.Ponytail ? 0.068f - 9 * m.X * m.X
            : isDrawnBack ? 0.077f - 11 * m.X * m.X
            : Brow(m.X);
        var temple = Ramp.Mix(brow, 0.020f, SoftStep.Between(0.062f, 0.036f, m.Z));
        var sideburn = Ramp.Mix(temple, isDrawnBack ? -0.004f : -0.020f, SoftStep.Between(0.038f, 0.020f, m.Z));
        var ear = Ramp.Mix(sideburn, 0.012f, SoftStep.Between(0.010f, 0.000f, m.Z));
        var nape = -0.066f + 9 * m.X * m.X;
        var above = m.Y - Ramp.Mix(ear, nape, SoftStep.Between(-0.014f, -0.031f, m.Z));
        return style == HairStyle.Balding ? MathF.Min(above, 0.056f - 0.30f * m.Z - 9 * MathF.Pow(MathF.Max(0, m.Z), 2) - m.Y) : above;
    }

    /// <summary>How high the hair begins over the brow.</summary>
    public static float Brow(float x) => 0.0615f + 0.0085f * SoftStep.Between(0.006f, 0.044f, MathF.Abs(x));

    /// <summary>How much skin shows where short hair is clipped. Under fair hair, this would look like a bald patch.</summary>
    public static float Clipped(HairStyle style, Vector3 m, float fair) =>
        style is HairStyle.Crop or HairStyle.Side or HairStyle.Curls
            ? 0.55f * (1 - fair) * SoftStep.Between(0.026f, 0, Above(style, m)) * SoftStep.Between(0.010f, -0.030f, m.Z)
            : 0;

    /// <summary>How much of the skin the hair hides at a point, from 0 to 1.</summary>
    public static float Cover(HairStyle style, Vector3 m, float fair)
    {
        var isEar = m.Y < 0.024f && Ear.Distance(m) < 0.002f;
        var density = style switch
        {
            HairStyle.Shaven => 0.55f,
            HairStyle.Buzz => Ramp.Mix(0.30f, 0.96f, SoftStep.Between(-0.020f, 0.066f, m.Y)),
            HairStyle.Fade or HairStyle.Flat => Ramp.Mix(0.50f, 1, SoftStep.Between(-0.010f, 0.050f, m.Y)),
            _ => 1 - Clipped(style, m, fair),
        };
        // Barbers let it fade out on the neck. An even line there would look like a band.
        var behind = SoftStep.Between(-0.010f, -0.045f, m.Z);
        var edge =
            style == HairStyle.Shaven ? 0.020f
            : style == HairStyle.Buzz ? 0.011f
            : Ramp.Mix(0.0045f, 0.014f, behind);
        // Over the brow it begins with single hairs.
        var hairs = Ramp.Mix(0.0012f, 0.0024f, SoftStep.Between(0.030f, 0.060f, m.Z));
        var above = Above(style, m) + hairs * Noise.At(m.X * 700, m.Y * 120, m.Z * 500);
        return isEar ? 0 : density * SoftStep.Between(-edge, edge + 0.036f * behind, above);
    }
}
