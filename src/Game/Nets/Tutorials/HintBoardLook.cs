using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>A card of advice, as high as its words need.</summary>
/// <param name="HowToContinue">Empty if the game doesn't wait.</param>
readonly record struct HintBoardLook(string Text, string HowToContinue) : ILook
{
    public const float Width = 580;

    /// <summary>The width while the ball comes. The striker is then so large that a wider card would hide his face.</summary>
    public const float Slim = 500;

    const float Head = 48;
    const float Badge = 156;
    const float Margin = 28;

    static float LineHeight => Face.Row.Size * Brush.LineSpacing;

    public static Box OffSwitch(Box board, string sign) => board.AtTop(Head).AtLeft(OffSwitchLook.WidthWith(sign)).Moved(Badge, 0);

    public static Box Signs(Box board) => board.AtBottom(SignsLook.Height).Inset(Margin, 0);

    public static float HeightFor(string text, float width) =>
        Head + Space.Tight + Brush.Wrap(text, Face.Row, RoomIn(width)).Count * LineHeight + SignsLook.Height;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel, leftLeans: false);
        canvas.Slab(0, 0, width, Head, Tone.Raised, leftLeans: false);
        canvas.Slab(0, 0, Badge, Head, Tone.Ball, leftLeans: false);
        canvas.Write("TUTORIAL", Margin, Head / 2, Face.Label, Tone.Chalk);
        canvas.WriteLines(Text, Margin, Head + Space.Tight + LineHeight / 2, Face.Row, Tone.Chalk, RoomIn(width));
        if (HowToContinue != "")
            canvas.Write(
                HowToContinue,
                width - height * Space.Lean - Space.Near,
                height - SignsLook.Height / 2,
                Face.Label,
                Tone.Coin,
                Align.Right
            );
    }

    static float RoomIn(float width) => width - 2 * Margin - Space.Wide;
}
