using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.FieldSetting;

/// <summary>
/// The screen on which a player who bowls sets his field: one of those that suit the over, or one of his own, man by man. It can be opened
/// while he looks for a place to pitch the ball. Time goes on meanwhile, so that he sees his men run to their places.
/// </summary>
public sealed partial class FieldingProfileSelector : Component, IFieldSetting
{
    public enum FPSEvent
    {
        Opened,
        Closed,
    }

    public delegate void FPS_EVENT_CALLBACK(FPSEvent what);

    readonly List<FielderMarker> fielderMarkers = [];

    FPS_EVENT_CALLBACK? fpsEventCallbacks;
    FieldPlacement fielding = null!;
    BowlingController bowling = null!;
    MatchManager match = null!;
    CameraManager cameras = null!;
    GrassMarks grass = null!;
    FieldRules rules = new(0, FieldRules.TOTAL_SELECTABLE_FIELDERS);

    /// <summary>True from the opening until the camera is back behind the bowler.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The player places his men himself. It lasts until the innings is over.</summary>
    public bool IsManualSelection { get; private set; }

    bool CanOpen => !IsActive && match.IsGameUIShown && bowling.IsChoosingPitch && fielding.SelectableFieldingProfiles.Count > 0;
    int TotalOutfielders => fielding.GetCurrentFieldingProfile()?.OutFieldCount ?? 0;
    FieldingProfileCamera Camera => cameras.FieldingProfileCamera;

    public void RegisterFPSEventCallback(FPS_EVENT_CALLBACK callback) => fpsEventCallbacks += callback;

    /// <summary>The limits of a new over. A field of the player's own that breaks them gives way to a ready-made one, and he is told why.</summary>
    public void SetMinMaxOutFields(int minOutField, int maxOutField)
    {
        rules = new(minOutField, maxOutField);
        if (!IsManualSelection || rules.WhyNot(TotalOutfielders) is not { } objection)
            return;
        IsManualSelection = false;
        Host.Ui.Notice(objection);
    }

    public void InningsReset() => IsManualSelection = false;

    protected override void OnCreate()
    {
        fielding = Object.Get<FielderController>()!.Field;
        bowling = Host.Scenes.Find<BowlingController>()!;
        match = Host.Scenes.Find<MatchManager>()!;
        cameras = Host.Scenes.Find<CameraManager>()!;
        grass = new(Host.View);
        var marker = Require<PitchIndicator>();
        RegisterFPSEventCallback(what => marker.IsFieldBeingSet = what == FPSEvent.Opened);
    }

    void Open()
    {
        IsActive = true;
        match.EnableGameUI(false);
        Camera.TakeCamera(cameras.CurrentActiveCamera ?? cameras.BowlerCamera);
        cameras.EnableFieldingProfileCamera();

        // As one reads out a field: from slip round the off side to fine leg.
        var men = fielding.Placeable.OrderByDescending(fielder => Turn.YawOf(fielding.PostOf(fielder) - fielding.StrikerPlace));
        fielderMarkers.AddRange(men.Select((fielder, index) => new FielderMarker(fielding, fielder, index + 1)));
        ReadTeams();
        fpsEventCallbacks?.Invoke(FPSEvent.Opened);
    }

    void OnCloseButtonClicked()
    {
        PutBack();
        complainsUntil = 0;
        Camera.LeaveCamera(cameras.BowlerCamera, BackInPlay);
    }

    /// <summary>Whoever is still on his way is there at once: the ball must find the field that was set.</summary>
    void BackInPlay()
    {
        foreach (var marker in fielderMarkers)
            marker.Fielder.Ready();
        fielderMarkers.Clear();
        grass.Clear();
        cameras.EnableBowlerCamera();
        cameras.BowlerCamera.FocusPitchTargetSelection();
        IsActive = false;
        match.EnableGameUI(true);
        fpsEventCallbacks?.Invoke(FPSEvent.Closed);
    }

    void OnSelectionToggle(bool isManual)
    {
        IsManualSelection = isManual;
        if (isManual)
            fielding.SelectManualProfile();
        else
            Browse(0);
    }

    /// <summary>Another of the fields that suit the over.</summary>
    void Browse(int step)
    {
        PutBack();
        fielding.SelectFieldingProfile(fielding.SelectedFieldingProfileIndex + step);
        foreach (var marker in fielderMarkers)
            marker.FollowField();
    }

    /// <summary>Moving a man of a ready-made field makes it the player's own.</summary>
    void FielderChangedPosition(FielderMarker marker)
    {
        IsManualSelection = true;
        fielding.MoveFielder(marker.Fielder, marker.Place);
    }
}
