using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rain;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match;

// Rain during the chase: play stops, the covers come on, and when it has passed the chase goes on with fewer overs to a revised
// target.
public sealed partial class MatchManager
{
    // A side that needs more than a six off every ball, and a run, has lost.
    const float HighestRateInReach = 37;

    readonly Weather weather = new();
    RainDLSCalculator rainDLSCalc = null!;

    public float RainProbability
    {
        get => weather.Probability;
        set => weather.Probability = value;
    }
    public float RainOver
    {
        get => weather.RainOver;
        set => weather.RainOver = value;
    }

    /// <summary>The revised target, or 0.</summary>
    public int DlsNewTarget { get; set; }

    public float DlsNewTotOvers { get; set; }

    bool IsRevised => DlsNewTarget > 0;
    int RevisedBalls => (int)DlsNewTotOvers * Score.BALLS_PER_OVER;
    int TargetInForce => IsRevised ? DlsNewTarget : scoreController.TargetRuns;
    bool RainStopsPlay => weather.IsRaining && weather.RainOver < scoreController.TotalOversComplete;

    bool IsBeyondReach =>
        IsRevised && DlsNewTarget - scoreController.RunsTaken > HighestRateInReach * (DlsNewTotOvers - scoreController.TotalOversComplete);

    public bool IsRaining() => weather.IsRaining;

    /// <summary>It rains, it is about to, or rain has cost overs already.</summary>
    public bool IsWeatherBad => weather.IsRaining || weather.IsCloudy || weather.HasStoppedPlay;

    /// <summary>Draws the weather. The match intro asks for it and shows the forecast.</summary>
    public void SetRainProbability() =>
        weather.Draw(Host.Preferences.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY), matchFormat, totalOvers);

    public void SetOverCastSkybox(int matchTime)
    {
        if (matchTime is GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST)
            stadium.SetSkybox(matchTime);
    }

    public TeamScoreInfo GetTeamScoreInfo(string teamId)
    {
        var team = scoreController.GetTeam(teamId);
        return new(team.totalRunsSecured, team.totalBallsFaced, team.totalWicketsLost);
    }

    /// <summary>The shower has passed: the target is revised, and shown before play goes on.</summary>
    public void OnRainOver()
    {
        stadium.StopRain();
        DLSReviseTarget();
        ShowAllGroundCharacters();
        rainDLS.Show(true);
    }

    public void DLSReviseTarget()
    {
        int lastOvers = matchOvers switch
        {
            MatchOvers.Overs_50 => 6,
            MatchOvers.Overs_20 => 3,
            _ => 0,
        };
        if (lastOvers > 0)
            DlsNewTotOvers = Math.Min(scoreController.TotalOversComplete + lastOvers, totalOvers);
        DlsNewTarget = GetNewDLSTarget(DlsNewTotOvers);
        rainDLS.SetTargetInfo(
            $"As per D/L Method Par Score for {batting.BattingTeam.id} is {DlsNewTarget} from {(int)DlsNewTotOvers}.0 overs".ToUpperInvariant()
        );
    }

    public int GetNewDLSTarget(float newTotOvers) =>
        rainDLSCalc.RevisedTarget(
            GetTeamScoreInfo(bowling.BowlingTeam.id),
            GetTeamScoreInfo(batting.BattingTeam.id),
            totalOvers,
            (int)newTotOvers
        );

    public string GetDLSUpdateText() =>
        $"D/L METHOD - {batting.BattingTeam.country} NEEDS {DlsNewTarget - scoreController.RunsTaken} RUNS IN "
        + $"{RevisedBalls - scoreController.BallsComplete} BALLS TO WIN THIS MATCH";

    // What goes on around the ball: the sky, and the line that says how the chase or the challenge stands.
    void PassTime()
    {
        if (weather.Probability > 0)
            CheckRain(scoreController.BallsCompletePerOver);
        else
            weather.ClearUp();
        if (IsChallenge)
            UpdateChallengeData();
        else if (weather.HasStoppedPlay && IsRevised)
            scoreController.TemperoryChallenge(GetDLSUpdateText());
    }

    void CheckRain(int ballCount)
    {
        if (innings == Innings.First)
            return;
        weather.Turn(scoreController.TotalOversComplete);
        SetMatchLighting(weather.IsDark);
        if (weather.IsCloudy && !weather.IsRaining && !weather.IsDrizzling)
            commentary.Play(Comment.RainWeatherChange);
        if (!weather.IsRaining && !weather.IsDrizzling)
            return;
        if (ballCount == 3)
            commentary.Play(Comment.RainStartingDrizzle);
        if (ballCount is > 0 and < 5)
            stadium.StartRain(weather.IsRaining ? ballCount / 20f + 0.05f : 0.08f / ballCount);
        else if (weather.IsRaining && ballCount > 0)
            stadium.StartRain(0.5f);
        else if (weather.IsDrizzling)
        {
            weather.LiftClouds();
            stadium.StopRain();
        }
    }

    void StopForRain()
    {
        if (weather.Probability > 0)
            stadium.StartRain(0.35f);
        umpire.Enable(false);
        commentary.Play(Comment.RainStopPlay);
        playersExit.StartPlayersExitScene(PlayersExitCutScene.ExitType.Rain, NoResult, () =>
            PauseGameForRecess(5, "Match Stopped due to Rain", CoverPitch)
        );
    }

    void CoverPitch()
    {
        weather.Probability = Weather.Stopped;
        SaveMatch();
        HideAllGroundCharacters();
        stadium.BringRainCover(true);
        cameras.FocusRainCover();
        After(10, () =>
        {
            commentary.Play(Comment.RainComebackLater);
            ShowRainWait();
        });
    }

    void ShowRainWait()
    {
        var (first, second) = (batting.BattingTeam, bowling.BowlingTeam);
        rainStatsMenu.SetHeader(scoreController.TotalOvers, FormatName, DifficultyName);
        rainStatsMenu.SetTeam(first.country, first.flag, GetTeamRunInfo(first.id), second.country, second.flag, GetTeamRunInfo(second.id));
        rainStatsMenu.Show(true);
    }
}
