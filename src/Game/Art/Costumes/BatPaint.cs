using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>Willow with its grain and knocks, and the stickers of one of the makers. Every kit number has its own.</summary>
sealed class BatPaint(int kit)
{
    static readonly (string Maker, Vector3 Main, Vector3 Second)[] kits =
    [
        ("VOLT", new(0.03f, 0.10f, 0.52f), new(0.95f, 0.42f, 0.05f)), ("KORA", new(0.60f, 0.03f, 0.04f), new(0.95f, 0.75f, 0.15f)),
        ("TALON", new(0.02f, 0.02f, 0.025f), new(0.85f, 0.65f, 0.18f)), ("RIVA", new(0.02f, 0.38f, 0.22f), new(0.90f, 0.92f, 0.30f)),
        ("OXBOW", new(0.75f, 0.28f, 0.02f), new(0.04f, 0.05f, 0.12f)), ("NIMBUS", new(0.22f, 0.06f, 0.50f), new(0.30f, 0.85f, 0.90f)),
        ("HALDEN", new(0.02f, 0.42f, 0.55f), new(0.95f, 0.95f, 0.95f)), ("EMBER", new(0.80f, 0.06f, 0.22f), new(0.05f, 0.05f, 0.06f)),
    ];

    static readonly Vector3 willow = new(0.78f, 0.60f, 0.38f);

    readonly (string Maker, Vector3 Main, Vector3 Second) stickers = kits[((kit - 1) % kits.Length + kits.Length) % kits.Length];

    public Vector3 At(Vector3 p)
    {
        var down = -p.Y;
        if (down < 0.285f) return (down < 0.278f ? stickers.Main * 0.8f : stickers.Second) * (0.82f + 0.18f * MathF.Sin(down * 900 + p.X * 60));
        var isFace = p.Z > -0.002f;
        var across = p.X * (isFace ? -1 : 1);
        var colour = willow * (1 + 0.07f * Noise.At(p.X * 260, p.Y * 3, p.Z * 40) + 0.05f * Noise.At(p * 30));
        // Red marks where it has met the ball.
        if (isFace) colour = Vector3.Lerp(colour, new(0.45f, 0.10f, 0.07f), 0.35f * Ramp.Ease(0.50f, 0.85f, Noise.At(p * 70)) * Ramp.Hill(down - 0.66f, 0.09f));

        var label = MathF.Abs(down - 0.43f) - 0.085f - 0.25f * across;
        colour = Vector3.Lerp(colour, stickers.Main, Ramp.Ease(0.001f, -0.001f, label));
        colour = Vector3.Lerp(colour, stickers.Second, Ramp.Ease(0.0065f, 0.0050f, MathF.Abs(label - 0.011f)));
        var word = Lettering.Distance(new Vector2(down - 0.43f, across), stickers.Maker, MathF.Min(0.046f, 0.155f / Lettering.Width(stickers.Maker)));
        colour = Vector3.Lerp(colour, new(0.95f), Ramp.Ease(0.0052f, 0.0038f, word));
        return Vector3.Lerp(colour, stickers.Main * 0.8f, Ramp.Ease(0.802f, 0.804f, down) * 0.85f);
    }
}
