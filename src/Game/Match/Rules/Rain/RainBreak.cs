using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Rain;

/// <summary>
/// Rain during the chase: play stops, and the pitch is covered. Afterwards the chase goes on with fewer overs and a revised target.
/// </summary>
sealed class RainBreak(MatchEngine engine) : EnginePart(engine)
{
    // Six sixes, and the run that wins: a chase that needs more runs an over is lost.
    const float HighestRateInReach = 37;

    // How long the covers are seen before the screen with the waiting time.
    const float CoverSeconds = 10;

    readonly RainDLSCalculator rainDLSCalc = new(engine.Host.Assets);

    public Weather Weather { get; } = new();

    /// <summary>The revised target, or 0. It also counts for a match that was saved before the revision.</summary>
    public int DlsNewTarget { get; private set; }

    public float DlsNewTotOvers { get; private set; }

    public int TargetInForce => Scorer.GetScore().TargetInForce;

    public bool IsTargetBeyondReach =>
        IsRevised && DlsNewTarget - Scorer.RunsTaken > HighestRateInReach * (DlsNewTotOvers - Scorer.TotalOversComplete);

    /// <summary>Whether the umpires take the players off. They decide this after a wicket or an over.</summary>
    public bool IsStopDue => Weather.IsRaining && Weather.RainOver < Scorer.TotalOversComplete;

    bool IsRevised => DlsNewTarget > 0;

    public void Revise(int target, float overs)
    {
        DlsNewTarget = target;
        DlsNewTotOvers = overs;
        Scorer.GetScore().Revise(target, (int)overs);
    }

    /// <summary>Draws the weather for the match intro, which shows the forecast.</summary>
    public void SetRainProbability()
    {
        if (Mode.HasWeather)
            Weather.Draw(Setup.MatchTime, Setup.TotalOvers);
    }

    public void BallEnded()
    {
        if (Weather.Probability <= 0)
            Weather.ClearUp();
        else if (Progress.IsChase)
            CheckRain(Scorer.BallsCompletePerOver);
        if (Weather.HasStoppedPlay && IsRevised)
            Scorer.TemperoryChallenge(GetDLSUpdateText());
    }

    public void StopPlay()
    {
        Participants.Stadium.StartRain(0.35f);
        Umpires.Enable(false);
        Commentary.Play(Comment.RainStopPlay);
    }

    public void CoverPitch(Action then)
    {
        Weather.Probability = Weather.Stopped;
        Engine.Saving.SaveMatch();
        Engine.View.HideAllGroundCharacters();
        Participants.Stadium.BringRainCover(true);
        Cameras.FocusRainCover();
        Engine.After(CoverSeconds, then);
    }

    /// <summary>For a match whose game was closed while it rained.</summary>
    public void ResumeWait()
    {
        Scorer.UpdateScores();
        bool isOver = StoredTime.Since(GameData.PREFS_LAST_SAVED_RAIN_TIME) is not { TotalSeconds: < GameData.RAIN_WAIT_SECS };
        if (isOver)
        {
            OnRainOver();
            return;
        }
        Participants.Stadium.StartRain(0.7f);
        Engine.View.HideAllGroundCharacters();
        Screens.ShowRainWait();
    }

    /// <summary>Revises the target, and shows it before play goes on.</summary>
    public void OnRainOver()
    {
        Participants.Stadium.StopRain();
        string news = DLSReviseTarget();
        Engine.View.ShowAllGroundCharacters();
        Screens.ShowRevisedTarget(news);
    }

    /// <summary>Goes on from the saved match once the revised target was shown.</summary>
    public void ResumeAfterRain()
    {
        Participants.Stadium.BringRainCover(false);
        Engine.View.ShowAllGroundCharacters();
        Engine.Resume.CheckLoadMatch();
    }

    public MatchExtraInfo ExtraInfo()
    {
        string waitsSince = Weather.HasStoppedPlay ? Host.Time.Calendar().ToString("O", CultureInfo.InvariantCulture) : "";
        return new(Weather.RainOver, Weather.Probability, Weather.BallsSinceTurn, DlsNewTarget, DlsNewTotOvers, waitsSince);
    }

    /// <summary>Takes the weather from a saved match. A revision that was made after it was saved still counts.</summary>
    public void TakeUp(MatchStateSaver.MatchState.Format saved)
    {
        Weather.Probability = saved.rainProbability;
        Weather.RainOver = saved.rainOver;
        Weather.BallsSinceTurn = saved.rainToleranceOverCnt;
        Revise(
            saved.rainDLSNewTarget > 0 ? saved.rainDLSNewTarget : DlsNewTarget,
            saved.rainDLSNewTotOvers > 0 ? saved.rainDLSNewTotOvers : DlsNewTotOvers
        );
        Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, saved.rainWaitTime);
    }

    void CheckRain(int ballCount)
    {
        var stadium = Participants.Stadium;
        Weather.Turn(Scorer.TotalOversComplete);
        Engine.View.SetMatchLighting(Weather.IsDark);
        if (!Weather.IsRaining && !Weather.IsDrizzling)
        {
            if (Weather.IsCloudy)
                Commentary.Play(Comment.RainWeatherChange);
            return;
        }
        if (ballCount == 3)
            Commentary.Play(Comment.RainStartingDrizzle);
        // Real rain gets heavier with every ball of the over, and a drizzle lighter.
        if (ballCount is > 0 and < 5)
            stadium.StartRain(Weather.IsRaining ? ballCount / 20f + 0.05f : 0.08f / ballCount);
        else if (Weather.IsRaining && ballCount > 0)
            stadium.StartRain(0.5f);
        else if (Weather.IsDrizzling)
        {
            Weather.LiftClouds();
            stadium.StopRain();
        }
    }

    string DLSReviseTarget()
    {
        int oversAfterRain = Setup.MatchOvers switch
        {
            MatchOvers.Overs_50 => 6,
            MatchOvers.Overs_20 => 3,
            _ => 0,
        };
        int overs = oversAfterRain > 0 ? Math.Min(Scorer.TotalOversComplete + oversAfterRain, Setup.TotalOvers) : (int)DlsNewTotOvers;
        Revise(GetNewDLSTarget(overs), overs);
        return $"As per D/L Method Par Score for {Batting.BattingTeam.id} is {DlsNewTarget} from {overs}.0 overs".ToUpperInvariant();
    }

    int GetNewDLSTarget(int newTotOvers)
    {
        var (first, chase) = (GetTeamScoreInfo(Bowling.BowlingTeam.id), GetTeamScoreInfo(Batting.BattingTeam.id));
        return rainDLSCalc.RevisedTarget(first, chase, Setup.TotalOvers, newTotOvers);
    }

    TeamScoreInfo GetTeamScoreInfo(string teamId)
    {
        var team = Scorer.GetTeam(teamId);
        return new(team.totalRunsSecured, team.totalBallsFaced, team.totalWicketsLost);
    }

    string GetDLSUpdateText() =>
        $"D/L METHOD - {Batting.BattingTeam.country} NEEDS {DlsNewTarget - Scorer.RunsTaken} RUNS IN "
        + $"{Scorer.BallsRemaining} BALLS TO WIN THIS MATCH";
}
