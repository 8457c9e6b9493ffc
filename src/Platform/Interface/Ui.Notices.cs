using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>The short pop-up message in capitals that tells the player what he must know.</summary>
public sealed partial class Ui
{
    string notice = "";
    float noticeAge;

    /// <summary>Shows a short message above everything for a moment. A new one takes the place of the last.</summary>
    public void Notice(string text) => (notice, noticeAge) = (text.ToUpperInvariant(), 0);

    void ShowNotice()
    {
        if (notice.Length == 0)
            return;
        float arriving = Ease.Settle(Ease.Part(noticeAge, 0, Timing.Enter));
        float leaving = Ease.Rush(Ease.Part(noticeAge, Timing.Notice, Timing.Leave));
        noticeAge += Seconds;
        if (leaving >= 1)
            notice = "";

        const float height = 84,
            most = 1500;
        float width = MathF.Min(Face.Action.Measure(notice) + 160, most);
        BeginPanel("notice", takesInput: false);
        Show(new NoticeLook(notice), (Width - width) / 2, 164 - (1 - arriving) * 90 - leaving * 60, width, height, arriving - leaving);
        EndPanel();
    }

    readonly record struct NoticeLook(string Text) : ILook
    {
        public static float Bleed => 32;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(12, 0.6f);
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Restore();
            canvas.Stripe(0, 0, 20, height, Tone.Ball);
            canvas.Write(Text, width / 2 + 8, height / 2, Face.Action, Tone.Night, Align.Center, width - 110);
        }
    }
}
