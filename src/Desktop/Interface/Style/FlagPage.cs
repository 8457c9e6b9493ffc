/*
 * Shows each flag at widths of 196 and 48 with its id, so that both sizes can be judged side by
 * side. The ids are copied into an array once, and the index gives the place.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>All flags, large and as small as a list shows them.</summary>
static class FlagPage
{
    static readonly string[] ids = [.. Flags.Ids];

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("FLAGS", "Simplified until they read at 32 pixels");
        // Flag 9 stands in column 1 of row 1, at margin + 228 and 432.
        for (int i = 0; i < ids.Length; i++)
            ui.Show(new Cell(ids[i]), Space.Margin + i % 8 * 228, 184 + i / 8 * 248, 220, 200);
    }

    readonly record struct Cell(string Id) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Flag(Id, 0, 0, 196);
            canvas.Flag(Id, 0, 150, 48);
            canvas.Write(Id, 58, 166, Face.Label, Tone.Chalk);
        }
    }
}
