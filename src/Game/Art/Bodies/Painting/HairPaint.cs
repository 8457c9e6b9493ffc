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

    public Vector3 Lock(Vector3 p)
    {
        var q = Head.ToHead(p);
        var crest = Ramp.Ease(-0.001f, 0.007f, Haircut.Of(person.HairStyle).Distance(q));
        return colour * Ramp.Mix(Roots, 1.25f, crest) * (1 + 0.18f * Noise.At(q * 45));
    }
}
