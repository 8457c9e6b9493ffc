using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// Bodies are alike on both sides, so shapes are described for the right side, and points of the left one are mirrored. All over the art of
/// bodies, p is a point of the resting body, q one of the head, and m one that was mirrored to the right if it lay on the left.
/// </summary>
static class BodySide
{
    static readonly Vector3 shoulder = Skeleton.Joint(Bone.RightUpperArm) / Skeleton.Metre;
    static readonly Vector3 armSide = new(-Skeleton.RightArm.Y, Skeleton.RightArm.X, 0);

    /// <summary>The same point on the right half of the body.</summary>
    public static Vector3 ToRight(Vector3 p) => new(MathF.Abs(p.X), p.Y, p.Z);

    /// <summary>The bone that does on a point's side what the given one does on the right.</summary>
    public static Bone BoneAt(Vector3 p, Bone right) => p.X >= 0 ? right : Skeleton.Mirror(right);

    /// <summary>The way from the right shoulder to a point, which is mirrored if it lies on the left.</summary>
    public static Vector3 FromShoulder(Vector3 p) => ToRight(p) - shoulder;

    /// <summary>A point seen from the resting right arm: x away from the body, y down the arm from the shoulder, z to the front.</summary>
    public static Vector3 ToArm(Vector3 p)
    {
        p = FromShoulder(p);
        return new Vector3(Vector3.Dot(p, armSide), Vector3.Dot(p, Skeleton.RightArm), p.Z);
    }

    /// <summary>The reverse of <see cref="ToArm"/>, on the right side of the body.</summary>
    public static Vector3 FromArm(Vector3 p) => shoulder + armSide * p.X + Skeleton.RightArm * p.Y + new Vector3(0, 0, p.Z);
}
