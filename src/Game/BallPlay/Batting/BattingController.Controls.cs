using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Platform.Input;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.Batting;

// What the player's hands do.
public sealed partial class BattingController
{
    JoystickController pad = null!;
    IDeliveryCamera? camera;

    /// <summary>Reads fingers and mouse.</summary>
    public SwipeController Swipes { get; } = new();

    public RunUI RunButton { get; private set; } = null!;
    public LoftToggle LoftButton { get; private set; } = null!;

    /// <summary>The next shot shall go up in the air.</summary>
    public bool LoftToggle
    {
        get => LoftButton.IsOn;
        set => LoftButton.IsOn = value;
    }

    /// <summary>The player's own batsman is waiting for the ball, or has it coming.</summary>
    public bool IsPlayerFacing => isBatsmanReady && !isBallFaced && !striker.AI.IsAutoPlay;

    /// <summary>The ball is on its way to the striker: a shot can be played now.</summary>
    public bool IsBallInTheAir => isBallDelivered && !isBallFaced;

    bool IsLoftKeyDown => Host.Controls.Keys.IsDown(Key.Shift);

    /// <summary>The player's batsman steps across the crease, before the ball is bowled.</summary>
    public void MoveStriker(Touch direction)
    {
        if (isBatsmanReady && !isBallDelivered && !striker.AI.IsAutoPlay)
            striker.Move(direction);
    }

    protected override void OnFrame()
    {
        if (!IsPlayerFacing)
            return;
        Swipes.ReverseAngle = camera?.ReversesSwipes == true;
        Swipes.CheckInput(Host.Ui.Field);
    }

    void LookForControls()
    {
        pad = Object.Get<JoystickController>()!;
        camera = Host.Scenes.Find<IDeliveryCamera>();
        RunButton = Object.Get<RunUI>()!;
        LoftButton = Object.Get<LoftToggle>()!;
        Swipes.Moved += MoveStriker;
        Swipes.Swiped += PlayShot;
    }

    void ReadyControls()
    {
        pad.Reset();
        LoftToggle = false;
        bool isPlayers = controlType == ControlType.Manual,
            hasPartner = mode == Mode.AIPartner;
        LoftButton.IsShown = isPlayers && !(hasPartner && striker.Id != playerControlledBatsmanId);
        match?.EnableBatKitButton(LoftButton.IsShown);
        batsman1.SetBatsmanMarker(MarkerOf(batsman1));
        batsman2.SetBatsmanMarker(MarkerOf(batsman2));

        Batsman.BatsmanMarkerType MarkerOf(Batsman batsman) =>
            !isPlayers || !hasPartner ? Batsman.BatsmanMarkerType.NONE
            : batsman.Id == playerControlledBatsmanId ? Batsman.BatsmanMarkerType.GREEN
            : Batsman.BatsmanMarkerType.RED;
    }
}
