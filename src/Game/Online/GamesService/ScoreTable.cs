using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>A leaderboard of the players on this machine.</summary>
/// <param name="Total">The preference whose value counts as a score.</param>
sealed record ScoreTable(string Id, string Title, string Total, Icon Icon)
{
    public static readonly IReadOnlyList<ScoreTable> All =
    [
        new("high_score", "HIGH SCORE", S_ODI_HIGH_SCORE, Icon.Bat),
        new("most_runs", "RUNS", S_TOTAL_RUNS, Icon.Run),
        new("most_wickets", "WICKETS", S_WICKETS_TAKEN, Icon.Stumps),
        new("most_wins", "WINS", S_MATCHES_WON, Icon.Trophy),
    ];
}
