/*
 * Measures and wraps text for a type style. Equal styles share one instance through Of, and with
 * it the font and both caches. Places answers from its cache or has StartsOf add up glyph widths
 * and kerning. Wrap splits at line feeds, then Even calls Break at shrinking widths to balance
 * each piece.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>The letters of one type style, and the lines that were set with them recently.</summary>
sealed class Typesetter(TypeStyle style)
{
    const int Remembered = 4096;

    static readonly ConcurrentDictionary<TypeStyle, Typesetter> all = [];

    readonly ConcurrentDictionary<string, float[]> lines = [];
    readonly ConcurrentDictionary<(string, float), string[]> paragraphs = [];

    public SKFont Font { get; } =
        new(Face.Cut(style.Weight, style.Width), style.Size)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Subpixel = true,
            SkewX = style.Leans ? -0.19f : 0,
        };

    public static Typesetter Of(TypeStyle style) => all.GetOrAdd(style, static s => new(s));

    public float[] Places(string text)
    {
        if (lines.TryGetValue(text, out float[]? known))
            return known;
        // Checked before adding, so the cache can reach 4097 entries before it is emptied whole.
        if (lines.Count > Remembered)
            lines.Clear();
        return lines[text] = StartsOf(text);
    }

    public string[] Wrap(string text, float width)
    {
        if (paragraphs.TryGetValue((text, width), out string[]? known))
            return known;
        if (paragraphs.Count > Remembered)
            paragraphs.Clear();
        return paragraphs[(text, width)] = [.. text.Split('\n').SelectMany(line => Even(line, width))];
    }

    /// <summary>Makes the lines as narrow as possible without adding one, so that no word is left alone at the end.</summary>
    List<string> Even(string text, float width)
    {
        var lines = Break(text, width);
        // From a width of 400 this tries 380, 360 and so on down to about half. Text that fits on
        // one line skips the loop.
        for (float narrow = width * 0.95f; lines.Count > 1 && narrow > width / 2; narrow -= width * 0.05f)
        {
            var evener = Break(text, narrow);
            if (evener.Count > lines.Count)
                break;
            lines = evener;
        }
        return lines;
    }

    List<string> Break(string text, float width)
    {
        var lines = new List<string> { "" };
        foreach (string word in text.Split(' '))
        {
            string longer = lines[^1].Length == 0 ? word : $"{lines[^1]} {word}";
            // An empty line takes any word, so a word wider than the limit stands alone and sticks
            // out. Measuring with StartsOf keeps these trial lines out of the cache.
            if (lines[^1].Length > 0 && StartsOf(longer)[^1] > width)
                lines.Add(word);
            else
                lines[^1] = longer;
        }
        return lines;
    }

    // Where each letter starts. The last number is the whole width.
    float[] StartsOf(string text)
    {
        float[] advances = Font.GetGlyphWidths(text);
        // Advances of 10 and 12 with a tight of 1 give 0, 9, 21. Empty text gives a single 0, so
        // the last entry can be read.
        float[] starts = new float[advances.Length + 1];
        for (int i = 0; i < advances.Length; i++)
        {
            float tight = i + 1 < text.Length ? Kerning.Of(text[i], text[i + 1]) * style.Size : 0;
            starts[i + 1] = starts[i] + advances[i] - tight;
        }
        return starts;
    }
}
