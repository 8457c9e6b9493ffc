using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// Bare arms from under the sleeve to the wrist, and the hands. Points called arm are given from the shoulder, as
/// <see cref="BodySide.ToArm"/> has them.
/// </summary>
static class Arm
{
    static readonly Loft core = new(
        new(At: 0.150f, CentreX: 0, CentreZ: 0.002f, HalfWidth: 0.0490f, Front: 0.052f, Back: 0.051f),
        new(0.210f, 0, 0.002f, 0.0475f, 0.049f, 0.048f),
        new(0.250f, 0, 0.000f, 0.0410f, 0.042f, 0.040f),
        new(0.288f, 0, -0.001f, 0.0395f, 0.0405f, 0.0375f),
        new(0.335f, 0.001f, 0, 0.0435f, 0.0465f, 0.0405f),
        new(0.380f, 0.001f, 0, 0.0440f, 0.0480f, 0.0415f),
        new(0.440f, 0.001f, 0.001f, 0.0335f, 0.0365f, 0.0345f),
        new(0.500f, 0, 0, 0.0232f, 0.0280f, 0.0262f, 2.2f),
        new(0.555f, 0, 0, 0.0215f, 0.032f, 0.031f, 2.4f)
    );

    // The muscles of the forearm: on the thumb's side, on the back and inside. Each runs from above the elbow over its belly to the wrist.
    static readonly Muscle[] muscles =
    [
        new(
            From: new(0.018f, 0.245f, 0.010f),
            Belly: new(0.0220f, 0.345f, 0.019f),
            To: new(0.005f, 0.470f, 0.027f),
            FromRadius: 0.0140f,
            BellyRadius: 0.0210f,
            ToRadius: 0.0100f
        ),
        new(new(0.022f, 0.295f, -0.014f), new(0.0250f, 0.362f, -0.012f), new(0.010f, 0.480f, -0.007f), 0.0110f, 0.0170f, 0.0100f),
        new(new(-0.022f, 0.290f, -0.006f), new(-0.0240f, 0.366f, 0.003f), new(-0.008f, 0.480f, 0.008f), 0.0125f, 0.0185f, 0.0100f),
    ];

    /// <summary>How deep a point of the skin lies between the muscles of the forearm, from 0 to 1.</summary>
    public static float Furrow(Vector3 arm) =>
        SoftStep.Between(0.002f, 0.011f, muscles.Min(muscle => muscle.Distance(arm)))
        * SoftStep.Between(0.285f, 0.330f, arm.Y)
        * SoftStep.Between(0.470f, 0.420f, arm.Y);

    /// <summary>How far outside the arm without its hand a point lies, in metres. Inside it is below 0.</summary>
    public static float Bare(Vector3 arm)
    {
        // Inside the sleeve the arm is thinner, because a raised arm pulls the cloth close.
        var hidden = 0.020f * SoftStep.Between(Shirt.SleeveEnd - 0.001f, Shirt.SleeveEnd - 0.022f, arm.Y);
        var flesh = core.Distance(arm.Y, arm.X, arm.Z) + hidden;
        if (flesh > 0.04f || arm.Y is < 0.12f or > 0.56f)
            return flesh;
        foreach (var muscle in muscles)
            flesh = Solid.Join(flesh, muscle.Distance(arm), 0.009f);
        var biceps = Solid.Ellipsoid(arm, new(-0.002f, 0.202f, 0.0275f), new(0.034f, 0.060f, 0.0320f)) + hidden;
        var triceps = Solid.Ellipsoid(arm, new(0.006f, 0.190f, -0.0240f), new(0.036f, 0.062f, 0.0300f)) + hidden;
        var elbow = Solid.Sphere(arm, new(0.002f, 0.287f, -0.0330f), 0.0150f);
        var edgeOfForearm = Solid.Capsule(arm, new(0.003f, 0.300f, -0.0310f), new(0.008f, 0.515f, -0.0225f), 0.0090f, 0.0065f);
        var knobAtWrist = Solid.Sphere(arm, new(0.0125f, 0.520f, -0.0185f), 0.0095f);
        flesh = Solid.Join(Solid.Join(flesh, biceps, 0.010f), triceps, 0.010f);
        flesh = Solid.Join(Solid.Join(flesh, elbow, 0.016f), edgeOfForearm, 0.010f);
        return Solid.Join(flesh, knobAtWrist, 0.010f);
    }

    readonly record struct Muscle(Vector3 From, Vector3 Belly, Vector3 To, float FromRadius, float BellyRadius, float ToRadius)
    {
        public float Distance(Vector3 p) =>
            Solid.Join(Solid.Capsule(p, From, Belly, FromRadius, BellyRadius), Solid.Capsule(p, Belly, To, BellyRadius, ToRadius), 0.004f);
    }

    /// <summary>How far outside an arm and its hand a point of the body lies, in metres. Inside it is below 0.</summary>
    public static float WithHand(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        return Solid.Join(Bare(arm), Hand.Distance(FromWrist(arm)), 0.022f);
    }

    /// <summary>A point of the arm as <see cref="Hand"/> has it.</summary>
    public static Vector3 FromWrist(Vector3 arm) => new(-arm.X, arm.Y - Hand.Wrist, arm.Z);

    /// <summary>From the open hand, as it is modelled, to the resting one.</summary>
    public static Vector3 ToRest(Vector3 p) => ToRest(p, hand => Hand.ToRest(hand));

    /// <inheritdoc cref="ToRest(Vector3)"/>
    /// <param name="handToRest">The same for points of the hand.</param>
    public static Vector3 ToRest(Vector3 p, Func<Vector3, Vector3> handToRest)
    {
        var arm = BodySide.ToArm(p);
        if (arm.Y < Hand.Wrist + 0.02f)
            return p;
        // The heel of the hand is a gradual change. A step there would turn the skin inside out.
        var open = FromWrist(arm);
        var hand = Vector3.Lerp(open, handToRest(open), SoftStep.Between(0.02f, 0.05f, open.Y));
        var rest = BodySide.FromArm(new(-hand.X, hand.Y + Hand.Wrist, hand.Z));
        return p.X < 0 ? rest with { X = -rest.X } : rest;
    }

    public static Pull Pull(Vector3 p) => Pull(p, hand => Hand.Pull(hand));

    /// <summary>The bones that move a point of the arm.</summary>
    /// <param name="ofHand">The right hand's bones that move a point of the hand.</param>
    public static Pull Pull(Vector3 p, Func<Vector3, (Bone Bone, float Strength)[]> ofHand)
    {
        var arm = BodySide.ToArm(p);
        if (arm.Y < 0.23f)
            return Joints.Torso(p, SoftStep.Between(0.10f, 0.20f, arm.Y));
        if (arm.Y > 0.555f)
            return new Pull(Array.ConvertAll(ofHand(FromWrist(arm)), b => (BodySide.BoneAt(p, b.Bone), b.Strength)));
        // The point of the elbow belongs to the forearm, and the crease on the inside is narrow.
        var inside = SoftStep.Between(-0.035f, 0.030f, arm.Z);
        var bend = SoftStep.Between(Ramp.Mix(0.266f, 0.240f, inside), Ramp.Mix(0.308f, 0.336f, inside), arm.Y);
        var wrist = SoftStep.Between(0.330f, 0.500f, arm.Y);
        var hand = SoftStep.Between(0.505f, 0.555f, arm.Y);
        return new Pull(
            (BodySide.BoneAt(p, Bone.RightUpperArm), Joints.Share(bend, JointBone.Before)),
            (BodySide.BoneAt(p, Bone.RightElbowStart), Joints.Share(bend, JointBone.Start)),
            (BodySide.BoneAt(p, Bone.RightElbow), Joints.Share(bend, JointBone.Middle)),
            (BodySide.BoneAt(p, Bone.RightElbowEnd), Joints.Share(bend, JointBone.End)),
            (BodySide.BoneAt(p, Bone.RightForearm), Joints.Share(bend, JointBone.Limb) * (1 - wrist)),
            (BodySide.BoneAt(p, Bone.RightWrist), wrist * (1 - hand)),
            (BodySide.BoneAt(p, Bone.RightHand), hand)
        );
    }
}
