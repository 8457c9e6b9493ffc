using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>
/// The required run rates at which a batsman drops his plan and slogs: below the first, to win by a large margin, and above the second,
/// because he has to. Both are drawn anew for every ball.
/// </summary>
static class RunRateLimits
{
    const int OtherOvers = 0;

    // One table for each difficulty, by the overs of the innings. A draw of whole numbers leaves out the upper end.
    static readonly Dictionary<int, (float Least, float Most, bool IsWhole)>[] risks =
    [
        new()
        {
            [2] = (12, 17, true),
            [5] = (12, 17, true),
            [10] = (12, 17, true),
            [OtherOvers] = (10, 15, true),
            [50] = (6.5f, 7.5f, false),
        },
        new()
        {
            [2] = (7, 12, true),
            [5] = (7.5f, 13, false),
            [10] = (8.5f, 16, false),
            [OtherOvers] = (8.5f, 16, false),
            [50] = (5.6f, 7.5f, false),
        },
        new()
        {
            [2] = (7, 12, false),
            [5] = (7.5f, 13, false),
            [10] = (8, 14, false),
            [OtherOvers] = (8, 16, false),
            [50] = (5.5f, 7.5f, false),
        },
    ];

    static readonly (float, float, bool)[] testRisks = [(5, 8, true), (4.5f, 7, false), (4, 7, true)];

    public static float GetShameRunRate(int format, int overs, int level) =>
        Draw(
            (format, overs) switch
            {
                (GameData.TEST, _) => (1, 2, true),
                (_, 2) => (1, 7, true),
                (_, 5 or 10 or 20) => (1, 6, true),
                _ => level == 3 ? (1, 4.5f, false) : (1, 4, true),
            }
        );

    public static float GetRiskRunRateForTotalOvers(int format, int overs, int level)
    {
        if (format == GameData.TEST)
            return Draw(testRisks[level - 1]);
        var byOvers = risks[level - 1];
        return Draw(byOvers.TryGetValue(overs, out var row) ? row : byOvers[OtherOvers]);
    }

    static float Draw((float Least, float Most, bool IsWhole) range) =>
        range.IsWhole ? Utility.Random((int)range.Least, (int)range.Most) : Utility.Random(range.Least, range.Most);
}
