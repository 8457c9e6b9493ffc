using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>Bare arms from under the sleeve to the wrist, and the hand beyond.</summary>
static class Arm
{
    static readonly Loft shape = new(
        new(0.170f, 0, 0.003f, 0.043f, 0.054f, 0.050f),
        new(0.215f, 0, 0.002f, 0.044f, 0.054f, 0.050f),
        new(0.260f, 0, 0, 0.039f, 0.044f, 0.046f),
        new(0.292f, 0, -0.003f, 0.037f, 0.039f, 0.041f),
        new(0.340f, 0.003f, 0.002f, 0.042f, 0.049f, 0.041f),
        new(0.420f, 0.001f, 0.001f, 0.034f, 0.040f, 0.035f),
        new(0.500f, 0, 0, 0.0225f, 0.030f, 0.029f, 2.2f),
        new(0.555f, 0, 0, 0.020f, 0.031f, 0.030f, 2.4f)
    );

    /// <summary>The arm without its hand.</summary>
    public static float Bare(Vector3 arm)
    {
        var flesh = shape.Distance(arm.Y, arm.X, arm.Z);
        if (flesh > 0.03f || arm.Y is < 0.20f or > 0.50f)
            return flesh;
        // The point of the elbow, and the muscle that runs from above it to the thumb's side of the wrist.
        flesh = Solid.Join(flesh, Solid.Ball(arm, new(0, 0.290f, -0.0335f), 0.0125f), 0.018f);
        return Solid.Join(flesh, Solid.Capsule(arm, new(-0.010f, 0.270f, 0.024f), new(-0.006f, 0.400f, 0.022f), 0.0235f, 0.0150f), 0.014f);
    }

    public static float WithHand(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        return Solid.Join(Bare(arm), Hand.Distance(FromWrist(arm)), 0.022f);
    }

    /// <summary>From the arm's view to the hand's.</summary>
    public static Vector3 FromWrist(Vector3 arm) => new(-arm.X, arm.Y - Hand.Wrist, arm.Z);

    public static Pull Pull(Vector3 p) => Pull(p, 0, 1);

    /// <summary>The same for a glove over the hand, which is thicker and spreads the fingers.</summary>
    public static Pull Pull(Vector3 p, float padding, float spread)
    {
        var arm = BodySide.ToArm(p);
        if (arm.Y < 0.23f)
            return Joints.Torso(p);
        if (arm.Y > 0.555f)
            return new Pull(Array.ConvertAll(Hand.Pull(FromWrist(arm), padding, spread), b => (BodySide.Of(p, b.Bone), b.Strength)));
        var (soft, fore) = Joints.TwoSteps(Ramp.Ease(0.235f, 0.335f, arm.Y));
        var hand = Ramp.Ease(0.505f, 0.550f, arm.Y);
        return new Pull(
            (BodySide.Of(p, Bone.RightUpperArm), 1 - soft - fore),
            (BodySide.Of(p, Bone.RightElbow), soft),
            (BodySide.Of(p, Bone.RightForearm), fore * (1 - hand)),
            (BodySide.Of(p, Bone.RightHand), hand)
        );
    }
}
