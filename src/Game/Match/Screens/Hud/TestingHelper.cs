/*
 * Shows the rain forecast and the computer batsman's plan and aim over the match. It starts
 * closed, and OnFrame looks for the key outside Draw, so that the same key can open it again.
 */
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Three lines for developers, which F3 shows and hides.</summary>
sealed class TestingHelper() : Screen(ScreenLayer.Overlay)
{
    static readonly Shortcut key = new(Key.F3, PadButton.None);

    MatchEngine Match => field ??= Require<MatchManager>().Engine;

    public void ToggleTestPanel() => SetOpen(!IsOpen);

    protected override void OnCreate() => Close();

    protected override void OnFrame()
    {
        if (Host.Ui.WasPressed(key))
            ToggleTestPanel();
    }

    protected override void Draw(Ui ui)
    {
        var panel = HudLayout.Banner(ui, 640).Moved(0, Space.Large);
        var weather = Match.Rain.Weather;
        string rain = $"Time={Match.Setup.MatchTime}, Rain Over={weather.RainOver}, Rain %={weather.Probability}";
        // Looked up in each drawing, because there may be no such controller; its two lines are
        // then empty.
        var batting = Host.Scenes.Find<AIBattingController>();
        foreach (string line in (ReadOnlySpan<string>)[rain, batting?.PlanInWords ?? "", batting?.AimInWords ?? ""])
        {
            // An empty line gets its dark bar too, so the rows keep their places when a plan comes
            // or goes.
            ui.Show(new Dim(0.8f), panel);
            ui.Write(line, panel, Face.Row, Tone.Coin, Align.Center);
            panel = panel.Moved(0, panel.Height);
        }
    }
}
