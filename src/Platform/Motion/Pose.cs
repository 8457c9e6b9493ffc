using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How a body stands at one moment: where its pelvis is, how each bone turns against its parent, and where the prop is.</summary>
public sealed class Pose
{
    // By the number of the bone. Every body asks in every frame.
    static readonly (Bone Limb, float Share)?[] soft = [.. Enum.GetValues<Bone>().Select(Skeleton.Follows)];

    // How much of a hand's turn about the arm the whole forearm shares. If all of it came at the wrist, the skin above would be wrung out.
    const float ForearmRoll = 0.45f;

    // The shortest way of an arm to the front leads down through the ribs, and would leave a step between sleeve and back. Rolled so far
    // about the arm, the sleeve comes round the shoulder instead.
    const float SleeveRoll = 0.8f;

    readonly Quaternion[] turns = new Quaternion[Skeleton.Count];
    Rig? arm;

    public Pose() => TurnAllToRest();

    /// <summary>The pelvis joint in the body's space, in world units.</summary>
    public Vector3 Root { get; set; } = Skeleton.Joint(Bone.Pelvis);

    /// <summary>The prop's origin in the body's space, in world units.</summary>
    public Vector3 PropPlace { get; set; }

    /// <summary>The bone's turn against its parent. None is rest.</summary>
    public ref Quaternion this[Bone bone] => ref turns[(int)bone];

    internal void TurnAllToRest() => Array.Fill(turns, Quaternion.Identity);

    public void CopyFrom(Pose other)
    {
        Root = other.Root;
        PropPlace = other.PropPlace;
        other.turns.CopyTo(turns, 0);
    }

    /// <summary>Becomes the mix of two poses; either may be this one. 0 is all of the first, 1 all of the second.</summary>
    public void Blend(Pose first, Pose second, float amount)
    {
        Root = Vector3.Lerp(first.Root, second.Root, amount);
        PropPlace = Vector3.Lerp(first.PropPlace, second.PropPlace, amount);
        for (var i = 0; i < turns.Length; i++)
            turns[i] = Quaternion.Lerp(first.turns[i], second.turns[i], amount);
    }

    /// <summary>
    /// The same mix, with the prop kept in the right hand instead of drifting straight from its one place to the other, and the left hand on
    /// it if it holds it in both poses.
    /// </summary>
    public void BlendHolding(Pose first, Pose second, float amount)
    {
        var (before, after) = (first.PropInHand(), second.PropInHand());
        var (held, stillHeld) = (first.LeftHandOnProp(), second.LeftHandOnProp());
        Blend(first, second, amount);
        HoldProp(before, after, amount);
        if (held is { } from && stillHeld is { } to)
            BringLeftHand(Vector3.Lerp(from.Place, to.Place, amount), Quaternion.Slerp(from.Turn, to.Turn, amount));
    }

    /// <summary>
    /// The same mix, but trunk, arms and prop have a mix of their own: a batsman leans into his run and takes the bat down while his feet
    /// still push off. Neither pose may be this one.
    /// </summary>
    public void BlendHolding(Pose first, Pose second, float legs, float rest)
    {
        Blend(first, second, legs);
        BendTrunk(Quaternion.Slerp(first.Joint(Bone.Chest).Turn, second.Joint(Bone.Chest).Turn, rest));
        for (var bone = Bone.Neck; bone <= Bone.RightThumb; bone++)
            this[bone] = Quaternion.Lerp(first[bone], second[bone], rest);
        HoldProp(first.PropInHand(), second.PropInHand(), rest);
    }

    /// <summary>Raises the whole body with what it holds.</summary>
    public void Lift(float height)
    {
        Root += new Vector3(0, height, 0);
        PropPlace += new Vector3(0, height, 0);
    }

    /// <summary>How far a hand is off its place on a handle that both hold.</summary>
    public Vector3 OffHandle(Bone hand)
    {
        var (palm, other) = (PalmOnProp(hand), PalmOnProp(Skeleton.Mirror(hand)));
        var held = new Vector3(0, palm.Y < other.Y ? -ArmPoser.LowerGrip : -ArmPoser.UpperGrip, 0);
        return Vector3.Transform(palm - held, this[Bone.Prop]);
    }

    /// <summary>Whether the fingers of a hand are closed as far as round a ball.</summary>
    public bool IsRoundBall(Bone hand) => BallGrip.Fits(this, hand);

    /// <summary>Swaps left and right: a right-hander's pose becomes a left-hander's.</summary>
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

    /// <summary>Puts the body elsewhere and turns it.</summary>
    public void Move(GroundPlace place)
    {
        var heading = place.Turn;
        Root = place.Carry(Root);
        PropPlace = place.Carry(PropPlace);
        this[Bone.Pelvis] = heading * this[Bone.Pelvis];
        this[Bone.Prop] = heading * this[Bone.Prop];
    }

    /// <summary>Carries points of the resting body that hang on this bone to where they are now, in the body's space.</summary>
    public Matrix4x4 Carry(Bone bone)
    {
        var (turn, joint) = Joint(bone);
        return Carry(turn, joint, Skeleton.Joint(bone));
    }

    /// <summary>The bone's turn and the place of its joint in the body's space.</summary>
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
    /// Fills three rows a bone for the skinning shader. A row dotted with (x, y, z, 1) of a resting point gives a world
    /// coordinate. The place may turn, scale and mirror the body.
    /// </summary>
    public void ToPalette(in Matrix4x4 place, Span<Vector4> rows)
    {
        Span<Quaternion> turn = stackalloc Quaternion[Skeleton.Count];
        Span<Vector3> joint = stackalloc Vector3[Skeleton.Count];
        var leftRoll = ForearmRoll * Roll(Skeleton.LeftArm, this[Bone.LeftHand]);
        var rightRoll = ForearmRoll * Roll(Skeleton.RightArm, this[Bone.RightHand]);
        var leftSleeve = Sleeve(-1, Bone.LeftUpperArm);
        var rightSleeve = Sleeve(1, Bone.RightUpperArm);
        var seat = HeadSeat.Of(this);
        for (var i = 0; i < Skeleton.Count; i++)
        {
            var bone = (Bone)i;
            var rest = Skeleton.Joint(bone);
            var own = soft[i] is var (limb, share)
                ? Quaternion.Slerp(
                    Quaternion.Identity,
                    Own(limb),
                    bone is Bone.LeftHip or Bone.RightHip ? share * Follow(this[limb]) : share
                )
                : Own(bone);
            if (Skeleton.Parent(bone) is { } parent)
            {
                turn[i] = turn[(int)parent] * own;
                joint[i] = joint[(int)parent] + Vector3.Transform(rest - Skeleton.Joint(parent), turn[(int)parent]);
            }
            else
            {
                turn[i] = own;
                joint[i] = bone == Bone.Prop ? PropPlace : Root;
            }
            if (bone == Bone.Neck)
                joint[i] += Vector3.Transform(HeadSeat.OfNeck(seat), turn[(int)Bone.Chest]);
            else if (bone == Bone.Head)
                joint[i] += Vector3.Transform(seat - HeadSeat.OfNeck(seat), turn[(int)Bone.Chest]);
            else if (bone is Bone.LeftArmpit or Bone.RightArmpit)
                RaiseArmpit(bone, turn, joint);
            var (of, part) = soft[i] ?? (bone, 1);
            var shown = of switch
            {
                Bone.LeftForearm => turn[i] * Quaternion.CreateFromAxisAngle(Skeleton.LeftArm, part * leftRoll),
                Bone.RightForearm => turn[i] * Quaternion.CreateFromAxisAngle(Skeleton.RightArm, part * rightRoll),
                _ => turn[i],
            };
            var girth = bone is Bone.LeftHip or Bone.RightHip ? SeatGirth(this[of]) : 1;
            var m = Carry(shown, joint[i], rest, girth) * place;
            rows[i * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }

        Quaternion Own(Bone bone) =>
            bone switch
            {
                Bone.LeftSleeve => leftSleeve,
                Bone.RightSleeve => rightSleeve,
                _ => OwnTurn(bone),
            };
    }

    // Against its parent. What no pose sets follows the arm that it is a part of.
    Quaternion OwnTurn(Bone bone) =>
        bone switch
        {
            Bone.LeftWrist => Untwist(Skeleton.LeftArm, this[Bone.LeftHand]).Twist,
            Bone.RightWrist => Untwist(Skeleton.RightArm, this[Bone.RightHand]).Twist,
            Bone.LeftLittle => Mirrored(Little(Mirrored(this[Bone.LeftFingers]), Mirrored(this[Bone.LeftIndex]))),
            Bone.RightLittle => Little(this[Bone.RightFingers], this[Bone.RightIndex]),
            Bone.LeftLittleTip => this[Bone.LeftFingersTip],
            Bone.RightLittleTip => this[Bone.RightFingersTip],
            Bone.LeftThumbTip => Mirrored(ThumbTip(Mirrored(this[Bone.LeftThumb]))),
            Bone.RightThumbTip => ThumbTip(this[Bone.RightThumb]),
            Bone.LeftTail => Pushed(this[Bone.LeftThigh], this[Bone.RightThigh]),
            Bone.RightTail => Pushed(this[Bone.RightThigh], this[Bone.LeftThigh]),
            _ => this[bone],
        };

    // The little finger of the right hand is spread off its neighbours about half as far as they are off the forefinger.
    static Quaternion Little(Quaternion fingers, Quaternion index)
    {
        var spread = Angles.Twist(fingers, Skeleton.RightPalm) - Angles.Twist(index, Skeleton.RightPalm);
        return Quaternion.CreateFromAxisAngle(Skeleton.RightPalm, 0.46f * spread) * fingers;
    }

    // A thumb that goes far across the palm closes over the fingers of a fist.
    static Quaternion ThumbTip(Quaternion thumb)
    {
        var across = Angles.Twist(thumb, Skeleton.RightArm);
        return Quaternion.CreateFromAxisAngle(Skeleton.RightThumbHinge, across + MathF.Max(0, across - 0.28f) * 1.3f);
    }

    // A leg that goes back pushes the shirt out. Where he sits into both hips there is room under it, and it falls in: else its end would
    // stand off behind him. Over one lifted thigh alone it hangs on from the belt, or its end would be torn into two.
    static Quaternion Pushed(Quaternion thigh, Quaternion other)
    {
        var (back, behind) = (Back(thigh), MathF.Max(Back(thigh), Back(other)));
        return Quaternion.CreateFromAxisAngle(Vector3.UnitX, back > 0 ? 0.45f * back : MathF.Min(0, 0.35f * (behind + 0.45f)));
    }

    // Seat and groin go along with a thigh that is lifted. One that goes back would push the seat up under the shirt.
    static float Follow(Quaternion thigh) => 1.25f - Angles.Smooth(-0.4f, 0.4f, Back(thigh));

    // Under a lifted thigh the seat is stretched, or it would hang below it like a bag.
    static float SeatGirth(Quaternion thigh) => 1 - 0.25f * Angles.Smooth(-0.2f, -1.5f, Back(thigh));

    // How far a leg has gone back; below zero, it is lifted.
    static float Back(Quaternion thigh)
    {
        var up = Vector3.Transform(Vector3.UnitY, thigh);
        return MathF.Atan2(up.Z, up.Y);
    }

    // The armpit is the corner between trunk and arm. A rising arm takes it along, to where its underside leaves the shoulder; over the
    // head the arm stands free of it, and it stays at the shoulder's height. A hanging arm only takes it along with its shoulder.
    // An arm across the chest draws it in under the shoulder, but not round to the chest, or it would hang there in a strand.
    static void RaiseArmpit(Bone armpit, Span<Quaternion> turn, Span<Vector3> joint)
    {
        var (side, arm, upperArm) =
            armpit == Bone.LeftArmpit ? (-1, Skeleton.LeftArm, Bone.LeftUpperArm) : (1, Skeleton.RightArm, Bone.RightUpperArm);
        var chest = turn[(int)Bone.Chest];
        var back = Quaternion.Inverse(chest);
        var way = Vector3.Transform(Vector3.Transform(arm, turn[(int)upperArm]), back);
        var raised = Angles.Smooth(-0.75f, 0, way.Y);
        var overHead = Angles.Smooth(0.2f, 1, way.Y);
        var across = Angles.Smooth(0, -0.6f, way.X * side);
        var shoulder = Vector3.Transform(joint[(int)upperArm] - joint[(int)armpit], back);
        var hanging = (shoulder - Skeleton.Joint(upperArm) + Skeleton.Joint(armpit)) * 0.8f;
        var under = Angles.Across(new Vector3(side * 0.5f, -1, 0), way);
        var corner = (shoulder + way * (0.3f - 0.8f * overHead) + under * (0.68f - 0.3f * overHead)) * new Vector3(0.85f, 0.85f, 0.42f);
        var place = Vector3.Lerp(hanging, corner, raised) + new Vector3(-0.1f * side, 0, 0.1f) * across;
        joint[(int)armpit] += Vector3.Transform(place, chest);

        // The flank spreads as its muscle does.
        var spread = 0.25f * raised * (1 - across);
        turn[(int)armpit] = chest * Quaternion.Slerp(Quaternion.Identity, Angles.Swing(arm, way), spread);
    }

    // The sine follows small twists, and has let go again before an arm is turned right over. An arm that reaches forward takes its sleeve
    // round with it.
    Quaternion Sleeve(int side, Bone upperArm)
    {
        var arm = side > 0 ? Skeleton.RightArm : Skeleton.LeftArm;
        var (swing, twist) = Untwist(arm, this[upperArm]);
        var way = Vector3.Transform(arm, this[upperArm - 1] * this[upperArm]);
        var roll = float.Lerp(MathF.Sin(Angles.Twist(twist, arm)), side * SleeveRoll, ReachingForward(way with { X = way.X * side }));
        return swing * Quaternion.CreateFromAxisAngle(arm, roll);
    }

    // Not an arm that hangs, lies aside, is behind the body or over the head.
    static float ReachingForward(Vector3 way) =>
        Angles.Smooth(-0.95f, -0.4f, way.Y)
        * Angles.Smooth(0.9f, 0.3f, way.Y)
        * Angles.Smooth(0.85f, 0.1f, way.X)
        * Angles.Smooth(0, 0.5f, way.Z - way.X);

    // A turn as the shortest way to where the arm points then, after a turn about the arm itself.
    static (Quaternion Swing, Quaternion Twist) Untwist(Vector3 arm, Quaternion turn)
    {
        var swing = Angles.Swing(arm, Vector3.Transform(arm, turn));
        return (swing, Quaternion.Inverse(swing) * turn);
    }

    static float Roll(Vector3 arm, Quaternion hand) => Angles.Twist(Untwist(arm, hand).Twist, arm);

    // Turns the chest to where it shall look, and each part of the spine by its share.
    void BendTrunk(Quaternion chest)
    {
        var turn = Quaternion.Inverse(this[Bone.Pelvis]) * chest;
        for (var bone = Bone.LowerSpine; bone <= Bone.Chest; bone++)
            this[bone] = Quaternion.Slerp(Quaternion.Identity, turn, 1 / 3f);
    }

    // The hand keeps its hold while the prop turns in it: what is mixed is the point of the prop that lies in the palm.
    void HoldProp((Vector3 Held, Quaternion Turn) first, (Vector3 Held, Quaternion Turn) second, float amount)
    {
        var (turn, place) = Joint(Bone.RightHand);
        this[Bone.Prop] = turn * Quaternion.Slerp(first.Turn, second.Turn, amount);
        var held = Vector3.Lerp(first.Held, second.Held, amount);
        PropPlace = place + Vector3.Transform(ArmPoser.Handle(1), turn) - Vector3.Transform(held, this[Bone.Prop]);
    }

    // The hollow of a closed hand as the prop sees it.
    Vector3 PalmOnProp(Bone hand)
    {
        var (turn, wrist) = Joint(hand);
        var palm = wrist + Vector3.Transform(ArmPoser.Handle(hand == Bone.RightHand ? 1 : -1), turn);
        return Vector3.Transform(palm - PropPlace, Quaternion.Inverse(this[Bone.Prop]));
    }

    // The palm's middle as the prop sees it, and how the prop lies in the hand.
    (Vector3 Held, Quaternion Turn) PropInHand()
    {
        var (turn, place) = Joint(Bone.RightHand);
        var palm = place + Vector3.Transform(ArmPoser.Handle(1), turn);
        return (Vector3.Transform(palm - PropPlace, Quaternion.Inverse(this[Bone.Prop])), Quaternion.Inverse(turn) * this[Bone.Prop]);
    }

    // The hand as the prop sees it.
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
        Limb.LeftArm.Reach(arm, PropPlace + Vector3.Transform(place, this[Bone.Prop]), Limb.LeftArm.HingeWay(arm));
        arm.Turn(Bone.LeftHand) = this[Bone.Prop] * turn;
        arm.Write(this, shoulder, Bone.LeftHand);
    }

    static Matrix4x4 Carry(Quaternion turn, Vector3 joint, Vector3 rest, float girth = 1)
    {
        var carry = Matrix4x4.CreateFromQuaternion(turn) * girth;
        carry.Translation = joint - Vector3.Transform(rest, turn) * girth;
        carry.M44 = 1;
        return carry;
    }

    static Quaternion Mirrored(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
}
