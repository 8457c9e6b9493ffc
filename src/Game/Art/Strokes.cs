using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>Which motions are strokes, and from where a batsman's face must be seen while he plays one.</summary>
public static class Strokes
{
    // In degrees from the way that he faces.
    static readonly (string Name, float Yaw)[] cameras = [("the bowler's end", 0), ("mid-off", 32), ("mid-on", -32), ("point", 80)];

    public static bool Includes(string motion) =>
        motion.StartsWith("s_", StringComparison.Ordinal) || motion.StartsWith("l_", StringComparison.Ordinal);

    /// <summary>The cameras that can't see his face for too long.</summary>
    public static IReadOnlyList<FaceCheck.Hidden> HiddenFaces(Clip stroke) => FaceCheck.Of(stroke, cameras);
}
