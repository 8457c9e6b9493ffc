using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How high a pose's feet are above the ground.</summary>
static class Soles
{
    const float BehindAnkle = 0.5f;

    // How far before the joint of the toes a sole ends, and how high that joint lies over it.
    const float Tip = 0.9f;
    const float Thickness = 0.28f;

    static readonly (Bone Bone, Vector3 Under)[] undersides =
    [
        .. from side in new[] { Bone.LeftFoot, Bone.RightFoot }
        from point in new[]
        {
            (side, Skeleton.Joint(side) with { Y = 0, Z = -BehindAnkle }),
            (side + 1, Skeleton.Joint(side + 1) with { Y = 0 }),
            (side + 1, Skeleton.Joint(side + 1) with { Y = 0 } + new Vector3(0, 0, Tip)),
        }
        select point,
    ];

    /// <summary>How much lower than the ball of a foot the tip of its shoe is, when its toes point so many degrees down.</summary>
    public static float TipBelowBall(float pitch)
    {
        var (sin, cos) = MathF.SinCos(pitch * Angles.Degree);
        return Tip * sin - Thickness * (1 - cos);
    }

    /// <summary>The height of the lowest heel, ball or tip of a foot.</summary>
    public static float Lowest(Pose pose)
    {
        var lowest = float.MaxValue;
        foreach (var (bone, under) in undersides)
        {
            var (turn, place) = pose.Joint(bone);
            lowest = MathF.Min(lowest, place.Y + Vector3.Transform(under - Skeleton.Joint(bone), turn).Y);
        }
        return lowest;
    }

    /// <summary>The same of a pose that is still being worked out.</summary>
    public static float Lowest(Rig rig) => undersides.Min(sole => rig.Carry(sole.Bone, sole.Under).Y);
}
