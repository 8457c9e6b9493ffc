using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>A thumb is modelled farther off the hand than it rests, so that no skin grows between it and the forefinger.</summary>
static class Thumb
{
    // How many degrees it is modelled off the hand, and how many more if it is twice as thick.
    const float FanDegrees = 4;
    const float GloveFanDegrees = 38;

    public const float Depth = 0.015f;

    static readonly Vector3 root = new(0.004f, 0.022f, 0.028f);
    static readonly Vector3 joint = new(0.012f, 0.052f, 0.050f);
    static readonly Vector3 lastJoint = new(0.016f, 0.079f, 0.0575f);
    static readonly Vector3 tip = new(0.018f, 0.098f, 0.0585f);

    static readonly (float Sin, float Cos) fanned = MathF.SinCos(float.DegreesToRadians(FanDegrees));

    public static float Distance(Vector3 p, float padding, float spread)
    {
        p = Rest(p, spread);
        var ball = Solid.Capsule(p, new(0.007f, 0.018f, 0.025f), joint, 0.0150f + padding, 0.0118f + padding);
        var middle = Solid.Capsule(p, joint, lastJoint, 0.0118f + padding, 0.0108f + padding);
        return Solid.Join(ball, Solid.Join(middle, Solid.Capsule(p, lastJoint, tip, 0.0112f + padding, 0.0092f + padding), 0.002f), 0.004f);
    }

    public static float Beyond(Vector3 p, float spread) =>
        SoftStep.Between(-0.009f, 0.010f, Vector3.Dot(Rest(p, spread) - joint, Vector3.Normalize(lastJoint - joint)));

    public static Vector3 Rest(Vector3 p, float spread)
    {
        var (sin, cos) = spread == 1 ? fanned : MathF.SinCos(float.DegreesToRadians(FanDegrees + GloveFanDegrees * (spread - 1)));
        p -= root;
        return root + new Vector3(p.X, p.Y * cos + p.Z * sin, p.Z * cos - p.Y * sin);
    }
}
