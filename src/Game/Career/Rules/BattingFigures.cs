namespace Zorvanta.Game.Career.Rules;

/// <summary>Figures that are worked out from the totals of a career.</summary>
static class BattingFigures
{
    /// <summary>His runs, as long as he has never been out.</summary>
    public static float Average(MyCareerState career) => (float)career.runs_scored / Math.Max(career.times_out, 1);

    /// <summary>Runs per hundred balls.</summary>
    public static float StrikeRate(MyCareerState career) => career.balls_faced > 0 ? 100f * career.runs_scored / career.balls_faced : 0;

    /// <summary>His latest innings; five are remembered, the newest last.</summary>
    public static (int Runs, bool IsOut) LastInnings(MyCareerState career)
    {
        var last = career.last5InningsInfo;
        int place = Math.Clamp(career.matches_played, 1, last.last5InningsScore.Length) - 1;
        return (last.last5InningsScore[place], last.last5InningsOut[place]);
    }

    /// <summary>The shares of his runs that came by running, in fours and in sixes.</summary>
    public static (float Defensive, float Balanced, float Aggressive) Style(MyCareerState career)
    {
        float runs = career.runs_scored;
        float inFours = 4 * career.fours;
        float inSixes = 6 * career.sixes;
        return runs > 0 ? ((runs - inFours - inSixes) / runs, inFours / runs, inSixes / runs) : default;
    }
}
