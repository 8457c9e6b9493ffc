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

    public string RainText { get; private set; } = "";

    /// <summary>What the computer's batsmen aim for.</summary>
    public string PlanText { get; set; } = "";

    /// <summary>What the computer's striker wants of this ball.</summary>
    public string BatsmanText { get; set; } = "";

    public void ToggleTestPanel() => SetOpen(!IsOpen);

    public void ShowTesText(string text) => RainText = text;

    protected override void OnCreate() => Close();

    protected override void OnFrame()
    {
        if (Host.Ui.WasPressed(key))
            ToggleTestPanel();
    }

    protected override void Draw(Ui ui)
    {
        var panel = HudLayout.Banner(ui, 640).Moved(0, Space.Large);
        foreach (string line in (ReadOnlySpan<string>)[RainText, PlanText, BatsmanText])
        {
            ui.Show(new Dim(0.8f), panel);
            ui.Write(line, panel, Face.Row, Tone.Coin, Align.Center);
            panel = panel.Moved(0, panel.Height);
        }
    }
}
