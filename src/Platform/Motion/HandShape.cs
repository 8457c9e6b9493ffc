using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The shapes that a hand takes: how far each joint bends towards the palm, in degrees.</summary>
static class HandShape
{
    // Forefinger and its tip, the other fingers and their tips, thumb bent, thumb across the palm.
    public static readonly float[] Open = [14, 18, 22, 26, 16, 10];

    static readonly Dictionary<string, float[]> shapes = new()
    {
        ["open"] = Open,
        ["flat"] = [-3, -14, -3, -16, 0, -10],
        ["straight"] = [-5, -23, -5, -27, 0, -10],
        ["spread"] = [2, -4, 4, 0, -6, -30],
        ["cup"] = [26, 16, 28, 20, 0, 6],
        ["ball"] = [11, 27, 13, 30, 42, 13],
        ["grip"] = [66, 70, 70, 75, 35, 20],
        ["fist"] = [84, 82, 88, 84, 44, 64],
        ["point"] = [0, -10, 86, 84, 44, 64],
    };

    public static IEnumerable<string> Names => shapes.Keys;

    public static float[]? Named(string name) => shapes.GetValueOrDefault(name);

    /// <summary>A hand that lies on something: flat, and each joint bent by so many degrees round it.</summary>
    public static float[] Round(float bend) => [bend - 3, bend - 14, bend - 3, bend - 16, bend / 2, -10];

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
