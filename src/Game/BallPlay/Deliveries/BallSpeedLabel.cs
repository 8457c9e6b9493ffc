using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Tells for a moment how fast the last ball was.</summary>
sealed class BallSpeedLabel : Component
{
    bool isShown;

    public string BallSpeedText { get; private set; } = "";

    bool IsSeen => isShown && PlayScreen.IsGameUIShown && !Time.IsHeld;

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    public void Show(float kilometresAnHour)
    {
        BallSpeedText = string.Create(CultureInfo.InvariantCulture, $"BALL SPEED: {kilometresAnHour:F2} kmph");
        isShown = true;
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        const float width = 344;
        float seen = ui.Opened("ball speed", IsSeen);
        ui.Show(new Look(BallSpeedText), ScoreCorners.Above(ui, ScoreCorners.LineHeight).AtRight(width).Moved((1 - seen) * 60), seen);
    }

    readonly record struct Look(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass, rightLeans: false);
            canvas.Write(Text, width - Space.Gap, height / 2, Face.Row, Tone.Chalk, Align.Right, width - 2 * Space.Gap);
        }
    }
}
