/*
 * Paints a sample line in each text style and, below, a row of named colour swatches. The two
 * tables decide what is shown and in which order. Show walks through them afresh in each call, as
 * nothing is kept in between. A swatch paints itself from its own zero point, and Show gives it
 * its place and measure.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>The type scale and the colours with their names.</summary>
static class TypePage
{
    static readonly (string Name, TypeStyle Style)[] styles =
    [
        (nameof(Face.Hero), Face.Hero),
        (nameof(Face.Title), Face.Title),
        (nameof(Face.Head), Face.Head),
        (nameof(Face.Action), Face.Action),
        (nameof(Face.Figure), Face.Figure),
        (nameof(Face.Row), Face.Row),
        (nameof(Face.Body), Face.Body),
        (nameof(Face.Label), Face.Label),
    ];

    static readonly (string Name, SKColor Color)[] tones =
    [
        (nameof(Tone.Night), Tone.Night),
        (nameof(Tone.Panel), Tone.Panel),
        (nameof(Tone.Raised), Tone.Raised),
        (nameof(Tone.Line), Tone.Line),
        (nameof(Tone.Muted), Tone.Muted),
        (nameof(Tone.Chalk), Tone.Chalk),
        (nameof(Tone.Ball), Tone.Ball),
        (nameof(Tone.Coin), Tone.Coin),
        (nameof(Tone.Xp), Tone.Xp),
        (nameof(Tone.Token), Tone.Token),
        (nameof(Tone.Good), Tone.Good),
        (nameof(Tone.Danger), Tone.Danger),
    ];

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("TYPE AND COLOUR", "Size / weight / width");
        float y = 180;
        foreach (var (name, style) in styles)
        {
            // Part of the step comes before the text and part after it, so big styles get more
            // room. A size of 40 moves y by 24, writes, and then moves it by 24 + 14, which makes
            // 62 for the whole line.
            y += style.Size * 0.6f;
            ui.Write($"{name} 0123456789", Space.Margin, y, style, Tone.Chalk);
            ui.Write($"{style.Size:0} / {style.Weight} / {style.Width}", 1856, y, Face.Label, Tone.Muted, Align.Right);
            y += style.Size * 0.6f + 14;
        }
        for (int i = 0; i < tones.Length; i++)
            ui.Show(new Swatch(tones[i].Name, tones[i].Color), Space.Margin + i * 149, 800, 168, 104);
    }

    readonly record struct Swatch(string Name, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Line);
            // This covers all of the first slab but a rim 2 wide: 168 by 104 leaves 164 by 100.
            // Without the rim, the swatch of Tone.Raised would vanish, since the page's ground has
            // the same colour.
            canvas.Slab(2, 2, width - 4, height - 4, Color);
            canvas.Write(Name, width / 2, height / 2, Face.Label, Tone.TextOn(Color), Align.Center);
        }
    }
}
