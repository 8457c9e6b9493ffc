using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Grounds.Beaches;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the pitch from above, with the grass around its edge.</summary>
static class PitchPainter
{
    /// <summary>The half width and half length of the painted strip, in metres.</summary>
    public const float HalfWidth = 2.2f;
    public const float HalfLength = 12.6f;

    // The pitch is mostly seen along its length, where a long lens presses it together: it needs finer pixels across.
    const int Width = 1024;
    const int Height = 2048;

    /// <summary>On the street there is no pitch: some earth is swept.</summary>
    public static PictureData Paint(PitchLook look, TurfLook around)
    {
        var pixels = new byte[Width * Height * 4];
        Parallel.For(0, Height, ArtThreads.Same, row =>
        {
            float z = (0.5f - (row + 0.5f) / Height) * 2 * HalfLength;
            for (int column = 0; column < Width; column++)
            {
                float x = ((column + 0.5f) / Width - 0.5f) * 2 * HalfWidth;
                var (color, band) = At(look, around, x, z);
                PixelWriter.Write(pixels, (row * Width + column) * 4, color, band);
            }
        });
        return new PictureData(Width, Height, pixels);
    }

    /// <summary>The colour of the pitch and the way its grass leans, for a spot in metres.</summary>
    public static (Vector3 Color, float Band) At(PitchLook look, TurfLook around, float x, float z)
    {
        return around.Mowing switch
        {
            Mowing.Street => Swept(around, x, z),
            Mowing.Sand => SandPainter.Rolled(around, x, z),
            _ => Soil(look, around, x, z),
        };
    }

    static (Vector3 Color, float Band) Soil(PitchLook look, TurfLook around, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        float ax = MathF.Abs(x);
        float az = MathF.Abs(z);

        // Brushed and rolled along its length.
        var brushed = new Vector3(x, 0, z * 0.3f);
        var color = look.Soil * (1 + 0.30f * Noise.Layered(brushed * 2.2f, 4) + 0.15f * Noise.At(x * 80, 0, z * 32));

        // Rolled grass that stayed, in streaks along the pitch.
        float left = Ramp.Ease(-0.30f, 0.45f, Noise.Layered(new Vector3(x * 1.9f + 4, 0, z * 0.55f), 4)) * look.Grass;
        color = Vector3.Lerp(color, new Vector3(0.155f, 0.225f, 0.065f) * (1 + 0.3f * Noise.At(x * 26, 0, z * 6)), left * 0.72f);

        color = Vector3.Lerp(color, look.Worn, 0.6f * PitchWear.Polish(x, az));
        color = Vector3.Lerp(color, look.Worn * 1.12f, look.Dust * 0.35f * Ramp.Ease(0.05f, 0.4f, Noise.Layered(brushed * 3.1f, 3)));
        color *= 1 - 0.55f * PitchWear.Cracks(x, z, look.Cracks);
        color = PitchWear.Tread(color, look, x, z);
        color *= Vector3.One - PitchWear.BallMarks(x, z) * new Vector3(0.30f, 0.42f, 0.45f);

        float ragged = 0.07f * Noise.At(place * 1.7f) + 0.035f * Noise.At(place * 8);
        float soil = Ramp.Ease(1.66f, 1.46f, ax + ragged) * Ramp.Ease(12.0f, 11.4f, az + ragged * 4);
        var (grass, band) = TurfPainter.At(around, x, z);
        return (Vector3.Lerp(grass, color, soil), Ramp.Mix(band, 0.25f, soil));
    }

    // Years of play have worn a paler strip into the street.
    static (Vector3 Color, float Band) Swept(TurfLook around, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        float ragged = 0.5f * Noise.Layered(place * 0.9f, 4);
        float worn = Ramp.Ease(1.75f, 1.0f, MathF.Abs(x) + ragged) * Ramp.Ease(12.2f, 10.6f, MathF.Abs(z) + ragged);
        var color = TurfPainter.At(around, x, z).Color;
        return (Vector3.Lerp(color, new Vector3(0.36f, 0.275f, 0.19f) * (1 + 0.25f * Noise.Layered(place * 2.5f, 4)), worn * 0.75f), 0);
    }
}
