using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>Skin, lips, brows, lashes and beard of one person, as light thrown back at a point of the head.</summary>
sealed class FacePaint(Person person)
{
    static readonly Vector3 dark = new(0.012f, 0.009f, 0.008f);

    readonly Vector3 skin = person.Skin;
    readonly Vector3 hair = Vector3.Lerp(person.Hair, HairPaint.Grey, Ramp.Ease(0.55f, 1.1f, person.Age) * 0.7f);

    public Vector3 At(Vector3 p)
    {
        var q = Head.ToHead(p);
        var m = Side.Fold(q);
        var colour = Skin(q, m);
        if (m.Z > 0.03f)
        {
            colour = Lips(colour, m);
            colour = Lids(colour, m);
            colour = Brows(colour, q, m);
        }
        colour = Beard(colour, q, m);
        return Scalp(colour, q, m);
    }

    Vector3 Skin(Vector3 q, Vector3 m)
    {
        var colour = skin * (1 + 0.05f * Noise.Layered(q * 55, 3) + 0.025f * Noise.At(q * 420));
        // Blood shows in cheeks, nose and ears; the brow is paler; the eyes lie in a shade of their own.
        var blood =
            0.55f * Ramp.Hill(m - new Vector3(0.046f, -0.034f, 0.070f), new(0.020f, 0.016f, 0.030f))
            + 0.65f * Ramp.Hill(m - new Vector3(0, -0.038f, 0.110f), new(0.014f, 0.014f, 0.020f))
            + 0.55f * Ramp.Ease(0.074f, 0.084f, m.X);
        colour *= Vector3.Lerp(Vector3.One, new(1.10f, 0.84f, 0.80f), Ramp.Clamp(blood));
        colour *= 1 - Lines(q, m);
        colour *= 1 - 0.20f * Ramp.Hill(m - new Vector3(0.030f, -0.004f, 0.085f), new(0.019f, 0.012f, 0.020f));
        return colour * (1 - 0.16f * Ramp.Hill(m - new Vector3(0.022f, -0.013f, 0.085f), new(0.010f, 0.004f, 0.020f)));
    }

    /// <summary>What the years draw: from the nose around the mouth, across the brow, and beside the eyes.</summary>
    float Lines(Vector3 q, Vector3 m)
    {
        if (m.Z < 0.04f)
            return 0;
        var t = Ramp.Clamp((-0.042f - m.Y) / 0.036f);
        var fold =
            Ramp.Hill(m.X - 0.0205f - 0.0135f * t + 0.0030f * t * t, 0.0016f + 0.0012f * t)
            * Ramp.Ease(-0.040f, -0.046f, m.Y)
            * Ramp.Ease(-0.082f, -0.070f, m.Y);
        var furrow = (m.Y + 0.0012f * Noise.At(q.X * 60, 0, 1) + 0.10f * m.X * m.X) * 560;
        var brow =
            Ramp.Hill(MathF.Sin(furrow) - 1, 0.10f)
            * Ramp.Ease(0.034f, 0.040f, m.Y)
            * Ramp.Ease(0.064f, 0.056f, m.Y)
            * Ramp.Ease(0.046f, 0.030f, m.X);
        var feet =
            Ramp.Hill(MathF.Sin(MathF.Atan2(m.Y, m.X - 0.046f) * 9) - 1, 0.12f)
            * Ramp.Hill(m - new Vector3(0.0560f, 0.001f, 0.062f), new(0.0070f, 0.010f, 0.02f));
        return (0.10f + 0.22f * person.Age) * fold + 0.22f * Ramp.Ease(0.25f, 1, person.Age) * MathF.Max(brow, feet);
    }

    Vector3 Lips(Vector3 colour, Vector3 m)
    {
        if (m.Z < 0.055f || m.X > Head.MouthWidth * 1.15f)
            return colour;
        var (above, half) = Head.MouthGap(m);
        var u = MathF.Min(1, m.X / (Head.MouthWidth * 1.04f));
        var full = MathF.Sqrt(1 - u * u);
        var upper = half + 0.0072f * full * (1 - 0.22f * Ramp.Hill(m.X, 0.0034f));
        var lower = half + 0.0088f * MathF.Pow(1 - u * u, 0.8f);
        var lip = Ramp.Ease(upper + 0.0010f, upper - 0.0008f, above) * Ramp.Ease(-lower - 0.0014f, -lower + 0.0010f, above);
        var red = skin * Vector3.Lerp(new(0.94f, 0.62f, 0.60f), new(0.80f, 0.62f, 0.62f), Ramp.Ease(0.35f, 0.15f, skin.Y));
        red *= 1 + 0.08f * Noise.At(m.X * 900, m.Y * 120, 0);
        colour = Vector3.Lerp(colour, red, lip * 0.72f);
        // Inside the mouth, and the dark line where the lips touch.
        var inside = Ramp.Ease(half + 0.0006f, half - 0.0004f, MathF.Abs(above)) * Ramp.Ease(0.94f, 0.74f, m.X / Head.MouthWidth);
        return Vector3.Lerp(colour, new(0.055f, 0.018f, 0.016f), inside * 0.92f);
    }

    static Vector3 Lids(Vector3 colour, Vector3 m)
    {
        var x = m.X - Head.Eye.X;
        if (MathF.Abs(x) > 0.019f || MathF.Abs(m.Y) > 0.016f)
            return colour;
        var (top, bottom) = Head.Lids(Math.Clamp(x, -Head.EyeOpening, Head.EyeOpening));
        var along = Ramp.Ease(0.0178f, 0.0140f, MathF.Abs(x));
        var lashes = Ramp.Ease(0.0019f, 0.0004f, MathF.Abs(m.Y - top - 0.0002f)) * along;
        colour = Vector3.Lerp(colour, dark, lashes * 0.92f);
        colour = Vector3.Lerp(
            colour,
            colour * new Vector3(0.55f, 0.42f, 0.40f),
            Ramp.Ease(0.0013f, 0.0003f, MathF.Abs(m.Y - bottom)) * along
        );
        return colour * (1 - 0.30f * Ramp.Ease(0.0014f, 0.0002f, MathF.Abs(m.Y - top - 0.0046f)) * along);
    }

    Vector3 Brows(Vector3 colour, Vector3 q, Vector3 m)
    {
        var u = (m.X - 0.0125f) / 0.038f;
        if (u < -0.1f || u > 1.1f || m.Y < 0.005f || m.Y > 0.04f)
            return colour;
        var middle = 0.0180f + 0.0068f * MathF.Sin(Ramp.Clamp(u) * 2.25f) - 0.0030f * u;
        var half = 0.0052f * (1 - 0.50f * u) * Ramp.Ease(-0.08f, 0.10f, u) * Ramp.Ease(1.10f, 0.75f, u);
        var strands = Noise.At((q.X * 0.9f + (m.Y - middle) * (u < 0.3f ? 0.5f : 1.1f) * MathF.Sign(q.X)) * 1500, m.Y * 260, 3);
        var brow = Ramp.Ease(half + 0.0016f, half - 0.0014f, MathF.Abs(m.Y - middle) + 0.0008f * strands);
        return Vector3.Lerp(colour, hair * 1.1f + colour * 0.06f, brow * (0.80f + 0.18f * strands));
    }

    Vector3 Beard(Vector3 colour, Vector3 q, Vector3 m)
    {
        var shaven = BeardGrowth.Anywhere(m);
        if (shaven <= 0)
            return colour;
        // Shaven hair under the skin looks grey; what has grown out looks like hair: first dots, then strands.
        colour *= Vector3.Lerp(Vector3.One, new(0.76f, 0.80f, 0.84f), shaven * (person.Beard == BeardStyle.Shaven ? 0.35f : 0.75f));
        var dots = Ramp.Ease(-0.5f, 0.9f, Noise.At(q * 1100) + 0.5f * Noise.At(q * 2300));
        var strands = 0.5f + 0.5f * Noise.At(q.X * 620, q.Y * 150, q.Z * 300);
        var stubble = person.Beard == BeardStyle.Stubble ? shaven * 0.32f : 0.05f * shaven;
        colour = Vector3.Lerp(colour, hair * 1.15f + colour * 0.10f, Ramp.Clamp(stubble * (0.45f + 1.1f * dots)));
        var growth = Growth(m);
        // A full beard hangs over its own edge.
        if (person.Beard == BeardStyle.Full)
            growth = MathF.Max(growth, MathF.Max(Growth(m + new Vector3(0, 0.014f, 0)), Growth(m - new Vector3(0, 0.003f, 0))));
        // Short hair lets the skin through at its edges.
        var thin = person.Beard == BeardStyle.Full ? 0.42f : 0.95f;
        var grown = Ramp.Ease(0.04f, thin, growth * (0.78f + 0.45f * dots));
        return Vector3.Lerp(colour, hair * (0.75f + 0.8f * strands) + colour * 0.04f, grown * 0.97f);
    }

    float Growth(Vector3 m) => BeardGrowth.Of(person.Beard, m);

    Vector3 Scalp(Vector3 colour, Vector3 q, Vector3 m)
    {
        if (person.HairStyle == HairStyle.Shaven)
            return colour * Vector3.Lerp(Vector3.One, new(0.80f, 0.84f, 0.90f), 0.5f * Hairline.Cover(m));
        var strands = Noise.At(q.X * 600, q.Y * 160 + q.Z * 160, q.Z * 300);
        return Vector3.Lerp(colour, hair * 0.75f + colour * 0.03f, Ramp.Clamp(Hairline.Cover(m) * (1.25f + 0.35f * strands)) * 0.94f);
    }
}
