using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>One player's score, as the screens show it.</summary>
sealed class DuelSide
{
    const string resPath = "sprites/teamtypes";
    const int MostBalls = 12;

    public string Name { get; set; } = "";
    public TeamBadge Team { get; private set; }

    /// <summary>With the wickets, such as "12/1".</summary>
    public string Runs { get; private set; } = "0/0";
    public string Overs { get; private set; } = "Overs: 0.0";

    /// <summary>The balls of this over, or only the latest if wides have made it too long.</summary>
    public BallRecord[] Balls { get; private set; } = [];

    /// <summary>Such as "1.3", or "2" for completed overs.</summary>
    public static string ConvertBallsToOvers(int balls)
    {
        var (overs, ballsOfOver) = Math.DivRem(balls, Score.BALLS_PER_OVER);
        return overs > 0 && ballsOfOver == 0 ? $"{overs}" : $"{overs}.{ballsOfOver}";
    }

    public void SetTeam(Host host, string teamType, string teamId) =>
        Team = TeamBadge.Of(host, $"{resPath}/{teamType.ToLowerInvariant()}/{teamId}");

    public void Show(PlayerProperties table)
    {
        Runs = $"{table.SCORE}/{table.WICKETS_LOST}";
        Overs = "Overs: " + ConvertBallsToOvers(table.BALL_COMPLETE);
        Balls = [.. BallRecord.Read(table.RUNS_PER_BALL.Split(';').SkipLast(1)).TakeLast(MostBalls)];
    }
}
