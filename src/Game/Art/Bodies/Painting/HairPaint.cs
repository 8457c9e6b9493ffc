using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The colour of hair: dark at the roots, bright along the crest of each lock, grey with age.</summary>
sealed class HairPaint(Person person, Costume costume)
{
    /// <summary>How much darker hair is where it lies under other hair.</summary>
    public const float Roots = 0.78f;

    readonly Vector3 colour = Colour(person);
    readonly bool isCombed = Haircut.Exists(person.HairStyle) && Haircut.Of(person.HairStyle).Comb is not null;

    public static Vector3 Colour(Person person) =>
        Vector3.Lerp(person.Hair, Colouring.Grey, MathF.Pow(SoftStep.Between(0.5f, 1.1f, person.Age), 2));

    /// <summary>How fair hair is, from 0 to 1. Fair hair that is short has the colour of skin.</summary>
    public static float Fairness(Vector3 colour) => SoftStep.Between(0.04f, 0.20f, colour.X);

    /// <summary>How much brighter or darker each of the strands is that hang down around the head.</summary>
    public static float Strands(Vector3 q) =>
        Noise.At(34 * MathF.Atan2(q.X, q.Z + 0.03f), q.Y * 22, 6) + 0.7f * Noise.At(80 * MathF.Atan2(q.X, q.Z + 0.03f), q.Y * 30, 7);

    public Vector3 At(Vector3 p)
    {
        if (person.HairStyle == HairStyle.Patka)
            return costume.Cap * (1 + 0.06f * Noise.At(p * 260));
        var q = Head.ToHead(p);
        var top = SoftStep.Between(0.05f, 0.13f, q.Y);
        if (!isCombed)
            return colour * Roots * (1.2f + 0.9f * Noise.Layered(q * 210, 2) + 0.5f * top);

        // The strands run down from the crown all around, and the light lies on them as a ring.
        var strands =
            Noise.At(9 * MathF.Atan2(q.X, q.Z + 0.03f), q.Y * 18, 4) + 0.6f * Noise.At(21 * MathF.Atan2(q.X, q.Z + 0.03f), q.Y * 25, 5);
        var ring = Ramp.Hill(q.Y - 0.078f + 0.006f * strands, 0.020f);
        var shown =
            colour * Roots * MathF.Max(0.4f, 0.85f + 0.45f * strands * SoftStep.Between(-0.03f, 0.04f, q.Y) + 0.9f * ring + 0.3f * top);
        // Below the last locks, the hair is as bright as they are, and divided into strands. Otherwise it would look like a dark cap.
        var nape = SoftStep.Between(0.045f, 0.005f, q.Y);
        shown *= Ramp.Mix(1, Ramp.Mix(0.85f, 1.9f, SoftStep.Between(0.03f, 0.20f, colour.X)), SoftStep.Between(0.070f, 0.035f, q.Y));
        shown *= 1 + 0.55f * Strands(q) * nape;
        return Vector3.Lerp(shown, person.Skin * 0.72f, Hairline.Clipped(person.HairStyle, BodySide.ToRight(q), Fairness(colour)));
    }

    /// <summary>The strands of a lock, with a band of light over the bend.</summary>
    /// <param name="at">Across the lock, and along it from root to tip.</param>
    public static float Strand(Vector2 at)
    {
        var strands = 0.6f * Noise.At(at.X * 9, at.Y * 1.5f, 1) + 0.4f * Noise.At(at.X * 23, at.Y * 2.5f, 2);
        var light = 0.56f + 0.24f * Ramp.Hill(at.Y - 0.42f + 0.06f * strands, 0.20f) + 0.08f * at.Y;
        var edge = SoftStep.Between(0.26f, 0.42f, MathF.Abs(at.X - 0.5f));
        return Ramp.Clamp(light * (1 + 0.7f * strands) * Ramp.Mix(0.70f, 1, SoftStep.Between(0, 0.22f, at.Y)) * (1 - 0.35f * edge));
    }

    public Vector3 Lock(Vector3 p)
    {
        var q = Head.ToHead(p);
        var crest = SoftStep.Between(-0.001f, 0.007f, Haircut.Of(person.HairStyle).Distance(q));
        // Black hair shines. Otherwise its locks would be one black lump.
        var shine = 0.012f * SoftStep.Between(0.05f, 0.02f, colour.X) * crest;
        return (colour * Ramp.Mix(1.45f, 1.8f, crest) + new Vector3(shine)) * (1 + 0.18f * Noise.At(q * 45));
    }
}
