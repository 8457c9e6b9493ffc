using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>Predicts how an innings ends: with how many runs, after how many balls, with how many wickets down.</summary>
public static class AutoScoreHelper
{
    // What can be played without the player: the rest of the innings, or five overs of it.
    public const int COMPLETE_INNINGS_AUTOPLAY = 1;
    public const int FIVEOVERS_AUTOPLAY = 2;

    /// <summary>Balls of five overs.</summary>
    public const int FiveOvers = 5 * Score.BALLS_PER_OVER;

    // No over brings more, however much a chase asks.
    const float SixSixes = 36;

    // Wickets that fall in a whole innings, by its overs: from the first number up to, but not, the second.
    static readonly Dictionary<int, (int Min, int Max)> wicketBands = new()
    {
        [1] = (0, 2),
        [2] = (0, 2),
        [5] = (1, 3),
        [10] = (2, 4),
        [15] = (3, 6),
        [20] = (3, 7),
        [50] = (5, 11),
    };

    /// <summary>What an innings will have come to.</summary>
    public readonly record struct SWOResult(int score, int wickets, int balls);

    /// <param name="pace">Runs an over that the batsmen who are left can make.</param>
    /// <param name="target">0 in the first innings.</param>
    public static SWOResult GetPredictionResults(float pace, int target, int score, int wickets, int balls, int totalOvers, int mode)
    {
        int totalBalls = totalOvers * Score.BALLS_PER_OVER;
        int left = totalBalls - balls;
        int toPlay = mode == FIVEOVERS_AUTOPLAY ? Math.Min(FiveOvers, left) : left;
        float rate = Math.Clamp(pace - 0.1f + Utility.Random(-0.5f, 0.5f), 0, SixSixes);
        int predicted = score + (int)MathF.Round(rate / Score.BALLS_PER_OVER * toPlay);
        int end = balls + toPlay,
            down = GetPredictedWickets(mode, totalOvers, wickets, left);
        if (target > 0 && predicted >= target)
        {
            // The chase succeeds as soon as the runs are there; a ball brings six at most.
            int needed = Math.Max(target - score, 0);
            int fastest = (needed + 5) / 6;
            end = balls + Math.Clamp((int)MathF.Ceiling(needed * Score.BALLS_PER_OVER / rate), fastest, toPlay);
            (predicted, down) = (target, Math.Min(down, Score.MAX_WICKETS - 1));
        }
        return new(predicted, down, end);
    }

    static int GetPredictedWickets(int mode, int totalOvers, int wickets, int left)
    {
        if (mode == FIVEOVERS_AUTOPLAY)
            return Math.Min(wickets + Utility.Random(0, totalOvers == 50 ? 2 : 3), Score.MAX_WICKETS);
        if (left <= 7 || !wicketBands.TryGetValue(totalOvers, out var band))
            return wickets;

        // What has been bowled already has had its wickets.
        float share = (float)left / (totalOvers * Score.BALLS_PER_OVER);
        return Math.Min(wickets + (int)MathF.Round(Utility.Random(band.Min, band.Max) * share), Score.MAX_WICKETS);
    }

    /// <summary>The score when the batsman at this position, from 1, comes in; of balls likewise.</summary>
    public static int GetInterim(int expected, int spread, int current, int position)
    {
        int then = (int)MathF.Round((position - 1) / 10f * (expected + Utility.Random((float)-spread, spread)));
        return then > current ? then : current + (int)MathF.Round(0.2f * then);
    }
}
