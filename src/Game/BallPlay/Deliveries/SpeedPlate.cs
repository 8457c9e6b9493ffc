using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows a ball's speed in words and on a scale, which is green for a good speed and red for a no-ball.</summary>
/// <param name="Filled">How many of the <see cref="Steps"/> are filled.</param>
readonly record struct SpeedPlate(string Text, int Filled, bool IsNoBall) : ILook
{
    const int Steps = 20;
    const float LargeWidth = 569;
    const float Height = 58;
    const float LargeHeight = 72;
    const float TitleHeight = 22;

    const float WordGap = 8;

    static readonly TypeStyle figure = Face.Head with { Size = 40 };
    static readonly TypeStyle word = Face.Label with { Size = 20 };

    public static SpeedPlate At(float fill, string text) =>
        new(text, (int)MathF.Ceiling(fill * Steps), IsNoBall: fill > BowlingSpeedIndicator.NoBallValue);

    /// <summary>Its place while the player has to stop the meter.</summary>
    public Box PlaceOfMeter(Ui ui) => ScoreCorners.RightThumb(ui, LargeWidth, LargeHeight + HintLook.Height).AtTop(LargeHeight);

    /// <summary>Its place once the meter has stopped. It is no wider than the map, because people run beside it.</summary>
    public Box Place(Ui ui) => ScoreCorners.BelowMap(ui, ScoreCorners.MapWidth, Height + (TitleLength == 0 ? 0 : TitleHeight));

    // The words before the figure have a line of their own.
    int TitleLength => Text.IndexOf(':') + 1;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Brush.Down(0, Tone.Panel, height, Tone.Night), rightLeans: false);
        if (width > LargeWidth - 5) // widths are rounded to whole pixels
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

    // A thin line at the foot shows which share of the bowler's fastest ball this is.
    void PaintSpeed(SKCanvas canvas, float width, float height)
    {
        const float line = 5;
        string title = Text[..TitleLength].Trim();
        if (title != "")
            canvas.Write(title, width / 2, TitleHeight * 0.7f, word, Tone.Muted, Align.Center);
        float middle = (height - line + (title == "" ? 0 : TitleHeight)) / 2;
        string speed = Text[TitleLength..].Trim();
        int unit = speed.LastIndexOf(' ');
        if (unit < 0)
        {
            canvas.Write(speed, width / 2, middle, figure, IsNoBall ? Tone.Danger : Tone.Chalk, Align.Center);
        }
        else
        {
            var (number, measure) = (speed[..unit], speed[(unit + 1)..]);
            float wide = figure.Measure(number);
            float left = (width - wide - WordGap - word.Measure(measure)) / 2;
            canvas.Write(number, left, middle, figure, Tone.Chalk);
            canvas.Write(measure, left + wide + WordGap, middle + 5, word, Tone.Muted);
        }
        canvas.Box(0, height - line, width, line, Tone.Line);
        canvas.Box(0, height - line, width * Filled / Steps, line, ColorAt((Filled - 0.5f) / Steps));
    }

    static SKColor ColorAt(float part) =>
        part > BowlingSpeedIndicator.NoBallValue ? Tone.Danger
        : part > 0.6f ? Tone.Good
        : Tone.Chalk;
}
