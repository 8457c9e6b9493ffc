using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring;

/// <summary>The tag in the corner of a picture that isn't live: it says what is being shown.</summary>
readonly record struct TagLook(string Text) : ILook
{
    /// <summary>In the upper left corner of the window.</summary>
    public static Box Place(Ui ui, float width) => Layout.Hud(ui).AtTop(56).AtLeft(width);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Ball);
        canvas.Write(Text, width / 2, height / 2, Face.Action, Tone.Chalk, Align.Center, width - Space.Margin);
    }
}
