using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// A thumb is modelled farther off the hand than it rests, so that no skin grows between it and the forefinger. Points, padding and spread
/// are those of <see cref="Hand"/>.
/// </summary>
static class Thumb
{
    /// <summary>How far the thumb lies to the palm's side of the fingers, in metres.</summary>
    public const float TowardsPalm = 0.015f;

    // By how many degrees it is modelled off the hand, and how many more if the fingers lie twice as far apart as bare ones.
    const float FanDegrees = 4;
    const float GloveFanDegrees = 38;

    // The resting thumb. It is fanned out around its root; its flesh begins at the heel of the hand.
    static readonly Vector3 root = new(0.004f, 0.022f, 0.028f);
    static readonly Vector3 heel = new(0.007f, 0.018f, 0.025f);
    static readonly Vector3 knuckle = new(0.012f, 0.052f, 0.050f);
    static readonly Vector3 lastJoint = new(0.016f, 0.079f, 0.0575f);
    static readonly Vector3 tip = new(0.018f, 0.098f, 0.0585f);

    static readonly (float Sin, float Cos) bareFan = MathF.SinCos(float.DegreesToRadians(FanDegrees));

    /// <summary>How far outside the modelled thumb a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p, float padding, float spread)
    {
        p = ToRest(p, spread);
        var inHand = Solid.Capsule(p, heel, knuckle, 0.0150f + padding, 0.0118f + padding);
        var middle = Solid.Capsule(p, knuckle, lastJoint, 0.0118f + padding, 0.0108f + padding);
        var end = Solid.Capsule(p, lastJoint, tip, 0.0112f + padding, 0.0092f + padding);
        return Solid.Join(inHand, Solid.Join(middle, end, 0.002f), 0.004f);
    }

    /// <summary>How much a point of the thumb moves when its knuckle bends, from 0 to 1.</summary>
    public static float BeyondKnuckle(Vector3 p, float spread) =>
        SoftStep.Between(-0.009f, 0.010f, Vector3.Dot(ToRest(p, spread) - knuckle, Vector3.Normalize(lastJoint - knuckle)));

    /// <summary>Where a point of the modelled thumb lies in the resting hand.</summary>
    public static Vector3 ToRest(Vector3 p, float spread)
    {
        var (sin, cos) = spread == 1 ? bareFan : MathF.SinCos(float.DegreesToRadians(FanDegrees + GloveFanDegrees * (spread - 1)));
        p -= root;
        return root + new Vector3(p.X, p.Y * cos + p.Z * sin, p.Z * cos - p.Y * sin);
    }
}
