using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The score at one moment, in the words of the strip.</summary>
/// <param name="Needed">Empty when there is no chase, or none that is still open.</param>
/// <param name="ThisBall">What the latest ball's cell says in place of what the over's record holds; null when that is true.</param>
readonly record struct ScoreSnapshot(
    string RunsWickets,
    string Played,
    string OversBalls,
    ScoreSnapshot.Batsman First,
    ScoreSnapshot.Batsman Second,
    ScoreSnapshot.Figures Bowler,
    string Needed,
    string CurrentRunRate,
    string TargetRunRate,
    string? ThisBall = null
)
{
    /// <param name="Name">With "*" while he is on strike.</param>
    public readonly record struct Batsman(string Name, string Runs, string Balls)
    {
        public bool IsOnStrike => Name.EndsWith('*');

        public static Batsman Of(ScorePanel.Row row) => new(row.Name, row.Runs, row.Balls);
    }

    public readonly record struct Figures(int Wickets, int Runs, int Overs, int Balls);
}
