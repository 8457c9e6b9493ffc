using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>A Sikh cricketer's patka, with the knot of hair on top. A helmet fits over it.</summary>
static class Patka
{
    /// <summary>How far outside the cloth a point of the body lies. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var q = Head.ToHead(p);
        var m = BodySide.ToRight(q);
        var folds = Noise.Folds(new(m.X * 16, (q.Y - q.Z * 0.45f) * 60, 3));
        var cloth = Head.Smooth(m) - 0.0035f - 0.0024f * folds;
        cloth = Solid.Join(cloth, Solid.Ellipsoid(q, new(0, 0.106f, 0.034f), new(0.031f, 0.020f, 0.030f)), 0.006f);
        var rim = 0.046f - 0.040f * SoftStep.Between(0.075f, 0.000f, q.Z) - 0.045f * SoftStep.Between(-0.020f, -0.080f, q.Z);
        return Solid.Common(cloth, rim - q.Y, 0.004f);
    }
}
