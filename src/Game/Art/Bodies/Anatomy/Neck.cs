using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The neck, leaning forward, and as much of the chest as an open collar shows. Points are the body's.</summary>
static class Neck
{
    public static float Column(Vector3 p) => Solid.Capsule(p, new(0, 1.470f, -0.026f), new(0, 1.660f, -0.006f), 0.0590f, 0.0580f);

    public static float Distance(Vector3 p)
    {
        var neck = Column(p);
        if (p.Y > 1.60f)
            return neck;
        var chest = MathF.Max(Shirt.Trunk(p) - 0.004f, Neckline.Outside(p) + 0.003f);
        return MathF.Max(Solid.Join(neck, chest, 0.010f), 1.445f - p.Y);
    }
}
