using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>A column: its heading, where its text stands (0..1 of the table's width), and how strong it is.</summary>
public sealed record Column(string Heading, float At, Align Align = Align.Right, bool IsStrong = false, float MaxWidth = 0.2f);

public enum RowKind { Plain, Marked, Quiet }

public static class TableWidget
{
    public const float HeadingHeight = 44;

    /// <summary>
    /// A table of texts; returns the y below its last row. The cells of a row are one text parted by '|'. For a table longer than
    /// the screen show the rows of a <see cref="ScrollList"/> as <see cref="TableRow"/>s below a <see cref="TableHeading"/>.
    /// </summary>
    public static float Table(this Ui ui, string name, Column[] columns, IReadOnlyList<string> rows, float x, float y, float width, float rowHeight,
        SKColor accent, int marked = -1)
    {
        float age = ui.Since(name);
        ui.Show(new TableHeading(columns), x, y, width, HeadingHeight);
        y += HeadingHeight;
        for (int i = 0; i < rows.Count; i++, y += rowHeight)
        {
            var (away, seen) = Ease.Enter(age, i, -80);
            ui.Show(new TableRow(rows[i], columns, i == marked ? RowKind.Marked : RowKind.Plain, accent), x + away, y, width, rowHeight - 4, seen);
        }
        return y;
    }
}

public readonly record struct TableHeading(Column[] Columns) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        foreach (var column in Columns)
            canvas.Write(column.Heading, column.At * width, height / 2, Face.Label, Tone.Muted, column.Align, column.MaxWidth * width);
    }
}

/// <summary>One line of a table. The cells are one text parted by '|', so that equal rows are equal looks.</summary>
public readonly record struct TableRow(string Cells, Column[] Columns, RowKind Kind, SKColor Accent, ControlState State = ControlState.Normal) : ILook
{
    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool lit = Kind == RowKind.Marked || State is ControlState.Focused or ControlState.Down;
        canvas.Slab(0, 0, width, height, lit ? Tone.Raised : Tone.Panel.Fade(Kind == RowKind.Quiet ? 0.6f : 0.94f), false);
        if (Kind == RowKind.Marked) canvas.Slab(0, 0, 14, height, Accent, false);
        string[] cells = Cells.Split('|');
        for (int i = 0; i < cells.Length && i < Columns.Length; i++)
        {
            var column = Columns[i];
            var color = Kind == RowKind.Quiet || (!column.IsStrong && i > 0) ? Tone.Muted : Tone.Chalk;
            canvas.Write(cells[i], column.At * width, height / 2, column.IsStrong ? Face.Figure : Face.Row, color, column.Align, column.MaxWidth * width);
        }
        if (State == ControlState.Focused) canvas.RowFrame(width, height);
    }
}
