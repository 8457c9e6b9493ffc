/*
 * Keeps the text of the last ball's speed and draws it on a plate next to the speed meter's
 * reading. Show turns it on, and it stays on until Hide is called or the ball comes near the plate
 * on the screen. OnShow makes that check itself while it draws.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows for a moment how fast the last ball was. It makes way for a ball that comes there.</summary>
sealed class BallSpeedLabel : Component
{
    const float RoomForBall = 40;

    bool isShown;

    public string BallSpeedText { get; private set; } = "";

    /// <summary>
    /// The other conditions only suppress the label: isShown survives them, so it comes back when
    /// they hold again.
    /// </summary>
    public bool IsSeen => isShown && PlayScreen.IsGameUIShown && !Time.IsHeld && Camera.ShowsPlay;

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();
    BowlingSpeedIndicator Meter => field ??= Require<BowlingSpeedIndicator>();
    Ball Ball => field ??= Require<Ball>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    public void Show(float kilometresAnHour)
    {
        BallSpeedText = string.Create(CultureInfo.InvariantCulture, $"BALL SPEED: {kilometresAnHour:F2} kmph");
        isShown = true;
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        if (!IsSeen)
            return;
        var plate = SpeedPlate.At(Meter.Ratio, BallSpeedText);
        var box = plate.Place(ui);
        // A ball without a spot on the screen can't be in the way, so the plate is drawn.
        if (
            ui.SpotOf(Host.View.Camera, Ball.Position) is { } ball
            && SKRect.Inflate(box, RoomForBall, RoomForBall).Contains(ball.X, ball.Y)
        )
            Hide();
        else
            ui.Show(plate, box);
    }
}
