using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Works out a whole pose from what a script asks for.</summary>
sealed class BodyPoser
{
    const float MostHeadTurnDegrees = 78;

    // Eyelids turn about a point behind the eyeball, so they need only this part of the turn that scripts give.
    const float LidShareOfTurn = 0.53f;

    readonly Rig rig = new();
    readonly BodyBulk bulk = new();
    readonly ArmPoser leftArm;
    readonly ArmPoser rightArm;
    readonly LegPoser leftLeg = new(-1);
    readonly LegPoser rightLeg = new(1);

    public BodyPoser()
    {
        leftArm = new ArmPoser(-1, bulk);
        rightArm = new ArmPoser(1, bulk, first: leftArm);
    }

    /// <summary>Shows the body the next frame, before the first pose is worked out.</summary>
    public void Foresee(PoseGoals goals)
    {
        Stand(goals);
        var handle = HandleGoal.Of(goals);
        leftArm.Foresee(rig, goals, handle);
        rightArm.Foresee(rig, goals, handle);
    }

    public void Plan()
    {
        leftArm.Plan();
        rightArm.Plan();
    }

    public float LowestSole(PoseGoals goals)
    {
        Stand(goals);
        PoseLegs(goals);
        return Soles.Lowest(rig);
    }

    public void Solve(PoseGoals goals, int frame, Pose pose)
    {
        Stand(goals);
        PoseLegs(goals);
        HoldProp(goals, frame);

        pose.Root = rig.Place(Bone.Pelvis);
        pose.PropPlace = rig.Place(Bone.Prop);
        rig.Write(pose, Bone.Pelvis, Bone.Head);
        rig.Write(pose, Bone.LeftClavicle, Bone.LeftHand);
        rig.Write(pose, Bone.RightClavicle, Bone.RightHand);
        rig.Write(pose, Bone.LeftThigh, Bone.Prop);
        HandShape.Apply(pose, -1, goals.Fingers(Channel.LeftFingers, Channel.LeftTouch));
        HandShape.Apply(pose, 1, goals.Fingers(Channel.RightFingers, Channel.RightTouch));
        HandShape.Slant(pose, -1, MathF.Max(goals.Number(Channel.LeftGrip), CarriedProp.Slanted(-1, goals.Carry)));
        HandShape.Slant(pose, 1, MathF.Max(goals.Number(Channel.RightGrip), CarriedProp.Slanted(1, goals.Carry)));
        pose[Bone.Jaw] = Angles.Pitch(goals.Number(Channel.Jaw));
        pose[Bone.Eyelids] = Angles.Pitch(goals.Number(Channel.Eyes) * LidShareOfTurn);
        pose[Bone.LeftEye] = pose[Bone.RightEye] = Angles.Pitch(-goals[Channel.Eyes][1]);
    }

    void Stand(PoseGoals goals)
    {
        var turn = goals[Channel.Turn];
        rig.Turn(Bone.Pelvis) = Angles.Heading(turn[0], turn[1], turn[2]);
        rig.Place(Bone.Pelvis) = goals.Vector(Channel.Hips) + new Vector3(0, 0.43f, 0);
        BendSpine(goals[Channel.Spine], 0);
        if (ChestTurn.Of(rig, goals) is var turned and not 0)
            BendSpine(goals[Channel.Spine], turned);
        TurnHead(goals[Channel.Look]);
        bulk.Read(rig);
    }

    void PoseLegs(PoseGoals goals)
    {
        leftLeg.Pose(rig, goals);
        rightLeg.Pose(rig, goals);
    }

    void BendSpine(ReadOnlySpan<float> spine, float turned)
    {
        ReadOnlySpan<float> shares = [0.30f, 0.36f, 0.34f];
        var (forwards, aside, round) = (spine[0], spine[1], spine[2] + turned);
        for (var i = 0; i < shares.Length; i++)
        {
            var bone = Bone.LowerSpine + i;
            rig.Hang(bone, rig.Turn(bone - 1) * Angles.Heading(round * shares[i], forwards * shares[i], aside * shares[i]));
        }
    }

    void TurnHead(ReadOnlySpan<float> look)
    {
        var chest = rig.Turn(Bone.Chest);
        var turn = Quaternion.Inverse(chest) * HeadLook.Leaning(chest, Angles.Heading(look[0], HeadLook.Raised(look[1]), look[2]));
        if (turn.W < 0)
            turn = -turn;
        var angle = 2 * MathF.Acos(MathF.Min(turn.W, 1)) / Angles.RadiansPerDegree;
        if (angle > MostHeadTurnDegrees)
            turn = Quaternion.Slerp(Quaternion.Identity, turn, MostHeadTurnDegrees / angle);
        var up = Vector3.Transform(Vector3.UnitZ, chest * turn).Y;
        rig.Hang(Bone.Neck, chest * HeadLook.NeckOf(turn, up));
        rig.Hang(Bone.Head, chest * turn);
    }

    void HoldProp(PoseGoals goals, int frame)
    {
        var handle = HandleGoal.Of(goals);

        // Where an arm is too short for the handle, the handle comes to the hand: nobody lets go of a bat.
        if (leftArm.NeedsOther(goals))
            rightArm.Pose(rig, goals, frame, handle);
        for (var pass = 0; pass < 4; pass++)
        {
            var (left, right) = (leftArm.Pose(rig, goals, frame, handle), rightArm.Pose(rig, goals, frame, handle));
            var gap = left.LengthSquared() > right.LengthSquared() ? left : right;
            if (gap.LengthSquared() < 1e-3f)
                break;
            handle = handle with { Top = handle.Top - gap };
        }
        leftArm.Keep();
        rightArm.Keep();
        rig.Place(Bone.Prop) = handle.Top + handle.Blade * SlipThrough(goals, handle);
        rig.Turn(Bone.Prop) = Angles.Frame(-Vector3.UnitY, Vector3.UnitZ, handle.Blade, handle.Face);
        if (goals.Carry is { Hand: not 0 } carry)
            CarryProp(carry);
    }

    // A bat that came up to a short arm slips down through the hand, so that its end is where the script says.
    static float SlipThrough(PoseGoals goals, in HandleGoal handle)
    {
        // From here on, the end of the handle fills the fist.
        const float highest = 0.82f;
        var raised = Vector3.Dot(goals.Vector(Channel.Prop) - handle.Top, handle.Blade);
        return Math.Clamp(raised, 0, ArmPoser.GripDown(1, goals) - highest) * (1 - goals.Number(Channel.LeftGrip));
    }

    // The rules read where the end of a runner's bat is. So the hand comes to the handle.
    void CarryProp(CarryGoal carry)
    {
        var (hand, arm, side) = carry.Hand > 0 ? (Bone.RightHand, rightArm, 1) : (Bone.LeftHand, leftArm, -1);
        var carried = CarriedProp.Of(side, carry);
        var grip = rig.Carry(hand, Skeleton.Joint(hand) + ArmPoser.Handle(side));
        var turn = ShowWidth(BladeTip.OverGround(grip, BladeTip.Length - carry.Down, rig.Turn(hand) * carried.Prop));
        rig.Turn(Bone.Prop) = turn;
        rig.Place(Bone.Prop) = grip + Vector3.Transform(new Vector3(0, carry.Down, 0), turn);
        arm.Carry(rig, grip, rig.Turn(hand) * carried.Hand);
    }

    // A raised bat is rolled in the fingers until its face looks ahead: its edge would hardly be seen.
    Quaternion ShowWidth(Quaternion prop)
    {
        var (blade, face) = (Vector3.Transform(-Vector3.UnitY, prop), Vector3.Transform(Vector3.UnitZ, prop));
        var ahead = Vector3.Transform(Vector3.UnitZ, rig.Turn(Bone.Chest));
        ahead -= blade * Vector3.Dot(ahead, blade);
        var missing = MathF.Atan2(Vector3.Dot(Vector3.Cross(face, ahead), blade), Vector3.Dot(face, ahead));
        var share = SoftStep.Between(-0.3f, 0.1f, blade.Y) * SoftStep.Between(0.1f, 0.5f, ahead.Length());
        return Quaternion.CreateFromAxisAngle(blade, missing * share) * prop;
    }
}
