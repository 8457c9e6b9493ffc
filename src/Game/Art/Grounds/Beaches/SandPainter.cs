/*
 * Works out the colour of sand and how trodden it is at a place on the ground, and paints a small
 * repeating picture of its grain. At gives the loose beach, and Rolled calls it and blends the
 * pitch over the result. PaintDetail is separate: it builds a field of heights from wind ripples,
 * presses footprints into it with Tread, and turns slopes into light.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>Paints a beach from above and from close by.</summary>
static class SandPainter
{
    const int Size = DetailPainter.Size;

    public static (Vector3 Color, float Trodden) At(TurfDesign sand, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        // Noise runs slower along x than along z, so the large patches are stretched along x.
        float drift = Noise.Layered(new Vector3(x * 0.05f, 2, z * 0.13f), 4) + 0.45f * Noise.Layered(place * 0.7f, 3);
        var color = Vector3.Lerp(sand.Dark, sand.Light, SoftStep.Between(-0.45f, 0.45f, drift));

        // Old tides have left darker lines across the beach, and play has churned up the middle.
        float tide = MathF.Sin(Shore.Offshore(x, z) * 0.42f + 4 * Noise.Layered(place * 0.06f, 3));
        // One wave takes 2π / 0.42, about 15 metres out from the water line, and noise bends it.
        // Just the crests above 0.75 darken the sand, which leaves thin lines.
        float churned = Ramp.Hill(place, new(9, 1, 24)) * (0.8f + Noise.Layered(place * 0.5f, 3));
        color = Vector3.Lerp(color, sand.Dry, Ramp.Clamp(0.16f * SoftStep.Between(0.75f, 1, tide) + 0.12f * churned));
        return (color * (1 + 0.10f * Noise.At(place * 3.1f)), Ramp.Clamp(0.62f + 0.38f * churned + 0.5f * Noise.Layered(place * 0.16f, 3)));
    }

    /// <summary>The same with the pitch in it, which is wetted and rolled, and so darker and smooth.</summary>
    public static (Vector3 Color, float Trodden) Rolled(TurfDesign sand, float x, float z)
    {
        var place = new Vector3(x, 0, z);
        float ragged = 0.05f * Noise.At(place * 1.6f) + 0.025f * Noise.At(place * 7);
        // Below 0 inside a rectangle of 3.2 by 23.4 metres and above 0 around it. Without the
        // ragged part, x = 2 at z = 0 gives 0.4.
        float outside = MathF.Max(MathF.Abs(x) - 1.6f, MathF.Abs(z) - 11.7f) + ragged;
        float feet = Ramp.Hill(MathF.Abs(x) - 0.4f, 0.5f) * Ramp.Hill(MathF.Abs(z) - 8.6f, 1.2f);
        var damp = sand.Dry * (0.92f + 0.10f * Noise.At(x * 9, 0, z * 0.25f) + 0.16f * Noise.Layered(place * 1.1f, 4));
        var (loose, trodden) = At(sand, x, z);
        // The limits are given from high to low, so this is 1 on the pitch and 0 beyond its edge.
        float rolled = SoftStep.Between(0.05f, -0.05f, outside);
        var color = Vector3.Lerp(
            loose * (1 + 0.16f * Ramp.Hill(outside - 0.14f, 0.1f)),
            Vector3.Lerp(damp, sand.Dark, feet * 0.5f),
            rolled
        );
        return (color, Ramp.Mix(trodden, 0.08f + 0.7f * feet, rolled));
    }

    public static PictureData PaintDetail()
    {
        var heights = new float[Size * Size];
        Parallel.For(0, Size, ArtThreads.SamePriority, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                // 19 waves down and 3 across are whole numbers, so the ripples meet at the edges
                // when the picture repeats.
                float wind = MathF.Sin((y * 19 + x * 3) * MathF.Tau / Size + 9 * DetailPainter.Repeating(x, y, 5, 2));
                heights[y * Size + x] = 0.55f * wind * Ramp.Clamp(0.5f + 2 * DetailPainter.Repeating(y, x, 3, 1));
            }
        });
        // The fixed seed gives the same footprints each time. They are pressed one after another,
        // since they overlap and add to the same heights.
        var random = new Random(6);
        for (int i = 0; i < 46; i++)
            Tread(
                heights,
                new Vector2(random.NextSingle(), random.NextSingle()) * Size,
                random.NextSingle() * MathF.Tau,
                1.5f + 3 * random.NextSingle()
            );
        // Light comes from the difference between two heights on opposite sides of a pixel, so it
        // needs the finished footprints. Flat ground at height 0 gives 0.5.
        var light = new float[Size * Size];
        for (int y = 0; y < Size; y++)
        for (int x = 0; x < Size; x++)
            light[y * Size + x] =
                0.5f + 0.085f * (heights[Index(x + 2, y + 3)] - heights[Index(x - 2, y - 3)]) + 0.04f * heights[Index(x, y)];
        return DetailPainter.PaintSand(light);
    }

    static void Tread(float[] heights, Vector2 at, float yaw, float depth)
    {
        // Must reach past the raised rim. The longer half of the print is 26 pixels and the rim
        // lies at 1.3 times that, about 34.
        const int reach = 56;
        var (sin, cos) = MathF.SinCos(yaw);
        for (int y = -reach; y <= reach; y++)
        for (int x = -reach; x <= reach; x++)
        {
            float away = new Vector2((x * cos - y * sin) / 13, (x * sin + y * cos) / 26).Length();
            heights[Index((int)at.X + x, (int)at.Y + y)] +=
                depth * (0.3f * Ramp.Hill(away - 1.3f, 0.35f) - SoftStep.Between(1.15f, 0.4f, away));
        }
    }

    /// <summary>
    /// Wraps both coordinates, so prints and slopes carry on across the edges. The mask works only
    /// while Size is a power of two: with 8, -1 would become 7.
    /// </summary>
    static int Index(int x, int y) => (y & (Size - 1)) * Size + (x & (Size - 1));
}
