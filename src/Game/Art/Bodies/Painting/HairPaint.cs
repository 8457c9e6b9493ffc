using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The colour of hair: each strand a little its own, paler at the tips, grey with age.</summary>
sealed class HairPaint(Person person, Costume costume)
{
    public static readonly Vector3 Grey = new(0.42f, 0.40f, 0.38f);

    public Vector3 At(Vector3 p)
    {
        var q = Head.ToHead(p);
        if (person.HairStyle == HairStyle.Patka)
            return costume.Cap * (1 + 0.06f * Noise.At(p * 260));
        var strand = Noise.At(q.X * 240, q.Y * 50 + q.Z * 30, q.Z * 90);
        var curl = Noise.At(q.X * 90, q.Y * 22, q.Z * 34);
        return Colour(person, 0.5f + 0.5f * strand) * (1.05f + 0.45f * strand + 0.30f * curl);
    }

    /// <param name="person">Whose hair.</param>
    /// <param name="strand">0 to 1: which strand. Some turn grey before others.</param>
    static Vector3 Colour(Person person, float strand) =>
        Vector3.Lerp(person.Hair, Grey, Ramp.Clamp((person.Age - 0.62f) * 3.2f - strand * 0.5f) * 0.8f);
}
