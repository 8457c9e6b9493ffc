/*
 * Paints a tip as a tab with the title above wrapped text, to the right of a picture that fills
 * the rest of the width. Paint decides the layout by whether the picture could be decoded, and
 * PaintPicture draws it cropped to a slab.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>A tip, with its words beside its picture, if it has one.</summary>
readonly record struct TipLook(string Title, string Text, string Picture) : ILook
{
    public static float Bleed => 40;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float gap = 72;
        const float textWidth = 620;
        float wide = width - textWidth - gap;
        // An unreadable file gives null just as an empty Picture does, and the words then start at
        // the left edge.
        using var picture = Picture == "" ? null : SKImage.FromEncodedData(Picture);
        if (picture != null)
            PaintPicture(canvas, picture, wide, height);

        float left = picture == null ? 0 : wide + gap;
        float middle = height * 0.36f;
        canvas.Slab(left, middle - 34, 150, 68, Tone.Ball);
        canvas.Write(Title, left + 75, middle, Face.Action, Tone.Chalk, Align.Center);
        canvas.WriteLines(Text, left, middle + 96, Face.Body with { Size = 38 }, Tone.Chalk, textWidth);
    }

    static void PaintPicture(SKCanvas canvas, SKImage picture, float width, float height)
    {
        canvas.Lift(20, 0.6f);
        canvas.Slab(0, 0, width, height, Tone.Panel);
        canvas.Restore();
        using var edge = Brush.SlabPath(0, 0, width, height);
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        // The larger ratio covers the whole slab: 800 by 600 in 1000 by 720 scales by 1.25 to 1000
        // by 750, and the clip cuts 15 from top and bottom.
        float scale = MathF.Max(width / picture.Width, height / picture.Height);
        float wide = picture.Width * scale;
        float tall = picture.Height * scale;
        canvas.DrawImage(
            picture,
            SKRect.Create((width - wide) / 2, (height - tall) / 2, wide, tall),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        canvas.Restore();
    }
}
