using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How far a raised head sinks between the shoulders, so that its neck doesn't look long from the grass, and how far a bowed one comes up.
/// </summary>
static class HeadSeat
{
    // The neck goes only a part of the way, so that its skin is pressed together evenly.
    const float NeckShare = 0.4f;

    const float SinkAlways = 0.06f;
    const float SinkRaised = 0.14f;
    const float SinkAside = 0.05f;
    const float RiseBowed = 0.34f;

    // Beside one raised arm, the head makes room for the shoulder. A diver's head would leave its collar.
    static readonly Vector3 besideArm = new(-0.2f, 0.16f, 0.2f);

    // Two raised arms lift collar and shoulders, which would swallow the chin.
    const float BetweenArms = 0.32f;

    public static Vector3 Of(Pose pose)
    {
        var right = Up(Skeleton.RightArm, pose[Bone.RightClavicle] * pose[Bone.RightUpperArm]);
        var left = Up(Skeleton.LeftArm, pose[Bone.LeftClavicle] * pose[Bone.LeftUpperArm]);
        var upright = SoftStep.Between(0.3f, 0.7f, Vector3.Transform(Vector3.UnitY, pose.Joint(Bone.Chest).Turn).Y);
        var alone = (right - left) * upright;
        var room = besideArm * new Vector3(alone, MathF.Abs(alone), MathF.Abs(alone));
        room.Y += BetweenArms * MathF.Min(left, right) * upright;
        return Of(pose[Bone.Neck] * pose[Bone.Head]) + room;
    }

    /// <summary>The root of the neck only moves up and down, and stays in the middle of the collar.</summary>
    public static Vector3 OfNeck(Vector3 seat) => new(0, seat.Y * NeckShare, 0);

    public static Vector3 Of(Quaternion turn)
    {
        var face = Vector3.Transform(Vector3.UnitZ, turn);
        var depth =
            SinkAlways + SinkRaised * SoftStep.Between(0.1f, 0.45f, face.Y) + SinkAside * SoftStep.Between(0.15f, 0.8f, MathF.Abs(face.X));
        var bowed = SoftStep.Between(-0.12f, -0.5f, face.Y);
        return new Vector3(0, RiseBowed * bowed - depth * (1 - bowed), 0);
    }

    static float Up(Vector3 arm, Quaternion turn) => SoftStep.Between(0.62f, 0.95f, Vector3.Transform(arm, turn).Y);
}
