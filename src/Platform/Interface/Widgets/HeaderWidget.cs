using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>The beginning of every screen: a calm background, and the title in the same place everywhere.</summary>
public static class HeaderWidget
{
    public static void Header(this Ui ui, string title, string note = "", SKColor accent = default, float width = 1400)
    {
        var (away, seen) = Ease.Enter(ui.Since((title, 0)));
        ui.Show(new HeaderLook(title, note, accent == default ? Tone.Ball : accent), Space.Margin - away, Space.Title, width, 88, seen);
    }

    /// <summary>A dark background for screens that are full of words.</summary>
    public static void Ground(this Ui ui, SKColor color, float seen = 1) => ui.Fill(new StadiumLook(color), seen);

    readonly record struct HeaderLook(string Title, string Note, SKColor Accent) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 8, 34, height - 16, Accent);
            float wide = canvas.Write(Title, 48, height / 2, Face.Title, Tone.Chalk, maxWidth: width - 48);
            float left = 48 + wide + Space.Wide;
            if (Note != "")
                canvas.Write(Note, left, height / 2 + 9, Face.Row, Tone.Muted, maxWidth: width - left);
        }
    }
}
