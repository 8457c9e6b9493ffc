using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Rain;

/// <summary>The wait for the rain to pass. It lasts ten minutes of real time, which also pass while the game is closed.</summary>
sealed class RainStatsMenu : RainScreen, IRainWait
{
    // Narrow enough to leave the covered pitch in sight.
    const float StandingWidth = 1080;

    string header = "";
    int secondsLeft;

    public string RemainingTime { get; private set; } = "";

    public void SetHeader(int totalOvers, string matchFormat, string matchDifficulty) =>
        header = $"{totalOvers} OVERS  ·  {matchFormat}  ·  {matchDifficulty}".ToUpperInvariant();

    public void SetTeam(string team1Name, string team1Flag, string team1Score, string team2Name, string team2Flag, string team2Score)
    {
        SetTeam(new(team1Name, team1Flag, team1Score), new(team2Name, team2Flag, team2Score));
        Require<RainDLS>().SetTeam(Team1, Team2);
        if (IsRainOver()) // A match that is resumed in the rain only waits for the rest of it.
            StoredTime.Stamp(GameData.PREFS_LAST_SAVED_RAIN_TIME);
    }

    /// <summary>
    /// Whether no rain has begun. A start that can't be read, or lies in the future, doesn't count, because that rain would never end.
    /// </summary>
    public bool IsRainOver() => StoredTime.Since(GameData.PREFS_LAST_SAVED_RAIN_TIME) == null;

    /// <summary>The time since the rain began.</summary>
    public TimeSpan GetRemainingTime() => StoredTime.Since(GameData.PREFS_LAST_SAVED_RAIN_TIME) ?? TimeSpan.Zero;

    public void Home()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    /// <summary>The rain ends once the player has watched an advert.</summary>
    public void OnSkipRain() => MiscManager.ShowIronSourceVideoAd();

    /// <summary>Called when the player has watched that advert.</summary>
    public void AdShownSuccessfull() => OnSkipRainSuccessful();

    public void OnSkipRainSuccessful()
    {
        if (!IsOpen)
            return;
        Require<MatchManager>().OnRainOver();
        Close();
    }

    public override void GoBack() => Home();

    protected override void OnCreate()
    {
        if (GetRemainingTime().TotalSeconds >= GameData.RAIN_WAIT_SECS)
            Host.Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
    }

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        int seconds = (int)Math.Round(GameData.RAIN_WAIT_SECS - GetRemainingTime().TotalSeconds);
        seconds = IsRainOver() ? 0 : Math.Max(seconds, 0);
        if (seconds != secondsLeft)
            RemainingTime = $"WAIT FOR {seconds / 60:00}:{seconds % 60:00}s";
        secondsLeft = seconds;
        if (seconds == 0)
            OnSkipRainSuccessful();
    }

    protected override void Draw(Ui ui)
    {
        ui.Fill(new Dim(0.4f), Arrived);
        ui.Header("RAIN STOPS PLAY", header, Tone.Xp);
        DrawStanding(ui, RemainingTime, Face.Hero, Tone.Xp, StandingWidth);
        if (ui.Button("HOME", Layout.Back, Weight.Primary, Icon.Home))
            Home();
        if (ui.Button("SKIP THE RAIN", Layout.Foot.AtRight(480), icon: Icon.Film))
            OnSkipRain();
    }
}
