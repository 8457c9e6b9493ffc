using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How high a pose's feet are above the ground.</summary>
static class Soles
{
    const float BehindAnkle = 0.5f;

    static readonly (Bone Bone, Vector3 Under)[] undersides =
    [
        .. from side in new[] { Bone.LeftFoot, Bone.RightFoot }
        from point in new[]
        {
            (side, Skeleton.Joint(side) with { Y = 0, Z = -BehindAnkle }),
            (side + 1, Skeleton.Joint(side + 1) with { Y = 0 }),
        }
        select point,
    ];

    /// <summary>The height of the lowest heel or ball of a foot.</summary>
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
