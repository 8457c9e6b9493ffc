using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Paints the sky all the way round, and what stands against it far away.</summary>
static class SkyPainter
{
    const int Width = 2048;
    const int Height = 768;

    // At this share of the way from blue to gold, the evening sky is coral.
    const float Coral = 0.5f;

    public static PictureData Paint(Hour hour, Horizon horizon, float exposure)
    {
        var pixels = new byte[Width * Height * 4];
        float glowYaw = hour.GlowYaw * MathF.PI / 180;
        float glowHeight = hour.GlowHeight * MathF.PI / 180;
        var sun = new Vector3(
            MathF.Sin(glowYaw) * MathF.Cos(glowHeight),
            MathF.Sin(glowHeight),
            MathF.Cos(glowYaw) * MathF.Cos(glowHeight)
        );
        Parallel.For(0, Height, ArtThreads.SamePriority, row =>
        {
            float elevation = SkyPanorama.Elevation(1 - (row + 0.5f) / Height) * MathF.PI / 180;
            for (int column = 0; column < Width; column++)
            {
                float yaw = (column + 0.5f) / Width * MathF.Tau;
                var way = new Vector3(MathF.Sin(yaw) * MathF.Cos(elevation), MathF.Sin(elevation), MathF.Cos(yaw) * MathF.Cos(elevation));
                var light = Air(hour, way, sun);
                light = Clouds(hour, way, sun, light);
                light = horizon.Over(light, hour, yaw, elevation);
                if (!horizon.IsWater)
                    light = Vector3.Lerp(light, hour.Air * 0.8f, SoftStep.Between(-0.004f, -0.05f, elevation));
                PixelWriter.Write(pixels, (row * Width + column) * 4, Developed(light, exposure), 1);
            }
        });
        return new PictureData(Width, Height, pixels);
    }

    static Vector3 Air(Hour hour, Vector3 way, Vector3 sun)
    {
        float height = MathF.Max(way.Y, 0);
        var level = Vector3.Normalize(way with { Y = 0 });
        float towards = 0.5f + 0.5f * Vector3.Dot(level, Vector3.Normalize(sun with { Y = 0 }));
        var color = Vector3.Lerp(hour.Horizon, hour.Middle, SoftStep.Between(0, 0.26f, height));
        color = Vector3.Lerp(color, hour.Top, SoftStep.Between(0.12f, 0.85f, height));

        // The glow is widest at the horizon, and reaches well above the stands. It is brightest close around the sun.
        float low = MathF.Exp(-MathF.Max(height - 0.05f - sun.Y * 0.4f, 0) * 14) * Ramp.Clamp(1.4f - sun.Y * 1.8f);
        float setting = SoftStep.Between(0.2f, 0.1f, sun.Y);
        // Where a bright glow meets the blue, the air is pale and yellow. Simply mixed, it would be mauve.
        float share = low * MathF.Pow(towards, float.Lerp(3.6f, 2.4f, setting)) * 0.95f;
        color = Vector3.Lerp(Vector3.Lerp(color, hour.Glow, share), Sunset(color, hour.Glow, share), setting);
        color += new Vector3(0.20f, 0.26f, 0.06f) * (MathF.Max(hour.Glow.X - 0.5f, 0) * share * (1 - share) * Ramp.Clamp(1 - sun.Y * 3));
        color +=
            hour.Glow
            * new Vector3(0.95f, 0.55f, 0.55f)
            * (0.10f * MathF.Exp(-MathF.Pow((height - 0.17f) / 0.12f, 2)) * towards * towards * Ramp.Clamp(1 - sun.Y * 3));
        float close = MathF.Max(Vector3.Dot(way, sun), 0);
        color +=
            hour.Glow * (0.3f * MathF.Pow(close, 40) + 3.0f * SoftStep.Between(0.99980f, 0.99990f, close) + 0.9f * MathF.Pow(close, 900));
        if (hour.Stars > 0 && way.Y > 0.05f)
            color += new Vector3(0.5f, 0.55f, 0.65f) * (hour.Stars * Star(way) * SoftStep.Between(0.05f, 0.5f, height));
        // The towers' beams meet in the mist high above the middle. Otherwise, the sky above the grass would be black.
        color += new Vector3(0.05f, 0.10f, 0.24f) * (hour.Stars * SoftStep.Between(0.7f, 1, height));
        return color;
    }

    // From blue to gold by way of coral. Simply mixed, the colours would be a dull mauve.
    static Vector3 Sunset(Vector3 blue, Vector3 gold, float share)
    {
        var coral = gold * new Vector3(0.85f, 0.55f, 1.15f);
        return share < Coral ? Vector3.Lerp(blue, coral, share / Coral) : Vector3.Lerp(coral, gold, (share - Coral) / (1 - Coral));
    }

    static float Star(Vector3 way)
    {
        var cell = way * 210;
        var corner = new Vector3(MathF.Floor(cell.X) + 0.5f, MathF.Floor(cell.Y) + 0.5f, MathF.Floor(cell.Z) + 0.5f);
        float chance = Noise.At(corner * 1.37f);
        return chance > 0.72f ? SoftStep.Between(0.55f, 0.1f, Vector3.Distance(cell, corner)) * (chance - 0.72f) * 3 : 0;
    }

    // Clouds lie on a flat layer above, so they get small and dense towards the horizon. They are lit from the sun's side.
    static Vector3 Clouds(Hour hour, Vector3 way, Vector3 sun, Vector3 behind)
    {
        if (way.Y < 0.012f)
            return behind;
        var spot = new Vector3(way.X, 0, way.Z) * (1.25f / (way.Y + 0.13f));
        var warp =
            new Vector3(Noise.Layered(spot * 0.8f + new Vector3(3, 1, 0), 3), 0, Noise.Layered(spot * 0.8f + new Vector3(0, 4, 8), 3))
            * 0.42f;
        float towards = 0.5f + 0.5f * Vector3.Dot(Vector3.Normalize(way with { Y = 0 }), Vector3.Normalize(sun with { Y = 0 }));
        // Without more clouds, the sky far from a low sun would be one flat blue.
        float more = (hour.Clouds - 0.5f) * 0.75f + 0.14f * (1 - towards) * SoftStep.Between(0.3f, 0.1f, sun.Y);
        float Thick(Vector3 at) => Noise.Layered(at * new Vector3(0.62f, 1, 0.95f) + warp + new Vector3(11, 2, 5), 6) + more;
        float thick = Thick(spot);
        float cover = SoftStep.Between(-0.02f, 0.30f, thick) * SoftStep.Between(0.012f, 0.10f, way.Y);
        if (cover <= 0)
            return behind;
        float towardsSun = Thick(spot + Vector3.Normalize(sun with { Y = 0 }) * 0.16f);
        float lit = Ramp.Clamp(0.55f + (thick - towardsSun) * 2.6f - thick * 0.55f);
        // A low sun lights the clouds around it most.
        float strength = sun.Y > 0.3f ? 1 : 0.52f + 0.48f * MathF.Pow(towards, 1.5f);
        var color = Vector3.Lerp(hour.CloudShade, hour.CloudLight, lit * strength);
        color = Vector3.Lerp(behind, color, 0.35f + 0.65f * SoftStep.Between(0, 0.35f, way.Y));
        return Vector3.Lerp(behind, color, cover * 0.88f);
    }

    // The same film curve as for everything else. It is applied here once, instead of for every pixel of every frame.
    static Vector3 Developed(Vector3 light, float exposure)
    {
        var c = light * (exposure * 1.55f);
        return Vector3.Clamp(
            c * (2.51f * c + new Vector3(0.03f)) / (c * (2.43f * c + new Vector3(0.59f)) + new Vector3(0.14f)),
            Vector3.Zero,
            Vector3.One
        );
    }
}
