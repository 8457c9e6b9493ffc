using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>Text that stands alone. Text on a plate or in a row belongs to that look.</summary>
public static class TextWidget
{
    /// <summary>A line of text in the middle of a box's height. It is made to fit the width.</summary>
    public static void Write(this Ui ui, string text, Box box, TypeStyle style, SKColor color, Align align = Align.Left) =>
        ui.Write(text, Anchor(box, align), box.MidY, style, color, align, box.Width);

    /// <summary>A line of text at a point, such as beside something in the world; y is the middle of its capitals.</summary>
    public static void Write(
        this Ui ui,
        string text,
        float x,
        float y,
        TypeStyle style,
        SKColor color,
        Align align = Align.Left,
        float maxWidth = Ui.Width,
        float seen = 1
    )
    {
        var box = new Box(0, 0, MathF.Min(MathF.Ceiling(style.Measure(text)), maxWidth) + style.Size * 0.4f, style.Size * 1.4f);
        ui.Show(new LineLook(text, style, color, align, maxWidth), box.Moved(x - Anchor(box, align), y - box.MidY), seen);
    }

    /// <summary>Sentences in as many lines as they need, from the top of the box.</summary>
    public static void WriteLines(this Ui ui, string text, Box box, TypeStyle style, SKColor color, Align align = Align.Left)
    {
        float height = Brush.Wrap(text, style, box.Width).Count * style.Size * Brush.LineSpacing;
        ui.Show(new ParagraphLook(text, style, color, align, box.Width), box.AtTop(height));
    }

    static float Anchor(Box box, Align align) =>
        align switch
        {
            Align.Left => box.Left,
            Align.Center => box.MidX,
            _ => box.Right,
        };

    readonly record struct LineLook(string Text, TypeStyle Style, SKColor Color, Align Align, float MaxWidth) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Write(Text, Anchor(new(0, 0, width, height), Align), height / 2, Style, Color, Align, MaxWidth);
    }

    /// <param name="Width">The box's own width. The painted width is rounded to pixels, and could break the lines elsewhere.</param>
    readonly record struct ParagraphLook(string Text, TypeStyle Style, SKColor Color, Align Align, float Width) : ILook
    {
        public static float Bleed => Space.Tight;

        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.WriteLines(
                Text,
                Anchor(new(0, 0, width, height), Align),
                Style.Size * Brush.LineSpacing / 2,
                Style,
                Color,
                Width,
                Align
            );
    }
}
