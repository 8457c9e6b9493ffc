using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The shapes that a hand takes: how far each joint is bent towards the palm, in degrees.</summary>
static class HandShape
{
    // In this order: forefinger at the knuckle and beyond it, the other fingers likewise, thumb bent, thumb across the palm, fingers
    // spread.
    public static readonly float[] Open = [16, 22, 28, 37, 4, -7, 4];

    const float HandleSlantDegrees = 20;

    static readonly Dictionary<string, float[]> shapes = new()
    {
        ["open"] = Open,
        ["flat"] = [7, 5, 13, 14, -2, -15, 8],
        ["straight"] = [3, -10, 3, -10, 0, 0, 0],
        ["spread"] = [1, 0, 6, 10, -3, -18, 11],
        ["cup"] = [34, 34, 36, 40, 6, 14, 0],
        ["ball"] = [30, 46, 24, 54, 36, 15, 2],
        ["grip"] = [78, 106, 80, 108, 40, 10, 0],
        ["fist"] = [98, 130, 98, 130, 21, 31, 0],
        ["point"] = [4, -6, 98, 130, 26, 38, 0],
    };

    public static IEnumerable<string> Names => shapes.Keys;

    public static float[]? Named(string name) => shapes.GetValueOrDefault(name);

    /// <summary>A hand that lies flat on something round. The thumb is bent half as far unless told otherwise.</summary>
    public static float[] Round(float bend, float spread = 2, float? thumb = null) =>
        [bend + 4, bend - 6, bend + 4, bend - 6, thumb ?? bend / 2, -8, spread];

    /// <summary>Lays the fingers of a closed hand round a handle, which lies across it at a slant.</summary>
    /// <param name="held">How much the hand holds a handle, from 0 to 1.</param>
    public static void Slant(Pose pose, int side, float held)
    {
        var index = side > 0 ? Bone.RightIndex : Bone.LeftIndex;
        var palm = Skeleton.RightPalm * new Vector3(side, 1, 1);
        var lean = Quaternion.CreateFromAxisAngle(palm, -side * held * HandleSlantDegrees * Angles.RadiansPerDegree);
        pose[index] = lean * pose[index];
        pose[index + 2] = lean * pose[index + 2];
    }

    public static void Apply(Pose pose, int side, ReadOnlySpan<float> shape)
    {
        var index = side > 0 ? Bone.RightIndex : Bone.LeftIndex;
        var (fingers, thumb) = (index + 2, index + 4);
        var (arm, palm) = (Skeleton.RightArm * new Vector3(side, 1, 1), Skeleton.RightPalm * new Vector3(side, 1, 1));
        var (thumbBent, thumbAcross, spread) = (shape[4], shape[5], shape[6]);
        pose[index] = Spread(spread) * Bend(shape[0], Skeleton.RestingKnuckle);
        pose[index + 1] = Bend(shape[1], Skeleton.RestingFinger);
        pose[fingers] = Spread(-0.3f * spread) * Bend(shape[2], Skeleton.RestingKnuckle);
        pose[fingers + 1] = Bend(shape[3], Skeleton.RestingFinger);
        pose[thumb] = Quaternion.CreateFromAxisAngle(arm, side * thumbAcross * Angles.RadiansPerDegree) * Angles.Lean(side * thumbBent);

        Quaternion Bend(float wanted, float resting) => Angles.Lean(side * (wanted - resting));
        Quaternion Spread(float degrees) => Quaternion.CreateFromAxisAngle(palm, side * degrees * Angles.RadiansPerDegree);
    }
}
