using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>The button for shots over the fielders' heads.</summary>
sealed class LoftToggle : Component
{
    // The button changes sides only when the ball moves at least this far across the picture. From straight behind the bowler it hardly
    // does.
    const float LeastWayAcross = 100;

    public bool IsShown { get; set; }

    public bool IsOn { get; set; }

    /// <summary>Whether the next shot should go up in the air. Keyboard and pad have a button to hold for that.</summary>
    public bool IsWanted => IsOn || Host.Controls.Keys.IsDown(Key.Shift) || Host.Controls.Pad.IsDown(PadButton.RightTrigger);

    /// <summary>Whether the button is at the right, because the ball comes from the left of the picture.</summary>
    public bool IsOnRight { get; private set; }

    StrikeController? strikes;

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    public Box BoxIn(Ui ui) => IsOnRight ? ScoreCorners.Mirrored(ui, ScoreCorners.LeftThumb(ui)) : ScoreCorners.LeftThumb(ui);

    protected override void OnStart() => strikes = Host.Scenes.Find<StrikeController>();

    protected override void OnShow(Ui ui)
    {
        if (!IsShown || !PlayScreen.IsGameUIShown)
            return;
        float across = WayAcross(ui, Host.View.Camera);
        if (MathF.Abs(across) > LeastWayAcross)
            IsOnRight = across > 0;
        var state = ui.Control("loft", BoxIn(ui), out bool clicked);
        if (clicked)
            IsOn = !IsOn;
        ui.Show(new Face(IsWanted, strikes is { AreLoftsRisky: true }, state), BoxIn(ui));
    }

    /// <summary>How far the ball moves to the right in the picture, on its way from the middle of the pitch to the striker.</summary>
    static float WayAcross(Ui ui, Camera eye) =>
        ui.SpotOf(eye, Vector3.Zero) is { } midway && ui.SpotOf(eye, new(0, 0, Creases.Popping)) is { } crease ? crease.X - midway.X : 0;

    readonly record struct Face(bool IsOn, bool IsRisky, ControlState State) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float bar = 10;
            const float tab = 40;
            if (State == ControlState.Down)
                canvas.Translate(0, 3);
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.9f));
            Icon.Loft.Paint(canvas, width / 2 + 8, height * 0.36f, 62, IsOn ? Tone.Coin : Tone.Muted);
            canvas.Write(
                "LOFT",
                width / 2 - 8,
                height * 0.76f,
                Platform.Interface.Painting.Face.Action,
                IsOn ? Tone.Chalk : Tone.Muted,
                Align.Center
            );
            canvas.Slab(0, height - bar, width - (height - bar) * Space.Lean, bar, IsOn ? Tone.Coin : Tone.Line);
            if (IsRisky)
            {
                canvas.Slab(6, -tab + 8, width - 12, tab, Tone.Danger);
                canvas.Write("RISKY", width / 2, 8 - tab / 2, Platform.Interface.Painting.Face.Row, Tone.Chalk, Align.Center);
            }
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
