/*
 * Paints one table row as a plate with its cells on top, placing them by the fractions in Columns.
 * Equality compares Columns by reference, so rows are equal looks only if they share the same
 * array.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>One line of a table. The cells are one text, separated by '|', so that equal rows are equal looks.</summary>
public readonly record struct TableRow(
    string Cells,
    Column[] Columns,
    RowKind Kind,
    SKColor Accent,
    ControlState State = ControlState.Normal
) : ILook
{
    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool lit = Kind == RowKind.Marked || State is ControlState.Focused or ControlState.Down;
        canvas.Slab(0, 0, width, height, lit ? Tone.Raised : Tone.Panel.Fade(Kind == RowKind.Quiet ? 0.6f : 0.94f), false);
        if (Kind == RowKind.Marked)
            canvas.Slab(0, 0, 14, height, Accent, false);
        string[] cells = Cells.Split('|');
        // The shorter of the two ends the loop: surplus cells are not painted, and columns without
        // a cell stay blank.
        for (int i = 0; i < cells.Length && i < Columns.Length; i++)
        {
            var column = Columns[i];
            // In a row that isn't quiet, the first cell and strong columns get the bright colour;
            // a quiet row mutes even those.
            var color = Kind == RowKind.Quiet || (!column.IsStrong && i > 0) ? Tone.Muted : Tone.Chalk;
            canvas.Write(
                cells[i],
                column.At * width,
                height / 2,
                column.IsStrong ? Face.Figure : Face.Row,
                color,
                column.Align,
                column.MaxWidth * width
            );
        }
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }
}
