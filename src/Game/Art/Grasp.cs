using System.Numerics;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>How a hand holds a ball: in the fingers, the first two along the seam, so that most of the ball is seen.</summary>
public static class Grasp
{
    /// <summary>The radius of a ball in world units.</summary>
    public const float Radius = BallMesh.Radius * Skeleton.Metre;

    // The middle of the ball from the wrist, in metres: down the hand, out from the palm, and to the thumb's side.
    const float DownHand = 0.096f;
    const float FromPalm = 0.014f + BallMesh.Radius;
    const float ToThumb = 0.010f;

    static readonly Vector3 right =
        (Skeleton.RightArm * DownHand + Skeleton.RightPalm * FromPalm + Vector3.UnitZ * ToThumb) * Skeleton.Metre;

    /// <summary>The middle of the ball, from the joint of the resting hand.</summary>
    public static Vector3 Of(Bone hand) => hand == Bone.RightHand ? right : right with { X = -right.X };

    /// <summary>The same as a matrix that turns the seam along the fingers.</summary>
    public static Matrix4x4 OfSeam(Bone hand) => Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(Of(hand));
}
