/*
 * Times a rain break with a stamp in the preferences, so the wait goes on across scenes and runs
 * of the game. SetTeam starts the stamp if there is none, OnFrame turns the time passed into the
 * countdown text, and OnSkipRainSuccessful ends the break, either when the time is up or after an
 * advert. The teams are passed on to RainDLS, which shows them again with the revised target and
 * clears the stamp when play resumes.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rain;

/// <summary>The players wait for the rain to pass: ten minutes on the wall clock, also while the game is closed.</summary>
public sealed partial class RainStatsMenu : Component, IRainWait
{
    MatchManager match = null!;
    RainDLS revision = null!;

    public bool IsShown { get; private set; }
    public string Overs { get; private set; } = "";
    public string MatchFormat { get; private set; } = "";
    public string MatchDifficulty { get; private set; } = "";
    public string RemainingTime { get; private set; } = "";
    public TeamLine Team1 { get; private set; }
    public TeamLine Team2 { get; private set; }

    public void Show(bool show) => IsShown = show;

    public void SetHeader(int totalOvers, string matchFormat, string matchDifficulty)
    {
        Overs = $"{totalOvers} OVERS";
        (MatchFormat, MatchDifficulty) = (matchFormat.ToUpperInvariant(), matchDifficulty.ToUpperInvariant());
    }

    public void SetTeam(string team1Name, string team1Flag, string team1Score, string team2Name, string team2Flag, string team2Score)
    {
        (Team1, Team2) = (new(team1Name, team1Flag, team1Score), new(team2Name, team2Flag, team2Score));
        // RainDLS is created along with this component, so it can take the teams before its own
        // page is shown.
        revision.SetTeam(Team1, Team2);
        // An existing stamp is left alone; overwriting it would start the wait from the beginning
        // each time the teams are set.
        if (IsRainOver())
            StoredTime.Stamp(GameData.PREFS_LAST_SAVED_RAIN_TIME);
    }

    /// <summary>No shower is going on.</summary>
    public bool IsRainOver() => Host.Preferences.Get(GameData.PREFS_LAST_SAVED_RAIN_TIME, "").Length == 0;

    /// <summary>How long it has been raining.</summary>
    public TimeSpan GetRemainingTime() => StoredTime.Since(GameData.PREFS_LAST_SAVED_RAIN_TIME) ?? TimeSpan.Zero;

    public void Home()
    {
        // The time scale is put back before the home scene loads. The stamp stays, so the rain
        // goes on meanwhile.
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Host.Scenes.Load("SceneLoadingHome");
    }

    /// <summary>An advert makes the rain pass.</summary>
    public void OnSkipRain() => MiscManager.ShowIronSourceVideoAd();

    public void AdShownSuccessfull() => OnSkipRainSuccessful();

    public void OnSkipRainSuccessful()
    {
        // The advert and the countdown can both end the wait; once the page is hidden, the later
        // one does nothing.
        if (!IsShown)
            return;
        match.OnRainOver();
        Show(false);
    }

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        revision = Host.Scenes.Find<RainDLS>() ?? Object.Add<RainDLS>();
        // A stamp whose wait has already run out is dropped, so it cannot cut short the next
        // shower.
        if (GetRemainingTime().TotalSeconds >= GameData.RAIN_WAIT_SECS)
            Host.Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
    }

    protected override void OnFrame()
    {
        if (!IsShown)
            return;
        // Wait minus time passed, in whole seconds: with a wait of 600 and 75 gone, 525 is left
        // and the text reads 08:45s.
        int left = (int)Math.Round(GameData.RAIN_WAIT_SECS - GetRemainingTime().TotalSeconds);
        // Without a stamp the time passed counts as zero and left would stay at the full wait, so
        // IsRainOver has to be asked too.
        if (left > 0 && !IsRainOver())
            RemainingTime = $"WAIT FOR {left / 60:00}:{left % 60:00}s";
        else
        {
            RemainingTime = "WAIT FOR 00:00s";
            OnSkipRainSuccessful();
        }
    }
}
