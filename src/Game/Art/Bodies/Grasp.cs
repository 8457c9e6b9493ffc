using System.Numerics;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>How a hand holds a ball: against the palm, under the roots of the fingers.</summary>
static class Grasp
{
    // From the wrist, in metres. The ball sinks a little into the skin.
    const float Down = 0.082f;
    const float FromPalm = 0.010f + BallMesh.Radius;

    static readonly Vector3 palmwards = new(Skeleton.RightArm.Y, -Skeleton.RightArm.X, 0);
    static readonly Vector3 right = (Skeleton.RightArm * Down + palmwards * FromPalm) * Skeleton.Metre;

    /// <summary>The middle of the ball from the joint of the resting hand.</summary>
    public static Vector3 Of(Bone hand) => hand == Bone.RightHand ? right : right with { X = -right.X };
}
