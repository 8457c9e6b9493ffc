/*
 * Shows the career's saved photos as dated prints in a scrolling list, and offers a button that
 * takes a new picture. OnStart reads the files once into photos and sets the number of rows;
 * DrawContent only reads that array. Without photos it shows a notice instead of the list.
 * DrawPhoto lays each picture over the white print that GalleryItem paints.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>The album of the batsman's great moments, two photos to a row.</summary>
sealed class GalleryManager : MenuPage
{
    const int PerRow = 2;
    const float Border = 14;
    const float Caption = 56;

    readonly ScrollList rows = new("photos") { Size = 580, Gap = Space.Wide };
    (PhotoLook Photo, string Date)[] photos = [];

    protected override string Title => "GALLERY";
    protected override string Note => "The moments of your career";

    public override void GoBack() => GoToMyCareer();

    protected override void OnStart()
    {
        // The caption is the time the file was last written, so changing a picture's file changes
        // its date too.
        photos = Array.ConvertAll(new CareerPhotos(Host).Gallery(), static path =>
            (new PhotoLook(path), $"{File.GetLastWriteTime(path):d MMMM yyyy}")
        );
        // Rounds up, so that an odd photo gets a row of its own: five photos make (5 + 1) / 2 = 3
        // rows.
        rows.Count = (photos.Length + PerRow - 1) / PerRow;
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (ui.Button("CAPTURE", Layout.Next, icon: Icon.Camera))
            Require<Screenshots>().TakeAShot();
        if (photos.Length == 0)
        {
            var middle = content.Centered(1000, 520);
            ui.Show(new PlaceholderLook(), middle.CutTop(340, Space.Wide).CenteredAcross(560));
            ui.Write("NO ITEMS IN THE GALLERY!", middle.CutTop(64), Face.Head, Tone.Chalk, Align.Center);
            ui.Write("Play on: the photographers come for your great moments.", middle.AtTop(40), Face.Body, Tone.Muted, Align.Center);
            return;
        }
        foreach (var row in rows.Rows(ui, content))
        {
            using var fade = ui.Fade(row.Seen);
            // Turns row and column into a place in photos: row 2, column 1 is index 5. With five
            // photos that is past the end, and DrawPhoto shows a placeholder there.
            for (int i = 0; i < PerRow; i++)
                DrawPhoto(ui, row.Index * PerRow + i, row.Box.Column(i, PerRow, Space.Wide));
        }
    }

    /// <summary>
    /// Leaves the gallery by loading the LoadingTeams scene.
    /// </summary>
    void GoToMyCareer() => Host.Scenes.Load(SceneNames.LoadingTeams);

    void DrawPhoto(Ui ui, int index, Box box)
    {
        if (index >= photos.Length)
        {
            ui.Show(new PlaceholderLook(), box);
            return;
        }
        ui.Show(new GalleryItem(photos[index].Date), box);
        // Cutting 42 here and then insetting by 14 leaves 56 below the photo for the date, and 14
        // on the other sides.
        box.CutBottom(Caption - Border, gap: 0);
        ui.Show(photos[index].Photo, box.Inset(Border));
    }

    /// <summary>The white border of a print, with its date.</summary>
    readonly record struct GalleryItem(string Date) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Tone.Chalk, corner: 4);
            // Half the caption height up from the bottom puts the date in the middle of the strip
            // that the photo leaves free.
            canvas.Write(Date, width - Border, height - Caption / 2, Face.Row, Tone.Line, Align.Right);
        }
    }

    /// <summary>
    /// Stands in for an empty gallery and also fills the free place beside an odd last photo.
    /// </summary>
    readonly record struct PlaceholderLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.7f), corner: 4);
            canvas.Box(Border, Border, width - 2 * Border, height - 2 * Border, Brush.Stroke(Tone.Line, 3));
            Icon.Camera.Paint(canvas, width / 2, height / 2, 140, Tone.Line);
        }
    }
}
