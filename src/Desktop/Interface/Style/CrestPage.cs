/*
 * Shows each crest at two sizes with its id, in a grid of 14 to a row. The colours come from the
 * costume book on disk, which is read once and kept.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>The crests of all clubs in their colours, large and as small as a list shows them.</summary>
static class CrestPage
{
    /// <summary>
    /// Read at the first Show, not when the class is loaded. If reading fails, the same exception
    /// comes again at each later use.
    /// </summary>
    static readonly Lazy<(string Id, TeamColors Colors)[]> clubs = new(static () =>
    {
        var book = new CostumeBook(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", CostumeBook.File)));
        // A team can have several costumes; the first one counts, since ToDictionary throws on a
        // repeated key.
        var costumes = book.All.Values.DistinctBy(static c => c.Team).ToDictionary(static c => c.Team);
        // A crest whose id has no costume throws here.
        return [.. Crests.Ids.Select(id => (id, TeamColors.Of(costumes[id])))];
    });

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("CRESTS", "A shield, two colours and a sign");
        for (int i = 0; i < clubs.Value.Length; i++)
            ui.Show(new Cell(clubs.Value[i].Id, clubs.Value[i].Colors), Space.Margin + i % 14 * 129, 160 + i / 14 * 152, 128, 150);
    }

    readonly record struct Cell(string Id, TeamColors Colors) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Crest(Id, Colors, 6, 0, 104);
            canvas.Crest(Id, Colors, 6, 112, 32);
            canvas.Write(Id, 46, 128, Face.Label, Tone.Muted);
        }
    }
}
