using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Grounds.Beaches;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the field from above.</summary>
static class TurfPainter
{
    /// <summary>How many metres the picture covers, around the middle of the pitch.</summary>
    public const float Span = 176;

    const int Size = 2048;

    /// <summary>Where in the picture a place in metres lies.</summary>
    public static Vector2 Spot(float x, float z) => new(x / Span + 0.5f, 0.5f - z / Span);

    public static PictureData Paint(TurfDesign turf)
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, ArtThreads.SamePriority, row =>
        {
            float z = (0.5f - (row + 0.5f) / Size) * Span;
            for (int column = 0; column < Size; column++)
            {
                float x = ((column + 0.5f) / Size - 0.5f) * Span;
                var (color, band) = At(turf, x, z);
                PixelWriter.Write(pixels, (row * Size + column) * 4, color, band);
            }
        });
        return new PictureData(Size, Size, pixels);
    }

    /// <summary>The colour of the grass and the way it leans, at a place in metres.</summary>
    public static (Vector3 Color, float Lean) At(TurfDesign turf, float x, float z)
    {
        if (turf.Mowing == Mowing.Street)
            return (Street(turf, x, z), 0);
        if (turf.Mowing == Mowing.Sand)
            return SandPainter.At(turf, x, z);
        var place = Drawn(x, z);
        var (band, age) = turf.Mowing == Mowing.Wild ? (turf.Mowing.At(x, z), 0) : Square(turf, x, z);
        float patch = Noise.Layered(place * 0.06f, 3);
        float tufts = Noise.Layered(place * 1.1f + new Vector3(5, 0, 0), 3);
        band = Ramp.Clamp(band + 0.08f * Noise.Layered(place * 0.035f + new Vector3(3, 0, 0), 3)); // no stripe is all of one tone
        var color = Vector3.Lerp(turf.Dark, turf.Light, band) * (1 + 0.12f * patch + 0.20f * tufts);

        // Grass that grows in the wet is bluer, and thirsty grass yellower.
        float thirst = Noise.Layered(place * 0.11f + new Vector3(0, 0, 9), 3) + 0.4f * Noise.At(place * 0.7f);
        color *= new Vector3(1 + 0.16f * thirst, 1, 1 - 0.20f * thirst);

        // The grass is worn where bowlers run, and thin where a pitch was not long ago.
        float worn = 0.10f * SoftStep.Between(0.05f, 0.45f, Noise.Layered(place * 0.055f + new Vector3(7, 0, 3), 4)) + 0.45f * age;
        worn += RunUp(x, z) * (0.45f + 0.5f * Noise.Layered(place * 0.8f, 3));
        color = Vector3.Lerp(color, turf.Dry * (1 + 0.3f * Noise.Layered(place * 1.7f, 3)), Math.Clamp(worn * turf.Wear * 2, 0, 0.85f));
        return (color, band * (1 - 0.5f * Ramp.Clamp(worn)));
    }

    // Long lenses press the ground together along the pitch, so what looks round through them must be drawn out.
    static Vector3 Drawn(float x, float z) => new(x, 0, z * 0.55f);

    static float RunUp(float x, float z) =>
        Ramp.Hill(x, 1.5f) * SoftStep.Between(32, 20, MathF.Abs(z)) * SoftStep.Between(11.5f, 13, MathF.Abs(z));

    // Other pitches lie beside this one, cut along their length and used some weeks ago.
    static (float Band, float Age) Square(TurfDesign turf, float x, float z)
    {
        const float wide = 3.05f;
        const int strips = 3;
        float band = turf.Mowing.At(x, z);
        float inside = SoftStep.Between(0.08f, -0.08f, MathF.Max(MathF.Abs(x) - wide * (strips + 0.5f), MathF.Abs(z) - 12.8f));
        if (inside <= 0)
            return (band, 0);
        int number = (int)MathF.Floor(x / wide + 0.5f);
        uint dice = StableHash.Of((uint)(number + 40));
        float edge = SoftStep.Between(0.5f * wide, 0.5f * wide - 0.12f, MathF.Abs(x - number * wide));
        float cut = number % 2 == 0 ? 0.72f : 0.3f;
        float ends = SoftStep.Between(11.8f, 10.4f, MathF.Abs(z) + 0.5f * Noise.Layered(new Vector3(x, 0, z), 3));
        float age = number == 0 ? 0.2f : (dice >> 16 & 255) / 255f;
        return (Ramp.Mix(band, Ramp.Mix(0.5f, cut, edge), inside), inside * ends * edge * (0.15f + 1.1f * age * age));
    }

    static Vector3 Street(TurfDesign turf, float x, float z)
    {
        var place = Drawn(x, z);
        float dust = SoftStep.Between(-0.7f, 0.65f, Noise.Layered(place * 0.07f, 5) + 0.012f * MathF.Abs(x));
        var color =
            Vector3.Lerp(turf.Dark, turf.Dry, dust) * (1 + 0.24f * Noise.Layered(place * 1.1f, 4) + 0.16f * Noise.Layered(place * 0.3f, 3));
        float crack = MathF.Abs(Noise.At(place * 0.55f)) + 0.35f * MathF.Abs(Noise.At(place * 1.7f));
        color *= 1 - 0.35f * SoftStep.Between(0.035f, 0, crack) * (1 - dust);
        float patch = SoftStep.Between(
            0.30f,
            0.33f,
            Noise.At(new Vector3(MathF.Floor(x / 2.3f) * 3.1f, 9.5f, MathF.Floor(z / 3.7f) * 1.7f + 0.5f))
        );
        return color * (1 - 0.12f * patch * (1 - dust));
    }
}
