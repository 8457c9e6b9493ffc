using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The colour of hair: dark at the roots, bright along the crest of each lock, grey with age.</summary>
sealed class HairPaint(Person person, Costume costume)
{
    /// <summary>How much darker hair is where it lies under other hair.</summary>
    public const float Roots = 0.78f;

    readonly Vector3 colour = Colour(person);

    public static Vector3 Colour(Person person) =>
        Vector3.Lerp(person.Hair, Colouring.Grey, MathF.Pow(Ramp.Ease(0.5f, 1.1f, person.Age), 2));

    public Vector3 At(Vector3 p)
    {
        if (person.HairStyle == HairStyle.Patka)
            return costume.Cap * (1 + 0.06f * Noise.At(p * 260));
        var q = Head.ToHead(p);
        return colour * Roots * (1 + 0.25f * Noise.At(q.X * 260, q.Y * 260, q.Z * 50) + 0.3f * Ramp.Ease(0.05f, 0.13f, q.Y));
    }

    /// <summary>The strands of a lock, dark where they leave the scalp and with a band of light over the bend.</summary>
    /// <param name="at">Across the lock, and along it from root to tip.</param>
    public static float Strand(Vector2 at)
    {
        var strands = 0.6f * Noise.At(at.X * 9, at.Y * 1.5f, 1) + 0.4f * Noise.At(at.X * 23, at.Y * 2.5f, 2);
        var light = 0.42f + 0.42f * Ramp.Hill(at.Y - 0.42f + 0.06f * strands, 0.20f) + 0.10f * at.Y;
        return Ramp.Clamp(light * (1 + 0.55f * strands) * Ramp.Mix(0.55f, 1, Ramp.Ease(0, 0.22f, at.Y)));
    }

    public Vector3 Lock(Vector3 p)
    {
        var q = Head.ToHead(p);
        var crest = Ramp.Ease(-0.001f, 0.007f, Haircut.Of(person.HairStyle).Distance(q));
        return colour * Ramp.Mix(1.3f, 2.1f, crest) * (1 + 0.18f * Noise.At(q * 45));
    }
}
