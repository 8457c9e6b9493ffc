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

    /// <summary>It stands where a chase has its run rates.</summary>
    public bool IsSeen => isShown && PlayScreen.IsGameUIShown && !Time.IsHeld;

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    public void Show(float kilometresAnHour)
    {
        BallSpeedText = string.Create(CultureInfo.InvariantCulture, $"BALL SPEED: {kilometresAnHour:F2} kmph");
        isShown = true;
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        const float width = 440;
        const float height = 52;
        const float foot = 246;
        float seen = ui.Opened("ball speed", IsSeen);
        ui.Show(new Look(BallSpeedText), Ui.Width - Space.Margin - width + (1 - seen) * 60, ui.Window.Bottom - foot, width, height, seen);
    }

    readonly record struct Look(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.9f));
            canvas.Stripe(0, 0, 10, height, Tone.Ball);
            canvas.Write(Text, width / 2 + 8, height / 2, Face.Row, Tone.Chalk, Align.Center, width - 60);
        }
    }
}
