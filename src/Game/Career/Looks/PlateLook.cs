using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Looks;

/// <summary>A dark plate with a caption, under one subject of a page.</summary>
readonly record struct PlateLook(string Caption, string Note = "") : ILook
{
    const float CaptionHeight = 60;

    /// <summary>Shows the plate, and returns the room on it.</summary>
    public static Box Show(Ui ui, Box box, string caption, string note = "")
    {
        ui.Show(new PlateLook(caption, note), box);
        box.CutTop(CaptionHeight, gap: 0);
        box.CutBottom(Space.Near, gap: 0);
        return box.Inset(Space.Gap, 0);
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.92f));
        canvas.Box(1, 1, width - 2, height - 2, Brush.Stroke(Tone.Line.Fade(0.5f), 2));
        float used = canvas.Write(Caption, Space.Gap, 34, Face.Action, Tone.Chalk);
        canvas.Write(Note, width - Space.Gap, 36, Face.Label, Tone.Muted, Align.Right, width - used - 3 * Space.Gap);
    }
}
