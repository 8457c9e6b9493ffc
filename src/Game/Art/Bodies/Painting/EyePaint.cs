using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The eyeball: white with fine veins, a ringed iris, a pupil, and the light of the sky in it.</summary>
sealed class EyePaint(Vector3 iris)
{
    public Vector3 At(Vector3 p)
    {
        var q = Side.Fold(Head.ToHead(p)) - Head.Eye;
        var radius = new Vector2(q.X, q.Y - 0.0004f).Length();
        var angle = MathF.Atan2(q.Y, q.X);
        var white = new Vector3(0.66f, 0.63f, 0.60f) * (1 - 0.30f * Ramp.Ease(0.007f, 0.014f, radius));
        white *= Vector3.Lerp(Vector3.One, new(1, 0.80f, 0.76f), Ramp.Ease(0.008f, 0.013f, radius) * (0.5f + 0.5f * Noise.At(q * 700)));

        var rays = 0.5f + 0.5f * Noise.At(MathF.Cos(angle) * 9, MathF.Sin(angle) * 9, radius * 250);
        var ring = Vector3.Lerp(iris * (1.15f + 0.9f * rays), iris * 0.25f, Ramp.Ease(0.0046f, 0.0064f, radius));
        ring *= 1.25f - 90 * q.Y * 0.9f;
        var colour = Vector3.Lerp(white, ring, Ramp.Ease(0.0068f, 0.0061f, radius));
        colour = Vector3.Lerp(colour, new(0.006f), Ramp.Ease(0.0031f, 0.0025f, radius));
        // The upper lid shades the ball under it.
        colour *= 1 - 0.55f * Ramp.Ease(0.0010f, 0.0056f, q.Y);
        return Vector3.Lerp(colour, new(0.95f), Ramp.Ease(0.0016f, 0.0009f, new Vector2(q.X - 0.0022f, q.Y - 0.0030f).Length()));
    }
}
