using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>How fast a ball is to be, is, or was: in words, and on a scale that is green where it is good and red where it is a no-ball.</summary>
/// <param name="Filled">Of <see cref="Steps"/>.</param>
readonly record struct SpeedPlate(string Text, int Filled, bool IsNoBall = false) : ILook
{
    const int Steps = 20;
    const float LargeWidth = 569;
    const float Height = 58;
    const float LargeHeight = 72;

    const float Side = 18;
    const float WordGap = 8;

    // The figure counts; the words around it are small.
    static readonly TypeStyle figure = Face.Head with { Size = 40 };
    static readonly TypeStyle word = Face.Label with { Size = 20 };

    public static SpeedPlate At(float fill, string text) =>
        fill > BowlingSpeedIndicator.NoBallValue
            ? new("NO-BALL", (int)MathF.Ceiling(fill * Steps), IsNoBall: true)
            : new(text, (int)MathF.Ceiling(fill * Steps));

    /// <summary>
    /// While the player has to stop it, it is large and lies on the grass near his marker. Then it is no wider than its words: bowlers run in
    /// beside it.
    /// </summary>
    public Box Place(Ui ui, bool isLarge = false) =>
        isLarge
            ? ScoreCorners.RightThumb(ui, LargeWidth, LargeHeight + HintLook.Height).AtTop(LargeHeight)
            : ScoreCorners.BelowMap(
                ui,
                MathF.Max(ScoreCorners.MapWidth, Pieces().Sum(static piece => piece.Width + WordGap) + 2 * Side + Height * Space.Lean),
                Height
            );

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Brush.Down(0, Tone.Panel, height, Tone.Night), rightLeans: false);
        if (height > LargeHeight - 5) // heights are rounded to whole pixels
            PaintMeter(canvas, width, height);
        else
            PaintSpeed(canvas, width, height);
    }

    void PaintMeter(SKCanvas canvas, float width, float height)
    {
        const float bar = 26;
        const float words = 190;
        float left = height * Space.Lean + 12;
        float step = (width - words - left - 10) / Steps;
        for (int i = 0; i < Steps; i++)
        {
            var color = ColorAt((i + 0.5f) / Steps);
            canvas.Stripe(left + i * step, (height - bar) / 2, step - 4, bar, i < Filled ? color : color.Mix(Tone.Panel, 0.75f));
        }
        canvas.Write(Text, width - 14, height / 2, Face.Head, IsNoBall ? Tone.Danger : Tone.Chalk, Align.Right, words - Space.Gap);
    }

    // Along the foot a fine line tells how much of the bowler's fastest it is.
    void PaintSpeed(SKCanvas canvas, float width, float height)
    {
        const float line = 5;
        float right = width - Side;
        foreach (var (text, style, wide) in Pieces().Reverse())
        {
            bool isFigure = style == figure;
            var color =
                IsNoBall ? Tone.Danger
                : isFigure ? Tone.Chalk
                : Tone.Muted;
            canvas.Write(text, right, (height - line) / 2 + (isFigure ? 0 : 5), style, color, Align.Right);
            right -= wide + WordGap;
        }
        canvas.Box(0, height - line, width, line, Tone.Line);
        canvas.Box(0, height - line, width * Filled / Steps, line, ColorAt((Filled - 0.5f) / Steps));
    }

    static SKColor ColorAt(float part) =>
        part > BowlingSpeedIndicator.NoBallValue ? Tone.Danger
        : part > 0.6f ? Tone.Good
        : Tone.Chalk;

    // What stands before the figure, the figure, and its unit.
    IEnumerable<(string Text, TypeStyle Style, float Width)> Pieces()
    {
        string text = Text;
        int from = text.IndexOfAny([.. "0123456789"]);
        int until = text.LastIndexOf(' ');
        string[] pieces = from < 0 ? [text] : [text[..from].Trim(), text[from..until], text[(until + 1)..]];
        return pieces
            .Where(static piece => piece != "")
            .Select(piece => (piece, char.IsDigit(piece[0]) || pieces.Length == 1 ? figure : word))
            .Select(static piece => (piece.piece, piece.Item2, piece.Item2.Measure(piece.piece)));
    }
}
