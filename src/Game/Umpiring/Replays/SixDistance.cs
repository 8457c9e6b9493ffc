using System.Globalization;
using Zorvanta.Game.Foundation;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How far a six has gone, in the words of the screen. It depends on the kind of shot, plus or minus a few metres.</summary>
sealed class SixDistance
{
    const float UsualShowSeconds = 9;
    const float LongSixMetres = 75;

    static readonly float[] metresOfLevel = [63.5f, 68.5f, 80.5f, 95.5f, 108.5f];

    float sixDistance;

    /// <summary>
    /// When the replay shows the distance, in seconds: for a long six when the ball reaches the boundary, and otherwise so late that most
    /// replays are over.
    /// </summary>
    public float ShowTime(float reachedBoundary) =>
        sixDistance >= LongSixMetres ? MathF.Min(reachedBoundary, UsualShowSeconds) : UsualShowSeconds;

    /// <summary>The distance in words. If the shot table didn't foresee a six, the distance of the last one is shown again.</summary>
    public string Measure(Result result, float strikerConfidence)
    {
        float confidence = strikerConfidence == 0 ? 100 : strikerConfidence;
        if (result is >= Result.Six_Level_1 and <= Result.Six_Level_5)
            sixDistance = metresOfLevel[result - Result.Six_Level_1] - LooksRandom.Random(-3.3f, 3.7f) * confidence / 100;
        return string.Create(CultureInfo.InvariantCulture, $"SIX DISTANCE: {sixDistance:0.0} meters");
    }
}
