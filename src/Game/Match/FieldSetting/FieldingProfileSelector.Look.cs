/*
 * Draws the field-setting screen and turns presses on it into calls that open, change or close it.
 * OnShow offers the button in play; pressing it runs Open, which fills the markers and, through
 * ReadTeams, the badges and names that the drawing reads. While IsActive holds, OnShow draws
 * ground, sheet, hints and objection in turn and then reads the exits. Closing only starts the
 * camera's way back, so drawing goes on until BackInPlay clears IsActive. The hints, the exits and
 * the carrying depend on held and isCarried: no man in hand, one dragged, or one carried.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.FieldSetting;

// The button in play, and what stands around the ground: a sheet with the field and its men, hints, and the umpire's objections.
public sealed partial class FieldingProfileSelector
{
    const float ButtonTop = 320,
        ButtonWidth = 236;
    /// <summary>
    /// SheetTop is a horizontal position: where the sheet's leaning right edge crosses y = 0.
    /// RowsTop and RowStep are vertical, so the third row starts at 408 + 2 * 54 = 516.
    /// </summary>
    const float Column = 480,
        SheetTop = 760,
        SheetEdge = 700,
        RowsTop = 408,
        RowStep = 54;

    static readonly Shortcut key = new(Key.F, PadButton.X);
    /// <summary>
    /// ShowBrowser compares the focus with these names and gives the stepper the same word, so both
    /// must agree.
    /// </summary>
    static readonly ControlName browseLeft = new("browse", Part: "less"),
        browseRight = browseLeft with { Part = "more" };

    // What the hands can do, by device: with a man in hand, and without.
    static readonly HintLook[][] carryHints =
    [
        [new("Click", "Put him here"), new("Esc", "Put him back")],
        [new("Arrows", "Move him"), new("Enter", "Put him here"), new("Esc", "Put him back")],
        [new("Stick", "Move him"), new("A", "Put him here"), new("B", "Put him back")],
    ];

    /// <summary>
    /// Indexed by the number of ui.LastUsed, as carryHints is, so the rows must keep the order of
    /// that enum.
    /// </summary>
    static readonly HintLook[][] freeHints =
    [
        [new("Drag", "Move a man"), new("Wheel", "Zoom")],
        [new("Enter", "Pick a man up"), new("Q  E", "Zoom"), new("WASD", "Look around")],
        [new("A", "Pick a man up"), new("LT  RT", "Zoom"), new("R stick", "Look around")],
    ];

    static readonly HintLook[] dragHints = [new("Let go", "Put him here"), new("Esc", "Put him back")];

    TeamBadge team,
        opponents;
    FieldSheet.Striker striker;
    (string Count, string Name)[] fieldNames = [];
    /// <summary>
    /// Keeps its last text when the objection ends, so that the panel still has words while it
    /// fades.
    /// </summary>
    string complaint = "";
    double complainsUntil;

    void ReadTeams()
    {
        // The order matters: the opponents' badge is made to stand beside the bowling side's, and
        // the striker takes his colour from the finished opponents' badge.
        var score = match.GetScoreController().GetScore();
        team = TeamBadge.Of(Host, score.GetBowlingTeam().flag);
        opponents = TeamBadge.Of(Host, score.GetBattingTeam().flag).Beside(team);
        striker = new(match.GetStriker().GetProfile().name, fielding.IsStrikerLeftHanded, opponents.First);
        var fields = fielding.SelectableFieldingProfiles;
        // Stays in the order of SelectableFieldingProfiles, because ShowBrowser looks names up by
        // the selected index. The third of eight reads "FIELD 3 OF 8".
        fieldNames = [.. fields.Select((field, index) => ($"FIELD {index + 1} OF {fields.Count}", field.Name.ToUpperInvariant()))];
    }

    protected override void OnShow(Ui ui)
    {
        // CanOpen is tested first, so while it is false the button is neither drawn nor asked
        // about its shortcut. Open sets IsActive, so the screen is already drawn in the frame of
        // the press.
        if (
            CanOpen
            && ui.Button(
                "FIELD",
                ui.Window.Right - Space.Margin - ButtonWidth,
                ui.Window.Top + ButtonTop,
                ButtonWidth,
                icon: Icon.Person,
                shortcut: key
            )
        )
            Open();
        if (!IsActive)
            return;

        ui.BeginPanel("field setting");
        // The sheet goes as soon as the camera starts to leave, while the marks wait until it is
        // above the ground. Whatever had the focus in the last frame then becomes chosen, and
        // focused starts empty.
        float seen = ui.Opened("field sheet", !Camera.IsLeaving),
            marks = ui.Opened("field marks", Camera.IsAbove);
        (chosen, focused) = (focused, null);
        // Zooming in thins the shade by up to 70 percent: with the sheet fully open, half zoom
        // leaves 1 - 0.7 * 0.5 = 0.65.
        ui.Fill(
            new FieldSheet.Shade(PanZoomCamera.Middle.X - ui.Window.Left, ui.Window.Height / 2),
            seen * (1 - 0.7f * Camera.PanZoom.Zoomed)
        );
        Drag(ui);
        ShowGround(ui, marks);
        ShowSheet(ui, Ease.Settle(seen));
        ShowHints(ui, marks);
        ShowObjection(ui);
        LookAround(ui);
        AnswerExits(ui, seen);
        ui.EndPanel();
        if (Camera.IsLeaving)
            TakeNoInput(ui);
        else if (held != null && isCarried)
            Carry(ui, held);
    }

    /// <summary>Until the camera is back, no press reaches the screen or the game.</summary>
    static void TakeNoInput(Ui ui)
    {
        ui.BeginPanel("back to the bowler");
        ui.EndPanel();
    }

    void AnswerExits(Ui ui, float seen)
    {
        // Both are asked before the branches, so the button is drawn even when a dragged man takes
        // the press. Going back then only returns him, and a further press closes the screen.
        bool isDone = ui.NextButton("DONE", icon: Icon.Check, width: 264, seen: seen),
            goesBack = ui.Back();
        if (held != null && !isCarried && (goesBack || WantsToCancel))
            PutBack();
        else if ((isDone || goesBack))
            OnCloseButtonClicked();
    }

    void ShowSheet(Ui ui, float part)
    {
        var window = ui.Window;
        // At part 0 the sheet lies a full width to the left; at 1 its contents start at
        // Space.Margin. The surface below takes its full place at once and doesn't slide.
        float width = SheetTop - window.Left - window.Top * Space.Lean,
            away = (1 - part) * width,
            x = Space.Margin - away;
        ui.Surface("sheet", window.Left, window.Top, Space.Margin + Column + Space.Wide - window.Left, window.Height);
        ui.Show(new SheetLook(), window.Left - away, window.Top, width, window.Height);
        if (!Camera.IsLeaving)
            ui.Header("SET YOUR FIELD", width: 600);
        ShowChoice(ui, x);
        // With a man in hand the count is made from the others plus the place he is held over:
        // four others deep make 5 if he is outside the ring, and 4 if he is inside.
        ui.Show(
            new FieldSheet.Limit(
                held == null ? TotalOutfielders : FieldRules.Deep(others) + (FieldRules.IsInRing(held.Place) ? 0 : 1),
                rules
            ),
            x,
            344,
            Column,
            48
        );

        float y = RowsTop;
        foreach (var marker in fielderMarkers)
        {
            // The press is answered before the row is drawn, so its light can show the result in
            // the same frame.
            var state = ui.Control(marker.Row, x, y, Column, RowStep - 4, out bool clicked);
            Answer(ui, marker, state, clicked);
            ui.Show(
                new FieldSheet.Row(marker.Shirt, marker.Name, marker.PlaceName, team.First, LightOf(marker), state),
                x,
                y,
                Column,
                RowStep - 4
            );
            y += RowStep;
        }
        ui.Show(striker, x, Space.Foot, Column - 24, Space.Large);
    }

    void ShowChoice(Ui ui, float x)
    {
        const float y = 240;
        bool isManual = ui.Tabs(["READY-MADE", "BY HAND"], IsManualSelection ? 1 : 0, x, Space.Content, Column) == 1;
        // The toggle changes IsManualSelection at once, so the branch below already draws the new
        // choice.
        if ((isManual != IsManualSelection))
            OnSelectionToggle(isManual);
        if (!IsManualSelection)
            ShowBrowser(ui, x, y);
        else
            ui.Show(new FieldSheet.Own(fielding.FieldStrength), x, y, Column, Space.Large);
        // Reached without a focus only by hand, since ShowBrowser has set one otherwise. It needs
        // the markers that Open adds.
        if (ui.Focus.IsNone)
            ui.Focus = fielderMarkers[0].Row;
    }

    /// <summary>The focus begins on an arrow, and never stays on one that leads nowhere.</summary>
    void ShowBrowser(Ui ui, float x, float y)
    {
        int index = fielding.SelectedFieldingProfileIndex;
        bool canLess = index > 0,
            canMore = index < fieldNames.Length - 1;
        // At the last of several fields the right arrow is dead, so a focus there moves to the
        // left one, and the other way round at the first.
        bool isAtEnd = (ui.Focus == browseLeft && !canLess) || (ui.Focus == browseRight && !canMore);
        if (ui.Focus.IsNone || isAtEnd)
            ui.Focus = canMore ? browseRight : browseLeft;
        int step = ui.Stepper(fieldNames[index].Count, fieldNames[index].Name, x, y, Column, canLess, canMore, name: browseLeft.Word);
        if ((step != 0))
            Browse(step);
    }

    void ShowHints(Ui ui, float seen)
    {
        const float width = 292,
            height = 44;
        float top = ui.Window.Top + Space.Title,
            y = top;
        foreach (
            var hint in held == null ? freeHints[(int)ui.LastUsed]
            : isCarried ? carryHints[(int)ui.LastUsed]
            : dragHints
        )
        {
            // Each row moves left in proportion to its depth, so that the column follows the slant
            // of the screen.
            ui.Show(hint, ui.Window.Right - Space.Wide - width - (y - top) * Space.Lean, y, width, height, seen);
            y += height + Space.Tight;
        }
    }

    /// <summary>A refusal can still be read for a moment after the marker has gone back.</summary>
    void Complain(string why) => (complaint, complainsUntil) = (why, Time.Wall + Timing.Notice);

    void ShowObjection(Ui ui)
    {
        const float middle = 1176,
            height = 56;
        // A man in hand ends any timed notice, so a complaint outlasts the move only if held is
        // cleared before this runs. Without a new objection the old text stays for the fade.
        if (held != null)
            (complaint, complainsUntil) = (objection ?? complaint, 0);
        float seen = ui.Opened("objection", objection != null || Time.Wall < complainsUntil, Timing.Focus);
        float width = Face.Row.Measure(complaint) + 72;
        ui.Show(new FieldSheet.Objection(complaint), middle - width / 2, ui.Window.Top + Space.Gap * seen, width, height, seen);
    }
}
