/*
 * Works out a pose in the body's space, where a limb can be placed directly. Read turns the pose's
 * turns against their parents into turns against the body, callers change them through the
 * references, and Write turns them back. Changing one bone leaves its children where they were
 * until they are hung again, parents first.
 */
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Where every joint is and how every bone is turned, in the body's space, while a pose is worked out.</summary>
sealed class Rig
{
    readonly Quaternion[] turns = new Quaternion[Skeleton.Count];
    readonly Vector3[] places = new Vector3[Skeleton.Count];

    public ref Quaternion Turn(Bone bone) => ref turns[(int)bone];

    public ref Vector3 Place(Bone bone) => ref places[(int)bone];

    public Vector3 Carry(Bone bone, Vector3 rest) => Place(bone) + Vector3.Transform(rest - Skeleton.Joint(bone), Turn(bone));

    /// <summary>Puts a bone's joint where its parent carries it, and turns the bone.</summary>
    public void Hang(Bone bone, Quaternion turn)
    {
        HangStraight(bone, turn);
        // The head's seat depends on its turn against the chest, so the chest must be up to date.
        if (bone == Bone.Head)
            Sink(HeadSeat.Of(Quaternion.Inverse(Turn(Bone.Chest)) * turn));
    }

    public void Read(Pose pose)
    {
        // Each parent must be numbered before its children, as its turn and place are used here.
        // Bones after Prop are not filled.
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
        {
            if (Skeleton.Parent(bone) is { } parent)
                HangStraight(bone, Turn(parent) * pose[bone]);
            else
            {
                Place(bone) = bone == Bone.Prop ? pose.PropPlace : pose.Root;
                Turn(bone) = pose[bone];
            }
            if (bone == Bone.Head)
                Sink(HeadSeat.Of(pose));
        }
    }

    public void Write(Pose pose, Bone first, Bone last)
    {
        // Only turns go back, measured against the parent's turn in the rig; changed places are
        // not stored.
        for (var bone = first; bone <= last; bone++)
        {
            pose[bone] = Skeleton.Parent(bone) is { } parent
                ? Quaternion.Normalize(Quaternion.Inverse(Turn(parent)) * Turn(bone))
                : Turn(bone);
        }
    }

    void HangStraight(Bone bone, Quaternion turn)
    {
        Place(bone) = Carry(Skeleton.Parent(bone)!.Value, Skeleton.Joint(bone));
        Turn(bone) = turn;
    }

    void Sink(Vector3 seat) => Place(Bone.Head) += Vector3.Transform(seat, Turn(Bone.Chest));
}
