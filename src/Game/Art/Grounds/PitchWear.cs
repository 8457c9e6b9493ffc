using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What some days of play have left on a pitch: cracks, studs, polished lengths and the marks of balls. Places are metres.</summary>
static class PitchWear
{
    const int Balls = 44;

    // Where balls have landed: place, size.
    static readonly Vector3[] balls = Land();

    /// <summary>Balls polish a good length.</summary>
    public static float Polish(float x, float away) => Ramp.Hill(x, 0.60f) * Ramp.Hill(away - 4.4f, 2.0f);

    /// <summary>Dry earth breaks into plates; the larger cracks branch into hair-thin ones.</summary>
    public static float Cracks(float x, float z, float dryness)
    {
        var place = new Vector3(x, 0, z);
        var bent = place * 2.1f + new Vector3(0.5f * Noise.At(place * 6.3f), 0, 0.5f * Noise.At(place * 5.7f + new Vector3(3, 1, 0)));
        float wide = MathF.Abs(Noise.At(bent)),
            fine = MathF.Abs(Noise.At(bent * 2.7f + new Vector3(8, 0, 2)));
        float open = Ramp.Ease(-0.15f, 0.35f, Noise.At(place * 0.7f + new Vector3(0, 5, 0)) + dryness - 0.4f);
        return open * MathF.Max(Ramp.Ease(0.045f, 0.012f, wide), 0.6f * dryness * Ramp.Ease(0.05f, 0.01f, fine));
    }

    /// <summary>
    /// Bowlers' boots break the ground beside the stumps and crumbs lie around; the batsman has scratched his guard and worn his stance bare.
    /// </summary>
    public static Vector3 Tread(Vector3 color, PitchLook look, float x, float z)
    {
        float ax = MathF.Abs(x),
            az = MathF.Abs(z);
        float landing = Ramp.Hill(ax - 0.52f, 0.30f) * Ramp.Hill(az - 7.9f, 1.1f),
            stance = 0.8f * Ramp.Hill(x, 0.42f) * Ramp.Hill(az - 8.95f, 0.34f),
            trodden = MathF.Max(landing, stance);
        if (trodden < 0.02f)
            return color;
        float rough = Noise.Layered(new Vector3(x * 11, 3, z * 8), 3),
            studs = Ramp.Ease(0.10f, 0.04f, Noise.Cells(new Vector3(x * 24, 0.5f, z * 15)));
        color = Vector3.Lerp(color, look.Soil * (0.66f + 0.75f * rough), trodden * Ramp.Ease(-0.45f, 0.1f, rough + trodden - 0.55f));
        color *= 1 - 0.5f * studs * trodden;
        float crumbs = Ramp.Ease(0.26f, 0.40f, Noise.At(x * 31, 7, z * 19) * trodden);
        color = Vector3.Lerp(color, look.Worn * 1.25f, crumbs * 0.8f);
        float guard = Ramp.Ease(0.022f, 0.010f, MathF.Abs(ax - 0.06f)) * Ramp.Ease(0.20f, 0.12f, MathF.Abs(az - 8.98f));
        return color * (1 - 0.45f * guard);
    }

    /// <summary>A ball leaves a dark smudge as long as a hand.</summary>
    public static float BallMarks(float x, float z)
    {
        float dark = 0;
        foreach (var ball in balls)
        {
            float across = (x - ball.X) / (0.028f * ball.Z),
                along = (z - ball.Y) / (0.075f * ball.Z),
                away = across * across + along * along;
            if (away < 2)
                dark = MathF.Max(dark, Ramp.Ease(1.6f, 0.3f, away));
        }
        return dark;
    }

    static Vector3[] Land()
    {
        var random = new Random(21);
        var marks = new Vector3[Balls];
        for (int i = 0; i < Balls; i++)
        {
            float side = i % 2 * 2 - 1,
                across = 0.9f * (random.NextSingle() + random.NextSingle() - 1),
                away = 2.2f + 2.4f * (random.NextSingle() + random.NextSingle());
            marks[i] = new(across, side * away, 0.7f + 0.7f * random.NextSingle());
        }
        return marks;
    }
}
