using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The score at one moment, in the words of the strip.</summary>
/// <param name="Needed">Empty when there is no chase, or none that is still open.</param>
/// <param name="ThisBall">What the latest ball's cell says before the scorecard does; null when they agree.</param>
readonly record struct ScoreSnapshot(
    string RunsWickets,
    string Played,
    string Length,
    ScoreSnapshot.Batsman First,
    ScoreSnapshot.Batsman Second,
    ScoreSnapshot.Figures Bowler,
    string Needed,
    string CurrentRunRate,
    string TargetRunRate,
    BallRecord? ThisBall = null
)
{
    /// <summary>Such as "123/4 in 15.2 Overs".</summary>
    public string InWords => $"{RunsWickets.Replace('-', '/')} in {Played} Overs";

    /// <param name="Name">With "*" while he is on strike.</param>
    public readonly record struct Batsman(string Name, string Runs, string Balls, bool IsOnStrike)
    {
        public static Batsman Of(ScorePanel.Row row) => new(row.Name, row.Runs, row.Balls, row.IsOnStrike);
    }

    public readonly record struct Figures(int Wickets, int Runs, int Overs, int Balls);
}
