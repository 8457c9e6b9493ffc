using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The score at one moment, as the strip shows it.</summary>
/// <param name="Needed">What the chase needs, in words. Empty when there is none, or none that is still open.</param>
/// <param name="ThisBall">What the latest ball's cell says before the scorecard does; null when they agree.</param>
readonly record struct ScoreSnapshot(
    int Runs,
    int Wickets,
    int Overs,
    int Balls,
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
    public string InWords => $"{Runs}/{Wickets} in {Overs}.{Balls} Overs";

    /// <param name="Name">With "*" while he is on strike.</param>
    public readonly record struct Batsman(string Name, int Runs, int Balls, bool IsOnStrike);

    public readonly record struct Figures(int Wickets, int Runs, int Overs, int Balls);
}
