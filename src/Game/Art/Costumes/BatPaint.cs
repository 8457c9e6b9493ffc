/*
 * Computes the colour of a bat at a point on its surface. The kit number picks a design once, when
 * the instance is made. At then paints in layers, from the wood and its grain to the label, its
 * border, the maker's word and the toe, so that a later layer covers an earlier one. Points on the
 * grip return before any of that.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>Willow, and the stickers of one of the makers. Every kit number has its own.</summary>
sealed class BatPaint(int kit)
{
    readonly record struct Design(string Maker, Vector3 Label, Vector3 Grip, Vector3 Wood);

    // The woods are dark enough to keep their grain in full sun.
    static readonly Vector3 willow = new(0.50f, 0.34f, 0.18f);
    /// <summary>
    /// Static fields are set in the order in which they are written, so the woods must stay above
    /// the two tables. Below them, the designs would copy vectors that are still zero, and the wood
    /// would be black.
    /// </summary>
    static readonly Vector3 ash = new(0.56f, 0.44f, 0.29f);
    static readonly Vector3 walnut = new(0.30f, 0.12f, 0.05f);
    static readonly Vector3 steel = new(0.13f, 0.14f, 0.16f);

    // The kit bag of a match sells the first six. Three of them hit harder.
    static readonly Design[] matchKits =
    [
        new("VOLT", new(0.88f, 0.42f, 0.03f), new(0.70f, 0.05f, 0.04f), willow),
        new("KORA", new(0.85f, 0.07f, 0.26f), new(0.04f, 0.40f, 0.78f), willow),
        new("RIVA", new(0.03f, 0.46f, 0.22f), new(0.36f, 0.16f, 0.74f), willow),
        new("ANVIL", new(0.75f, 0.78f, 0.82f), new(0.05f, 0.05f, 0.06f), steel),
        new("OXBOW", new(0.04f, 0.09f, 0.36f), new(0.04f, 0.05f, 0.12f), ash),
        new("TALON", new(0.85f, 0.58f, 0.12f), new(0.10f, 0.04f, 0.02f), walnut),
    ];

    // A career offers the bats from 101 on.
    static readonly Design[] careerKits =
    [
        new("VOLT", new(0.03f, 0.10f, 0.52f), new(0.95f, 0.42f, 0.05f), willow),
        new("NIMBUS", new(0.22f, 0.06f, 0.50f), new(0.30f, 0.85f, 0.90f), willow),
        new("HALDEN", new(0.02f, 0.42f, 0.55f), new(0.90f, 0.90f, 0.90f), willow),
        new("EMBER", new(0.80f, 0.06f, 0.22f), new(0.05f, 0.05f, 0.06f), willow),
        new("RIVA", new(0.02f, 0.38f, 0.22f), new(0.90f, 0.92f, 0.30f), willow),
        new("TALON", new(0.02f, 0.02f, 0.025f), new(0.85f, 0.65f, 0.18f), willow),
        new("KORA", new(0.60f, 0.03f, 0.04f), new(0.95f, 0.75f, 0.15f), willow),
    ];

    readonly Design stickers = DesignOf(kit);

    public static string MakerOf(int kit) => DesignOf(kit).Maker;

    /// <summary>
    /// Numbers beyond a table wrap round: 101 and 108 both give the first career design, 1 and 7
    /// the first match design. Zero and less count as 1.
    /// </summary>
    static Design DesignOf(int kit) =>
        kit > 100 ? careerKits[(kit - 101) % careerKits.Length] : matchKits[Math.Max(0, kit - 1) % matchKits.Length];

    public Vector3 At(Vector3 p)
    {
        var down = -p.Y;
        if (down < 0.285f)
            return (down < 0.278f ? stickers.Grip : stickers.Label * 0.8f) * (0.82f + 0.18f * MathF.Sin(down * 900 + p.X * 60));
        var isFace = p.Z > -0.002f;
        var across = p.X * (isFace ? -1 : 1);
        var colour = stickers.Wood * (1 + 0.07f * Noise.At(p.X * 260, p.Y * 3, p.Z * 40) + 0.05f * Noise.At(p * 30));
        if (isFace)
            colour = Vector3.Lerp(
                colour,
                new(0.45f, 0.10f, 0.07f),
                0.35f * SoftStep.Between(0.50f, 0.85f, Noise.At(p * 70)) * Ramp.Hill(down - 0.66f, 0.09f)
            );

        // Negative inside the label. Its half length is 0.085 + 0.25 * across, which slants the
        // ends: 0.095 where across is 0.04, but 0.075 at -0.04. The border follows the same slant,
        // 0.011 outside.
        var label = MathF.Abs(down - 0.43f) - 0.085f - 0.25f * across;
        colour = Vector3.Lerp(colour, stickers.Label, SoftStep.Between(0.001f, -0.001f, label));
        colour = Vector3.Lerp(colour, stickers.Grip, SoftStep.Between(0.0065f, 0.0050f, MathF.Abs(label - 0.011f)));
        var word = Lettering.Distance(
            new Vector2(down - 0.43f, across),
            stickers.Maker,
            MathF.Min(0.046f, 0.135f / Lettering.Width(stickers.Maker))
        );
        // Green alone decides between dark and light letters: ANVIL's 0.78 gets dark ones,
        // HALDEN's 0.42 light ones.
        colour = Vector3.Lerp(colour, new(stickers.Label.Y > 0.5f ? 0.03f : 0.95f), SoftStep.Between(0.0007f, -0.0007f, word));
        return Vector3.Lerp(colour, stickers.Label * 0.8f, SoftStep.Between(0.802f, 0.804f, down) * 0.85f);
    }
}
