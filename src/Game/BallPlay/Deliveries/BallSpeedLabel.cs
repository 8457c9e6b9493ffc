using System.Globalization;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows for a moment how fast the last ball was.</summary>
sealed class BallSpeedLabel : Component
{
    bool isShown;

    public string BallSpeedText { get; private set; } = "";

    public bool IsSeen => isShown && PlayScreen.IsGameUIShown && !Time.IsHeld;

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();
    BowlingSpeedIndicator Meter => field ??= Require<BowlingSpeedIndicator>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    public void Show(float kilometresAnHour)
    {
        BallSpeedText = string.Create(CultureInfo.InvariantCulture, $"BALL SPEED: {kilometresAnHour:F2} kmph");
        isShown = true;
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        if (!IsSeen || !Camera.ShowsPlay)
            return;
        var plate = SpeedPlate.At(Meter.Ratio, BallSpeedText) with { Text = BallSpeedText };
        ui.Show(plate, plate.Place(ui));
    }
}
