/*
 * Draws both sides' standing with the text from SetTargetInfo, and hands the match back through
 * OnPerformDLS.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Rain;

/// <summary>Shows the revised target before the match goes on.</summary>
sealed class RainDLS : RainScreen
{
    public string TargetInfo { get; private set; } = "";

    public void SetTargetInfo(string info) => TargetInfo = info;

    /// <summary>
    /// Clears the stored start of the rain before the match resumes, so that a rain already waited
    /// out isn't kept.
    /// </summary>
    public void OnPerformDLS()
    {
        Close();
        Host.Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
        Require<MatchManager>().ResumeAfterRain();
    }

    /// <summary>
    /// Going back plays on just as the button does, so both ways clear the stored time.
    /// </summary>
    public override void GoBack() => OnPerformDLS();

    protected override void Draw(Ui ui)
    {
        ui.Ground(TeamBadge.Of(Host, Team1.Flag).Dusk);
        ui.Header("REVISED TARGET", "Overs were lost to the rain");
        DrawStanding(ui, TargetInfo, Face.Title, Tone.Ball, Layout.Content.Width);
        if (ui.NextButton("PLAY ON"))
            OnPerformDLS();
    }
}
