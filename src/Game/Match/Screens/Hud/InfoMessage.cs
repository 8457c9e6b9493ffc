using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>A line at the top of the picture that closes by itself. Its time stands still while the game is paused.</summary>
sealed class InfoMessage() : Screen(ScreenLayer.Overlay)
{
    const float Width = 960;

    string text = "";

    /// <param name="seconds">In game time.</param>
    public void Show(string message, float seconds)
    {
        text = message.ToUpperInvariant();
        Open();
        CancelCalls();
        After(seconds, Close);
    }

    protected override void OnCreate() => Close();

    protected override void Draw(Ui ui)
    {
        var banner = HudLayout.Banner(ui, Width);
        ui.Show(new Dim(0.8f), banner, Arrived);
        ui.Write(text, banner, Face.Action, Tone.Chalk, Align.Center);
    }
}
