using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows the speed meter, and lets keys and buttons stop it.</summary>
sealed class SpeedMeterLook : Component
{
    const float HintWidth = 380;

    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);

    int shownSpeed;
    string speedText = "";

    BowlingSpeedIndicator Speed => field ??= Require<BowlingSpeedIndicator>();
    Bowler Bowler => field ??= Require<Bowler>();

    protected override void OnShow(Ui ui)
    {
        float seen = ui.Opened("speed meter", Speed.IsShown);
        if (seen == 0)
            return;
        int speed = (int)MathF.Round(Bowler.GetBowling().SpeedAt(Speed.Ratio / BowlingSpeedIndicator.NoBallValue));
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            speedText = $"{speed} kmph";
        }
        var box = SpeedPlate.Place(ui, Speed.WaitsForPlayer);
        ui.Show(SpeedPlate.At(Speed.Ratio, speedText), box, seen);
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
            box.AtTop(HintLook.Height).AtRight(HintWidth).Moved(0, box.Height + Space.Tight)
        );
        ui.Field.TakeKeys();
        if (ui.WasPressed(confirm))
            Speed.Stop();
    }
}
