using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>
/// The change of screens: a leaning slab covers the old one, and uncovers the new one. Show it in each frame. It takes all input while it
/// passes.
/// </summary>
public sealed class Wipe
{
    // How far the slab stands out beyond the window on either side.
    const float Overlap = 120;

    Action? change;
    float age = float.MaxValue;

    public bool IsPassing => age < TransitionTimes.WipeClose + TransitionTimes.WipeOpen;

    /// <summary>Closes, then calls change, then opens again. A second call in the meantime only replaces the change.</summary>
    public void Start(Action change)
    {
        this.change = change;
        if (!IsPassing)
            age = 0;
    }

    /// <summary>Only opens, because the new screen is in its place already.</summary>
    public void Open()
    {
        change = null;
        age = TransitionTimes.WipeClose;
    }

    public void Show(Ui ui)
    {
        if (!IsPassing)
            return;
        ui.BeginPanel("wipe");
        float lean = ui.Window.Height * Space.Lean;
        float width = ui.Window.Width + 2 * (lean + Overlap);
        float closing = Ease.Cross(Ease.Part(age, 0, TransitionTimes.WipeClose));
        float opening = Ease.Cross(Ease.Part(age, TransitionTimes.WipeClose, TransitionTimes.WipeOpen));
        ui.Show(new WipeLook(), ui.Window.Left - lean - Overlap + (closing - 1 + opening) * width, ui.Window.Top, width, ui.Window.Height);
        ui.EndPanel();
        if (age >= TransitionTimes.WipeClose && change != null)
        {
            var now = change;
            change = null;
            now();
        }
        age += ui.Seconds;
    }

    readonly record struct WipeLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Ball);
            canvas.Slab(40, 0, width - 80, height, Tone.Panel);
            float right = width - height * Space.Lean;
            canvas.Stripe(80, 0, 24, height, Tone.Raised);
            canvas.Stripe(right - 104, 0, 24, height, Tone.Raised);
        }
    }
}
