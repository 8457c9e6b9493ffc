using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>A line of words in which the numbers stand out, such as "NEEDED 12 RUNS IN 9 BALLS".</summary>
/// <param name="IsTask">Whether it is marked as the player's task.</param>
readonly record struct NumberLine(string Text, bool IsTask = false) : ILook
{
    const float Side = 22;
    const float Gap = 8;

    static readonly TypeStyle words = Face.Row with { Size = 25 };
    static readonly TypeStyle figures = Face.Figure with { Size = 29 };

    /// <summary>An estimate from the whole line, because measuring each word in every frame would be slow.</summary>
    public static float WidthOf(string text) => words.Measure(text) * 1.1f + 2 * Side;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.TryNote(Text, width, height))
            return;
        string[] parts = Text.Split(' ');
        float x = (width + Gap - parts.Sum(static word => StyleOf(word).Measure(word) + Gap)) / 2;
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
        if (IsTask)
            canvas.Stripe(0, 0, 8, height, Tone.Ball);
        foreach (string word in parts)
            x += canvas.Write(word, x, height / 2, StyleOf(word), Tone.Chalk) + Gap;
    }

    static TypeStyle StyleOf(string word) => char.IsDigit(word.FirstOrDefault()) ? figures : words;
}
