using System.Globalization;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Rules.Rain;

/// <summary>
/// The resources of a batting side: a percentage for the overs that it has left and the wickets that it has lost. From these the
/// Duckworth-Lewis method works out the target of a chase that has lost overs to rain.
/// </summary>
sealed class RainDLSCalculator
{
    const int MostOvers = 50;
    const int MostWickets = Score.MAX_WICKETS;

    readonly float[,] resources = new float[MostOvers + 1, MostWickets + 1];

    public RainDLSCalculator(AssetFolder assets)
    {
        if (assets.Find("match/duckworth-lewis.csv") is not { } path)
            return;
        foreach (string line in File.ReadLines(path).Skip(1))
        {
            string[] row = line.Split(',');
            for (int wickets = 0; wickets <= MostWickets; wickets++)
                resources[int.Parse(row[0], CultureInfo.InvariantCulture), wickets] = float.Parse(
                    row[wickets + 1],
                    CultureInfo.InvariantCulture
                );
        }
    }

    public float Resources(int oversLeft, int wicketsLost) =>
        resources[Math.Clamp(oversLeft, 0, MostOvers), Math.Clamp(wicketsLost, 0, MostWickets)];

    /// <summary>The runs that win a shortened chase, or 0 if the chase has lost no resources and keeps its target.</summary>
    public int RevisedTarget(TeamScoreInfo first, TeamScoreInfo chase, int totalOvers, int revisedOvers)
    {
        int oversBowled = chase.BallsFaced / Score.BALLS_PER_OVER;
        float full = Resources(totalOvers, 0);
        float lost = Resources(totalOvers - oversBowled, chase.WicketsLost) - Resources(revisedOvers - oversBowled, chase.WicketsLost);
        return lost > 0 ? (int)MathF.Round(first.RunsScored * (full - lost) / full) : 0;
    }
}
