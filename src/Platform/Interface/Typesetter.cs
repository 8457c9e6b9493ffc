/*
 * Holds the font of a type style and the letter positions of lines set with it. Of returns the
 * instance shared by equal styles; Places looks a line up there and calls Set on a miss.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>The letters of one type style, and the lines that were set with them lately.</summary>
sealed class Typesetter(TypeStyle style)
{
    const int Remembered = 4096;

    static readonly ConcurrentDictionary<TypeStyle, Typesetter> all = [];

    readonly ConcurrentDictionary<string, float[]> lines = [];

    public SKFont Font { get; } = new(Face.Cut(style.Weight, style.Width), style.Size)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        SkewX = style.Leans ? -0.19f : 0,
    };

    public static Typesetter Of(TypeStyle style) => all.GetOrAdd(style, static s => new(s));

    public float[] Places(string text)
    {
        if (lines.TryGetValue(text, out float[]? known)) return known;
        if (lines.Count > Remembered) lines.Clear();
        // Later calls get this same array, so a caller that wrote to it would change the cached
        // line.
        return lines[text] = Set(text);
    }

    float[] Set(string text)
    {
        float[] advances = Font.GetGlyphWidths(text), starts = new float[advances.Length + 1];
        for (int i = 0; i < advances.Length; i++)
        {
            // The last letter has no neighbour to be drawn towards, so it keeps its full advance.
            float tight = i + 1 < text.Length ? Kerning.Of(text[i], text[i + 1]) * style.Size : 0;
            starts[i + 1] = starts[i] + advances[i] - tight;
        }
        return starts;
    }
}
