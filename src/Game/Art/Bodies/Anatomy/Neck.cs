using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The neck, leaning forward, and as much of the chest as an open collar shows. Points are the body's.</summary>
static class Neck
{
    public static float Column(Vector3 p) => Solid.Capsule(p, new(0, 1.470f, -0.022f), new(0, 1.640f, -0.010f), 0.0710f, 0.0660f);

    public static float Distance(Vector3 p)
    {
        var neck = Solid.Join(Column(p), Muscles(BodySide.Fold(p)), 0.022f);
        if (p.Y > 1.60f)
            return neck;
        var chest = MathF.Max(Shirt.Trunk(p) - 0.004f, Neckline.Outside(p) + 0.003f);
        return MathF.Max(Solid.Join(neck, chest, 0.010f), 1.445f - p.Y);
    }

    /// <summary>From behind the ear to the pit of the throat, and from the nape out to the shoulder.</summary>
    static float Muscles(Vector3 m) =>
        MathF.Min(
            Solid.Capsule(m, new(0.037f, 1.625f, -0.010f), new(0.015f, 1.510f, 0.032f), 0.0125f, 0.0095f),
            // One band across the middle, or a furrow would run down the nape.
            Solid.Capsule(
                m with
                {
                    X = MathF.Max(0, m.X - 0.012f),
                },
                new(0, 1.650f, -0.046f),
                new(0.047f, 1.510f, -0.043f),
                0.0310f,
                0.0340f
            )
        );
}
