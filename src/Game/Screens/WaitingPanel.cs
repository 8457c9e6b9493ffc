using SkiaSharp;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Screens;

/// <summary>Says what the game is waiting for, and blocks the screen until its opener closes it.</summary>
sealed class WaitingPanel() : Screen(ScreenLayer.Panel)
{
    // A short wait ends before it is seen, and so doesn't flash.
    const float UnseenSeconds = 0.15f;

    Action? cancel;

    public string Text { get; set; } = "";

    protected override bool CanGoBack => cancel != null;

    /// <param name="cancel">With this, the panel has a button to give up. It is called after the panel has closed.</param>
    public static WaitingPanel Show(Host host, string text = "PLEASE WAIT", Action? cancel = null)
    {
        var panel = host.Scenes.Add("waiting").Add<WaitingPanel>();
        panel.Text = text;
        panel.cancel = cancel;
        panel.Open();
        return panel;
    }

    public override void GoBack()
    {
        Close();
        cancel?.Invoke();
    }

    protected override void Draw(Ui ui)
    {
        using var fade = ui.Fade(Ease.Part(Age, UnseenSeconds, TransitionTimes.Enter));
        var plate = Layout.Canvas.Centered(880, cancel == null ? 232 : 336);
        ui.Fill(new Dim(0.72f));
        ui.Show(new PlateLook(), plate);
        var inside = plate.Inset(Space.Large, Space.Wide + Space.Near);
        ui.Write(Text, inside.CutTop(Space.Control, Space.Gap), Face.Head, Tone.Chalk, Align.Center);
        var seam = inside.CutTop(Space.Gap).CenteredAcross(SeamLook.Width);
        if (Host.Scenes.Coming is { IsPrepared: false, Making: not "" } load)
        {
            ui.Progress(load.Progress, seam);
            ui.Write($"{load.Making}  {LoadingPanel.Percent(load.Progress)}", inside.AtTop(Space.Wide), Face.Row, Tone.Muted, Align.Center);
        }
        else
            ui.Show(SeamLook.After(Age), seam);
        if (cancel != null && ui.Button("CANCEL", inside.AtBottom(Space.Control).CenteredAcross(320)))
            GoBack();
    }

    protected override void OnClosed() => Object.Destroy();

    readonly record struct PlateLook : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(20, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Stripe(0, 0, 16, height, Tone.Ball);
        }
    }
}
