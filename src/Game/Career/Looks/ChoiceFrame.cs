using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Career.Looks;

/// <summary>Lies over a card that can be chosen: a tick when it is, and the frame of the focus.</summary>
readonly record struct ChoiceFrame(bool IsChosen, ControlState State) : ILook
{
    public static float Bleed => 16;

    /// <summary>Shows a card as a control; true when it was clicked.</summary>
    public static bool Show<TLook>(Ui ui, ControlName name, in TLook card, Box box, bool isChosen = false, bool first = false)
        where TLook : ILook
    {
        var state = ui.Control(name, box, out bool clicked, first: first);
        ui.Show(card, box);
        ui.Show(new ChoiceFrame(isChosen, state), box);
        return clicked;
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (IsChosen)
        {
            canvas.Box(3, 3, width - 6, height - 6, Brush.Stroke(Tone.Ball, 6));
            canvas.Slab(0, 0, 64, 48, Tone.Ball, leftLeans: false);
            Icon.Check.Paint(canvas, 28, 24, 28, Tone.Chalk);
        }
        if (State is ControlState.Focused or ControlState.Down)
            canvas.Box(-6, -6, width + 12, height + 12, Brush.Stroke(Tone.Chalk, 4));
    }
}
