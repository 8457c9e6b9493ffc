using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The score at one moment, as the strip shows it.</summary>
/// <param name="Chase">Null unless a chase is open.</param>
/// <param name="ThisBall">The latest ball, if the scorecard doesn't have its wicket yet.</param>
readonly record struct ScoreSnapshot(
    int Runs,
    int Wickets,
    int Overs,
    int Balls,
    ScoreSnapshot.Batsman First,
    ScoreSnapshot.Batsman Second,
    ScoreSnapshot.Figures Bowler,
    ScoreSnapshot.Need? Chase,
    BallRecord? ThisBall = null
)
{
    /// <summary>Such as "123/4 in 15.2 Overs".</summary>
    public string InWords => $"{Runs}/{Wickets} in {Overs}.{Balls} Overs";

    /// <param name="Name">With "*" while he is on strike.</param>
    public readonly record struct Batsman(string Name, int Runs, int Balls, bool IsOnStrike);

    public readonly record struct Figures(int Wickets, int Runs, int Overs, int Balls);

    /// <summary>What a chase needs to be won.</summary>
    public readonly record struct Need(int Target, int Runs, int Balls, float CurrentRunRate, float TargetRunRate);
}
