using SkiaSharp;

namespace Zorvanta.Platform.Interface;

public static class TableWidget
{
    public const float HeadingHeight = 44;

    /// <summary>
    /// A table of texts; returns the y below its last row. The cells of a row are one text parted by '|'. For a table longer than
    /// the screen show the rows of a <see cref="ScrollList"/> as <see cref="TableRow"/>s below a <see cref="TableHeading"/>.
    /// </summary>
    public static float Table(
        this Ui ui,
        string name,
        Column[] columns,
        IReadOnlyList<string> rows,
        float x,
        float y,
        float width,
        float rowHeight,
        SKColor accent,
        int marked = -1
    )
    {
        float age = ui.Since(name);
        ui.Show(new TableHeading(columns), x, y, width, HeadingHeight);
        y += HeadingHeight;
        for (int i = 0; i < rows.Count; i++, y += rowHeight)
        {
            var (away, seen) = Ease.Enter(age, i, -80);
            ui.Show(
                new TableRow(rows[i], columns, i == marked ? RowKind.Marked : RowKind.Plain, accent),
                x + away,
                y,
                width,
                rowHeight - 4,
                seen
            );
        }
        return y;
    }
}
