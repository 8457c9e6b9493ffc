using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Moves the hand or foot of a finished pose, as far as the limb reaches.</summary>
static class LimbShift
{
    const float MostStretch = 0.998f;

    // How far the toes hang below the ankle at most, as a share of the foot's length.
    const float MostToesDown = 0.95f;

    static readonly float FootLength = Vector3.Distance(Skeleton.Joint(Bone.LeftFoot), Skeleton.Joint(Bone.LeftToes));

    /// <param name="upper">The upper arm or thigh. The next two bones are the lower part and the hand or foot.</param>
    public static void Move(Pose pose, Bone upper, Vector3 shift)
    {
        if (shift.LengthSquared() < 1e-6f)
            return;
        var (upperTurn, root) = pose.Joint(upper);
        var (lowerTurn, hinge) = pose.Joint(upper + 1);
        var (endTurn, end) = pose.Joint(upper + 2);
        Vector3 first = hinge - root;
        Vector3 second = end - hinge;
        Vector3 way = end + shift - root;
        float a = first.Length();
        float b = second.Length();
        float distance = Math.Clamp(way.Length(), MathF.Abs(a - b) + 0.01f, (a + b) * MostStretch);

        var axis = Vector3.Cross(first, second);
        axis = Vector3.Normalize(axis.LengthSquared() > 1e-4f ? axis : Vector3.Cross(first, Vector3.Transform(Vector3.UnitZ, upperTurn)));
        // By the law of cosines, the limb with this bend is as long as the way.
        float bend = MathF.Acos(Math.Clamp((distance * distance - a * a - b * b) / (2 * a * b), -1, 1));
        float bent = MathF.Acos(Math.Clamp(Vector3.Dot(first, second) / (a * b), -1, 1));
        var open = Quaternion.CreateFromAxisAngle(axis, bend - bent);

        var swing = Between(first + Vector3.Transform(second, open), way);
        upperTurn = swing * upperTurn;
        lowerTurn = swing * open * lowerTurn;
        TurnTo(pose, upper, upperTurn, lowerTurn, endTurn);
    }

    public static void Bring(Pose pose, Bone upper, Vector3 place, Quaternion turn)
    {
        Move(pose, upper, place - pose.Joint(upper + 2).Place);
        TurnTo(pose, upper + 2, turn);
    }

    public static void TurnTo(Pose pose, Bone bone, Quaternion turn) =>
        pose[bone] = Quaternion.Normalize(Quaternion.Inverse(pose.Joint(Skeleton.Parent(bone)!.Value).Turn) * turn);

    static void TurnTo(Pose pose, Bone upper, Quaternion upperTurn, Quaternion lowerTurn, Quaternion endTurn)
    {
        pose[upper] = Quaternion.Normalize(Quaternion.Inverse(pose.Joint(Skeleton.Parent(upper)!.Value).Turn) * upperTurn);
        pose[upper + 1] = Quaternion.Normalize(Quaternion.Inverse(upperTurn) * lowerTurn);
        pose[upper + 2] = Quaternion.Normalize(Quaternion.Inverse(lowerTurn) * endTurn);
    }

    /// <summary>Lowers the elbow or knee as far as it can hang without moving the limb's ends.</summary>
    public static void Lower(Pose pose, Bone upper, float most)
    {
        var (upperTurn, root) = pose.Joint(upper);
        var (lowerTurn, hinge) = pose.Joint(upper + 1);
        var (endTurn, end) = pose.Joint(upper + 2);
        var (line, off, down) = (Vector3.Normalize(end - root), hinge - root, -Vector3.UnitY);
        float towards = Vector3.Dot(off, down) - Vector3.Dot(off, line) * Vector3.Dot(down, line);
        float hanging = MathF.Atan2(Vector3.Dot(Vector3.Cross(off, down), line), towards);
        float limit = float.DegreesToRadians(most);
        var swing = Quaternion.CreateFromAxisAngle(line, Math.Clamp(hanging, -limit, limit));
        TurnTo(pose, upper, swing * upperTurn, swing * lowerTurn, endTurn);
    }

    /// <summary>Turns a foot down so that its toes are this much lower, and flat.</summary>
    public static void DropToes(Pose pose, Bone foot, float drop)
    {
        if (drop <= 0)
            return;
        float hanging = pose.Joint(foot).Place.Y - pose.Joint(foot + 1).Place.Y;
        float turn = Slope(hanging + drop) - Slope(hanging);
        pose[foot] *= Quaternion.CreateFromAxisAngle(Vector3.UnitX, turn);
        pose[foot + 1] *= Quaternion.CreateFromAxisAngle(Vector3.UnitX, -turn);
    }

    /// <summary>How much higher the ankle could still get by standing on the toes.</summary>
    public static float RoomOnToes(Pose pose, Bone foot) =>
        MathF.Max(MostToesDown * FootLength - (pose.Joint(foot).Place.Y - pose.Joint(foot + 1).Place.Y), 0);

    static float Slope(float hanging) => MathF.Asin(Math.Clamp(hanging / FootLength, -MostToesDown, MostToesDown));

    /// <summary>How much higher the shoulder or hip could get while hand or foot stays where it is.</summary>
    public static float RoomToRise(Pose pose, Bone upper)
    {
        var (root, hinge, end) = (pose.Joint(upper).Place, pose.Joint(upper + 1).Place, pose.Joint(upper + 2).Place);
        float length = (Vector3.Distance(root, hinge) + Vector3.Distance(hinge, end)) * MostStretch;
        var way = root - end;
        float highest = length * length - way.X * way.X - way.Z * way.Z;
        return MathF.Max(MathF.Sqrt(MathF.Max(highest, 0)) - way.Y, 0);
    }

    static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
    }
}
