using SkiaSharp;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>The button that sends the batsmen running and, while they can still turn, calls them back.</summary>
public sealed class RunUI : Component
{
    const float Foot = 440,
        Width = 276,
        Height = 148;

    static readonly Shortcut key = new(Key.Space, PadButton.X);

    readonly RunCam runCam = new();
    bool isEnabled;

    /// <summary>It can be seen and pressed, and the view of the runners is open.</summary>
    public bool IsShown
    {
        get => runCam.Inset.Visible;
        private set => runCam.Inset.Visible = value;
    }

    /// <summary>The next press starts a run; otherwise it calls the batsmen back.</summary>
    public bool StartsRun { get; private set; } = true;

    RunningBetweenWickets Running => field ??= Require<BattingController>().Running;

    public static Box BoxIn(Ui ui) => new(ui.Window.Right - Space.Margin - Width, ui.Window.Bottom - Foot, Width, Height);

    public void Enable(bool enable) => isEnabled = IsShown = enable;

    /// <summary>The player presses it.</summary>
    public void Run()
    {
        if (StartsRun)
            Running.Run();
        else
        {
            IsShown = false;
            Running.CancelRun();
        }
    }

    protected override void OnSwitchedOn() => Host.View.Insets.Add(runCam.Inset);

    protected override void OnSwitchedOff() => Host.View.Insets.Remove(runCam.Inset);

    protected override void OnFrame()
    {
        if (!isEnabled)
            return;
        if (Running.CanCancelRun())
            StartsRun = false;
        else if (Running.CanReRun())
            IsShown = StartsRun = true;
    }

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    protected override void OnShow(Ui ui)
    {
        if (!IsShown || !PlayScreen.IsGameUIShown)
            return;
        var button = BoxIn(ui);
        runCam.Show(ui, button.AtRight(RunCam.Width).AtTop(RunCam.Height).Moved(0, -Space.Wide - RunCam.Height));
        var state = ui.Control("run", button, out bool clicked);
        ui.Show(new Face(StartsRun, state, key.Sign(ui.LastUsed)), button);
        if (clicked || ui.WasPressed(key))
            Run();
    }

    readonly record struct Face(bool StartsRun, ControlState State, string Hint) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            var colour = StartsRun ? Tone.Ball : Tone.Raised;
            if (State == ControlState.Down)
                canvas.Translate(0, 3);
            canvas.Slab(0, 0, width, height, Brush.Ramp(0, 0, colour.Lighter(0.08f), 0, height, colour.Darker(0.15f)));
            canvas.Write(
                StartsRun ? "RUN" : "BACK",
                width / 2 + (StartsRun ? -26 : 26),
                height / 2,
                Platform.Interface.Face.Title,
                Tone.Chalk,
                Align.Center,
                width - 120
            );
            (StartsRun ? Icon.Next : Icon.Back).Paint(canvas, StartsRun ? width - 62 : 62, height / 2, 52, Tone.Chalk);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
            if (Hint != "")
                canvas.KeySign(Hint, width - 6, -10, 30);
        }
    }
}
