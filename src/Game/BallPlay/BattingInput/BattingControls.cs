using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>What the player bats with: hands his swipes to the batting side, and shows the buttons and rings when they are his to use.</summary>
public sealed class BattingControls : Component
{
    BattingController batting = null!;
    JoystickController pad = null!;
    IDeliveryCamera camera = null!;
    IPlayScreen screen = null!;

    /// <summary>Reads fingers and mouse.</summary>
    public SwipeController Swipes { get; } = new();
    public RunUI RunButton { get; private set; } = null!;
    public LoftToggle LoftButton { get; private set; } = null!;

    /// <summary>The next shot shall go up in the air.</summary>
    public bool WantsLoft => LoftButton.IsOn || Host.Controls.Keys.IsDown(Key.Shift);

    bool IsPlayers => batting.Lineup.ControlType == ControlType.Manual;
    bool HasComputerPartner => batting.Lineup.Mode == BattingController.Mode.AIPartner;

    internal void Ready()
    {
        pad.Reset();
        LoftButton.IsOn = false;
        LoftButton.IsShown = IsPlayers && !IsComputerPartner(batting.GetStriker());
        screen.EnableBatKitButton(LoftButton.IsShown);
        foreach (var batsman in batting.Lineup.Both)
            batsman.Object.Require<BatsmanMarker>().SetBatsmanMarker(MarkerOf(batsman));
        EnableRun(false);
    }

    internal void BallFaced() => LoftButton.IsShown = false;

    internal void EnableRun(bool enable) => RunButton.Enable(enable && IsPlayers);

    protected override void OnCreate()
    {
        batting = Require<BattingController>();
        (pad, RunButton, LoftButton) = (Require<JoystickController>(), Require<RunUI>(), Require<LoftToggle>());
        (camera, screen) = (Require<IDeliveryCamera>(), Require<IPlayScreen>());
        Swipes.Moved += batting.MoveStriker;
        Swipes.Swiped += angle => batting.PlayShot(angle);
    }

    protected override void OnFrame()
    {
        if (!batting.IsPlayerFacing)
            return;
        Swipes.ReverseAngle = camera.ReversesSwipes;
        Swipes.CheckInput(Host.Ui.Field);
    }

    bool IsComputerPartner(Batsman batsman) => HasComputerPartner && batsman.Id != batting.Lineup.PlayerControlledBatsmanId;

    BatsmanMarkerType MarkerOf(Batsman batsman) =>
        !IsPlayers || !HasComputerPartner ? BatsmanMarkerType.NONE
        : IsComputerPartner(batsman) ? BatsmanMarkerType.RED
        : BatsmanMarkerType.GREEN;
}
