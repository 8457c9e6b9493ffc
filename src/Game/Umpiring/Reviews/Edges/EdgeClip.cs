using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// How the shot is shown to the third umpire: it runs forwards and backwards several times, and slowest while the ball is beside the bat.
/// </summary>
static class EdgeClip
{
    // When the ball is beside the bat, in seconds since the check began.
    static readonly (float From, float To)[] windows = [(1.2f, 2.7f), (4.8f, 6.5f), (8.7f, 10.2f), (12.25f, float.MaxValue)];

    // csharpier-ignore
    static readonly MonotoneCurve rocking = new(
        [0,       1.2f,    2.7f,  3.7f,   4.8f,  6.5f,    7.6f,    8.7f,    10.2f, 11.1f,  12.25f, 12.6f],
        [-0.034f, -0.001f, 0.001f, 0.024f, 0.001f, -0.001f, -0.026f, -0.001f, 0.001f, 0.018f, 0.001f, 0]);

    /// <summary>Which moment of the shot is shown, in seconds after the ball passes the bat.</summary>
    public static float ShotTimeAt(float viewTime) => rocking.At(viewTime);

    public static bool HasPassedBat(float viewTime) => viewTime >= windows[0].From;

    public static bool IsPassingBat(float viewTime)
    {
        foreach (var (from, to) in windows)
            if (viewTime >= from && viewTime <= to)
                return true;
        return false;
    }
}
