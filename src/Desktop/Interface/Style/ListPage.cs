/*
 * Shows a clickable list, a plain table and a looping carousel on one page. The scroll lists and
 * the picked row are fields, so they outlast the frame, while Show builds the rows anew each time.
 * The player list and the table share one set of columns.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>One list class three times: rows that are clicked, a table, and a carousel that loops.</summary>
sealed class ListPage
{
    static readonly string[] nations = [.. Flags.Ids];
    static readonly Column[] columns =
    [
        new("TEAM", 0.05f, Align.Left, MaxWidth: 0.4f),
        new("P", 0.56f),
        new("W", 0.68f),
        new("NRR", 0.83f),
        new("PTS", 0.95f, IsStrong: true),
    ];
    /// <summary>
    /// One cell for each column, in their order, divided by bars.
    /// </summary>
    static readonly string[] points =
    [
        "Harbour Hawks|7|5|+1.204|10",
        "Veldt Embers|7|5|+0.310|10",
        "Kestrel Bay|7|4|+0.068|8",
        "Northstar|7|3|-0.402|6",
        "Copper Town|7|1|-1.180|2",
    ];

    /// <summary>
    /// Sixty rows of 60 need 3600, and the box in Show is 420 high, so this list has to scroll.
    /// </summary>
    readonly ScrollList players = new("players") { Count = 60, Size = 60 };
    readonly ScrollList teams = new("teams")
    {
        Count = nations.Length,
        Size = 280,
        Gap = 20,
        IsSideways = true,
        Snaps = true,
        Loops = true,
    };
    /// <summary>
    /// Counted from zero, so Player 3 is marked at first.
    /// </summary>
    int picked = 2;

    public void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("LISTS", "Wheel, drag, arrow keys, pad");
        foreach (var row in players.Rows(ui, new Box(Space.Margin, 168, 860, 420)))
        {
            // Taken before the row is shown, so the clicked row is marked in this same frame. A
            // row already shown above it loses its mark in the next one.
            if (row.WasClicked)
                picked = row.Index;
            // Row 2 gives "Player 3|||SR 92|14"; the empty cells leave two columns blank. The
            // remainder keeps the last figure below 100, so row 20 gives 40.
            ui.Show(
                new TableRow(
                    $"Player {row.Index + 1}|||SR {90 + row.Index}|{row.Index * 7 % 100}",
                    columns,
                    row.Index == picked ? RowKind.Marked : RowKind.Plain,
                    Tone.Ball,
                    row.State
                ),
                row
            );
        }
        ui.Table("points", columns, points, new Box(976, 168, 880, 0), 60, Tone.Ball, marked: 1);
        // Takes the window's own edges instead of the margin, so the carousel runs across the
        // whole width.
        foreach (var row in teams.Rows(ui, new Box(ui.Window.Left, 640, ui.Window.Width, 240)))
            ui.Show(new FlagCard(nations[row.Index], row.Index == teams.Chosen, row.State), row);
    }

    readonly record struct FlagCard(string Id, bool IsChosen, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Chosen and focused are separate: the chosen card is lighter, and only a focused one
            // gets the frame.
            canvas.Slab(0, 0, width, height, IsChosen ? Tone.Raised : Tone.Panel.Fade(0.94f));
            canvas.Flag(Id, width / 2 - 75, 44, 150);
            canvas.Write(Id, width / 2 - 16, height - 44, Face.Action, IsChosen ? Tone.Chalk : Tone.Muted, Align.Center);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
