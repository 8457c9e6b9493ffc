using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The neck, and as much of the chest as an open collar shows. Points are the body's.</summary>
static class Neck
{
    /// <summary>How far outside the neck without its muscles a point lies. Inside it is below 0.</summary>
    public static float Column(Vector3 p) => Solid.Capsule(p, new(0, 1.470f, -0.023f), new(0, 1.640f, -0.006f), 0.0600f, 0.0480f);

    /// <summary>How far outside the bare skin below the head a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var neck = Solid.Join(Column(p), Muscles(BodySide.ToRight(p)), 0.022f);
        if (p.Y > 1.60f)
            return neck;
        // The slope to the shoulders lies under the cloth. Otherwise, a turned head would push it out over the collar.
        var outside = Neckline.Outside(p);
        neck = Solid.Common(neck, outside + 0.009f - 0.049f * SoftStep.Between(1.535f, 1.610f, p.Y), 0.006f);
        // At the back it keeps away from the cloth. Otherwise, it would show under a collar that a bent neck lifts.
        var behind = SoftStep.Between(-0.015f, -0.055f, p.Z);
        var chest = MathF.Max(Shirt.Trunk(p) + Ramp.Mix(-0.004f, 0.012f, behind), outside + Ramp.Mix(0.003f, 0.015f, behind));
        return MathF.Max(Solid.Join(neck, chest, 0.010f), 1.445f - p.Y);
    }

    static float Muscles(Vector3 m)
    {
        var fromEarToThroat = Solid.Capsule(m, new(0.038f, 1.635f, -0.014f), new(0.015f, 1.500f, 0.028f), 0.0130f, 0.0115f);
        // A single band runs across the middle. Otherwise a furrow would run down the nape.
        m.X = MathF.Max(0, m.X - 0.012f);
        var nape = Solid.Capsule(m, new(0, 1.655f, -0.022f), new(0.042f, 1.505f, -0.036f), 0.0270f, 0.0300f);
        return MathF.Min(fromEarToThroat, nape);
    }
}
