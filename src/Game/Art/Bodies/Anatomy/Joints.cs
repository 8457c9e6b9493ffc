using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// Which bones move skin and cloth. Every large joint hands over in two steps, by way of its soft joint, so that raised
/// arms and deep crouches keep their girth.
/// </summary>
static class Joints
{
    /// <summary>Shirts, coats and what lies on them: spine, shoulders, and the hips under the hem.</summary>
    public static Pull Torso(Vector3 p) => Torso(p, 0);

    /// <param name="p">A point of the resting body.</param>
    /// <param name="bare">How far a point on the upper arm is twisted with it, as skin is and a wide sleeve is not.</param>
    public static Pull Torso(Vector3 p, float bare)
    {
        var folded = BodySide.Fold(p);
        var arm = BodySide.ToArm(p);
        var lower = Ramp.Ease(1.02f, 1.12f, p.Y);
        var upper = Ramp.Ease(1.14f, 1.24f, p.Y);
        var chest = Ramp.Ease(1.26f, 1.36f, p.Y);

        // The ball of the shoulder goes with the arm, the armpit stays with the ribs, and the sleeve stretches between them.
        var seam = 0.185f + 0.040f * Ramp.Ease(0.03f, -0.055f, arm.X);
        var limb = Ramp.Ease(-0.065f, 0.065f, folded.X - seam) * Ramp.Ease(-0.12f, -0.075f, arm.X);
        // The cuff does not stretch.
        limb = MathF.Max(limb, Ramp.Ease(0.09f, 0.16f, arm.Y) * Ramp.Ease(-0.085f, -0.066f, arm.X));

        // Under the arm cloth is pulled straight, not round the joint: there the soft joint has no say.
        var softArm = TwoSteps(limb).Soft * Ramp.Ease(-0.060f, 0.010f, arm.X);
        var hardArm = limb - softArm / 2;
        var rest = 1 - hardArm - softArm;
        var clavicle = rest * Ramp.Ease(0.04f, 0.16f, folded.X) * Ramp.Ease(1.26f, 1.45f, p.Y);
        rest -= clavicle;

        // At the back the cloth hangs free of the thighs, or each would pull its half of the hem down by itself.
        var free = Ramp.Ease(0.02f, -0.08f, p.Z);
        var hip = HipBend(p) * (1 - 0.45f * free);
        var (softHip, thigh) = TwoSteps(hip);
        var right = Ramp.Mix(RightShare(p), Ramp.Ease(-0.12f, 0.12f, p.X), free);
        var spine = rest * lower * (1 - hip);
        var low = rest * (1 - lower * (1 - hip));
        return new Pull(
            (Bone.Pelvis, low * (1 - hip)),
            (Bone.RightHip, low * softHip * right),
            (Bone.LeftHip, low * softHip * (1 - right)),
            (Bone.RightThigh, low * thigh * right),
            (Bone.LeftThigh, low * thigh * (1 - right)),
            (Bone.LowerSpine, spine * (1 - upper)),
            (Bone.UpperSpine, spine * upper * (1 - chest)),
            (Bone.Chest, spine * chest),
            (BodySide.Of(p, Bone.RightClavicle), clavicle),
            (BodySide.Of(p, Bone.RightShoulder), softArm),
            (BodySide.Of(p, Bone.RightSleeve), hardArm * (1 - bare)),
            (BodySide.Of(p, Bone.RightUpperArm), hardArm * bare)
        );
    }

    public static Pull Leg(Vector3 p)
    {
        var hip = HipBend(p);
        var (softHip, thigh) = TwoSteps(hip);
        var (softKnee, shin) = TwoSteps(Ramp.Ease(0.585f, 0.425f, p.Y));
        var right = RightShare(p);
        thigh *= 1 - softKnee - shin;
        return new Pull(
            (Bone.Pelvis, 1 - hip),
            (Bone.RightHip, softHip * right),
            (Bone.LeftHip, softHip * (1 - right)),
            (Bone.RightThigh, thigh * right),
            (Bone.LeftThigh, thigh * (1 - right)),
            (BodySide.Of(p, Bone.RightKnee), softKnee),
            (BodySide.Of(p, Bone.RightShin), shin)
        );
    }

    public static Pull Foot(Vector3 p)
    {
        var toes = Ramp.Ease(0.095f, 0.145f, p.Z);
        var ankle = Ramp.Ease(0.075f, 0.10f, p.Y) * 0.5f;
        return new Pull(
            (BodySide.Of(p, Bone.RightFoot), (1 - toes) * (1 - ankle)),
            (BodySide.Of(p, Bone.RightShin), (1 - toes) * ankle),
            (BodySide.Of(p, Bone.RightToes), toes)
        );
    }

    /// <summary>A bend from 0 to 1, shared between the soft joint in the middle and the limb beyond it.</summary>
    public static (float Soft, float Limb) TwoSteps(float bend) => bend < 0.5f ? (bend * 2, 0) : (2 - bend * 2, bend * 2 - 1);

    // The crease of the groin runs higher at the front than at the seat. Shirt and trousers share it, or one would poke through.
    static float HipBend(Vector3 p) => Ramp.Ease(1.005f, 0.855f, p.Y + p.Z * 0.25f);

    // Between the legs both thighs pull, over a narrower strip the further down.
    static float RightShare(Vector3 p)
    {
        var strip = Ramp.Mix(0.05f, 0.012f, Ramp.Ease(0.9f, 0.8f, p.Y));
        return Ramp.Ease(-strip, strip, p.X);
    }
}
