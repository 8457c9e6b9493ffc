/*
 * Draws the speed plate while the meter is up and for a short time after. The ratio read from
 * BowlingSpeedIndicator sets both the scale and the words. While that meter waits for the player,
 * a hint is drawn below the plate and the confirm shortcut stops it.
 */
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows the speed meter, and lets keys and buttons stop it.</summary>
sealed class SpeedMeterLook : Component
{
    const float LingerSeconds = 0.6f;
    const float HintWidth = 380;

    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);

    double shownUntil;
    int shownSpeed;
    string speedText = "";

    BowlingSpeedIndicator Speed => field ??= Require<BowlingSpeedIndicator>();
    BallSpeedLabel Label => field ??= Require<BallSpeedLabel>();
    Bowler Bowler => field ??= Require<Bowler>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();
    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    protected override void OnShow(Ui ui)
    {
        // Comes before the checks below, so the linger time is renewed even while the plate is
        // kept hidden.
        if (Speed.IsShown)
            shownUntil = Time.Now + LingerSeconds;
        if (Label.IsSeen || Time.Now >= shownUntil || !PlayScreen.IsGameUIShown || !Camera.ShowsPlay)
            return;
        // Dividing makes a ratio right at NoBallValue ask for the speed at 1.
        int speed = (int)MathF.Round(Bowler.GetBowling().SpeedAt(Speed.Ratio / BowlingSpeedIndicator.NoBallValue));
        // The text is built again only when the rounded speed changes.
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            speedText = $"{speed} kmph";
        }
        var plate = SpeedPlate.At(Speed.Ratio, Speed.Ratio > BowlingSpeedIndicator.NoBallValue ? "NO-BALL" : speedText);
        // The box also picks the drawing: SpeedPlate paints the full meter at the large width, and
        // the plain figure when narrower.
        var box = Speed.WaitsForPlayer ? plate.PlaceOfMeter(ui) : plate.Place(ui);
        ui.Show(plate, box);
        if (!Speed.WaitsForPlayer)
            return;
        string stop = ui.LastUsed switch
        {
            InputDevice.Keys => "Enter",
            InputDevice.Pad => "A",
            _ => "Click",
        };
        ui.Show(
            new HintLook(stop, "Stop it: red is a no-ball"),
            box.AtTop(HintLook.Height).AtRight(HintWidth).Moved(0, box.Height + Space.Tight)
        );
        ui.Field.TakeKeys();
        if (ui.WasPressed(confirm))
            Speed.Stop();
    }
}
