using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Grounds.Beaches;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the field from above.</summary>
static class TurfPainter
{
    /// <summary>Metres that the picture covers in both directions.</summary>
    public const float Span = 176;

    const int Size = 2048;

    /// <summary>The spot on the picture for a place on the field.</summary>
    public static Vector2 Spot(float x, float z) => new(x / Span + 0.5f, 0.5f - z / Span);

    public static PictureData Paint(TurfLook look)
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, ArtThreads.Same, row =>
        {
            float z = (0.5f - (row + 0.5f) / Size) * Span;
            for (int column = 0; column < Size; column++)
            {
                float x = ((column + 0.5f) / Size - 0.5f) * Span;
                var (color, band) = At(look, x, z);
                PixelWriter.Write(pixels, (row * Size + column) * 4, color, band);
            }
        });
        return new PictureData(Size, Size, pixels);
    }

    /// <summary>The colour of the grass and the way it leans, for a spot in metres.</summary>
    public static (Vector3 Color, float Band) At(TurfLook look, float x, float z)
    {
        if (look.Mowing == Mowing.Street)
            return (Street(look, x, z), 0);
        if (look.Mowing == Mowing.Sand)
            return SandPainter.At(look, x, z);
        var place = new Vector3(x, 0, z);
        float band = look.Mowing.At(x, z);
        var color = Vector3.Lerp(look.Dark, look.Light, band);
        color *= 1 + 0.30f * Noise.Layered(place * 0.10f, 4) + 0.15f * Noise.Layered(place * 0.9f + new Vector3(5, 0, 0), 2);

        // Dry patches, more of them on the square and where fielders stand and bowlers run.
        float dry = Ramp.Ease(0.06f, 0.42f, Noise.Layered(place * 0.055f + new Vector3(7, 0, 3), 4)) * 0.55f;
        float square = Ramp.Ease(19, 15, MathF.Abs(x)) * Ramp.Ease(14.5f, 12.2f, MathF.Abs(z));
        dry += square * (0.10f + OldStrip(x, z) * 0.3f);
        dry +=
            0.55f
            * Ramp.Hill(x, 1.3f)
            * Ramp.Ease(34, 24, MathF.Abs(z))
            * Ramp.Ease(11, 13, MathF.Abs(z))
            * (0.7f + 0.5f * Noise.Layered(place * 0.8f, 3));
        color = Vector3.Lerp(color, look.Dry * (1 + 0.35f * Noise.Layered(place * 1.7f, 3)), Math.Clamp(dry * look.Wear * 2, 0, 0.85f));
        return (color, band * (1 - 0.5f * Math.Clamp(dry, 0, 1)));
    }

    // Beside the pitch lie others, used some weeks ago and more or less grown over.
    static float OldStrip(float x, float z)
    {
        const float wide = 3.05f;
        int number = (int)MathF.Floor(x / wide + 0.5f);
        if (number == 0)
            return 0;
        uint dice = (uint)(number + 40) * 2654435761u;
        float age = (dice >> 16 & 255) / 255f;
        float ragged = Noise.At(x * 2.1f, 0, z * 2.1f) * 0.3f;
        return age
            * age
            * Ramp.Ease(11.4f, 10.2f, MathF.Abs(z) + ragged)
            * Ramp.Ease(1.46f, 1.24f, MathF.Abs(x - number * wide) + ragged * 0.5f);
    }

    static Vector3 Street(TurfLook look, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        float dust = Ramp.Ease(-0.5f, 0.45f, Noise.Layered(place * 0.09f, 5) + 0.012f * MathF.Abs(x));
        var color =
            Vector3.Lerp(look.Dark, look.Dry, dust) * (1 + 0.35f * Noise.Layered(place * 1.1f, 4) + 0.2f * Noise.Layered(place * 0.3f, 3));
        float crack = MathF.Abs(Noise.At(place * 0.55f)) + 0.35f * MathF.Abs(Noise.At(place * 1.7f));
        color *= 1 - 0.35f * Ramp.Ease(0.035f, 0, crack) * (1 - dust);
        float patch = Ramp.Ease(
            0.30f,
            0.33f,
            Noise.At(new Vector3(MathF.Floor(x / 2.3f) * 3.1f, 9.5f, MathF.Floor(z / 3.7f) * 1.7f + 0.5f))
        );
        return color * (1 - 0.12f * patch * (1 - dust));
    }
}
