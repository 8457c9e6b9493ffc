using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Tells the skinning shader where every bone of a pose is. Soft joints and cloth follow the limbs, so that shoulders, hips and shirt keep
/// their shape.
/// </summary>
static class SkinPalette
{
    // What each bone follows, by its number. It is kept here because every body needs it in every frame.
    static readonly (Bone Limb, float Share)?[] soft = [.. Enum.GetValues<Bone>().Select(Skeleton.Follows)];

    // The whole forearm shares this part of a hand's turn, or the skin above the wrist would be wrung.
    const float ForearmRollShare = 0.45f;

    // A sleeve that pointed forward by the shortest turn would leave a step to the back. Rolled this far about the arm, in radians, it
    // comes round the shoulder instead.
    const float ForwardSleeveRoll = 0.8f;

    /// <inheritdoc cref="Pose.ToPalette"/>
    public static void Fill(Pose pose, in Matrix4x4 place, Span<Vector4> rows)
    {
        Span<Quaternion> turn = stackalloc Quaternion[Skeleton.Count];
        Span<Vector3> joint = stackalloc Vector3[Skeleton.Count];
        PlaceBones(pose, turn, joint);
        var leftRoll = ForearmRollShare * Roll(Skeleton.LeftArm, pose[Bone.LeftHand]);
        var rightRoll = ForearmRollShare * Roll(Skeleton.RightArm, pose[Bone.RightHand]);
        for (var i = 0; i < Skeleton.Count; i++)
        {
            var bone = (Bone)i;
            var (limb, share) = soft[i] ?? (bone, 1);
            var shown = limb switch
            {
                Bone.LeftForearm => turn[i] * Quaternion.CreateFromAxisAngle(Skeleton.LeftArm, share * leftRoll),
                Bone.RightForearm => turn[i] * Quaternion.CreateFromAxisAngle(Skeleton.RightArm, share * rightRoll),
                _ => turn[i],
            };
            var girth = bone is Bone.LeftHip or Bone.RightHip ? SeatGirth(pose[limb]) : 1;
            var m = Pose.Carry(shown, joint[i], Skeleton.Joint(bone), girth) * place;
            rows[i * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }
    }

    static void PlaceBones(Pose pose, Span<Quaternion> turn, Span<Vector3> joint)
    {
        var seat = HeadSeat.Of(pose);
        for (var bone = Bone.Pelvis; (int)bone < Skeleton.Count; bone++)
        {
            var i = (int)bone;
            var own = soft[i] is var (limb, share)
                ? Quaternion.Slerp(
                    Quaternion.Identity,
                    OwnTurn(pose, limb),
                    bone is Bone.LeftHip or Bone.RightHip ? share * SeatFollows(pose[limb]) : share
                )
                : OwnTurn(pose, bone);
            if (Skeleton.Parent(bone) is { } parent)
            {
                turn[i] = turn[(int)parent] * own;
                joint[i] = joint[(int)parent] + Vector3.Transform(Skeleton.Joint(bone) - Skeleton.Joint(parent), turn[(int)parent]);
            }
            else
            {
                turn[i] = own;
                joint[i] = bone == Bone.Prop ? pose.PropPlace : pose.Root;
            }
            if (bone == Bone.Neck)
                joint[i] += Vector3.Transform(HeadSeat.OfNeck(seat), turn[(int)Bone.Chest]);
            else if (bone == Bone.Head)
                joint[i] += Vector3.Transform(seat - HeadSeat.OfNeck(seat), turn[(int)Bone.Chest]);
            else if (bone is Bone.LeftArmpit or Bone.RightArmpit)
                RaiseArmpit(bone, turn, joint);
        }
    }

    // A bone's turn against its parent. Bones that no pose sets follow the limb that they are a part of.
    static Quaternion OwnTurn(Pose pose, Bone bone) =>
        bone switch
        {
            Bone.LeftSleeve => Sleeve(pose, -1, Bone.LeftUpperArm),
            Bone.RightSleeve => Sleeve(pose, 1, Bone.RightUpperArm),
            Bone.LeftWrist => Untwist(Skeleton.LeftArm, pose[Bone.LeftHand]).Twist,
            Bone.RightWrist => Untwist(Skeleton.RightArm, pose[Bone.RightHand]).Twist,
            Bone.LeftLittle => Pose.Mirrored(Little(Pose.Mirrored(pose[Bone.LeftFingers]), Pose.Mirrored(pose[Bone.LeftIndex]))),
            Bone.RightLittle => Little(pose[Bone.RightFingers], pose[Bone.RightIndex]),
            Bone.LeftLittleTip => pose[Bone.LeftFingersTip],
            Bone.RightLittleTip => pose[Bone.RightFingersTip],
            Bone.LeftThumbTip => Pose.Mirrored(ThumbTip(Pose.Mirrored(pose[Bone.LeftThumb]))),
            Bone.RightThumbTip => ThumbTip(pose[Bone.RightThumb]),
            Bone.LeftTail => ShirtTail(pose[Bone.LeftThigh], pose[Bone.RightThigh]),
            Bone.RightTail => ShirtTail(pose[Bone.RightThigh], pose[Bone.LeftThigh]),
            _ => pose[bone],
        };

    // The little finger is spread from its neighbours about half as far as they are from the forefinger.
    static Quaternion Little(Quaternion fingers, Quaternion index)
    {
        var spread = Angles.Twist(fingers, Skeleton.RightPalm) - Angles.Twist(index, Skeleton.RightPalm);
        return Quaternion.CreateFromAxisAngle(Skeleton.RightPalm, 0.46f * spread) * fingers;
    }

    static Quaternion ThumbTip(Quaternion thumb)
    {
        var across = Angles.Twist(thumb, Skeleton.RightArm);
        return Quaternion.CreateFromAxisAngle(Skeleton.RightThumbHinge, across + MathF.Max(0, across - 0.28f) * 1.3f);
    }

    // A leg that goes back pushes the shirt out. When both hips are bent, it falls in, or its end would stand off behind him.
    static Quaternion ShirtTail(Quaternion thigh, Quaternion other)
    {
        var (back, behind) = (BackwardsRadians(thigh), MathF.Max(BackwardsRadians(thigh), BackwardsRadians(other)));
        return Quaternion.CreateFromAxisAngle(Vector3.UnitX, back > 0 ? 0.45f * back : MathF.Min(0, 0.35f * (behind + 0.45f)));
    }

    // Seat and groin go along with a lifted thigh. One that goes back would push the seat up under the shirt.
    static float SeatFollows(Quaternion thigh) => 1.25f - SoftStep.Between(-0.4f, 0.4f, BackwardsRadians(thigh));

    // The seat is stretched under a lifted thigh. Otherwise it would hang below it like a bag.
    static float SeatGirth(Quaternion thigh) => 1 - 0.25f * SoftStep.Between(-0.2f, -1.5f, BackwardsRadians(thigh));

    static float BackwardsRadians(Quaternion thigh)
    {
        var up = Vector3.Transform(Vector3.UnitY, thigh);
        return MathF.Atan2(up.Z, up.Y);
    }

    // A rising arm takes the armpit along, but not over the head. An arm across the chest draws it in under the shoulder, but not round to
    // the chest.
    static void RaiseArmpit(Bone armpit, Span<Quaternion> turn, Span<Vector3> joint)
    {
        var (side, arm, upperArm) =
            armpit == Bone.LeftArmpit ? (-1, Skeleton.LeftArm, Bone.LeftUpperArm) : (1, Skeleton.RightArm, Bone.RightUpperArm);
        var chest = turn[(int)Bone.Chest];
        var back = Quaternion.Inverse(chest);
        var direction = Vector3.Transform(Vector3.Transform(arm, turn[(int)upperArm]), back);
        var raised = SoftStep.Between(-0.75f, 0, direction.Y);
        var overHead = SoftStep.Between(0.2f, 1, direction.Y);
        var across = SoftStep.Between(0, -0.6f, direction.X * side);
        var shoulder = Vector3.Transform(joint[(int)upperArm] - joint[(int)armpit], back);
        var hanging = (shoulder - Skeleton.Joint(upperArm) + Skeleton.Joint(armpit)) * 0.8f;
        var under = Angles.Across(new Vector3(side * 0.5f, -1, 0), direction);
        var corner =
            (shoulder + direction * (0.3f - 0.8f * overHead) + under * (0.68f - 0.3f * overHead)) * new Vector3(0.85f, 0.85f, 0.42f);
        var place = Vector3.Lerp(hanging, corner, raised) + new Vector3(-0.1f * side, 0, 0.1f) * across;
        joint[(int)armpit] += Vector3.Transform(place, chest);

        var spread = 0.25f * raised * (1 - across);
        turn[(int)armpit] = chest * Quaternion.Slerp(Quaternion.Identity, Angles.Swing(arm, direction), spread);
    }

    // The sine follows small twists, and lets go again before an arm is turned right over.
    static Quaternion Sleeve(Pose pose, int side, Bone upperArm)
    {
        var arm = side > 0 ? Skeleton.RightArm : Skeleton.LeftArm;
        var (swing, twist) = Untwist(arm, pose[upperArm]);
        var direction = Vector3.Transform(arm, pose[upperArm - 1] * pose[upperArm]);
        var roll = float.Lerp(
            MathF.Sin(Angles.Twist(twist, arm)),
            side * ForwardSleeveRoll,
            ReachingForward(direction with { X = direction.X * side })
        );
        return swing * Quaternion.CreateFromAxisAngle(arm, roll);
    }

    // Not for an arm that hangs, points aside, is behind the body or over the head.
    static float ReachingForward(Vector3 direction) =>
        SoftStep.Between(-0.95f, -0.4f, direction.Y)
        * SoftStep.Between(0.9f, 0.3f, direction.Y)
        * SoftStep.Between(0.85f, 0.1f, direction.X)
        * SoftStep.Between(0, 0.5f, direction.Z - direction.X);

    // Splits a turn into a twist about the arm itself, followed by the shortest way to where the arm then points.
    static (Quaternion Swing, Quaternion Twist) Untwist(Vector3 arm, Quaternion turn)
    {
        var swing = Angles.Swing(arm, Vector3.Transform(arm, turn));
        return (swing, Quaternion.Inverse(swing) * turn);
    }

    static float Roll(Vector3 arm, Quaternion hand) => Angles.Twist(Untwist(arm, hand).Twist, arm);
}
