using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Grounds.Beaches;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the pitch from above, with the grass around its edge.</summary>
static class PitchPainter
{
    public const float HalfWidth = 2.2f;
    public const float HalfLength = 12.6f;

    // The pitch is mostly seen along its length, where a long lens presses it together. So it needs finer pixels across.
    const int Width = 1024;
    const int Height = 2048;

    // Dry earth must never outshine the cricketers.
    const float Brightness = 0.67f;

    public static PictureData Paint(PitchDesign pitch, TurfDesign around)
    {
        var pixels = new byte[Width * Height * 4];
        Parallel.For(0, Height, ArtThreads.SamePriority, row =>
        {
            float z = (0.5f - (row + 0.5f) / Height) * 2 * HalfLength;
            for (int column = 0; column < Width; column++)
            {
                float x = ((column + 0.5f) / Width - 0.5f) * 2 * HalfWidth;
                var (color, lean) = At(pitch, around, x, z);
                PixelWriter.Write(pixels, (row * Width + column) * 4, color, lean);
            }
        });
        return new PictureData(Width, Height, pixels);
    }

    /// <summary>The colour of the pitch and the way its grass leans, at a place in metres.</summary>
    public static (Vector3 Color, float Lean) At(PitchDesign pitch, TurfDesign around, float x, float z) =>
        around.Mowing switch
        {
            Mowing.Street => Swept(around, x, z),
            Mowing.Sand => SandPainter.Rolled(around, x, z),
            _ => Soil(pitch, around, x, z),
        };

    static (Vector3 Color, float Lean) Soil(PitchDesign pitch, TurfDesign around, float x, float z)
    {
        // The distances from the middle of the pitch. Both halves are worn alike.
        float aside = MathF.Abs(x);
        float away = MathF.Abs(z);

        // The earth is brushed and rolled along the pitch. Seen from low behind the bowler, the lanes run towards the batsman.
        float cloud = Noise.Layered(new Vector3(x * 1.1f, 0, z * 0.4f), 3);
        float streak = Noise.At(x * 15, 0, z * 0.30f) + 0.7f * Noise.At(x * 37, 3, z * 0.8f);
        float lane = Noise.At(x * 3.4f, 9, z * 0.07f) + 0.6f * Noise.At(x * 7.5f, 6, z * 0.16f);
        var color = pitch.Soil * (1 + 0.40f * cloud + 0.13f * streak + 0.38f * lane);

        // Rolled grass is left most of all where nobody treads and no ball lands.
        float untrodden =
            SoftStep.Between(0.55f, 1.35f, aside) + SoftStep.Between(2.6f, 0.8f, away) - 0.8f * SoftStep.Between(7.6f, 8.8f, away);
        float grassLeft =
            SoftStep.Between(-0.35f, 0.65f, Noise.Layered(new Vector3(x * 1.9f + 4, 0, z * 0.45f), 4) + 0.35f * untrodden) * pitch.Grass;
        color = Vector3.Lerp(color, new Vector3(0.205f, 0.230f, 0.090f) * (1 + 0.12f * streak), Ramp.Clamp(grassLeft * 0.8f));

        color = Vector3.Lerp(color, pitch.Worn, 0.9f * PitchWear.Polish(x, away));
        float dust = Ramp.Hill(x, 1.1f) * Ramp.Hill(away - 9.3f, 1.3f) + pitch.Dust * SoftStep.Between(0.05f, 0.4f, cloud);
        color = Vector3.Lerp(color, pitch.Worn * 1.12f, 0.5f * Ramp.Clamp(dust));
        color *= 1 - 0.55f * PitchWear.Cracks(x, z, pitch.Cracks);
        color = PitchWear.Trodden(color, pitch, x, z);
        color *= Vector3.One - PitchWear.BallMarks(x, z) * new Vector3(0.30f, 0.42f, 0.45f);

        // Towards its edges the roller has left roots, and the earth is damp and dark.
        float border = SoftStep.Between(0.95f, 1.60f, aside + 0.12f * cloud + 0.05f * streak);
        var damp = pitch.Soil * new Vector3(0.50f, 0.60f, 0.36f) * (1 - 0.4f * Ramp.Clamp(pitch.Grass));
        color = Vector3.Lerp(color, damp, 0.78f * border);

        // The grass beside it is cut to a straight line, with some tufts growing over it.
        float tufts = 0.03f * Noise.At(x * 2, 0, z * 0.35f) + 0.022f * Noise.At(x * 25, 0, z * 13);
        float soil = SoftStep.Between(1.62f, 1.50f, aside + tufts) * SoftStep.Between(11.78f, 11.58f, away + tufts * 2);
        var (grass, lean) = TurfPainter.At(around, x, z);
        grass = Vector3.Lerp(
            grass,
            around.Dry,
            0.55f * SoftStep.Between(1.95f, 1.55f, aside + 2 * tufts) * SoftStep.Between(12.3f, 11.8f, away)
        );
        float rolled = 0.15f + 0.45f * PitchWear.Polish(x, away) + 0.2f * SoftStep.Between(0.2f, -0.3f, cloud);
        return (Vector3.Lerp(grass, color * Brightness, soil), Ramp.Mix(lean, rolled, soil));
    }

    // A street has no pitch. Its earth is swept, and years of play have worn a paler strip into it.
    static (Vector3 Color, float Lean) Swept(TurfDesign around, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        float ragged = 0.5f * Noise.Layered(place * 0.9f, 4);
        float worn = SoftStep.Between(1.75f, 1.0f, MathF.Abs(x) + ragged) * SoftStep.Between(12.2f, 10.6f, MathF.Abs(z) + ragged);
        var color = TurfPainter.At(around, x, z).Color;
        return (Vector3.Lerp(color, new Vector3(0.36f, 0.275f, 0.19f) * (1 + 0.25f * Noise.Layered(place * 2.5f, 4)), worn * 0.75f), 0);
    }
}
