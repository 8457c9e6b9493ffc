using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The five bones that share the skin of a large joint: the one before it, three soft ones in its bend, and the limb.</summary>
enum JointBone
{
    Before,
    Start,
    Middle,
    End,
    Limb,
}

/// <summary>
/// The bones that move skin and cloth. At large joints the soft joints take over step by step, so that bent limbs keep their girth.
/// </summary>
static class Joints
{
    /// <summary>The bones that move wide cloth on trunk and upper arms.</summary>
    public static Pull Torso(Vector3 p) => Torso(p, 0);

    /// <summary>The same for any cloth, and for skin.</summary>
    /// <param name="bare">How much a point on the upper arm is twisted with it. Skin is, and a wide sleeve isn't.</param>
    /// <param name="isCoat">Whether it is so long that the thighs would come through a front that hung freely between them.</param>
    public static Pull Torso(Vector3 p, float bare, bool isCoat = false)
    {
        var fromShoulder = BodySide.FromShoulder(p);
        var arm = BodySide.ToArm(p);
        // Each part of the spine begins before the last one ends. Otherwise, a twist would wring the cloth in three places.
        var lower = SoftStep.Between(0.99f, 1.13f, p.Y);
        var upper = SoftStep.Between(1.10f, 1.25f, p.Y);
        var chest = SoftStep.Between(1.22f, 1.38f, p.Y);

        // The top of the shoulder moves with the arm. Below it, cloth gives way on both sides of the armpit.
        var under = SoftStep.Between(0.03f, -0.055f, arm.X);
        var behind = Behind(fromShoulder);
        var limb = Ramp.Mix(SoftStep.Between(-0.135f, 0.170f, fromShoulder.X - 0.007f), UnderArm(fromShoulder), under);
        // The end of a short sleeve is a ring around the arm.
        limb = Ramp.Mix(limb, 1, SoftStep.Between(0.085f, 0.160f, arm.Y) * SoftStep.Between(-0.110f, -0.080f, arm.X));

        // Over the shoulder, cloth goes round the joint. Under the arm, it is pulled straight.
        var round = SoftStep.Between(-0.060f, 0.010f, arm.X);
        var armItself = Ramp.Mix(limb, Share(limb, JointBone.Limb), round);
        var remaining = Ramp.Mix(1 - limb, Share(limb, JointBone.Before), round);
        var armpit = remaining * Armpit(fromShoulder);
        remaining -= armpit;
        var neck = remaining * AtNeck(p);
        remaining -= neck;
        // A shoulder that comes forward slides over the ribs. If the back turned with it, a hump would stand off behind the sleeve.
        var clavicle =
            remaining
            * SoftStep.Between(-0.138f, -0.018f, fromShoulder.X)
            * SoftStep.Between(-0.175f, 0.015f, fromShoulder.Y)
            * (1 - 0.7f * behind * SoftStep.Between(0.03f, -0.05f, fromShoulder.Y));
        remaining -= clavicle;

        // At the back, the cloth hangs from the belt. Otherwise, each thigh would pull its half of the hem up and down.
        var free = SoftStep.Between(0.07f, -0.12f, p.Z);
        // In front, the middle hangs between the thighs. That of a coat is stretched over both, as the back always is.
        var hip = HipBend(p) * (isCoat ? 1 : 1 - 0.5f * Ramp.Hill(p.X, 0.075f) * (1 - free));
        var right = Ramp.Mix(RightShare(p), SoftStep.Between(-0.12f, 0.12f, p.X), isCoat ? 1 : free);
        // Both soft hips and both thighs would be more bones than can move one point.
        var (softHip, thigh) = isCoat ? (0, hip * (1 - free)) : TwoSteps(hip * (1 - free));
        var spine = remaining * lower * (1 - hip);
        var low = remaining - spine;
        return new Pull(
            (Bone.Pelvis, low * (1 - hip)),
            (Bone.RightTail, low * hip * free * right),
            (Bone.LeftTail, low * hip * free * (1 - right)),
            (Bone.RightHip, low * softHip * right),
            (Bone.LeftHip, low * softHip * (1 - right)),
            (Bone.RightThigh, low * thigh * right),
            (Bone.LeftThigh, low * thigh * (1 - right)),
            (Bone.LowerSpine, spine * (1 - upper)),
            (Bone.UpperSpine, spine * upper * (1 - chest)),
            (Bone.Chest, spine * chest),
            (Bone.Neck, neck),
            (BodySide.BoneAt(p, Bone.RightClavicle), clavicle),
            (BodySide.BoneAt(p, Bone.RightArmpit), armpit),
            (BodySide.BoneAt(p, Bone.RightShoulderStart), Share(limb, JointBone.Start) * round),
            (BodySide.BoneAt(p, Bone.RightShoulder), Share(limb, JointBone.Middle) * round),
            (BodySide.BoneAt(p, Bone.RightShoulderEnd), Share(limb, JointBone.End) * round),
            (BodySide.BoneAt(p, Bone.RightSleeve), armItself * (1 - bare)),
            (BodySide.BoneAt(p, Bone.RightUpperArm), armItself * bare)
        );
    }

    static float Behind(Vector3 p) => SoftStep.Between(0, -0.060f, p.Z);

    /// <summary>
    /// How much cloth below the shoulder moves with the arm. Chest and back share over a longer way, because an arm that swings across
    /// pulls most there.
    /// </summary>
    static float UnderArm(Vector3 p)
    {
        var outwards = 2.75f * (p.X - 0.018f) + p.Y + 0.120f;
        var aside = SoftStep.Between(0.03f, 0.09f, MathF.Abs(p.Z));
        return p.Z > 0
            ? SoftStep.Between(0.012f - 0.070f * aside, 0.052f + 0.050f * aside, outwards)
            : SoftStep.Between(0.012f - 0.110f * aside, 0.052f + 0.130f * aside, outwards);
    }

    /// <summary>
    /// How much a collar and the cloth under it move with the neck. Otherwise they would cover the chin of a man who looks over his
    /// shoulder.
    /// </summary>
    static float AtNeck(Vector3 p) =>
        p.Y < 1.40f
            ? 0
            : SoftStep.Between(1.40f, 1.46f, p.Y)
                * SoftStep.Between(0.075f, 0.010f, p.Z)
                * SoftStep.Between(0.090f, 0.025f, Neckline.Outside(p))
                * Ramp.Mix(0.15f, 1, SoftStep.Between(-0.095f, -0.020f, p.Z));

    static float Armpit(Vector3 p) =>
        SoftStep.Between(-0.335f, -0.125f, p.Y)
        * SoftStep.Between(-0.040f + 0.060f * Behind(p), -0.100f - 0.030f * Behind(p), p.Y)
        * SoftStep.Between(-0.078f, 0.002f, p.X)
        * SoftStep.Between(0.13f, 0.04f, MathF.Abs(p.Z));

    /// <summary>The bones that move trousers and pads.</summary>
    public static Pull Leg(Vector3 p)
    {
        // The seat stretches far down a thigh that comes forward, and hardly moves with one that goes back.
        var seat = 0.5f * (SoftStep.Between(1.03f, 0.93f, p.Y) + SoftStep.Between(0.870f, 0.740f, p.Y));
        var hip = Ramp.Mix(HipBend(p), seat, SoftStep.Between(-0.020f, -0.095f, p.Z));
        var (softHip, thigh) = TwoSteps(hip);
        var knee = SoftStep.Between(0.585f, 0.425f, p.Y);
        var right = RightShare(p);
        thigh *= Share(knee, JointBone.Before);
        return new Pull(
            (Bone.Pelvis, 1 - hip),
            (Bone.RightHip, softHip * right),
            (Bone.LeftHip, softHip * (1 - right)),
            (Bone.RightThigh, thigh * right),
            (Bone.LeftThigh, thigh * (1 - right)),
            (BodySide.BoneAt(p, Bone.RightKneeStart), Share(knee, JointBone.Start)),
            (BodySide.BoneAt(p, Bone.RightKnee), Share(knee, JointBone.Middle)),
            (BodySide.BoneAt(p, Bone.RightKneeEnd), Share(knee, JointBone.End)),
            (BodySide.BoneAt(p, Bone.RightShin), Share(knee, JointBone.Limb))
        );
    }

    /// <summary>The bones that move a shoe.</summary>
    public static Pull Foot(Vector3 p)
    {
        var toes = SoftStep.Between(0.040f, 0.155f, p.Z);
        var ankle = SoftStep.Between(0.075f, 0.10f, p.Y) * 0.5f;
        return new Pull(
            (BodySide.BoneAt(p, Bone.RightFoot), (1 - toes) * (1 - ankle)),
            (BodySide.BoneAt(p, Bone.RightShin), (1 - toes) * ankle),
            (BodySide.BoneAt(p, Bone.RightToes), toes)
        );
    }

    /// <summary>How strongly one of the bones of a joint moves the skin.</summary>
    /// <param name="bend">Where on the bend the skin lies, from 0 before the joint to 1 on the limb.</param>
    public static float Share(float bend, JointBone bone) => MathF.Max(0, 1 - MathF.Abs(bend * 4 - (int)bone));

    /// <summary>Divides a bend, from 0 to 1, between the soft joint in the middle and the limb beyond it.</summary>
    static (float Soft, float Limb) TwoSteps(float bend) => bend < 0.5f ? (bend * 2, 0) : (2 - bend * 2, bend * 2 - 1);

    // The crease of the groin runs higher at the front. Shirt and trousers share it, or one would poke through the other.
    static float HipBend(Vector3 p) => SoftStep.Between(1.005f, 0.855f, p.Y + p.Z * 0.25f);

    // Between the legs, both thighs pull. The strip in which they do gets narrower further down.
    static float RightShare(Vector3 p)
    {
        var strip = Ramp.Mix(0.05f, 0.012f, SoftStep.Between(0.9f, 0.8f, p.Y));
        return SoftStep.Between(-strip, strip, p.X);
    }
}
