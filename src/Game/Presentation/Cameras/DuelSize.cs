namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How near a picture of two men comes to them: both are whole, and equally large. The camera is as low as a man's knee, and stays below their shoulders.
/// All lengths are those that they have beside the near man.
/// </summary>
static class DuelSize
{
    /// <summary>How high above his feet the picture begins.</summary>
    public const float Foot = -3.4f;

    /// <summary>How much fits into its height at least.</summary>
    public const float Least = 23;

    /// <summary>How large the one behind looks beside him.</summary>
    public const float Behind = 0.74f;

    /// <summary>How far from him the camera is at least.</summary>
    public const float Nearest = 130;

    /// <summary>And at most.</summary>
    public const float Farthest = 700;

    /// <summary>How high the camera is at least.</summary>
    public const float LowestEye = 4;

    /// <summary>And at most.</summary>
    public const float HighestEye = 10;

    /// <summary>How far beside him the other is seen at least: so near that they belong together.</summary>
    public const float Narrowest = 12.5f;

    /// <summary>And at most.</summary>
    public const float Widest = 16.5f;
}
