using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How high a pose's feet are above the ground.</summary>
static class Soles
{
    const float HeelBehindAnkle = 0.5f;

    // How far a sole goes beyond the joint of the toes, and how high that joint lies above it.
    const float TipBeyondToes = 0.9f;
    const float SoleThickness = 0.28f;

    static readonly (Bone Bone, Vector3 Under)[] undersides =
    [
        .. from side in new[] { Bone.LeftFoot, Bone.RightFoot }
        from point in new[]
        {
            (side, Skeleton.Joint(side) with { Y = 0, Z = -HeelBehindAnkle }),
            (side + 1, Skeleton.Joint(side + 1) with { Y = 0 }),
            (side + 1, Skeleton.Joint(side + 1) with { Y = 0 } + new Vector3(0, 0, TipBeyondToes)),
        }
        select point,
    ];

    /// <summary>How much lower the tip of a shoe is than the ball of the foot, when the toes point so many degrees down.</summary>
    public static float TipBelowBall(float pitch)
    {
        var (sin, cos) = MathF.SinCos(pitch * Angles.RadiansPerDegree);
        return TipBeyondToes * sin - SoleThickness * (1 - cos);
    }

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

    public static float Lowest(Rig rig) => undersides.Min(sole => rig.Carry(sole.Bone, sole.Under).Y);
}
