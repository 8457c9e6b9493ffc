/*
 * Keeps one notice and its age, and shows it sliding in and out on a topmost panel. Post sets the
 * text; Show advances the age by the frame's seconds, so it has to run once a frame, and empties
 * the text when the notice has left.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>The short message in capitals that passes by above everything.</summary>
sealed class NoticeBar
{
    const float Top = 164;
    const float Height = 84;
    const float MaxWidth = 1500;

    string text = "";
    float age;

    /// <summary>
    /// Replaces a notice that is still showing and starts its arrival again.
    /// </summary>
    public void Post(string notice)
    {
        text = notice.ToUpperInvariant();
        age = 0;
    }

    public void Show(Ui ui)
    {
        if (text.Length == 0)
            return;
        float arriving = Ease.Settle(Ease.Part(age, 0, TransitionTimes.Enter));
        float leaving = Ease.Rush(Ease.Part(age, TransitionTimes.Notice, TransitionTimes.Leave));
        age += ui.Seconds;
        if (leaving >= 1)
            text = "";

        var box = new Box(0, Top, Ui.Width, Height).CenteredAcross(MathF.Min(Face.Action.Measure(text) + 160, MaxWidth));
        ui.BeginTopmost("notice");
        // It comes from 90 above and leaves 60 upwards; halfway in, it is 45 above its place and
        // half visible.
        ui.Show(new NoticeLook(text), box.Moved(0, (arriving - 1) * 90 - leaving * 60), arriving - leaving);
        ui.EndPanel();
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
