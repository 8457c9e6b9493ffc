using SkiaSharp;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// Shows the speed meter: slow at its left, good where it is green, a no-ball where it is red. It is large while the player has to stop it.
/// </summary>
sealed class SpeedMeterLook : Component
{
    const int Steps = 20;
    const float Width = 344;
    const float LargeWidth = 560;
    const float HintWidth = 380;
    const float LargeHeight = 72;

    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);

    int shownSpeed;
    string speedText = "";

    BowlingSpeedIndicator Speed => field ??= Require<BowlingSpeedIndicator>();
    Bowler Bowler => field ??= Require<Bowler>();

    protected override void OnShow(Ui ui)
    {
        if (!Speed.IsShown)
            return;
        float fill = Speed.Ratio;
        int speed = (int)MathF.Round(Bowler.GetBowling().SpeedAt(fill / BowlingSpeedIndicator.NoBallValue));
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            speedText = $"{speed} KM/H";
        }
        bool isNoBall = fill > BowlingSpeedIndicator.NoBallValue;
        var box = Speed.WaitsForPlayer
            ? ScoreCorners.Above(ui, LargeHeight).AtRight(LargeWidth)
            : ScoreCorners.Above(ui, ScoreCorners.LineHeight).AtRight(Width);
        ui.Show(new Meter((int)MathF.Ceiling(fill * Steps), isNoBall ? "NO-BALL" : speedText, isNoBall), box);
        if (!Speed.WaitsForPlayer)
            return;
        string stop = ui.LastUsed switch
        {
            InputDevice.Keys => "Enter",
            InputDevice.Pad => "A",
            _ => "Tap",
        };
        ui.Show(
            new HintLook(stop, "Stop it before the red"),
            box.AtTop(HintLook.Height).AtLeft(HintWidth).Moved(Space.Near, -HintLook.Height - Space.Tight)
        );
        ui.Field.TakeKeys();
        if (ui.WasPressed(confirm))
            Speed.Stop();
    }

    readonly record struct Meter(int Filled, string Text, bool IsNoBall) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool isLarge = height > ScoreCorners.LineHeight;
            var style = isLarge ? Face.Head : Face.Row;
            float words = isLarge ? 184 : 126;
            float bar = height * 0.4f;
            float x = height * Space.Lean + 14;
            float step = (width - words - x) / Steps;
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass, rightLeans: false);
            for (int i = 0; i < Steps; i++)
            {
                float part = (i + 0.5f) / Steps;
                var color =
                    part > BowlingSpeedIndicator.NoBallValue ? Tone.Danger
                    : part > 0.6f ? Tone.Good
                    : Tone.Muted;
                if (i >= Filled)
                    color = color.Mix(Tone.Panel, 0.7f);
                canvas.Stripe(x + i * step, (height - bar) / 2, step - 4, bar, color);
            }
            canvas.Write(Text, width - Space.Near, height / 2, style, IsNoBall ? Tone.Danger : Tone.Chalk, Align.Right, words - Space.Gap);
        }
    }
}
