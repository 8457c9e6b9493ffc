/*
 * Paints a button's face, outline, focus frame, words and key sign from the values in the record
 * alone. Paint first picks colours from the weight, then lets the state change them, and draws
 * from back to front. PaintWords comes after the face so that icon and text lie on top of it.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>How a button looks. It is public for pictures of buttons, as on a help page.</summary>
public readonly record struct ButtonLook(string Text, Icon? Icon, Weight Weight, ControlState State, string Hint = "") : ILook
{
    public static float Bleed => 16;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var face = Weight switch
        {
            Weight.Primary => Tone.Ball,
            Weight.Danger => Tone.Danger.Darker(0.15f),
            Weight.Quiet => Tone.Panel,
            _ => Tone.Raised,
        };
        var word = Tone.Chalk;
        // The state comes after the weight, so a disabled button gets the same face whatever its
        // weight is.
        switch (State)
        {
            case ControlState.Focused:
                face = face.Lighter(Weight == Weight.Primary ? 0.12f : 0.08f);
                break;
            case ControlState.Down:
                face = face.Darker(0.3f);
                // Moved before anything is drawn, so face, words and key sign all sink together by
                // 3.
                canvas.Translate(0, 3);
                break;
            case ControlState.Disabled:
                face = Tone.Panel;
                word = Tone.Off;
                break;
        }
        canvas.Slab(0, 0, width, height, Brush.Down(0, face.Lighter(0.06f), height, face.Darker(0.12f)));
        if (Weight == Weight.Quiet)
        {
            using var edge = Brush.Stroke(Tone.Line, 2);
            using var outline = Brush.SlabPath(1, 1, width - 2, height - 2);
            canvas.DrawPath(outline, edge);
        }
        if (State == ControlState.Focused)
            canvas.FocusFrame(width, height);
        PaintWords(canvas, width, height, word);
        if (Hint != "" && State != ControlState.Disabled)
            canvas.KeySign(Hint, width - 6, -10, 30);
    }

    /// <summary>Icon and words are centred as one group. The icon that points forward stands behind the words.</summary>
    void PaintWords(SKCanvas canvas, float width, float height, SKColor color)
    {
        // Words grow in proportion on buttons taller than Space.Large, but don't shrink on lower
        // ones.
        var style = height > Space.Large ? Face.Action with { Size = Face.Action.Size * height / Space.Large } : Face.Action;
        float size = Icon == null ? 0 : height * 0.42f;
        float gap = Icon == null || Text == "" ? 0 : Space.Near;
        // Measuring and writing must use the same room, or the group would be off centre when the
        // text has to be fitted.
        float room = width - height * Space.Lean - 40 - size - gap;
        float textWidth = Text == "" ? 0 : TextFit.Of(Text, style, room).Width;
        // With width 400, text 200, gap 10 and icon 40, left is 75: words start at 125, or at 75
        // with the forward icon centred at 305.
        float left = (width - textWidth - gap - size) / 2;
        bool isIconBehind = Icon == Icon.Next;
        Icon?.Paint(canvas, isIconBehind ? left + textWidth + gap + size / 2 : left + size / 2, height / 2, size, color);
        canvas.Write(Text, isIconBehind ? left : left + size + gap, height / 2, style, color, Align.Left, room);
    }
}
