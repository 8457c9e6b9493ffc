using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>What is printed on a shirt in lighter and darker shades of its own colour.</summary>
public enum Print
{
    None,
    Lattice,
    Slashes,
    Dots,
    Arrowheads,
    Beams,
    Contours,
}

/// <summary>How light or dark a print makes a point of the shirt.</summary>
static class Prints
{
    public static float At(Print print, Vector3 p) => 1 + Strength(p.Y) * Shade(print, p);

    static float Strength(float height) => Ramp.Mix(0.42f, 0.26f, SoftStep.Between(1.02f, 1.36f, height));

    static float Shade(Print print, Vector3 p) =>
        print switch
        {
            Print.Lattice => Lattice(p),
            Print.Slashes => Slashes(p),
            Print.Dots => Dots(p),
            Print.Arrowheads => Wave((p.Y - 0.75f * MathF.Abs(p.X)) * 52) - 0.3f,
            Print.Beams => Wave(MathF.Atan2(p.X, p.Y - 0.62f) * 34) - 0.2f,
            Print.Contours => Ramp.Hill(MathF.Sin(p.Y * 80 + 7 * Noise.At(p.X * 7, p.Y * 4, p.Z > 0 ? 1 : 8)), 0.36f) * 1.3f - 0.4f,
            _ => 0,
        };

    static float Wave(float x) => Math.Clamp(MathF.Sin(x) * 5, -1, 1);

    /// <summary>Crossing lines that grow towards the hem. Areas of many shades would look like the corners of a rough body.</summary>
    static float Lattice(Vector3 p)
    {
        var (a, b) = ((p.X + 0.6f * p.Y) * 23, (p.X - 0.6f * p.Y) * 23);
        var away = MathF.Min(MathF.Abs(a - MathF.Round(a)), MathF.Abs(b - MathF.Round(b)));
        return SoftStep.Between(0.04f, -0.04f, away - 0.17f * SoftStep.Between(1.42f, 0.95f, p.Y)) - 0.25f;
    }

    static float Slashes(Vector3 p)
    {
        var across = p.X * 0.90f - p.Y * 0.42f;
        var stroke = MathF.Floor(across * 34);
        var height = 1.20f + 0.22f * Noise.At(stroke * 3.3f, 0.5f, p.Z > 0 ? 2.5f : 7.5f);
        var inside = SoftStep.Between(0, 0.10f, 0.38f - MathF.Abs(across * 34 - stroke - 0.5f));
        return inside * SoftStep.Between(height, height - 0.10f, p.Y) * 1.3f - 0.3f;
    }

    static float Dots(Vector3 p)
    {
        var (a, b) = ((p.X + p.Y) * 38, (p.X - p.Y) * 38);
        var away = new Vector2(a - MathF.Round(a), b - MathF.Round(b)).Length();
        return SoftStep.Between(0.05f, -0.05f, away - 0.52f * SoftStep.Between(1.38f, 0.92f, p.Y)) * 1.2f - 0.35f;
    }
}
