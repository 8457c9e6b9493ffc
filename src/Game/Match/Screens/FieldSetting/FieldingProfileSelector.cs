using SkiaSharp;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>
/// The screen on which a player who bowls sets his field. Time goes on meanwhile, so that he sees his fielders run to their places.
/// </summary>
sealed class FieldingProfileSelector() : Screen(ScreenLayer.Panel), IFieldSetting
{
    public enum FPSEvent
    {
        Opened,
        Closed,
    }

    public delegate void FPS_EVENT_CALLBACK(FPSEvent what);

    const float SheetWidth = 760;
    const float ColumnWidth = 480;
    const float LimitHeight = 48;

    static readonly ControlName browseLeft = new("browse", Part: "less");
    static readonly ControlName browseRight = browseLeft with { Part = "more" };

    FPS_EVENT_CALLBACK? fpsEventCallbacks;
    FieldRules rules = new(0, FieldRules.TOTAL_SELECTABLE_FIELDERS);

    // Set when the screen opens, and used until the camera is back behind the bowler.
    MarkerMover mover = null!;
    FieldGround ground = null!;
    SKColor teamColor;
    FieldSheet.Striker striker;
    (string Count, string Name)[] fieldNames = [];

    public bool IsActive => IsOpen;

    /// <summary>Whether the player places his fielders himself. This lasts until the innings is over.</summary>
    public bool IsManualSelection { get; private set; }

    internal bool CanOpen => !IsOpen && Match.IsGameUIShown && Bowling.IsChoosingPitch && Fielding.SelectableFieldingProfiles.Count > 0;

    int TotalOutfielders => Fielding.GetCurrentFieldingProfile()?.OutFieldCount ?? 0;
    FieldingProfileCamera Camera => Cameras.FieldingProfileCamera;

    FieldPlacement Fielding => field ??= Require<FielderController>().Field;
    BowlingController Bowling => field ??= Require<BowlingController>();
    MatchManager Match => field ??= Require<MatchManager>();
    CameraManager Cameras => field ??= Require<CameraManager>();

    public void RegisterFPSEventCallback(FPS_EVENT_CALLBACK callback) => fpsEventCallbacks += callback;

    /// <summary>
    /// Sets the limits of a new over. If the player's own field breaks them, it is replaced by a ready-made one, and he is told why.
    /// </summary>
    public void SetMinMaxOutFields(int minOutField, int maxOutField)
    {
        rules = new(minOutField, maxOutField);
        if (!IsManualSelection || rules.WhyNot(TotalOutfielders) is not { } objection)
            return;
        IsManualSelection = false;
        Host.Ui.Notice(objection);
    }

    public void InningsReset() => IsManualSelection = false;

    public override void GoBack()
    {
        if (mover.IsDragging)
            mover.PutBack();
        else
            OnCloseButtonClicked();
    }

    protected override void OnCreate()
    {
        Object.Add<FieldButton>();
        var marker = Require<PitchIndicator>();
        RegisterFPSEventCallback(what => marker.IsFieldBeingSet = what == FPSEvent.Opened);
    }

    protected override void OnOpened()
    {
        Match.EnableGameUI(false);
        Camera.TakeCamera(Cameras.CurrentActiveCamera ?? Cameras.BowlerCamera);
        Cameras.EnableFieldingProfileCamera();

        var score = Match.GetScoreController().GetScore();
        var team = TeamBadge.Of(Host, score.GetBowlingTeam().flag);
        var opponents = TeamBadge.Of(Host, score.GetBattingTeam().flag).Beside(team);
        var fields = Fielding.SelectableFieldingProfiles;
        mover = new(Host, Fielding, Camera.PanZoom, rules, FielderChangedPosition);
        ground = new(Host.View, Fielding, mover, team.First, opponents.First, GroundMarks.Ink(Host.Preferences));
        teamColor = team.First;
        striker = new(Match.GetStriker().GetProfile().name, Fielding.IsStrikerLeftHanded, opponents.First);
        fieldNames = [.. fields.Select((field, index) => ($"FIELD {index + 1} OF {fields.Count}", field.Name.ToUpperInvariant()))];
        fpsEventCallbacks?.Invoke(FPSEvent.Opened);
    }

    /// <summary>
    /// Fielders who are still running are put in their places at once, so that the next ball meets the field that was set.
    /// </summary>
    protected override void OnClosed()
    {
        foreach (var marker in mover.Markers)
            marker.Fielder.Ready();
        ground.Clear();
        Cameras.EnableBowlerCamera();
        Cameras.BowlerCamera.FocusPitchTargetSelection();
        Match.EnableGameUI(true);
        fpsEventCallbacks?.Invoke(FPSEvent.Closed);
    }

    protected override void Draw(Ui ui)
    {
        var view = Camera.PanZoom;
        float seen = ui.Opened("field sheet", !Camera.IsLeaving);
        float marks = ui.Opened("field marks", Camera.IsAbove);
        ui.Fill(new FieldSheet.Shade(PanZoomCamera.Middle.X - ui.Window.Left, ui.Window.Height / 2), seen * (1 - 0.7f * view.Zoomed));
        mover.Drag(ui);
        ground.Draw(ui, view.UnitsPerCanvasUnit, marks);
        DrawSheet(ui, Ease.Settle(seen));
        FieldHints.Draw(ui, mover, marks);

        // The view stands still while a marker is dragged, so that one drag doesn't move both.
        if (Camera.IsAbove && !mover.IsDragging)
            view.Steer(ui, Host.Controls, FieldGround.Finger(ui));
        if (mover.IsDragging && mover.WantsToCancel)
            mover.PutBack();
        using (ui.Fade(seen))
            if (ui.Button("DONE", Layout.Foot.AtRight(264), Weight.Primary, Icon.Check))
                OnCloseButtonClicked();
        if (Camera.IsLeaving)
            AwaitCamera(ui);
        else
            mover.Carry(ui);
    }

    /// <summary>
    /// An empty panel on top, so that no press reaches the screen or the game until the camera is back. Only the pause doesn't wait for it.
    /// </summary>
    void AwaitCamera(Ui ui)
    {
        ui.BeginPanel("back to the bowler");
        if (PauseButton.WasKeyPressed(ui))
        {
            Camera.Arrive();
            Match.OnPause();
        }
        ui.EndPanel();
    }

    void DrawSheet(Ui ui, float arrived)
    {
        var column = Layout.Content.AtLeft(ColumnWidth);
        ui.Surface("sheet", ui.Window.AtLeft(column.Right + Space.Wide - ui.Window.Left));
        ui.Sheet(SheetWidth, arrived);
        using var sliding = ui.Shift((arrived - 1) * (SheetWidth - ui.Window.Left));
        ui.Header("SET YOUR FIELD", width: ColumnWidth + 120);

        bool isManual = ui.Tabs(["READY-MADE", "BY HAND"], IsManualSelection ? 1 : 0, column.CutTop(Space.Control)) == 1;
        if (isManual != IsManualSelection)
            OnSelectionToggle(isManual);
        if (IsManualSelection)
            ui.Show(new FieldSheet.Own(Fielding.FieldStrength), column.CutTop(Space.Large));
        else
            DrawBrowser(ui, column.CutTop(Space.Large));

        int deep = mover.Held is { } held ? FieldRules.Deep(mover.Others) + (FieldRules.IsInRing(held.Place) ? 0 : 1) : TotalOutfielders;
        ui.Show(new FieldSheet.Limit(deep, rules), column.CutTop(LimitHeight));
        DrawMen(ui, column);
        ui.Show(striker, Layout.Foot.AtLeft(ColumnWidth - Space.Gap));
    }

    /// <summary>The focus begins on an arrow, and leaves one that can't go further.</summary>
    void DrawBrowser(Ui ui, Box box)
    {
        int index = Fielding.SelectedFieldingProfileIndex;
        bool canLess = index > 0;
        bool canMore = index < fieldNames.Length - 1;
        bool isAtEnd = (ui.Focus == browseLeft && !canLess) || (ui.Focus == browseRight && !canMore);
        if (ui.Focus.IsNone || isAtEnd)
            ui.Focus = canMore ? browseRight : browseLeft;
        int step = ui.Stepper(fieldNames[index].Count, fieldNames[index].Name, box, canLess, canMore, browseLeft.Word);
        if (step != 0)
            Browse(step);
    }

    void DrawMen(Ui ui, Box list)
    {
        if (ui.Focus.IsNone)
            ui.Focus = mover.Markers[0].Row;
        for (int i = 0; i < mover.Markers.Length; i++)
        {
            var marker = mover.Markers[i];
            var row = list.Row(i, mover.Markers.Length, gap: 4);
            var state = ui.Control(marker.Row, row, out bool clicked);
            mover.React(ui, marker, state, clicked);
            ui.Show(new FieldSheet.Row(marker.Shirt, marker.Name, marker.PlaceName, teamColor, mover.LightOf(marker), state), row);
        }
    }

    void OnCloseButtonClicked()
    {
        mover.PutBack();
        Camera.LeaveCamera(Cameras.BowlerCamera, Close);
    }

    void OnSelectionToggle(bool isManual)
    {
        IsManualSelection = isManual;
        if (isManual)
            Fielding.SelectManualProfile();
        else
            Browse(0);
    }

    void Browse(int step)
    {
        mover.PutBack();
        Fielding.SelectFieldingProfile(Fielding.SelectedFieldingProfileIndex + step);
        foreach (var marker in mover.Markers)
            marker.FollowField();
    }

    /// <summary>Moving a fielder of a ready-made field makes it the player's own.</summary>
    void FielderChangedPosition(FielderMarker marker)
    {
        IsManualSelection = true;
        Fielding.MoveFielder(marker.Fielder, marker.Place);
    }
}
