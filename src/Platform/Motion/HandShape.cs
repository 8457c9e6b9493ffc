using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The shapes that a hand takes: how far each joint bends towards the palm, in degrees.</summary>
static class HandShape
{
    // Forefinger and its tip, the other fingers and their tips, thumb bent, thumb across the palm.
    public static readonly float[] Open = [20, 24, 30, 36, 10, 6];

    static readonly Dictionary<string, float[]> shapes = new()
    {
        ["open"] = Open,
        ["flat"] = [0, 2, 0, 2, 0, -10],
        ["spread"] = [2, 8, 4, 10, -6, -30],
        ["cup"] = [26, 28, 28, 30, 0, 6],
        ["ball"] = [44, 40, 50, 44, 10, 40],
        ["grip"] = [64, 58, 68, 60, 16, 30],
        ["fist"] = [84, 92, 88, 94, 44, 64],
        ["point"] = [2, 4, 86, 94, 44, 64],
    };

    public static IEnumerable<string> Names => shapes.Keys;

    public static float[]? Named(string name) => shapes.GetValueOrDefault(name);

    /// <summary>Bends the fingers of one hand. The side is +1 for the right hand, −1 for the left.</summary>
    public static void Apply(Pose pose, int side, ReadOnlySpan<float> shape)
    {
        var index = side > 0 ? Bone.RightIndex : Bone.LeftIndex;
        for (var joint = 0; joint < 4; joint++)
            pose[index + joint] = Angles.Lean(side * shape[joint]);
        var arm = Skeleton.RightArm * new Vector3(side, 1, 1);
        pose[index + 4] = Quaternion.CreateFromAxisAngle(arm, side * shape[5] * Angles.Degree) * Angles.Lean(side * shape[4]);
    }
}
