/*
 * Lays out and paints a message plate over a dimmed screen, and gives the caller the box where its
 * buttons belong. MessageFrame measures the wrapped text to find the plate's height, then shows
 * the dimming and the plate with the same arrival value. Measuring and painting share StyleOf and
 * TextWidth, so a change to either affects both.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>The plate of a question or a message. The rest of the screen is darkened behind it.</summary>
public static class MessageWidget
{
    const float TextWidth = 700;
    const float TitleMiddle = 84;
    const float FootHeight = 168;

    static readonly TypeStyle titled = Face.Body with { Size = 30 };
    static readonly TypeStyle untitled = Face.Body with { Size = 34 };

    /// <summary>Shows a message without its buttons. Returns a box for them, with one column for each.</summary>
    public static Box MessageFrame(this Ui ui, Message message, int buttons, float arrived)
    {
        const float buttonWidth = 320;
        // The offset runs from -90 when arrived is 0 to none when it is 1.
        var plate = Layout.Canvas.Centered(buttons > 2 ? 1340 : 1100, HeightOf(message.Title, message.Text)).Moved((arrived - 1) * 90);
        ui.Fill(new Dim(0.72f), arrived);
        ui.Show(new MessageLook(message.Title, message.Text, message.Icon, message.Accent), plate, arrived);
        // One gap fewer than there are buttons, hence the subtraction at the end.
        return plate.AtBottom(FootHeight).Inset(100, 44).AtRight(buttons * (buttonWidth + Space.Near) - Space.Near);
    }

    static TypeStyle StyleOf(string title) => title == "" ? untitled : titled;

    static float HeightOf(string title, string text)
    {
        var style = StyleOf(title);
        int lines = text == "" ? 0 : Brush.Wrap(text, style, TextWidth).Count;
        // Without title and text this gives 60 + 0 + 168 = 228, which is raised to 300; a title
        // alone gives 310.
        return MathF.Max((title == "" ? 60 : TitleMiddle + 58) + lines * style.Size * Brush.LineSpacing + FootHeight, 300);
    }

    readonly record struct MessageLook(string Title, string Text, Icon Icon, SKColor Accent) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(20, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Slab(0, 0, 250, height, Accent);
            Icon.Paint(canvas, 125, height / 2, 112, Tone.TextOn(Accent));

            // Words keep the same distance from the leaning edge on every line.
            var style = StyleOf(Title);
            // At the bottom, words start at 254, just past the accent's 250; the higher the line,
            // the further right it starts.
            float Edge(float y) => 254 + (height - y) * Space.Lean;
            float y = Title == "" ? 84 : TitleMiddle + 80;
            if (Title != "")
                canvas.Write(Title, Edge(TitleMiddle), TitleMiddle, Face.Title, Tone.Chalk, maxWidth: width - Edge(TitleMiddle) - 70);
            canvas.WriteLines(Text, Edge(y), y, style, Title == "" ? Tone.Chalk : Tone.Muted, TextWidth, leans: true);
        }
    }
}
