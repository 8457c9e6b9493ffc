using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What some days of play have left on a pitch. Places are metres.</summary>
static class PitchWear
{
    const int Marks = 44;

    static readonly BallMark[] ballMarks = Scatter();

    /// <summary>How much balls have polished a place, from 0 to 1. Most of them land at a good length.</summary>
    /// <param name="away">How far from the middle of the pitch the place lies, along it.</param>
    public static float Polish(float x, float away) => Ramp.Hill(x, 0.60f) * Ramp.Hill(away - 4.4f, 2.0f);

    /// <summary>
    /// How much of a place is a crack, from 0 to 1. Dry earth breaks into plates, at first only here and there, and the plates into smaller
    /// ones.
    /// </summary>
    public static float Cracks(float x, float z, float dryness)
    {
        var place = new Vector3(x, 0, z);
        float open = SoftStep.Between(-0.10f, 0.40f, Noise.Layered(place * 0.9f + new Vector3(0, 5, 0), 3) + 0.75f * dryness - 0.35f);
        if (open <= 0)
            return 0;
        float ragged = 0.10f * Noise.At(place * 14);
        return open
            * MathF.Max(
                SoftStep.Between(0.075f, 0.02f, Seam(x * 2.4f + ragged, z * 1.7f)),
                0.6f * dryness * SoftStep.Between(0.10f, 0.03f, Seam(x * 6.1f + 40 + ragged, z * 4.3f))
            );
    }

    /// <summary>How much nearer one plate's middle is than the next one's: 0 on the seam between two plates.</summary>
    static float Seam(float x, float z)
    {
        float nearest = 9;
        float second = 9;
        int left = (int)MathF.Floor(x);
        int back = (int)MathF.Floor(z);
        for (int i = 0; i < 9; i++)
        {
            int cellX = left + i % 3 - 1;
            int cellZ = back + i / 3 - 1;
            uint dice = (uint)(cellX * 374761393 + cellZ * 668265263);
            dice = (dice ^ dice >> 13) * 1274126177;
            float awayX = x - cellX - (dice >> 8 & 255) / 255f;
            float awayZ = z - cellZ - (dice >> 20 & 255) / 255f;
            float away = MathF.Sqrt(awayX * awayX + awayZ * awayZ);
            (nearest, second) = away < nearest ? (away, nearest) : (nearest, MathF.Min(second, away));
        }
        return second - nearest;
    }

    /// <summary>The colour of a place after bowlers have landed on it, and batsmen have stood there and scratched their guard.</summary>
    public static Vector3 Trodden(Vector3 color, PitchDesign pitch, float x, float z)
    {
        float aside = MathF.Abs(x);
        float away = MathF.Abs(z);
        float landing = Ramp.Hill(aside - 0.56f, 0.28f) * (0.95f * Ramp.Hill(away - 8.2f, 0.75f) + 0.5f * Ramp.Hill(away - 6.7f, 0.9f));
        float stance = 0.8f * Ramp.Hill(x, 0.42f) * Ramp.Hill(away - 8.95f, 0.34f);
        float trodden = MathF.Max(landing, stance);
        if (trodden < 0.02f)
            return color;
        float rough = Noise.Layered(new Vector3(x * 11, 3, z * 8), 3);
        float studs = SoftStep.Between(0.10f, 0.04f, Noise.Cells(new Vector3(x * 24, 0.5f, z * 15)));
        color = Vector3.Lerp(
            color,
            pitch.Soil * (0.80f + 0.75f * rough),
            trodden * SoftStep.Between(-0.45f, 0.1f, rough + trodden - 0.55f)
        );
        color *= 1 - 0.5f * studs * trodden;
        float crumbs = SoftStep.Between(0.10f, 0.55f, Noise.At(x * 36, 7, z * 30) * trodden);
        color = Vector3.Lerp(color, pitch.Worn * 1.25f, crumbs * 0.55f);
        float guard = SoftStep.Between(0.022f, 0.010f, MathF.Abs(aside - 0.06f)) * SoftStep.Between(0.20f, 0.12f, MathF.Abs(away - 8.98f));
        return color * (1 - 0.45f * guard);
    }

    /// <summary>How much a place is darkened by marks that balls have left, from 0 to 1.</summary>
    public static float BallMarks(float x, float z)
    {
        float dark = 0;
        foreach (var mark in ballMarks)
        {
            float across = (x - mark.X) / (0.028f * mark.Size);
            float along = (z - mark.Z) / (0.075f * mark.Size);
            float away = across * across + along * along;
            if (away < 2)
                dark = MathF.Max(dark, SoftStep.Between(1.6f, 0.3f, away));
        }
        return dark;
    }

    static BallMark[] Scatter()
    {
        var random = new Random(21);
        var marks = new BallMark[Marks];
        for (int i = 0; i < Marks; i++)
        {
            float side = i % 2 * 2 - 1;
            float across = 0.9f * (random.NextSingle() + random.NextSingle() - 1);
            float away = 2.2f + 2.4f * (random.NextSingle() + random.NextSingle());
            marks[i] = new(across, side * away, 0.7f + 0.7f * random.NextSingle());
        }
        return marks;
    }

    readonly record struct BallMark(float X, float Z, float Size);
}
