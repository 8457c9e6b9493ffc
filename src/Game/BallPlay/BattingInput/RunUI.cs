using SkiaSharp;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>The button that sends the batsmen running, and calls them back while they can still turn.</summary>
sealed class RunUI : Component
{
    const float Width = 252;
    const float Height = 124;

    // After it was pressed, it doesn't call anybody back for this long: a hasty second press still means the run.
    const float IgnoreBackSeconds = 0.35f;

    // The button glows when both batsmen would be home this long before a wicket can be broken. Half a second of that goes by before a
    // finger is down.
    const float SecondsToSpare = 0.6f;

    // A run must look safe for this long before the button glows, since a first impression is often wrong.
    const float SafeForSeconds = 0.25f;

    static readonly Shortcut key = new(Key.Space, PadButton.X);

    double turnsBackFrom;
    float secondsSafe;
    bool isEnabled;
    bool isCalled;

    /// <summary>Whether it can be seen and pressed. The picture of the runners is open then.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Whether the next press starts a run. Otherwise it calls the batsmen back.</summary>
    public bool StartsRun { get; private set; } = true;

    /// <summary>Whether it glows: both batsmen get home if they are sent now.</summary>
    public bool OffersRun => IsShown && StartsRun && !isCalled && secondsSafe >= SafeForSeconds;

    BattingController Batting => field ??= Require<BattingController>();
    RunningBetweenWickets Running => Batting.Running;

    public static Box BoxIn(Ui ui) => ScoreCorners.RightThumb(ui, Width, Height);

    public void Enable(bool enable)
    {
        isEnabled = IsShown = enable;
        isCalled = false;
        secondsSafe = 0;
    }

    /// <summary>Does what a press of the button means now.</summary>
    public void Run()
    {
        if (StartsRun)
        {
            isCalled |= Running.CanReRun();
            Running.Run();
        }
        else if (Time.Wall >= turnsBackFrom)
        {
            IsShown = false;
            Running.CancelRun();
        }
    }

    protected override void OnFrame()
    {
        if (!isEnabled)
            return;
        secondsSafe = Running.IsRunSafe(SecondsToSpare) ? secondsSafe + Time.Delta : 0;
        if (Running.CanCancelRun())
        {
            if (StartsRun)
                turnsBackFrom = Time.Wall + IgnoreBackSeconds;
            StartsRun = isCalled = false;
        }
        else if (Running.CanReRun())
        {
            IsShown = StartsRun = true;
            isCalled = false;
        }
    }

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    protected override void OnShow(Ui ui)
    {
        if (!IsShown || !PlayScreen.IsGameUIShown || !Running.IsWorthRunning)
            return;
        var button = BoxIn(ui);
        var state = ui.Control("run", button, out bool clicked);
        var call =
            !StartsRun ? Call.Back
            : isCalled ? Call.Running
            : OffersRun ? Call.Run
            : Call.Wait;
        ui.Show(new Face(call, state, key.Sign(ui.LastUsed)), button);
        if (clicked || ui.WasPressed(key))
            Run();
    }

    enum Call
    {
        /// <summary>A run is safe.</summary>
        Run,

        /// <summary>A run would be a risk.</summary>
        Wait,

        /// <summary>The batsmen have been sent, and run.</summary>
        Running,
        Back,
    }

    readonly record struct Face(Call Call, ControlState State, string Hint) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool isBack = Call == Call.Back;
            var colour = Call == Call.Run ? Tone.Good : Tone.Raised;
            var ink =
                Call == Call.Run ? Tone.TextOn(colour)
                : isBack ? Tone.Chalk
                : Tone.Muted;
            if (State == ControlState.Down || Call == Call.Running)
                canvas.Translate(0, 3);
            canvas.Slab(0, 0, width, height, Brush.Down(0, colour.Lighter(0.08f), height, colour.Darker(0.15f)));
            string meaning = Call switch
            {
                Call.Run => "SAFE",
                Call.Wait => "RISKY",
                _ => "",
            };
            float middle = width / 2 + (isBack ? 26 : -26);
            if (meaning != "")
                canvas.Write(meaning, middle, height * 0.79f, Platform.Interface.Painting.Face.Row, ink, Align.Center);
            canvas.Write(
                isBack ? "BACK" : "RUN",
                middle,
                height * (meaning == "" ? 0.5f : 0.4f),
                Platform.Interface.Painting.Face.Title,
                ink,
                Align.Center,
                width - 120
            );
            (isBack ? Icon.Back : Icon.Next).Paint(canvas, isBack ? 62 : width - 62, height / 2, 52, ink);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
            if (Hint != "")
                canvas.KeySign(Hint, width - 6, -10, 30);
        }
    }
}
