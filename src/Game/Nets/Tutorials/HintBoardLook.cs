using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>One or two lines of advice, over a foot that tells how to go on. The way to be rid of it lies on the foot.</summary>
/// <param name="WayOn">How to go on; empty where the game doesn't wait for it.</param>
readonly record struct HintBoardLook(string Text, string WayOn) : ILook
{
    const float Foot = 48;
    const float Badge = 168;
    const float Margin = 40;

    public static Box OffSwitch(Box board) => board.AtBottom(Foot).AtLeft(OffSwitchLook.Width).Moved(Badge, 0);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float body = height - Foot;
        float footWidth = width - body * Space.Lean;
        float room = width - 2 * Margin;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
        canvas.Slab(0, body, footWidth, Foot, Tone.Raised);
        canvas.Slab(0, body, Badge, Foot, Tone.Ball);
        canvas.Write("TUTORIAL", Badge / 2, body + Foot / 2, Face.Label, Tone.Chalk, Align.Center);
        if (WayOn != "")
            canvas.Write(WayOn, footWidth - Space.Wide, body + Foot / 2, Face.Label, Tone.Coin, Align.Right);
        var face = Brush.Wrap(Text, Face.Figure, room).Count > 1 ? Face.Row : Face.Figure;
        float below = (Brush.Wrap(Text, face, room).Count - 1) * face.Size * Brush.LineSpacing;
        canvas.WriteLines(Text, width / 2, (body - below) / 2, face, Tone.Chalk, room, Align.Center);
    }
}
