using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Predicts how the innings on a scorecard ends: with how many runs, after how many balls, with how many wickets down.</summary>
sealed class AutoScoreHelper(Score score)
{
    // The parts of an innings that can be played without the player: the rest of it, or five overs.
    public const int COMPLETE_INNINGS_AUTOPLAY = 1;
    public const int FIVEOVERS_AUTOPLAY = 2;

    public const int FiveOvers = 5 * Score.BALLS_PER_OVER;

    // No further wicket falls in the last balls of an innings.
    const int LastBalls = 7;

    // Wickets of a whole innings, by its overs: from the first number up to, but not, the second.
    static readonly Dictionary<int, (int Min, int Max)> wicketBands = new()
    {
        [2] = (0, 2),
        [5] = (1, 3),
        [10] = (2, 4),
        [20] = (3, 7),
        [50] = (5, 11),
    };

    /// <summary>The predicted end of an innings, counted from its start.</summary>
    public readonly record struct SWOResult(int score, int wickets, int balls);

    public SWOResult GetPredictionResults(int mode)
    {
        bool isWhole = mode == COMPLETE_INNINGS_AUTOPLAY;
        int predBalls = isWhole ? score.BallsRemaining : Math.Min(FiveOvers, score.BallsRemaining);
        int lastBall = score.BallsComplete + predBalls;
        if (score.TargetInForce == 1)
            return new(1, 0, isWhole ? score.BallsComplete + 1 : lastBall);
        var end = new SWOResult(GetPredictedScore(predBalls), GetPredictedWickets(isWhole), lastBall);
        bool isWon = isWhole && score.Innings == 2 && end.score >= score.TargetInForce;
        return isWon ? end with { score = score.TargetInForce, balls = GetPredictedBalls() } : end;
    }

    /// <summary>How the innings stands when the batsman at this position, from 1, comes in.</summary>
    public SWOResult GetInterimPredictionResults(int targetScore, int nextBatsmanBO)
    {
        float part = (nextBatsmanBO - 1) / 10f;
        return new(GetInterimPredictedScore(targetScore, part), nextBatsmanBO - 2, GetInterimPredictedBalls(part));
    }

    int GetInterimPredictedScore(int targetScore, float part) => Ahead(part * (targetScore + Utility.Random(-11f, 11f)), score.RunsTaken);

    int GetInterimPredictedBalls(float part) => Ahead(part * (score.TotalBalls + Utility.Random(-6, 6)), score.BallsComplete);

    // If the innings is past that point already, the batsman comes in a little later.
    static int Ahead(float exactly, int current)
    {
        int then = Math.Max(Nearest(exactly), 0);
        return then > current ? then : current + Nearest(0.2f * then);
    }

    int GetPredictedScore(int predBalls) => score.RunsTaken + Math.Max(Nearest(DrawRate() / Score.BALLS_PER_OVER * predBalls), 0);

    int GetPredictedWickets(bool isWhole)
    {
        int more = 0;
        if (!isWhole)
            more = Utility.Random(0, score.TotalOvers == 50 ? 2 : 3); // Five overs cost two wickets at most, and in a long innings one.
        else if (score.BallsRemaining > LastBalls && wicketBands.TryGetValue(score.TotalOvers > 20 ? 50 : score.TotalOvers, out var band))
            more = Nearest(Utility.Random(band.Min, band.Max) * PartLeft);
        return Math.Min(score.Wickets + more, Score.MAX_WICKETS);
    }

    // An innings that is planned anew near its end loses fewer wickets than one that begins.
    float PartLeft => (float)score.BallsRemaining / (score.TotalOvers * Score.BALLS_PER_OVER);

    // The ball with which the chase is won: at the earliest the next one, at the latest the last.
    int GetPredictedBalls()
    {
        float rate = DrawRate();
        float balls = rate > 0 ? MathF.Floor(Score.BALLS_PER_OVER * score.RunsNeeded / rate) : score.BallsRemaining;
        return score.BallsComplete + (int)MathF.Min(MathF.Max(balls, 1), score.BallsRemaining);
    }

    // Runs an over that the remaining batsmen will make. The side's rank is its batsmen's share of the rate, the rest is its tail's.
    float DrawRate()
    {
        float rate = score.PotentialRunRate >= 0 ? score.PotentialRunRate - 0.1f : score.PotentialRunRate;
        float share = score.GetBattingTeam().battingRank / 100f;
        return rate * (share * StillIn(batsmen: true) + (1 - share) * StillIn(batsmen: false)) + Utility.Random(-0.5f, 0.5f);
    }

    float StillIn(bool batsmen)
    {
        var players = score.GetBattingTeam().players.FindAll(player => BattingOrder.IsBatsman(player) == batsmen);
        return players.Count == 0 ? 0 : (float)players.Count(player => !score.IsBatsmanOut(player.id)) / players.Count;
    }

    static int Nearest(float value) => (int)MathF.Round(value);
}
