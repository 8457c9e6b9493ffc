/*
 * Paints a sentence on a slab word by word, with a style of its own for words that begin with a
 * digit. Measuring and painting both go through StyleOf, which keeps the width true to what is
 * drawn.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Hud;

/// <summary>A line of words in which the numbers stand out: "NEEDED 12 RUNS IN 9 BALLS".</summary>
readonly record struct NumberLine(string Text, SKColor Color) : ILook
{
    const float Side = 30,
        Gap = 9;

    /// <summary>
    /// The last word has no gap after it, so one is taken off: words 40 and 60 wide give 60 - 9 +
    /// 49 + 69 = 169.
    /// </summary>
    public static float Measure(string text) => 2 * Side - Gap + text.Split(' ').Sum(static word => StyleOf(word).Measure(word) + Gap);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.Reads(Text, width, height))
            return;
        canvas.Slab(0, 0, width, height, Color);
        float x = Side;
        foreach (string word in Text.Split(' '))
            x += canvas.Write(word, x, height / 2, StyleOf(word), Tone.TextOn(Color)) + Gap;
    }

    static TypeStyle StyleOf(string word) => char.IsDigit(word.FirstOrDefault()) ? Face.Figure : Face.Row;
}
