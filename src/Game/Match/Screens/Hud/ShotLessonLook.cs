using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The plate with a ball's lesson: a word, and below it how to do better.</summary>
readonly record struct ShotLessonLook(string Word, SKColor Color, string Advice) : ILook
{
    const float Height = 92;
    const float Margin = 26;

    /// <summary>At the left thumb, where nothing is pressed after a shot, or above RUN if the ball comes from the left.</summary>
    public Box Place(Ui ui, bool isOnRight)
    {
        float width = 2 * Margin + MathF.Max(Face.Action.Measure(Word), Face.Row.Measure(Advice));
        float height = Advice == "" ? Space.Control : Height;
        return isOnRight
            ? RunUI.BoxIn(ui).AtTop(height).AtRight(width).Moved(0, -height - Space.Gap)
            : ScoreCorners.LeftThumb(ui).AtBottom(height).AtLeft(width);
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
        canvas.Write(Word, Margin, height * (Advice == "" ? 0.5f : 0.33f), Face.Action, Color);
        canvas.Write(Advice, Margin - Space.Tight, height * 0.73f, Face.Row, Tone.Chalk);
    }
}
