using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Brings one arm to its goal: a direction from the shoulder, a palm at a point, or a grip on the prop.</summary>
sealed class ArmPoser(int side)
{
    // From the wrist along the hand, and from there into the palm.
    const float PalmAlong = 0.88f,
        PalmDepth = 0.30f;

    readonly Bone clavicle = side > 0 ? Bone.RightClavicle : Bone.LeftClavicle;
    readonly Limb limb = side > 0 ? Limb.RightArm : Limb.LeftArm;
    readonly Vector3 arm = Skeleton.RightArm * new Vector3(side, 1, 1);
    readonly Vector3 palm = Palm(side);
    readonly Channel hand = side > 0 ? Channel.RightHand : Channel.LeftHand;
    readonly Channel palmGoal = side > 0 ? Channel.RightPalm : Channel.LeftPalm;
    readonly Channel elbow = side > 0 ? Channel.RightElbow : Channel.LeftElbow;
    readonly Channel wrist = side > 0 ? Channel.RightWrist : Channel.LeftWrist;
    readonly Channel grip = side > 0 ? Channel.RightGrip : Channel.LeftGrip;

    // The left hand holds the top of a handle, the right hand sits below it.
    readonly float gripDown = side > 0 ? 1.85f : 0.75f;

    // As in the frame before: a good guess for this one.
    Quaternion handTurn = Quaternion.Identity;

    readonly GripFinder gripping = new(side > 0 ? Limb.RightArm : Limb.LeftArm);

    Bone Hand => clavicle + 3;

    /// <summary>The frame is done; the next one goes on from here.</summary>
    public void Keep(Goals goals)
    {
        if (goals.Number(grip) > 0)
            gripping.Keep();
        else
            gripping.LetGo();
    }

    /// <summary>The hollow of a resting hand, as seen from its wrist.</summary>
    public static Vector3 Palm(int side) =>
        new Vector3(side, 1, 1) * (Skeleton.RightArm * PalmAlong + new Vector3(Skeleton.RightArm.Y, -Skeleton.RightArm.X, 0) * PalmDepth);

    /// <summary>Poses the arm, and says how far the hand stays away from its place on the prop.</summary>
    public Vector3 Pose(Rig rig, Goals goals, Vector3 prop, Vector3 blade, Vector3 face)
    {
        var chest = rig.Turn(Bone.Chest);
        var held = goals.Number(grip);
        var reached = goals[palmGoal][3];
        var way = goals.Vector(hand);
        var away = way / MathF.Max(way.Length(), 0.05f) * goals[hand][3] * new Vector3(side, 1, 1) * limb.Length;
        var handle = prop + blade * gripDown;

        rig.Hang(clavicle, chest);
        rig.Hang(clavicle + 1, chest);
        LiftShoulder(rig, Vector3.Lerp(Free(), reached > held ? goals.Vector(palmGoal) : handle, MathF.Max(held, reached)));
        rig.Hang(clavicle + 1, chest);

        var turn = handTurn;
        var bent = Bend(goals[wrist]);
        var elbowWay = Vector3.Zero;
        for (var pass = 0; pass < 2; pass++)
        {
            var goal = Goal();
            elbowWay = Hanging(rig, goal, goals.Number(elbow));
            if (held > 0)
            {
                (var along, var comfortable) = gripping.Find(rig.Place(clavicle + 1), goal, blade, face, elbowWay);
                turn = Angles.Frame(arm, Vector3.UnitZ, along, blade);
                elbowWay = Vector3.Lerp(elbowWay, comfortable, held);
            }
            else
            {
                limb.Reach(rig, goal, elbowWay);
                turn = rig.Turn(clavicle + 2) * bent;
            }
        }
        var place = Goal();
        limb.Reach(rig, place, elbowWay);
        handTurn = turn;
        rig.Turn(Hand) = Quaternion.Slerp(rig.Turn(clavicle + 2) * bent, turn, held);
        ShareTwist(rig);
        return (place - rig.Place(Hand)) * held;

        Vector3 Goal()
        {
            var goal = Free();
            if (reached > 0)
                goal = Vector3.Lerp(goal, goals.Vector(palmGoal) - Vector3.Transform(palm, turn), reached);
            if (held > 0)
                goal = Vector3.Lerp(goal, handle - Vector3.Transform(palm, turn), held);
            return goal;
        }

        Vector3 Free() => rig.Place(clavicle + 1) + Vector3.Transform(away, chest);
    }

    // A raised or crossing arm takes its shoulder along.
    void LiftShoulder(Rig rig, Vector3 goal)
    {
        var chest = rig.Turn(Bone.Chest);
        var way = Vector3.Transform(goal - rig.Place(clavicle + 1), Quaternion.Inverse(chest));
        way /= MathF.Max(way.Length(), limb.Length * 0.7f);
        var up = 24 * Angles.Smooth(-0.1f, 1, way.Y) + 8 * Angles.Smooth(0.4f, 0.9f, way.Y) - 3;
        var forward = 18 * (way.Z * 0.8f - way.X * side * 0.25f);
        rig.Turn(clavicle) = chest * Angles.Lean(-side * up) * Angles.Yaw(-side * forward);
    }

    // Where the elbow points by itself: back, as the arm swings it along. With the hand before the face it hangs down and out.
    Vector3 Hanging(Rig rig, Vector3 goal, float swivel)
    {
        var chest = rig.Turn(Bone.Chest);
        var way = Vector3.Normalize(goal - rig.Place(clavicle + 1));
        var own = Vector3.Transform(way, Quaternion.Inverse(chest));
        var swung = Vector3.Transform(-Vector3.UnitZ, Angles.Swing(arm, own));
        var elbow = Vector3.Lerp(new Vector3(side * 0.6f, -0.75f, -0.2f), swung, Angles.Smooth(0.05f, 0.6f, 1 + Vector3.Dot(arm, own)));
        return Vector3.Transform(Vector3.Transform(elbow, chest), Quaternion.CreateFromAxisAngle(way, swivel * side * Angles.Degree));
    }

    // Towards the palm, towards the thumb, and the palm turned up.
    Quaternion Bend(ReadOnlySpan<float> wrist) =>
        Quaternion.CreateFromAxisAngle(arm, -side * wrist[2] * Angles.Degree)
        * Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(arm, Vector3.UnitZ)), wrist[1] * Angles.Degree)
        * Angles.Lean(side * wrist[0]);

    // A good part of a turned hand comes from the forearm, as in life; otherwise the wrist would wring like a cloth.
    // The sine lets the forearm turn back without a jump when a hand is turned right over.
    void ShareTwist(Rig rig)
    {
        ref var forearm = ref rig.Turn(clavicle + 2);
        var turned = Quaternion.Inverse(forearm) * rig.Turn(Hand);
        if (turned.W < 0)
            turned = -turned;
        var twist = 2 * MathF.Atan2(Vector3.Dot(new Vector3(turned.X, turned.Y, turned.Z), arm), turned.W);
        forearm *= Quaternion.CreateFromAxisAngle(arm, 40 * Angles.Degree * MathF.Sin(twist));
    }
}
