using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>Brings one arm to its goal: a direction from the shoulder, a palm at a point, or a grip on the prop.</summary>
/// <param name="bulk">The trunk and the head that it has to keep out of.</param>
/// <param name="first">The arm that takes hold of a handle first; this one keeps out of its way.</param>
sealed class ArmPoser(int side, BodyBulk bulk, ArmPoser? first = null)
{
    // Where the middle of a palm lies: from the wrist along the hand, and from there into the palm.
    const float PalmAlong = 0.88f;
    const float PalmDepth = 0.30f;

    // A handle lies nearer to the wrist, so that the fingers close round it.
    const float HandleAlong = 0.72f;
    const float HandleDepth = 0.28f;

    /// <summary>How far down a handle the upper and the lower hand sit.</summary>
    public const float UpperGrip = 0.7f;

    public const float LowerGrip = 1.98f;

    // One hand alone takes the handle by its middle; a little of its end shows over the fist.
    const float OneHandedGrip = 1.12f;

    readonly Bone clavicle = side > 0 ? Bone.RightClavicle : Bone.LeftClavicle;
    readonly Limb limb = side > 0 ? Limb.RightArm : Limb.LeftArm;
    readonly Vector3 arm = Skeleton.RightArm * new Vector3(side, 1, 1);
    readonly Vector3 palm = Palm(side);
    readonly Channel hand = side > 0 ? Channel.RightHand : Channel.LeftHand;
    readonly Channel palmGoal = side > 0 ? Channel.RightPalm : Channel.LeftPalm;
    readonly Channel elbow = side > 0 ? Channel.RightElbow : Channel.LeftElbow;
    readonly Channel wrist = side > 0 ? Channel.RightWrist : Channel.LeftWrist;
    readonly Channel grip = side > 0 ? Channel.RightGrip : Channel.LeftGrip;
    readonly Channel touch = side > 0 ? Channel.RightTouch : Channel.LeftTouch;

    readonly GripPlan plan = new();
    readonly HandRest rest = new(side, BodyGirth.BarePalm);
    readonly FreeElbow freeElbow = new(side > 0 ? Limb.RightArm : Limb.LeftArm, bulk);

    Bone UpperArm => clavicle + 1;
    Bone Hand => clavicle + 3;

    public static Vector3 Palm(int side) => Hollow(side, PalmAlong, PalmDepth);

    public static Vector3 Handle(int side) => Hollow(side, HandleAlong, HandleDepth);

    public static Vector3 HandleOf(int side, Vector3 hand, Vector3 blade) =>
        hand * HandleAlong + Vector3.Cross(hand, Angles.Across(blade, hand)) * side * HandleDepth;

    /// <summary>How far down the handle a hand sits: the left one at the top, the right one below it or in the middle.</summary>
    public static float GripDown(int side, PoseGoals goals) =>
        side > 0 ? float.Lerp(OneHandedGrip, LowerGrip, goals.Number(Channel.LeftGrip)) : UpperGrip;

    static Vector3 Hollow(int side, float along, float depth) =>
        new Vector3(side, 1, 1) * (Skeleton.RightArm * along + Skeleton.RightPalm * depth);

    /// <summary>Shows the arm the next frame of the motion, so that the hand's way on the prop can be planned as a whole.</summary>
    public void Foresee(Rig rig, PoseGoals goals, in HandleGoal handle)
    {
        if (goals.Number(grip) <= 0)
        {
            plan.Add(null);
            return;
        }
        RaiseShoulder(rig, goals, handle);
        plan.Add(GripOn(rig, goals, handle));
    }

    public void Plan() => plan.Find(first?.plan);

    public void Keep() => freeElbow.Keep();

    /// <summary>Whether the hand lies on the other arm, which must then be posed first.</summary>
    public bool NeedsOther(PoseGoals goals) => goals.Touches(touch).Any(static one => one.Spot.Meeting == Meeting.Clasp);

    /// <summary>Poses the arm, and returns how far the hand stays away from its place on the prop.</summary>
    public Vector3 Pose(Rig rig, PoseGoals goals, int frame, in HandleGoal handle)
    {
        var held = goals.Number(grip);
        RaiseShoulder(rig, goals, handle);
        if (held < 1)
            PoseFree(rig, goals);
        var missing = held > 0 ? TakeHold(rig, goals, held, frame, handle) : default;
        ShareTwist(rig);
        return missing;
    }

    public void Carry(Rig rig, Vector3 handle, Quaternion turn)
    {
        limb.Reach(rig, handle - Vector3.Transform(Handle(side), turn), limb.HingeDirection(rig));
        rig.Turn(Hand) = turn;
        ShareTwist(rig);
    }

    void PoseFree(Rig rig, PoseGoals goals)
    {
        var reached = goals.ShareOfPalm(palmGoal);
        var free = FreeWrist(rig, goals);

        // The hand turns with the forearm, so where the wrist must be shows only after a first try.
        for (var pass = 0; pass < 2; pass++)
        {
            var goal = reached > 0 ? Vector3.Lerp(free, goals.Vector(palmGoal) - Vector3.Transform(palm, rig.Turn(Hand)), reached) : free;
            goal += bulk.WayOut(goal);
            limb.Reach(rig, goal, freeElbow.Find(rig.Place(UpperArm), goal, ElbowDirection(rig, goal, goals.Number(elbow))));
            rig.Turn(Hand) = rig.Turn(clavicle + 2) * WristBend(goals[wrist]);
        }
        Touch(rig, goals);
    }

    // The hand lies as its forearm comes, and the forearm comes from where the hand is, so this takes a few rounds.
    void Touch(Rig rig, PoseGoals goals)
    {
        var touches = goals.Touches(touch);
        if (touches.Length == 0)
            return;
        var away = 1 - touches.Sum(static one => one.Share);
        var (free, freeTurn) = (rig.Place(Hand), rig.Turn(Hand));
        var onItsWay = SoftStep.Between(1, 0.75f, touches.Max(static one => one.Share));
        var elbowOut = goals.Number(elbow) + touches.Sum(static one => one.Spot.ElbowOutDegrees * one.Share);
        for (var pass = 0; pass < 4; pass++)
        {
            var forearm = rig.Place(Hand) - rig.Place(clavicle + 2);
            var (place, turn, sum) = (free * away, freeTurn, away);
            foreach (var (spot, share) in touches)
            {
                var on = PlaceOf(spot, rig, goals);
                var (wristPlace, laid) = rest.On(on, forearm);
                place += wristPlace * share;
                sum += share;
                turn = Quaternion.Slerp(turn, laid, share / sum);
            }
            place += bulk.WayOut(place) * onItsWay;
            limb.Reach(rig, place, freeElbow.Find(rig.Place(UpperArm), place, ElbowDirection(rig, place, elbowOut)));
            rig.Turn(Hand) = turn;
        }
    }

    TouchPlace PlaceOf(TouchSpot spot, Rig rig, PoseGoals goals)
    {
        var place = TouchPlace.Of(spot, rig, side, spot.Reach);
        return spot.Meeting switch
        {
            // The script says where hands meet that clap.
            Meeting.Palms => place with { Point = goals.Vector(palmGoal) },
            Meeting.Clasp => OtherWrist(rig),
            _ => place,
        };
    }

    TouchPlace OtherWrist(Rig rig)
    {
        const float cuff = 0.45f;
        var other = Skeleton.Mirror(Hand);
        var forearm = Vector3.Normalize(rig.Place(other) - rig.Place(other - 1));
        var direction = Angles.Across(rig.Place(UpperArm) - rig.Place(other) + Vector3.UnitY, forearm);
        return new TouchPlace(rig.Place(other) - forearm * cuff + direction * cuff, direction, default);
    }

    Vector3 TakeHold(Rig rig, PoseGoals goals, float held, int frame, in HandleGoal handle)
    {
        var other = first != null && goals.Number(first.grip) > 0 ? ArmLine.Of(rig, first.UpperArm) : default(ArmLine?);
        var hold = GripFinder.Find(GripOn(rig, goals, handle, other), plan.At(frame));
        var (place, towards) = (hold.Wrist, hold.ElbowDirection);
        if (held < 1)
            (place, towards) = (Vector3.Lerp(rig.Place(Hand), place, held), Vector3.Lerp(limb.HingeDirection(rig), towards, held));
        limb.Reach(rig, place, towards);
        var open = rig.Turn(clavicle + 2) * WristBend(goals[wrist]);
        rig.Turn(Hand) = Quaternion.Slerp(open, Angles.Frame(arm, Vector3.UnitZ, hold.Hand, handle.Blade), held);
        return (place - rig.Place(Hand)) * held;
    }

    Grip GripOn(Rig rig, PoseGoals goals, in HandleGoal handle, ArmLine? other = null)
    {
        var held = handle.Top + handle.Blade * GripDown(side, goals);
        return new Grip(
            bulk,
            side,
            rig.Place(UpperArm),
            held,
            handle.Blade,
            handle.Face,
            ElbowDirection(rig, held, goals.Number(elbow)),
            other
        );
    }

    Vector3 FreeWrist(Rig rig, PoseGoals goals)
    {
        var direction = goals.Vector(hand);
        var away = direction / MathF.Max(direction.Length(), 0.05f) * goals.DistanceOfHand(hand) * new Vector3(side, 1, 1) * limb.Length;
        return rig.Place(UpperArm) + Vector3.Transform(away, rig.Turn(Bone.Chest));
    }

    void RaiseShoulder(Rig rig, PoseGoals goals, in HandleGoal handle)
    {
        var (held, reached) = (goals.Number(grip), goals.ShareOfPalm(palmGoal));
        rig.Hang(clavicle, rig.Turn(Bone.Chest));
        rig.Hang(UpperArm, rig.Turn(Bone.Chest));
        var goal = reached > held ? goals.Vector(palmGoal) : handle.Top + handle.Blade * GripDown(side, goals);
        goal = Vector3.Lerp(FreeWrist(rig, goals), goal, MathF.Max(held, reached));
        foreach (var (spot, share) in goals.Touches(touch))
            goal = Vector3.Lerp(goal, PlaceOf(spot, rig, goals).Point, share);
        LiftShoulder(rig, goal);
        rig.Hang(UpperArm, rig.Turn(Bone.Chest));
    }

    void LiftShoulder(Rig rig, Vector3 goal)
    {
        var chest = rig.Turn(Bone.Chest);
        var direction = Vector3.Transform(goal - rig.Place(UpperArm), Quaternion.Inverse(chest));
        rig.Turn(clavicle) = chest * ShoulderLift.Of(side, direction / MathF.Max(direction.Length(), limb.Length * 0.7f));
    }

    // The elbow points back, as the arm swings it along. With the hand before the face, it hangs down and outwards.
    Vector3 ElbowDirection(Rig rig, Vector3 goal, float swivel)
    {
        var chest = rig.Turn(Bone.Chest);
        var direction = Vector3.Normalize(goal - rig.Place(UpperArm));
        var own = Vector3.Transform(direction, Quaternion.Inverse(chest));
        var swung = Vector3.Transform(-Vector3.UnitZ, Angles.Swing(arm, own));
        var elbow = Vector3.Lerp(new Vector3(side * 0.6f, -0.75f, -0.2f), swung, SoftStep.Between(0.05f, 0.6f, 1 + Vector3.Dot(arm, own)));
        return Vector3.Transform(
            Vector3.Transform(elbow, chest),
            Quaternion.CreateFromAxisAngle(direction, swivel * side * Angles.RadiansPerDegree)
        );
    }

    Quaternion WristBend(ReadOnlySpan<float> wrist)
    {
        var (toPalm, aside, over) = (wrist[0], wrist[1], wrist[2]);
        return Quaternion.CreateFromAxisAngle(arm, -side * over * Angles.RadiansPerDegree)
            * Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(arm, Vector3.UnitZ)), aside * Angles.RadiansPerDegree)
            * Angles.Lean(side * toPalm);
    }

    // The forearm takes a good part of a hand's twist; otherwise the wrist would be wrung. The sine lets it turn back without a jump.
    void ShareTwist(Rig rig)
    {
        ref var forearm = ref rig.Turn(clavicle + 2);
        var twist = Angles.Twist(Quaternion.Inverse(forearm) * rig.Turn(Hand), arm);
        forearm *= Quaternion.CreateFromAxisAngle(arm, 40 * Angles.RadiansPerDegree * MathF.Sin(twist));
    }
}
