using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>One question and its answers, or a message to be read. The rest of the screen steps back into the night.</summary>
public static class MessageWidget
{
    public const int None = -1;

    /// <summary>
    /// Shows a message while it is called. Returns the number of the answer that was pressed, or <see cref="None"/>. The last
    /// answer is the one that stands out; Escape gives the first.
    /// </summary>
    public static int Message(this Ui ui, string title, string text, SKColor accent, Icon icon, params ReadOnlySpan<string> answers)
    {
        const float width = 1100, textWidth = 700, left = (Ui.Width - width) / 2, answerHeight = 80;
        int lines = Brush.Wrap(text, Face.Body, textWidth).Count;
        float height = 352 + Math.Max(lines - 1, 1) * Face.Body.Size * Brush.LineSpacing, top = (Ui.Height - height) / 2;

        float part = Ease.Settle(Ease.Part(ui.BeginPanel(title), 0, Timing.Enter)), away = (1 - part) * 90;
        ui.Fill(new Dim(0.72f), part);
        ui.Show(new MessageLook(title, text, icon, accent, textWidth), left - away, top, width, height, part);

        float each = answers.Length > 2 ? 270 : 340, foot = top + height - answerHeight - 48;
        float x = left + width - 76 - answers.Length * each - (answers.Length - 1) * Space.Near - away;
        int answer = ui.Back() && answers.Length > 0 ? 0 : None;
        for (int i = 0; i < answers.Length; i++, x += each + Space.Near)
            if (ui.Button(answers[i], x, foot, each, i == answers.Length - 1 ? Weight.Primary : Weight.Plain, height: answerHeight, seen: part)) answer = i;
        ui.EndPanel();
        return answer;
    }

    readonly record struct MessageLook(string Title, string Text, Icon Icon, SKColor Accent, float TextWidth) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(20, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Slab(0, 0, 250, height, Accent);
            Icon.Paint(canvas, 125, height / 2, 112, Tone.TextOn(Accent));
            canvas.Write(Title, 304, 84, Face.Title, Tone.Chalk, maxWidth: width - 380);
            canvas.WriteLines(Text, 286, 168, Face.Body, Tone.Muted, TextWidth, leans: true);
        }
    }
}
