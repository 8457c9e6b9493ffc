using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// The player's controls for batting. They pass on his swipes, and show buttons and rings for as long as he can use them.
/// </summary>
sealed class BattingControls : Component
{
    // In canvas units a second. A hand that moves more slowly isn't swiping yet.
    const float LeastHandSpeed = 120;

    readonly HandMovement hand = new();

    public SwipeController Swipes { get; } = new();
    public RunUI RunButton { get; private set; } = null!;
    public LoftToggle LoftButton { get; private set; } = null!;

    /// <summary>Whether a ring round the ball shows when to hit it, for learners.</summary>
    public bool ShowsTiming { get; set; }

    /// <summary>Whether any moment is right for his swipe, because a lesson times the shot for him.</summary>
    public bool IsTimingGiven { get; set; }

    /// <summary>Whether a lesson has already judged his swipe at this ball, and plays the shot itself.</summary>
    public bool IsSwipeJudged { get; set; }

    /// <summary>
    /// How far the ball still has to fly until it is time to swipe, and 0 while it is. Null when it is too late, or when the player isn't
    /// told.
    /// </summary>
    public float? UntilSwipe
    {
        get
        {
            bool canHit = Batting is { IsPlayerFacing: true, IsBallComing: true } && !Batting.GetStriker().Strokes.HasPlayed;
            if (!canHit || !(ShowsTiming || IsTimingGiven) || !Screen.IsGameUIShown)
                return null;
            var (timing, away) = Batting.Drive;
            return IsTimingGiven || timing == ActionTime.Perfect ? 0
                : timing < ActionTime.Perfect ? MathF.Max(away, 0.01f)
                : null;
        }
    }

    bool IsPlayedByHand => Batting.Lineup.ControlType == ControlType.Manual;
    bool HasComputerPartner => Batting.Lineup.Mode == BattingController.Mode.AIPartner;

    BattingController Batting => field ??= Require<BattingController>();
    Ball Ball => field ??= Require<Ball>();
    JoystickController Pad => field ??= Require<JoystickController>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();
    IPlayScreen Screen => field ??= Require<IPlayScreen>();

    internal void Ready()
    {
        Pad.Reset();
        IsTimingGiven = IsSwipeJudged = false;
        LoftButton.IsOn = false;
        LoftButton.IsShown = IsPlayedByHand && !IsComputerPartner(Batting.GetStriker());
        Screen.EnableBatKitButton(LoftButton.IsShown);
        foreach (var batsman in Batting.Lineup.Both)
            batsman.Object.Require<BatsmanMarker>().SetBatsmanMarker(MarkerOf(batsman));
        EnableRun(false);
    }

    internal void BallFaced() => LoftButton.IsShown = false;

    internal void EnableRun(bool enable) => RunButton.Enable(enable && IsPlayedByHand);

    protected override void OnCreate()
    {
        bool isFirstMatch = Host.Preferences.Get(GameData.S_TOTAL_BALLS, 0) == 0;
        ShowsTiming = isFirstMatch || MatchSetup.Read(Host.Preferences).Difficulty == GameData.DIFF_EASY;
        RunButton = Require<RunUI>();
        LoftButton = Require<LoftToggle>();
        Swipes.Moved += Batting.MoveStriker;
        Swipes.Swiped += angle => Batting.PlayShot(angle, hand.BallSeenAt);
    }

    protected override void OnFrame()
    {
        var field = Host.Ui.Field;
        var strokes = Batting.GetStriker().Strokes;
        strokes.WasAskedTooLate |= strokes.IsTooLate && AsksForShot(field);
        if (!Batting.IsPlayerFacing)
            return;
        bool isMoving = field.Step.Length() > LeastHandSpeed * Time.WallDelta && (field.IsHeld || field.Ended);
        hand.Follow(isMoving, Ball.Position, Time.WallDelta, Host.FollowsPicture);
        Swipes.ReverseAngle = Camera.ReversesSwipes;
        Swipes.CheckInput(field);
    }

    bool AsksForShot(FieldGesture field)
    {
        var keys = Host.Controls.Keys;
        bool hasSwiped = field is { Ended: true, WasTapped: false };
        bool hasPressed = keys.WasPressed(Key.Left) || keys.WasPressed(Key.Right) || keys.WasPressed(Key.Up) || keys.WasPressed(Key.Down);
        return hasSwiped || hasPressed || Host.Controls.RightStick.Length() > JoystickController.DEAD_ZONE;
    }

    bool IsComputerPartner(Batsman batsman) => HasComputerPartner && batsman.Id != Batting.Lineup.PlayerControlledBatsmanId;

    BatsmanMarkerType MarkerOf(Batsman batsman) =>
        !IsPlayedByHand || !HasComputerPartner ? BatsmanMarkerType.NONE
        : IsComputerPartner(batsman) ? BatsmanMarkerType.RED
        : BatsmanMarkerType.GREEN;
}
