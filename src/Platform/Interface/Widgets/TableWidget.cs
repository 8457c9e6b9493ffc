using SkiaSharp;

namespace Zorvanta.Platform.Interface.Widgets;

public static class TableWidget
{
    public const float HeadingHeight = 44;

    const float RowGap = 4;

    /// <summary>
    /// A table of texts, with the cells of a row separated by '|'. Returns the y below its last row. For a longer table, show the rows of a
    /// <see cref="ScrollList"/> as <see cref="TableRow"/>s.
    /// </summary>
    public static float Table(
        this Ui ui,
        string name,
        Column[] columns,
        IReadOnlyList<string> rows,
        Box box,
        float rowHeight,
        SKColor accent,
        int marked = -1
    )
    {
        float age = ui.Since(name);
        ui.Show(new TableHeading(columns), box.CutTop(HeadingHeight, gap: 0));
        for (int i = 0; i < rows.Count; i++)
        {
            var (away, seen) = Ease.Enter(age, i, -80);
            var row = new TableRow(rows[i], columns, i == marked ? RowKind.Marked : RowKind.Plain, accent);
            ui.Show(row, box.CutTop(rowHeight - RowGap, RowGap).Moved(away), seen);
        }
        return box.Top;
    }
}
