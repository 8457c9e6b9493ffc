using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring;

/// <summary>The tag in the corner of a picture that isn't live. It says what is shown.</summary>
readonly record struct TagLook(string Text) : ILook
{
    public static Box Place(Ui ui, float width) => Layout.Hud(ui).AtTop(56).AtLeft(width);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Ball);
        canvas.Write(Text, width / 2, height / 2, Face.Action, Tone.Chalk, Align.Center, width - Space.Margin);
    }
}
