using SkiaSharp;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows the speed meter: slow at the foot, good where it is green, a no-ball where it is red.</summary>
sealed class SpeedMeterLook : Component
{
    const int Steps = 20;
    const float Side = 252;
    const float Foot = 708;
    const float Wide = 188;
    const float Tall = 424;
    const float Edge = 12;

    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);

    int shownSpeed;
    string speedText = "";

    BowlingSpeedIndicator Speed => field ??= Require<BowlingSpeedIndicator>();
    Bowler Bowler => field ??= Require<Bowler>();

    protected override void OnShow(Ui ui)
    {
        if (!Speed.IsShown)
            return;
        float left = ui.Window.Right - Side;
        float top = ui.Window.Bottom - Foot;
        float fill = Speed.Ratio;
        ui.Show(new Meter((int)MathF.Ceiling(fill * Steps)), left, top, Wide, Tall);
        bool isNoBall = fill > BowlingSpeedIndicator.NoBallValue;
        int speed = (int)MathF.Round(Bowler.GetBowling().SpeedAt(fill / BowlingSpeedIndicator.NoBallValue));
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            speedText = $"{speed} KM/H";
        }
        float at = top + Edge + (Tall - 2 * Edge) * (1 - fill);
        ui.Show(new Pointer(isNoBall ? "NO-BALL" : speedText, isNoBall), left - 172 + (top + Tall - at) * Space.Lean, at - 26, 184, 52);
        if (!Speed.WaitsForPlayer)
            return;
        string stop = ui.LastUsed switch
        {
            InputDevice.Keys => "Enter",
            InputDevice.Pad => "A",
            _ => "Tap",
        };
        ui.Show(new HintLook(stop, "Stop it below the red"), ui.Window.Left + Space.Margin, ui.Window.Bottom - 336, 480, 52);
        ui.Field.TakeKeys();
        if (ui.WasPressed(confirm))
            Speed.Stop();
    }

    readonly record struct Meter(int Filled) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.9f));
            float step = (height - 2 * Edge) / Steps;
            for (int i = 0; i < Steps; i++)
            {
                float y = height - Edge - (i + 1) * step;
                float part = (i + 0.5f) / Steps;
                var color =
                    part > BowlingSpeedIndicator.NoBallValue ? Tone.Danger
                    : part > 0.6f ? Tone.Good
                    : Tone.Muted;
                if (i >= Filled)
                    color = color.Mix(Tone.Panel, 0.7f);
                canvas.Slab(16 + (height - y - step) * Space.Lean, y, width - height * Space.Lean - 26, step - 4, color);
            }
        }
    }

    readonly record struct Pointer(string Text, bool IsNoBall) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, IsNoBall ? Tone.Danger : Tone.Chalk);
            canvas.Write(Text, width / 2, height / 2, Face.Figure, IsNoBall ? Tone.Chalk : Tone.Night, Align.Center, width - 30);
        }
    }
}
