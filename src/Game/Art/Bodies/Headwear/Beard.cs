/*
 * Builds a beard as a solid measured from the surface of the head, raised where hair grows and
 * sunk where it does not.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>Beards and moustaches with body: a bristly layer over the face that speaks with the jaw.</summary>
static class Beard
{
    /// <summary>The layer for a style; none for what is only painted.</summary>
    public static Part[] Of(BeardStyle style) =>
        style is BeardStyle.Shaven or BeardStyle.Stubble
            ? []
            :
            [
                new()
                {
                    Name = $"beard {style}",
                    Solid = p => Distance(style, p),
                    Box = (new(-0.090f, 1.535f, -0.030f), new(0.090f, 1.720f, 0.135f)),
                    Cell = 0.0032f,
                    Pull = Head.Pull,
                    ToRest = Head.Close,
                    Tolerance = 0.45f,
                    Gloss = _ => 0.20f,
                    Charts = [BodyParts.FaceChart],
                    BorrowsRelief = true,
                    LastLevel = 2,
                },
            ];

    static float Distance(BeardStyle style, Vector3 p)
    {
        // Growth and length are looked up in the head's measures, but the skin is measured from p
        // itself.
        var q = Head.ToHead(p);
        var growth = BeardGrowth.Of(style, Side.Fold(q));
        var length = style switch
        {
            BeardStyle.Full => 0.0058f + 0.0100f * Ramp.Ease(-0.085f, -0.120f, q.Y) * Ramp.Ease(0.02f, 0.07f, q.Z),
            BeardStyle.Short => 0.0024f,
            _ => 0.0028f,
        };
        // The noise changes slowest along y, so the bristles run up and down.
        var bristles = 1 + 0.22f * Noise.At(q.X * 130, q.Y * 45, q.Z * 80);
        // Without growth the layer lies 0.0024 under the skin, so it has no visible edge. A short
        // beard at full growth stands about 0.0020 out, but at half growth the square leaves
        // 0.0006 of length against 0.0014 of sinking, and it is still hidden.
        return Head.Distance(p) - (length * bristles * growth * growth - 0.0020f * (1 - growth) - 0.0004f);
    }
}
