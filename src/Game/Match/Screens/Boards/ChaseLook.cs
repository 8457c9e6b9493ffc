using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>What is needed to win, on a dark plate because the picture behind it may be bright.</summary>
readonly record struct ChaseLook(string Words) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.94f));
        canvas.Write(Words, width / 2, height / 2, Face.Action, Tone.Chalk, Align.Center, width - Space.Wide);
    }
}
