using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How a body stands at one moment. Each bone turns against its parent.</summary>
public sealed class Pose
{
    readonly Quaternion[] turns = new Quaternion[Skeleton.Count];
    Rig? arm;

    public Pose() => TurnAllToRest();

    /// <summary>The pelvis joint in the body's space, in world units.</summary>
    public Vector3 Root { get; set; } = Skeleton.Joint(Bone.Pelvis);

    /// <summary>The prop's origin in the body's space, in world units.</summary>
    public Vector3 PropPlace { get; set; }

    /// <summary>The bone's turn against its parent. Identity is the rest pose.</summary>
    public ref Quaternion this[Bone bone] => ref turns[(int)bone];

    internal void TurnAllToRest() => Array.Fill(turns, Quaternion.Identity);

    public void CopyFrom(Pose other)
    {
        Root = other.Root;
        PropPlace = other.PropPlace;
        other.turns.CopyTo(turns, 0);
    }

    /// <summary>Becomes a blend of two poses, from 0 for the first to 1 for the second. Either may be this one.</summary>
    public void Blend(Pose first, Pose second, float amount)
    {
        Root = Vector3.Lerp(first.Root, second.Root, amount);
        PropPlace = Vector3.Lerp(first.PropPlace, second.PropPlace, amount);
        for (var i = 0; i < turns.Length; i++)
            turns[i] = Quaternion.Lerp(first.turns[i], second.turns[i], amount);
    }

    /// <summary>The same blend, but the prop stays in the hands that hold it in both poses.</summary>
    public void BlendHolding(Pose first, Pose second, float amount)
    {
        var (before, after) = (first.PropInHand(), second.PropInHand());
        var (held, stillHeld) = (first.LeftHandOnProp(), second.LeftHandOnProp());
        Blend(first, second, amount);
        HoldProp(before, after, amount);
        if (held is { } from && stillHeld is { } to)
            BringLeftHand(Vector3.Lerp(from.Place, to.Place, amount), Quaternion.Slerp(from.Turn, to.Turn, amount));
    }

    /// <summary>The same blend, but trunk, arms and prop have an amount of their own. Neither pose may be this one.</summary>
    public void BlendHolding(Pose first, Pose second, float legs, float rest)
    {
        Blend(first, second, legs);
        BendTrunk(Quaternion.Slerp(first.Joint(Bone.Chest).Turn, second.Joint(Bone.Chest).Turn, rest));
        for (var bone = Bone.Neck; bone <= Bone.RightThumb; bone++)
            this[bone] = Quaternion.Lerp(first[bone], second[bone], rest);
        HoldProp(first.PropInHand(), second.PropInHand(), rest);
    }

    public void Lift(float height)
    {
        Root += new Vector3(0, height, 0);
        PropPlace += new Vector3(0, height, 0);
    }

    public Vector3 OffHandle(Bone hand)
    {
        var (palm, other) = (PalmOnProp(hand), PalmOnProp(Skeleton.Mirror(hand)));
        var held = new Vector3(0, palm.Y < other.Y ? -ArmPoser.LowerGrip : -ArmPoser.UpperGrip, 0);
        return Vector3.Transform(palm - held, this[Bone.Prop]);
    }

    public bool IsRoundBall(Bone hand) => BallGrip.Fits(this, hand);

    public void Mirror()
    {
        Root *= new Vector3(-1, 1, 1);
        PropPlace *= new Vector3(-1, 1, 1);
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
        {
            var other = Skeleton.Mirror(bone);
            if (other < bone)
                continue;
            (this[bone], this[other]) = (Mirrored(this[other]), Mirrored(this[bone]));
        }
    }

    public void Move(GroundPlace place)
    {
        var heading = place.Turn;
        Root = place.Carry(Root);
        PropPlace = place.Carry(PropPlace);
        this[Bone.Pelvis] = heading * this[Bone.Pelvis];
        this[Bone.Prop] = heading * this[Bone.Prop];
    }

    /// <summary>The matrix that moves points on this bone from the resting body to where they are now, in the body's space.</summary>
    public Matrix4x4 Carry(Bone bone)
    {
        var (turn, joint) = Joint(bone);
        return Carry(turn, joint, Skeleton.Joint(bone));
    }

    public (Quaternion Turn, Vector3 Place) Joint(Bone bone)
    {
        if (Skeleton.Parent(bone) is not { } parent)
            return (this[bone], bone == Bone.Prop ? PropPlace : Root);
        var (turn, place) = Joint(parent);
        place += Vector3.Transform(Skeleton.Joint(bone) - Skeleton.Joint(parent), turn);
        if (bone == Bone.Head)
            place += Vector3.Transform(HeadSeat.Of(this), turn * Quaternion.Inverse(this[Bone.Neck]));
        return (turn * this[bone], place);
    }

    /// <summary>
    /// Fills three rows for each bone, for the skinning shader: a row dotted with (x, y, z, 1) of a resting point gives one world
    /// coordinate.
    /// </summary>
    public void ToPalette(in Matrix4x4 place, Span<Vector4> rows) => SkinPalette.Fill(this, place, rows);

    void BendTrunk(Quaternion chest)
    {
        var turn = Quaternion.Inverse(this[Bone.Pelvis]) * chest;
        for (var bone = Bone.LowerSpine; bone <= Bone.Chest; bone++)
            this[bone] = Quaternion.Slerp(Quaternion.Identity, turn, 1 / 3f);
    }

    // The hand keeps its hold while the prop turns in it: it is the point in the palm that is blended.
    void HoldProp((Vector3 Held, Quaternion Turn) first, (Vector3 Held, Quaternion Turn) second, float amount)
    {
        var (turn, place) = Joint(Bone.RightHand);
        this[Bone.Prop] = turn * Quaternion.Slerp(first.Turn, second.Turn, amount);
        var held = Vector3.Lerp(first.Held, second.Held, amount);
        PropPlace = place + Vector3.Transform(ArmPoser.Handle(1), turn) - Vector3.Transform(held, this[Bone.Prop]);
    }

    Vector3 PalmOnProp(Bone hand)
    {
        var (turn, wrist) = Joint(hand);
        var palm = wrist + Vector3.Transform(ArmPoser.Handle(hand == Bone.RightHand ? 1 : -1), turn);
        return Vector3.Transform(palm - PropPlace, Quaternion.Inverse(this[Bone.Prop]));
    }

    (Vector3 Held, Quaternion Turn) PropInHand()
    {
        var (turn, place) = Joint(Bone.RightHand);
        var palm = place + Vector3.Transform(ArmPoser.Handle(1), turn);
        return (Vector3.Transform(palm - PropPlace, Quaternion.Inverse(this[Bone.Prop])), Quaternion.Inverse(turn) * this[Bone.Prop]);
    }

    // The left hand as the prop sees it; null if it isn't on the handle.
    (Vector3 Place, Quaternion Turn)? LeftHandOnProp()
    {
        const float handle = 3;
        const float near = 0.5f;
        var (turn, wrist) = Joint(Bone.LeftHand);
        var back = Quaternion.Inverse(this[Bone.Prop]);
        var palm = Vector3.Transform(wrist + Vector3.Transform(ArmPoser.Handle(-1), turn) - PropPlace, back);
        return Vector3.Distance(palm, new Vector3(0, Math.Clamp(palm.Y, -handle, 0), 0)) < near
            ? (Vector3.Transform(wrist - PropPlace, back), back * turn)
            : null;
    }

    void BringLeftHand(Vector3 place, Quaternion turn)
    {
        const Bone shoulder = Bone.LeftUpperArm;
        arm ??= new Rig();
        arm.Turn(shoulder - 1) = Joint(shoulder - 1).Turn;
        (arm.Turn(shoulder), arm.Place(shoulder)) = Joint(shoulder);
        Limb.LeftArm.Reach(arm, PropPlace + Vector3.Transform(place, this[Bone.Prop]), Limb.LeftArm.HingeDirection(arm));
        arm.Turn(Bone.LeftHand) = this[Bone.Prop] * turn;
        arm.Write(this, shoulder, Bone.LeftHand);
    }

    internal static Matrix4x4 Carry(Quaternion turn, Vector3 joint, Vector3 rest, float girth = 1)
    {
        var carry = Matrix4x4.CreateFromQuaternion(turn) * girth;
        carry.Translation = joint - Vector3.Transform(rest, turn) * girth;
        carry.M44 = 1;
        return carry;
    }

    internal static Quaternion Mirrored(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
}
