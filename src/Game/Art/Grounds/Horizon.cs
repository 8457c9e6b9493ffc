/*
 * Colours one direction of the distant view at a time: Over takes the sky's colour there and
 * returns it unchanged, mixed, or replaced by land or water. Layers are laid from far to near, so
 * a later one covers an earlier one. Mountains use that too, as the result of Snow becomes the sky
 * behind Hills. Colours come from the Hour, so the land fades into the same air as the sky. Yaw
 * and elevation are radians, but the Hour's GlowYaw is in degrees.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What is seen beyond a ground, too far away to be built.</summary>
sealed class Horizon(Horizon.Kind kind)
{
    /// <summary>
    /// GroundMaker writes the member's name into the key of the cached sky, so a renamed member
    /// asks for a new picture.
    /// </summary>
    public enum Kind
    {
        City,
        Hills,
        Sea,
        Mountains,
        Islands,
    }

    // How high a pixel of the sky's picture is, in radians.
    const float Pixel = 0.0035f;

    // How high the tallest towers reach, in radians.
    const float TallestTower = 0.125f;

    /// <summary>
    /// Whether the sea reaches to the horizon. Land is veiled below it, because high cameras see its last row of pixels stretched.
    /// </summary>
    public bool IsWater => kind is Kind.Sea or Kind.Islands;

    /// <summary>The light that arrives from a direction when the distant land stands in front of the sky. Angles are radians.</summary>
    public Vector3 Over(Vector3 sky, Hour hour, float yaw, float elevation) =>
        kind switch
        {
            Kind.City => City(sky, hour, yaw, elevation),
            Kind.Sea => Sea(sky, hour, yaw, elevation),
            Kind.Islands => Islands(sky, hour, yaw, elevation),
            Kind.Mountains => Hills(Snow(sky, hour, yaw, elevation), hour, yaw, elevation),
            _ => Hills(sky, hour, yaw, elevation),
        };

    static Vector3 City(Vector3 sky, Hour hour, float yaw, float elevation)
    {
        // The far row comes first, paler and taller. The near row is cut to 0.62 of the height and
        // overwrites it.
        for (int layer = 0; layer < 2; layer++)
        {
            float wide = layer == 0 ? 0.0145f : 0.022f;
            // The 500 keeps the dice of the two rows apart: a full turn holds about 433 far
            // blocks.
            float block = MathF.Floor(yaw / wide) + layer * 500;
            float quarter = 0.45f + 0.55f * Ramp.Clamp(0.5f + Noise.At(yaw * 2.1f, 4, layer));
            float roof =
                TallestTower * quarter * (0.25f + 0.55f * Dice(block, 1) + (Dice(block, 2) > 0.90f ? 0.30f : 0)) * (layer == 0 ? 1 : 0.62f);
            float inside = yaw / wide - MathF.Floor(yaw / wide);
            // Some near blocks leave their last 14% open, and the far row or the sky shows
            // through.
            if (elevation > roof || layer == 1 && inside > 0.86f && Dice(block, 3) > 0.62f)
                continue;
            var wall = Vector3.Lerp(hour.Air, hour.CloudShade * 0.5f, layer == 0 ? 0.45f : 0.72f);
            float column = MathF.Floor(yaw / 0.0062f);
            float floor = MathF.Floor(elevation / 0.0045f);
            // Windows lie on a grid of their own, about 2.3 columns to a far block. The limits on
            // inside keep them off the edges of the wall.
            bool isWindow = Dice(column * 3.1f + layer, floor) > 0.74f && inside is > 0.06f and < 0.78f;
            if (isWindow && hour.Floodlights > 0)
                wall += new Vector3(1.0f, 0.68f, 0.34f) * (0.30f * Dice(column, floor + 9));
            sky = wall;
        }
        return sky;
    }

    static Vector3 Hills(Vector3 sky, Hour hour, float yaw, float elevation)
    {
        // Noise is read on a circle instead of along yaw, so the ridges meet without a seam after
        // a full turn.
        var around = new Vector3(MathF.Sin(yaw), 0, MathF.Cos(yaw));
        for (int layer = 0; layer < 3; layer++)
        {
            // From far to near the mean height falls from 0.085 to 0.065 and 0.045, and the relief
            // shrinks with it. The shift by layer * 7 gives each ridge its own shape.
            float ridge =
                0.085f
                - layer * 0.020f
                + (0.10f - layer * 0.02f) * Noise.Layered(around * (2.2f + layer * 1.7f) + new Vector3(layer * 7, 3, 0), 5);
            if (layer == 2)
                ridge += 0.012f * MathF.Abs(Noise.At(around * 60)) + 0.006f * Noise.At(around * 160);
            // A ridge has a soft edge one pixel wide. Otherwise, a long lens would show steps.
            float land = Ramp.Clamp(0.5f + (ridge - elevation) / Pixel);
            if (land <= 0)
                continue;
            // The share of air falls from 0.78 to 0.54 and 0.30, so near ridges are darker.
            var wood = Vector3.Lerp(hour.SkyLight * new Vector3(0.10f, 0.16f, 0.09f), hour.Air, 0.78f - layer * 0.24f);
            sky = Vector3.Lerp(sky, Vector3.Lerp(wood, hour.Air, 0.25f * Ramp.Clamp((ridge - elevation) * 9)), land);
        }
        return sky;
    }

    static Vector3 Snow(Vector3 sky, Hour hour, float yaw, float elevation)
    {
        var around = new Vector3(MathF.Sin(yaw), 0, MathF.Cos(yaw));
        float Peak(Vector3 at)
        {
            float sum = 0;
            float strength = 0.11f;
            // Five rounds run, from 2.3 to about 44.7. Each adds most where its noise crosses
            // zero, which makes sharp crests. A peak can't exceed 0.06 + 0.213 = 0.273.
            for (float fine = 2.3f; fine < 50; fine *= 2.1f, strength *= 0.5f)
                sum += strength * (1 - 2.2f * MathF.Abs(Noise.At(at * fine + new Vector3(5, fine, 0))));
            return 0.06f + sum;
        }
        float ridge = Peak(around);
        if (elevation > ridge)
            return sky;
        var spot = around * 7 + new Vector3(0, elevation * 16, 0);
        float slope = Ramp.Clamp(0.5f + 1.5f * Noise.Layered(spot + new Vector3(elevation * 14, 0, -elevation * 14), 5));
        // The snow line lies between 0.07 and 0.13 radians, and noise makes it ragged.
        float snow = SoftStep.Between(0.07f, 0.13f, elevation + 0.05f * Noise.Layered(spot * 2, 3));
        var rock = hour.SkyLight * new Vector3(0.30f, 0.32f, 0.38f);
        var lit = Vector3.Lerp(hour.SkyLight * 0.75f, hour.CloudLight * 0.9f, slope);
        return Vector3.Lerp(Vector3.Lerp(rock, lit, snow), hour.Air, 0.45f - 0.25f * snow);
    }

    Vector3 Sea(Vector3 sky, Hour hour, float yaw, float elevation)
    {
        // Land lies around yaw 0.2 + π and is absent on the opposite side. It is tested before sky
        // and water, so it hides both.
        float land = SoftStep.Between(0.2f, 0.7f, -MathF.Cos(yaw - 0.2f));
        if (land > 0 && elevation < 0.10f * land * (0.5f + 0.7f * Ramp.Clamp(0.5f + Noise.Layered(new Vector3(yaw * 3, 2, 1), 4))) + 0.004f)
            return Vector3.Lerp(hour.SkyLight * new Vector3(0.12f, 0.15f, 0.12f), hour.Air, 0.55f);
        if (elevation > 0.006f)
            return sky;
        float towards = 0.5f + 0.5f * MathF.Cos(yaw - hour.GlowYaw * MathF.PI / 180);
        float ripple = Noise.At(yaw * 240, elevation * 2600, 0);
        var water = Vector3.Lerp(hour.Middle, hour.Horizon, 0.55f) * (0.62f + 0.12f * ripple);
        // The ninth power keeps the reflection narrow: a quarter turn from the glow, 0.5 gives
        // just 0.002.
        water = Vector3.Lerp(water, hour.Glow * 0.8f, MathF.Pow(towards, 9) * (0.45f + 0.35f * ripple));
        return Vector3.Lerp(water, sky, SoftStep.Between(-0.004f, 0.006f, elevation) * 0.5f);
    }

    // The water itself is built, not painted.
    static Vector3 Islands(Vector3 sky, Hour hour, float yaw, float elevation)
    {
        // Brings yaw to the range from -π to π, which the fixed places of the islands need. So 5.5
        // becomes -0.78.
        float turn = MathF.IEEERemainder(yaw, MathF.Tau);
        float rough = 1 + 0.7f * Noise.Layered(new Vector3(turn * 22, 1, 4), 4);
        float mainland = SoftStep.Between(1.5f, 2.3f, MathF.Abs(turn));
        // Dividing squeezes the hills down to the sea: at mainland 0.5 they stand half as high.
        // The test for land above zero also prevents a division by zero.
        if (mainland > 0 && elevation > 0)
            return Hills(sky, hour, yaw, elevation / mainland);
        float far = 0.030f * Ramp.Hill(turn + 0.42f, 0.13f) + 0.012f * Ramp.Hill(turn - 0.62f, 0.10f);
        float near = 0.052f * Ramp.Hill(turn + 0.78f, 0.17f) + 0.035f * Ramp.Hill(turn - 1.1f, 0.2f);
        var wood = hour.SkyLight * new Vector3(0.07f, 0.10f, 0.09f);
        // The near islands are tested first, as they hide the far ones. Without the 0.003, land of
        // no height would reach right up to the horizon.
        if (elevation < near * rough - 0.003f)
            return Vector3.Lerp(wood, hour.Air, 0.45f);
        return elevation < far * rough - 0.002f ? Vector3.Lerp(Vector3.Lerp(wood, hour.Air, 0.75f), sky, 0.25f) : sky;
    }

    /// <summary>A number from 0 to 1 that is random, but always the same for the same two.</summary>
    static float Dice(float a, float b) => 0.5f + 0.5f * Noise.At(MathF.Floor(a) + 0.5f, MathF.Floor(b) + 0.5f, 0.5f) * 1.9f;
}
