using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The skin, lips, brows, lashes and beard of one person, as the light that a point of the head reflects.</summary>
sealed class FacePaint(Person person)
{
    static readonly Vector3 lash = new(0.014f, 0.008f, 0.006f);

    // Tints, by which the colour of the skin is multiplied.
    static readonly Vector3 shade = new(0.66f, 0.50f, 0.45f);
    static readonly Vector3 underJaw = new(0.58f, 0.44f, 0.40f);
    static readonly Vector3 rim = new(0.82f, 0.50f, 0.44f);
    static readonly Vector3 blush = new(1.04f, 0.80f, 0.78f);
    static readonly Vector3 gold = new(1.02f, 0.97f, 0.86f);
    static readonly Vector3 shaven = new(0.92f, 0.89f, 0.90f);

    static readonly Vector3 throat = new(0.140f, 0.040f, 0.034f);
    static readonly Vector3 tongue = new(0.400f, 0.130f, 0.115f);

    readonly Vector3 skin = person.Skin;

    // How pale the skin is, from 0 to 1. Pale skin shows every form less, and blood more.
    readonly float fair = SoftStep.Between(0.20f, 0.29f, person.Skin.Y);

    // Without this, fair hair that is clipped short would look like a bald head.
    readonly Vector3 scalp =
        HairPaint.Colour(person)
        * Ramp.Mix(
            HairPaint.Roots,
            person.HairStyle is HairStyle.Buzz or HairStyle.Shaven ? 0.26f : 0.57f,
            SoftStep.Between(0.04f, 0.25f, HairPaint.Colour(person).X)
        );
    readonly float fairHair = HairPaint.Fairness(HairPaint.Colour(person));
    readonly Vector3 brows =
        Vector3.Lerp(person.Hair, HairPaint.Colour(person), 0.35f) * Ramp.Mix(0.6f, 0.12f, SoftStep.Between(0.03f, 0.2f, person.Hair.X));

    // Fair men have much darker and redder beards than hair. Otherwise nobody would see the beard from afar.
    readonly Vector3 beard = HairPaint.Colour(person) * Ramp.Mix(MathF.Min(1, 0.09f / person.Hair.X + 0.06f), 1, person.Age * person.Age);

    public Vector3 At(Vector3 p)
    {
        var ajar = Head.ToHead(p);
        var q = Mouth.Close(ajar);
        var m = BodySide.ToRight(q);
        var colour = Beard(Skin(m), q, m);
        if (m.Z > 0.04f)
        {
            colour = Brows(Lids(Lips(colour, m), m), m);
            colour = Vector3.Lerp(colour, Inside(ajar), SoftStep.Between(-0.0007f, 0.0002f, Mouth.Within(ajar)));
        }
        if (m.Y < -0.090f)
            return colour;
        var above = Hairline.Above(person.HairStyle, m);
        colour = Tint(colour, shade, 0.6f * SoftStep.Between(-0.016f, 0, above) * SoftStep.Between(0.010f, 0.040f, m.Z));
        return Dye(colour, scalp * (1 + 0.4f * fairHair * HairPaint.Strands(q)), Hairline.Cover(person.HairStyle, m, fairHair));
    }

    Vector3 Inside(Vector3 ajar) =>
        Vector3.Lerp(
            throat,
            tongue,
            SoftStep.Between(0.45f, 0.85f, Mouth.DownOpening(ajar)) * SoftStep.Between(0.021f, 0.010f, MathF.Abs(ajar.X))
        );

    // Mixes colours as the eye sees them, so that half of a dark beard on fair skin looks like half.
    static Vector3 Dye(Vector3 colour, Vector3 with, float part)
    {
        var root = Vector3.Lerp(Vector3.SquareRoot(colour), Vector3.SquareRoot(with), part);
        return root * root;
    }

    static Vector3 Tint(Vector3 colour, Vector3 tint, float part) => colour * Vector3.Lerp(Vector3.One, tint, Ramp.Clamp(part));

    Vector3 Skin(Vector3 m)
    {
        var colour = Tint(skin, blush, 0.7f * SoftStep.Between(0.072f, 0.084f, m.X) * SoftStep.Between(-0.06f, -0.04f, m.Y));
        colour = Tint(
            colour,
            underJaw,
            0.95f
                * SoftStep.Between(-0.001f, 0.009f, Head.BelowJaw(m))
                * SoftStep.Between(-0.230f, -0.150f, m.Y)
                * SoftStep.Between(-0.045f, -0.010f, m.Z)
        );
        // The sides of a face are a plane of their own, under the cheekbone more than above it.
        var side = SoftStep.Between(0.040f, 0.066f, m.X) * SoftStep.Between(0.090f, 0.045f, m.Z);
        colour = Tint(colour, shade, (0.26f + 0.20f * Hollow(m) + 0.22f * fair) * side);
        if (m.Z < 0.02f)
            return Tint(colour, shade, Ear.Hollow(m) + 0.8f * Ear.Furrow(m));
        // The features of the front fade towards the ears. Otherwise a line would run down in front of them.
        var front = SoftStep.Between(0.020f, 0.046f, m.Z);
        // The brow is golden, and skin is never so where a beard would grow.
        colour = Tint(colour, gold, front * SoftStep.Between(0.020f, 0.050f, m.Y));
        if (!person.IsWoman)
            colour = Tint(colour, shaven, front * (1 - person.Youth) * SoftStep.Between(-0.045f, -0.075f, m.Y));
        var cheek = Ramp.Hill(m - new Vector3(0.043f, -0.030f, 0.072f), new(0.021f, 0.016f, 0.034f));
        var nose = Ramp.Hill(m - new Vector3(0, -0.031f, 0.106f), new(0.015f, 0.013f, 0.020f));
        colour = Tint(colour, blush, (person.IsWoman ? 0.95f : 0.4f + 0.4f * fair) * cheek + 0.55f * nose);
        colour = Tint(colour, shade, (person.IsWoman ? 0.25f : 0.45f + 0.25f * fair) * Socket(m));
        // Without shade under the cheekbones, a face would look flat, and a pale one most of all.
        if (!person.IsWoman)
            colour = Tint(
                colour,
                shade,
                front * (0.35f + 0.20f * fair) * (1 - person.Youth) * Hollow(m) * SoftStep.Between(0.030f, 0.052f, m.X)
            );
        // The cheekbone catches the light. Otherwise a cheek would be one flat plane from the eye to the jaw.
        colour *= 1 + 0.16f * Ramp.Hill(m - new Vector3(0.053f, -0.022f, 0.060f), new(0.020f, 0.0125f, 0.030f));
        return Nose(colour, m);
    }

    Vector3 Nose(Vector3 colour, Vector3 m)
    {
        var nostril = Ramp.Hill(m - new Vector3(0.0082f, -0.0412f, 0.0965f), new(0.0038f, 0.0019f, 0.0060f));
        // The wings of the nose stand off from the cheek.
        var wing = Ramp.Hill(m - new Vector3(0.0200f, -0.0355f, 0.088f), new(0.0030f, 0.0085f, 0.0120f));
        // From afar, a nose is recognised by its bright ridge between two shaded sides, and by the shade under its tip.
        var ridge = Ramp.Hill(m.X, 0.0060f) * SoftStep.Between(0.010f, -0.004f, m.Y) * SoftStep.Between(-0.040f, -0.030f, m.Y);
        var flank =
            Ramp.Hill(m.X - 0.0145f - 0.16f * MathF.Max(0, -0.010f - m.Y), 0.0052f)
            * SoftStep.Between(0.008f, -0.004f, m.Y)
            * SoftStep.Between(-0.046f, -0.036f, m.Y);
        var under = Ramp.Hill(m - new Vector3(0, -0.0450f, 0.094f), new(0.0130f, 0.0030f, 0.020f));
        return Tint(
            colour * (1 - 0.4f * nostril + 0.20f * ridge),
            shade,
            0.6f * nostril + 0.95f * wing + 0.95f * flank + 0.80f * under + Lines(m)
        );
    }

    /// <summary>From under the cheekbone down to the line of the jaw, which catches the light.</summary>
    static float Hollow(Vector3 m) =>
        SoftStep.Between(-0.030f, -0.046f, m.Y - 0.25f * (m.X - 0.05f)) * SoftStep.Between(-0.100f, -0.078f, m.Y);

    /// <summary>The shade under the ridge of the brow, deepest beside the nose. From afar, eyes are recognised by it.</summary>
    static float Socket(Vector3 m) =>
        0.8f * Ramp.Hill(m - new Vector3(0.030f, 0.0125f, 0.080f), new(0.019f, 0.0050f, 0.040f))
        + 0.9f * Ramp.Hill(m - new Vector3(0.0145f, 0.0060f, 0.085f), new(0.0050f, 0.0100f, 0.040f))
        + 0.4f * Ramp.Hill(m - new Vector3(0.030f, -0.0105f, 0.080f), new(0.016f, 0.0045f, 0.040f));

    /// <summary>The lines that age draws, from 0 to 1.</summary>
    float Lines(Vector3 m)
    {
        var down = Ramp.Clamp((-0.036f - m.Y) / 0.034f);
        var besideMouth =
            Ramp.Hill(m.X - 0.0195f - 0.027f * down + 0.012f * down * down, 0.0022f)
            * SoftStep.Between(-0.032f, -0.040f, m.Y)
            * SoftStep.Between(-0.074f, -0.052f, m.Y);
        var lines = (0.20f + 0.45f * person.Age) * besideMouth;
        var years = SoftStep.Between(0.35f, 1, person.Age);
        if (years == 0)
            return lines;
        var onForehead = Ramp.Hill(MathF.Abs(m.Y - 0.0455f + 2 * m.X * m.X) - 0.0045f, 0.0011f) * SoftStep.Between(0.042f, 0.020f, m.X);
        var u = Eye.Across(m);
        var underEye = Ramp.Hill(m.Y + 0.0125f - 0.0045f * u * u, 0.0012f) * Ramp.Hill(u, 0.9f);
        var besideEye = Ramp.Hill(MathF.Abs(m.Y) - (m.X - 0.048f) * 0.45f, 0.0008f) * Ramp.Hill(m.X - 0.055f, 0.004f);
        return lines + years * 0.55f * (onForehead + underEye + besideEye);
    }

    Vector3 Lips(Vector3 colour, Vector3 m)
    {
        var above = Mouth.Above(m);
        if (m.X > Mouth.HalfWidth * 1.3f || MathF.Abs(above) > 0.02f)
            return colour;
        var full = Mouth.Fullness(m * 1.06f);
        var upper = (person.IsWoman ? 0.0070f : 0.0062f) * full * (1 - 0.20f * Ramp.Hill(m.X, 0.0034f));
        var lower = 0.0092f * MathF.Pow(full, 0.8f);
        var lip =
            SoftStep.Between(upper + 0.0008f, upper - 0.0008f, above)
            * SoftStep.Between(-lower - 0.0010f, -lower + 0.0014f, above)
            * SoftStep.Between(0, 0.1f, full);
        var red =
            skin * (person.IsWoman ? new Vector3(0.90f, 0.36f, 0.46f) : new Vector3(0.89f, 0.63f, 0.60f)) * (above > 0 ? 0.84f : 0.99f);
        colour = Vector3.Lerp(colour, red, lip * 0.9f);

        var line = Ramp.Hill(above, 0.0019f) * SoftStep.Between(1.10f, 0.98f, m.X / Mouth.HalfWidth);
        var dimple = Ramp.Hill(m.X - Mouth.HalfWidth - 0.0008f, 0.0026f) * Ramp.Hill(above - 0.0004f, 0.0034f);
        return Tint(colour * (1 - 0.82f * line), shade, line + dimple);
    }

    Vector3 Lids(Vector3 colour, Vector3 m)
    {
        var u = Eye.Across(m);
        if (MathF.Abs(u) > 1.5f || MathF.Abs(m.Y) > 0.020f)
            return colour;
        var (top, bottom) = Eye.Lids(u);
        var along = SoftStep.Between(1.25f, 0.85f, MathF.Abs(u));
        var crease = Ramp.Hill(m.Y - top - 0.0044f, 0.0009f);
        colour = Tint(colour, shade, along * (0.45f * crease + 0.9f * Ramp.Hill(m.Y - bottom + 0.0024f, 0.0011f)));
        // The rim of the lower lid is moist, and pink in any skin.
        colour = Vector3.Lerp(colour, rim * MathF.Sqrt(skin.X), 0.6f * along * Ramp.Hill(m.Y - bottom, 0.0011f));

        // The lashes are one stroke that swells towards the temple.
        var thick = 0.0029f * (1 + 0.28f * u) * SoftStep.Between(1.20f, 0.85f, u);
        var edge = top + MathF.Max(0, u - 0.9f) * (person.IsWoman ? 0.006f : 0);
        var stroke =
            SoftStep.Between(thick + 0.0004f, thick - 0.0004f, m.Y - edge)
            * SoftStep.Between(-0.0022f, -0.0010f, m.Y - edge - 0.0022f * SoftStep.Between(0.9f, 1.05f, u));
        return Vector3.Lerp(
            colour,
            lash,
            stroke * SoftStep.Between(-1.08f, -0.85f, u) * SoftStep.Between(person.IsWoman ? 1.30f : 1.16f, 1.0f, u)
        );
    }

    Vector3 Brows(Vector3 colour, Vector3 m)
    {
        var u = (m.X - 0.0115f) / 0.044f;
        if (u is < -0.1f or > 1.1f || m.Y is < 0.008f or > 0.04f)
            return colour;
        var arch = person.IsWoman ? 0.0052f : 0.0030f - 0.0026f * person.Face.Brow;
        var weight = person.IsWoman ? 0.0027f : Math.Clamp(0.0080f + 0.0016f * person.Face.Brow, 0.0076f, 0.0092f) - 0.0012f * person.Youth;
        var middle =
            0.0224f
            + MathF.Max(0, weight - 0.0068f)
            + arch * MathF.Sin(Ramp.Clamp(u) * 2.4f)
            - 0.0048f * SoftStep.Between(0.6f, 1.15f, u)
            // Men's brows rise a little outwards. Level ones would look worried when raised for joy.
            + (person.IsWoman ? 0 : 0.0045f * (u - 0.35f));
        var half = weight * MathF.Sqrt(Ramp.Clamp((u + 0.02f) * 9)) * (1 - 0.78f * SoftStep.Between(0.25f, 1.10f, u));
        var strands = Noise.At((m.X - (m.Y - middle) * (0.4f + 2 * u)) * 900, m.Y * 150, 3);
        var brow = SoftStep.Between(half + 0.0006f, half - 0.0006f, MathF.Abs(m.Y - middle) + 0.0003f * strands);
        return Dye(
            colour,
            brows * (1 + 0.2f * strands),
            brow * SoftStep.Between(-0.08f, 0.08f, u) * SoftStep.Between(1.06f, 0.92f, u) * 0.96f
        );
    }

    Vector3 Beard(Vector3 colour, Vector3 q, Vector3 m)
    {
        if (person.Beard == BeardStyle.Shaven && (person.IsWoman || person.Youth > 0))
            return colour;

        // Around a moustache or a goatee there is a day's growth, and a shaven jaw has its shadow.
        if (person.Beard < BeardStyle.Short && BeardGrowth.Of(BeardStyle.Stubble, m) is > 0 and var stubble)
            colour = Dye(
                colour,
                beard * 0.6f,
                stubble
                    * (
                        person.Beard == BeardStyle.Stubble ? 0.34f
                        : person.Beard == BeardStyle.Shaven ? 0.26f
                        : 0.17f
                    )
                    * (1 + 0.12f * Noise.At(q * 1000))
            );
        if (person.Beard <= BeardStyle.Stubble || BeardGrowth.Of(person.Beard, m) is not (> 0 and var growth))
            return colour;

        var strands = Noise.At(q.X * 800, q.Y * 170, q.Z * 500);
        var tufts = Noise.At(q.X * 330, q.Y * 90, q.Z * 200);
        var cover =
            SoftStep.Between(0.10f, 0.78f, growth + 0.08f * strands + 0.04f * tufts) * (person.Beard == BeardStyle.Short ? 0.84f : 0.96f);
        // The edge of the jaw catches the light, and the beard is darkest under lip and chin.
        var crest = 0.5f * Ramp.Hill(m.Y + 0.088f, 0.016f);
        // Under the chin, single hairs would be smeared to black teeth.
        var under = SoftStep.Between(-0.105f, -0.130f, m.Y);
        return Dye(colour, beard * ((0.85f + crest + (1 - under) * (0.20f * strands + 0.10f * tufts)) * (1 - 0.2f * under)), cover);
    }
}
