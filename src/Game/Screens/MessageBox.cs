using SkiaSharp;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Screens;

/// <summary>A message or a question over whatever is open.</summary>
public sealed class MessageBox() : Screen(ScreenLayer.Panel)
{
    Message message;
    Answer[] answers = [];

    public static MessageBox Tell(Host host, string title, string text, Action? then = null, string ok = "OK") =>
        Show(host, title, text, Tone.Ball, Icon.Info, new Answer(ok, then));

    public static MessageBox Warn(Host host, string title, string text, Action? then = null, string ok = "OK") =>
        Show(host, title, text, Tone.Danger, Icon.Info, new Answer(ok, then));

    /// <summary>Shows a question. Escape means no.</summary>
    /// <param name="loses">Whether a yes would lose something. The no then stands out.</param>
    public static MessageBox Ask(
        Host host,
        string title,
        string text,
        Action onYes,
        Action? onNo = null,
        string yes = "YES",
        string no = "NO",
        bool loses = false
    ) =>
        Show(host, title, text, loses ? Tone.Danger : Tone.Ball, Icon.Info, new Answer(no, onNo), new Answer(yes, onYes) { Loses = loses });

    /// <summary>
    /// Shows up to three answers. Escape gives the first. The last stands out, unless something is lost or paid by it: then the first does.
    /// </summary>
    public static MessageBox Show(Host host, string title, string text, SKColor accent, Icon icon, params Answer[] answers)
    {
        var box = host.Scenes.Add("message").Add<MessageBox>();
        box.message = new(title, text, accent, icon);
        box.answers = answers;
        box.Open();
        return box;
    }

    public MessageBox HoldingTime()
    {
        Time.Hold(this);
        return this;
    }

    public override void GoBack() => Give(answers[0]);

    protected override void Draw(Ui ui)
    {
        var foot = ui.MessageFrame(message, answers.Length, Arrived);
        using var fade = ui.Fade(Arrived);
        int advised = answers[^1].Loses || answers[^1].Costs ? 0 : answers.Length - 1;
        for (int i = 0; i < answers.Length; i++)
        {
            var weight =
                i == advised ? Weight.Primary
                : answers[i].Loses ? Weight.Danger
                : Weight.Plain;
            if (ui.Button(answers[i].Text, foot.Column(i, answers.Length), weight, whyNot: answers[i].WhyNot))
                Give(answers[i]);
        }
    }

    protected override void OnClosed()
    {
        Time.LetGo(this);
        Object.Destroy();
    }

    void Give(Answer answer)
    {
        if (answer.Closes)
            Close();
        answer.Then?.Invoke();
    }
}
