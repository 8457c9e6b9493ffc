namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How near a picture of two men comes to them. All lengths are those that they have beside the near man.</summary>
/// <param name="Foot">How high above his feet the picture begins.</param>
/// <param name="Least">How much fits into its height at least.</param>
/// <param name="Behind">How large the one behind looks beside him.</param>
/// <param name="Nearest">How far from him the camera is at least.</param>
/// <param name="Farthest">And at most.</param>
/// <param name="LowestEye">How high the camera is at least.</param>
/// <param name="HighestEye">And at most.</param>
/// <param name="Narrowest">How far beside him the other is seen at least: so near that they belong together.</param>
/// <param name="Widest">And at most.</param>
/// <param name="Opens">How far to a side the picture opens for the other at most.</param>
readonly record struct DuelSize(
    float Foot,
    float Least,
    float Behind,
    float Nearest,
    float Farthest,
    float LowestEye,
    float HighestEye,
    float Narrowest,
    float Widest,
    float Opens
)
{
    /// <summary>Both are whole, and equally large. The camera is as low as a man's knee, and stays below their shoulders.</summary>
    public static readonly DuelSize Whole = new(
        Foot: -3.4f,
        Least: 23,
        Behind: 0.74f,
        Nearest: 130,
        Farthest: 700,
        LowestEye: 4,
        HighestEye: 10,
        Narrowest: 12.5f,
        Widest: 16.5f,
        Opens: float.PositiveInfinity
    );

    /// <summary>A runner is whole and alone, with the grass and the wicket round him: a long lens runs with him.</summary>
    public static readonly DuelSize Close = new(
        Foot: -3.2f,
        Least: 24,
        Behind: 0.45f,
        Nearest: 240,
        Farthest: 240,
        LowestEye: 6,
        HighestEye: 6,
        Narrowest: 9.5f,
        Widest: 12,
        Opens: 0 // a runner stays large, and leaves his wicket behind
    );
}
