using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>Tells how tense the end of a chase is.</summary>
static class CloseFinish
{
    const int LastBalls = 18;

    // Between these required rates the chase is open. Below them it is as good as won, and above them it is lost.
    const float EasyRunsPerBall = 0.5f;
    const float HopelessRunsPerBall = 4;

    const float MostTension = 0.5f;

    /// <summary>Grows from 0 to a half at the last ball.</summary>
    public static float Tension(MatchEngine match) =>
        match.Progress is { IsChase: true, HasInningsEnded: false } ? Tension(match.Scorer.RunsNeeded, match.Scorer.BallsRemaining) : 0;

    public static float Tension(int runsNeeded, int ballsLeft)
    {
        if (runsNeeded <= 0 || ballsLeft is <= 0 or > LastBalls)
            return 0;
        float runsABall = runsNeeded / (float)ballsLeft;
        return runsABall is >= EasyRunsPerBall and <= HopelessRunsPerBall ? MostTension * (1 - (ballsLeft - 1f) / LastBalls) : 0;
    }
}
