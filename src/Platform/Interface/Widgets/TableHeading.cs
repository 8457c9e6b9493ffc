/*
 * Writes each heading at its column's share of the width, At and MaxWidth being fractions, as
 * TableRow does, so headings stand over their cells.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>The names of a table's columns.</summary>
readonly record struct TableHeading(Column[] Columns) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        foreach (var column in Columns)
            canvas.Write(column.Heading, column.At * width, height / 2, Face.Label, Tone.Muted, column.Align, column.MaxWidth * width);
    }
}
