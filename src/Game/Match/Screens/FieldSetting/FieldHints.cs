/*
 * Draws a column of control hints at the right of the window and, below it, a banner with the
 * reason why a place is refused. Both follow the MarkerMover's state in each frame: dragging has
 * one set of hints for itself, and otherwise the held marker picks the table and the device last
 * used picks the row.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>Tells the controls of the field-setting screen, and why a fielder can't stand in a place.</summary>
static class FieldHints
{
    const float Width = 292;
    const float Height = 44;
    const float ObjectionHeight = 56;

    // One row for each <see cref="InputDevice"/>: while a marker is carried, and while none is.
    static readonly HintLook[][] carrying =
    [
        [new("Click", "Put him here"), new("Esc", "Put him back")],
        [new("Arrows", "Move him"), new("Enter", "Put him here"), new("Esc", "Put him back")],
        [new("Stick", "Move him"), new("A", "Put him here"), new("B", "Put him back")],
    ];

    static readonly HintLook[][] free =
    [
        [new("Drag", "Move a man"), new("Wheel", "Zoom")],
        [new("Enter", "Pick a man up"), new("Q  E", "Zoom"), new("WASD", "Look around")],
        [new("A", "Pick a man up"), new("LT  RT", "Zoom"), new("R stick", "Look around")],
    ];

    static readonly HintLook[] dragging = [new("Let go", "Put him here"), new("Esc", "Put him back")];

    public static void Draw(Ui ui, MarkerMover mover, float seen)
    {
        // The device's number is the index, so the rows must keep the order of InputDevice, and a
        // device without a row would fail here.
        var hints = mover.IsDragging ? dragging : (mover.Held == null ? free : carrying)[(int)ui.LastUsed];
        var column = ui.Window.Inset(Space.Wide, Space.Title).AtRight(Width);
        // CutTop moves the column down for the next hint. Each hint also shifts left by the lean
        // of those above it, so the slanted ends form one line.
        for (int i = 0; i < hints.Length; i++)
            ui.Show(hints[i], column.CutTop(Height, Space.Tight).Moved(-i * (Height + Space.Tight) * Space.Lean), seen);

        float objects = ui.Opened("objection", mover.ShowsObjection, TransitionTimes.Focus);
        float belowHints = Space.Title + hints.Length * (Height + Space.Tight);
        // Starts without width at the camera's middle and is widened to the text below. As objects
        // goes from 0 to 1, the banner drops by one gap.
        var banner = new Box(PanZoomCamera.Middle.X, ui.Window.Top + belowHints + Space.Gap * objects, 0, ObjectionHeight);
        ui.Show(
            new FieldSheet.Objection(mover.Objection),
            banner.CenteredAcross(Face.Row.Measure(mover.Objection) + Space.Control),
            objects
        );
    }
}
