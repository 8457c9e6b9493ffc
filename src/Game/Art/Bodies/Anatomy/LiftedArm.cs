using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>The body under the cloth while the right arm is away from it. It fills out a shoulder that would otherwise look thin.</summary>
sealed class LiftedArm
{
    // Where the shoulder is at rest: its ridge beside the neck, and its top over the joint.
    static readonly Vector3 nearNeck = new(0.120f, 1.467f, -0.040f);
    static readonly Vector3 top = new(0.192f, 1.433f, -0.012f);

    readonly Matrix4x4 toRest;
    readonly Vector3 ridge;
    readonly Vector3 joint;

    // From 0 for a hanging arm to 1 for one that points aside or higher, and how much of the body the cloth then follows.
    readonly float lifted;
    readonly float fill;

    public LiftedArm(Pose pose)
    {
        var shoulder = InMetres(pose.Carry(Bone.RightClavicle));
        var arm = InMetres(pose.Carry(Bone.RightUpperArm));
        Matrix4x4.Invert(arm, out toRest);
        ridge = Vector3.Lerp(nearNeck, Vector3.Transform(nearNeck, shoulder), 0.7f);
        joint = Vector3.Transform(top, shoulder);
        // A hanging arm lies against the trunk. When it points over the head, the cloth spans the armpit.
        var height = Vector3.TransformNormal(Skeleton.RightArm, arm).Y;
        lifted = SoftStep.Between(-0.45f, 0.2f, height);
        fill = lifted * Ramp.Mix(0.5f, 0.25f, SoftStep.Between(0.3f, 0.9f, height));
    }

    /// <summary>Moves a point of the cloth, and the direction in which it faces, towards the body under it.</summary>
    public (Vector3 Point, Vector3 Facing) Fill(Vector3 cloth, Vector3 facing)
    {
        if (fill <= 0)
            return (cloth, facing);
        var filled = Vector3.Lerp(cloth, Solid.Nearest(Distance, cloth, 0.004f), fill);
        return (filled, Vector3.Normalize(Vector3.Lerp(facing, Solid.Normal(Distance, filled, 0.015f), lifted)));
    }

    float Distance(Vector3 p)
    {
        var shoulder = Solid.Join(
            Solid.Capsule(p, new(0.030f, 1.505f, -0.028f), joint, 0.043f, 0.054f),
            Solid.Capsule(p, new(0, 1.540f, -0.050f), ridge, 0.054f, 0.049f),
            0.020f
        );
        var arm = BodySide.ToArm(Vector3.Transform(p, toRest));
        var deltoid = Solid.Capsule(arm, new(0.010f, 0, 0), new(0.010f, 0.070f, 0), 0.050f, 0.054f);
        return Solid.Join(
            Solid.Join(Shirt.Chest(p), shoulder, 0.030f),
            Solid.Join(Shirt.Sleeve.Distance(arm.Y, arm.X, arm.Z), deltoid, 0.020f),
            0.080f
        );
    }

    static Matrix4x4 InMetres(Matrix4x4 carry)
    {
        carry.Translation /= Skeleton.Metre;
        return carry;
    }
}
