using SkiaSharp;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// A buzzer that calls a dismissed batsman back, as long as its bar lasts. The offer is switched off, so every request is refused at once
/// and every wicket stands.
/// </summary>
sealed class ReviveBuzzer() : Screen(ScreenLayer.Overlay)
{
    // The share of the bar that drains in a second.
    const float speed = 0.25f;

    const float Width = 420;

    Action<bool>? callback;
    float progressBar;

    public void ShowBuzzer(bool enable)
    {
        progressBar = 0;
        SetOpen(enable);
    }

    public void ShowBuzzer(bool enable, Action<bool> callback)
    {
        this.callback = callback;
        Answer(isRevived: false);
    }

    public void BuzzerPressed() => Answer(isRevived: true);

    protected override void OnFrame()
    {
        if (!IsOpen)
            return;
        progressBar -= Time.Delta * speed;
        if (progressBar <= 0)
            Answer(isRevived: false);
    }

    protected override void Draw(Ui ui)
    {
        if (progressBar <= 0)
            return;
        var button = HudLayout.Banner(ui, Width);
        ui.Show(new Bar(), button.AtTop(Space.Tight).AtLeft(Width * progressBar).Moved(0, button.Height + Space.Tight));
        if (ui.Button("REVIVE", button, Weight.Primary, Icon.Again))
            BuzzerPressed();
    }

    void Answer(bool isRevived)
    {
        Close();
        (var pending, callback) = (callback, null);
        pending?.Invoke(isRevived);
    }

    readonly record struct Bar : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Tone.Ball);
    }
}
