using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

static class Asking
{
    /// <summary>
    /// A panel with a question, as long as this is called. Returns the number of the answer, or -1. Escape gives the first.
    /// </summary>
    public static int Message(this Ui ui, string title, string text, SKColor accent, Icon icon, params string[] answers)
    {
        ui.BeginPanel(title);
        var buttons = ui.MessageFrame(new(title, text, accent, icon), answers.Length, arrived: 1);
        int answer = ui.Back() ? 0 : -1;
        for (int i = 0; i < answers.Length; i++)
            if (ui.Button(answers[i], buttons.Column(i, answers.Length), i == answers.Length - 1 ? Weight.Primary : Weight.Plain))
                answer = i;
        ui.EndPanel();
        return answer;
    }
}
