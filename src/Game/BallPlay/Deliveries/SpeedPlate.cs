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
    const float Height = 46;
    const float LargeHeight = 72;

    static readonly TypeStyle small = Face.Row with { Size = 25 };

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
            : ScoreCorners.BelowMap(ui, MathF.Max(ScoreCorners.MapWidth, small.Measure(Text) + Space.Control), Height);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isLarge = height > LargeHeight - 5; // heights are rounded to whole pixels
        float bar = isLarge ? 26 : 8;
        float words = isLarge ? 190 : 0;
        float left = height * Space.Lean + 12;
        float top = isLarge ? (height - bar) / 2 : height - bar - 6;
        float step = (width - words - left - 10) / Steps;
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass, rightLeans: false);
        for (int i = 0; i < Steps; i++)
        {
            float part = (i + 0.5f) / Steps;
            var color =
                part > BowlingSpeedIndicator.NoBallValue ? Tone.Danger
                : part > 0.6f ? Tone.Good
                : Tone.Chalk;
            if (i >= Filled)
                color = color.Mix(Tone.Panel, 0.75f);
            canvas.Stripe(left + i * step, top, step - 4, bar, color);
        }
        float middle = isLarge ? height / 2 : (height - bar - 2) / 2;
        var style = isLarge ? Face.Head : small;
        float room = isLarge ? words - Space.Gap : width - left - Space.Near;
        canvas.Write(Text, width - 14, middle, style, IsNoBall ? Tone.Danger : Tone.Chalk, Align.Right, room);
    }
}
