/*
 * Shows a row of tabs and returns the index of the clicked one, or the chosen one without a click.
 * Nothing is remembered between calls, so the caller must store the result and pass it back, and
 * only then does TabLook paint the new tab as chosen.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

public static class TabsWidget
{
    /// <summary>Tabs side by side; returns the chosen one.</summary>
    /// <param name="accent">The colour of the line under the chosen tab. By default, it is the accent of the interface.</param>
    public static int Tabs(this Ui ui, ReadOnlySpan<string> texts, int chosen, Box box, SKColor accent = default)
    {
        // The default SKColor is transparent black, so that colour can't be asked for as an
        // accent.
        if (accent == default)
            accent = Tone.Ball;
        // The lean is taken off the gap, as slanted plates need their boxes closer together to
        // look evenly spaced.
        float gap = Space.Tight - box.Height * Space.Lean;
        int picked = chosen;
        for (int i = 0; i < texts.Length; i++)
        {
            var tab = box.Column(i, texts.Length, gap);
            // A tab's text is also its control's name, so the texts must differ from one another.
            var state = ui.Control(texts[i], tab, out bool clicked);
            ui.Show(new TabLook(texts[i], i == chosen, state, accent), tab);
            if (clicked)
                picked = i;
        }
        return picked;
    }

    readonly record struct TabLook(string Text, bool IsChosen, ControlState State, SKColor Accent) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool lit = State is ControlState.Focused or ControlState.Down;
            canvas.Slab(
                0,
                0,
                width,
                height,
                IsChosen ? Tone.Chalk
                    : lit ? Tone.Raised
                    : Tone.Panel.Fade(0.94f)
            );
            // The strip is shortened by the lean of the height above it, to end with the slanted
            // plate.
            if (IsChosen)
                canvas.Slab(0, height - 8, width - (height - 8) * Space.Lean, 8, Accent);
            canvas.Write(Text, width / 2, height / 2, Face.Action, IsChosen ? Tone.Night : Tone.Chalk, Align.Center, width - 56);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
