/*
 * Colours the blazer and the tracksuit as a part of KitPaint, whose costume and side it shares. A
 * method takes a point of the body, or turns it into the arm's space for sleeves, and returns a
 * colour. The blazer's front is decided from the inside out: first the opening with shirt and tie,
 * then the edges, the buttons and the badge.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Costumes;

// What is worn away from the game: blazers at the toss, tracksuits on the bench.
sealed partial class KitPaint
{
    /// <summary>A blazer in the colour of the cap, open over shirt and tie, with the badge on the pocket.</summary>
    public Vector3 Jacket(Vector3 p)
    {
        var x = -p.X * side;
        var colour = costume.Cap * (1 + 0.05f * Noise.Layered(p * 60, 2));
        if (p.Z < 0)
            return colour;
        const float button = 1.225f;
        // Half the width of the opening. It is zero at the button and negative below, so the test
        // that follows fails there and the blazer is closed without a case of its own.
        var open = 0.30f * (p.Y - button);
        if (MathF.Abs(x) < open)
            return MathF.Abs(x) < 0.014f + 0.10f * (1.42f - p.Y) ? Tie(p) : costume.Shirt;
        // The edge of the lapels, and below them where the blazer closes.
        var lapel = MathF.Abs(x) - open - 0.030f * Ramp.Ease(button, button + 0.05f, p.Y) + 0.016f * Ramp.Ease(1.40f, 1.42f, p.Y);
        colour *= 1 - 0.45f * Ramp.Ease(0.0018f, 0.0006f, MathF.Abs(lapel)) * Ramp.Ease(button - 0.01f, button, p.Y);
        // Uses x and not its absolute value, because one front lies over the other and leaves a
        // single edge, just beside the middle.
        colour *= 1 - 0.55f * Ramp.Ease(0.0018f, 0.0006f, MathF.Abs(x - 0.008f)) * Ramp.Ease(button, button - 0.005f, p.Y);
        foreach (var height in (ReadOnlySpan<float>)[1.200f, 1.105f])
            colour = Vector3.Lerp(
                colour,
                costume.Third * 0.7f,
                Ramp.Ease(0.0085f, 0.0070f, new Vector2(x + 0.006f, p.Y - height).Length())
            );
        return badge.On(colour, new Vector2(x - 0.092f, p.Y - 1.330f), 0.0500f);
    }

    /// <summary>
    /// A stripe returns every 0.033 (2π / 190) and fills about a fifth of that. Adding X to Y makes
    /// it run aslant.
    /// </summary>
    Vector3 Tie(Vector3 p) => Vector3.Lerp(costume.Second, costume.Third, Ramp.Ease(0.75f, 0.85f, MathF.Sin((p.Y + p.X) * 190)));

    public Vector3 JacketSleeve(Vector3 p)
    {
        var arm = Side.ToArm(p);
        var colour = costume.Cap * (1 + 0.05f * Noise.Layered(p * 60, 2));
        return Vector3.Lerp(colour, costume.Second, Ramp.Ease(0.004f, 0.003f, MathF.Abs(arm.Y - 0.505f)));
    }

    /// <summary>A zipped top in the colour of the cap, with shoulders in the shirt's.</summary>
    public Vector3 TrackTop(Vector3 p)
    {
        var x = -p.X * side;
        var yoke = p.Y - 1.36f - MathF.Abs(p.X) * 0.25f;
        var colour = Vector3.Lerp(costume.Cap, costume.Shirt, Ramp.Ease(-0.002f, 0.002f, yoke));
        colour =
            Vector3.Lerp(colour, costume.Third, Ramp.Ease(0.0065f, 0.0050f, MathF.Abs(yoke + 0.012f)))
            * (1 + 0.03f * Noise.Layered(p * 50, 2));
        // Fitted keeps the word within 0.30: with a Width of 10 it becomes 0.030 high instead of
        // 0.050.
        if (p.Z < 0)
            return Print(
                colour,
                Lettering.Distance(new Vector2(p.X * side, p.Y - 1.22f), costume.Chest, Fitted(costume.Chest, 0.050f, 0.30f)),
                0.0055f,
                costume.Third
            );
        colour = Vector3.Lerp(colour, costume.Third, Ramp.Ease(0.0038f, 0.0026f, MathF.Abs(x)));
        return badge.On(colour, new Vector2(x - 0.082f, p.Y - 1.300f), 0.0500f);
    }

    public Vector3 TrackSleeve(Vector3 p)
    {
        var arm = Side.ToArm(p);
        var stripe = MathF.Abs(MathF.Abs(arm.Z) - 0.014f);
        var colour = Vector3.Lerp(costume.Cap, costume.Third, arm.X > 0 ? Ramp.Ease(0.0065f, 0.0050f, stripe) : 0);
        return colour * (1 + 0.03f * Noise.Layered(p * 50, 2));
    }

    public Vector3 TrackTrousers(Vector3 p)
    {
        // The shift by 0.002 puts the two stripes at 0.012 and -0.016. The test of X below keeps
        // them off the inside of the legs.
        var stripe = MathF.Abs(MathF.Abs(p.Z + 0.002f) - 0.014f);
        var colour = Vector3.Lerp(costume.Cap, costume.Third, MathF.Abs(p.X) > 0.11f ? Ramp.Ease(0.0065f, 0.0050f, stripe) : 0);
        return colour * (1 + 0.03f * Noise.Layered(p * 50, 2));
    }
}
