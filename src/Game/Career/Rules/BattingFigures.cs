namespace Zorvanta.Game.Career.Rules;

static class BattingFigures
{
    /// <summary>If he has never been out, this is the number of his runs.</summary>
    public static float Average(MyCareerState career) => (float)career.runs_scored / Math.Max(career.times_out, 1);

    public static float StrikeRate(MyCareerState career) => career.balls_faced > 0 ? 100f * career.runs_scored / career.balls_faced : 0;

    /// <summary>His latest innings.</summary>
    public static (int Runs, bool IsOut) LastInnings(MyCareerState career)
    {
        var last = career.last5InningsInfo;
        int index = Math.Clamp(career.matches_played, 1, last.last5InningsScore.Length) - 1;
        return (last.last5InningsScore[index], last.last5InningsOut[index]);
    }

    /// <summary>The shares of his runs that he made by running, in fours and in sixes.</summary>
    public static (float Defensive, float Balanced, float Aggressive) Style(MyCareerState career)
    {
        float runs = career.runs_scored;
        float inFours = 4 * career.fours;
        float inSixes = 6 * career.sixes;
        return runs > 0 ? ((runs - inFours - inSixes) / runs, inFours / runs, inSixes / runs) : default;
    }
}
