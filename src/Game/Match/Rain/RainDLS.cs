/*
 * Holds what the revised target page shows and ends the rain break. The teams and the target text
 * are set from outside, Show makes the page visible, and OnPerformDLS closes it and hands control
 * back to the match.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rain;

/// <summary>Shows the revised target; then the match goes on.</summary>
public sealed partial class RainDLS : Component
{
    public bool IsShown { get; private set; }
    public string TargetInfo { get; private set; } = "";
    public TeamLine Team1 { get; private set; }
    public TeamLine Team2 { get; private set; }

    public void Show(bool show) => IsShown = show;

    public void SetTeam(TeamLine team1, TeamLine team2) => (Team1, Team2) = (team1, team2);

    public void SetTargetInfo(string info) => TargetInfo = info;

    public void OnPerformDLS()
    {
        Show(false);
        // An empty stamp means no shower to RainStatsMenu.IsRainOver, so the next call of its
        // SetTeam starts a new wait.
        Host.Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
        Host.Scenes.Find<MatchManager>()!.ResumeAfterRain();
    }
}
