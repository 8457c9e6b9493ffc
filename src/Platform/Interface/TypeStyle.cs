using System.Collections.Concurrent;
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>One step of the type scale: size in canvas units, weight 100-900, width 75-100, leaning or upright.</summary>
public sealed record TypeStyle(float Size, int Weight, int Width, bool Leans = false)
{
    const int Remembered = 4096;

    readonly ConcurrentDictionary<string, float[]> places = [];

    public SKFont Font => field ??= new SKFont(Face.Cut(Weight, Width), Size)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        SkewX = Leans ? -0.19f : 0,
    };

    /// <summary>Height of a capital letter: text is placed by the middle of its capitals.</summary>
    public float CapHeight => Size * 0.711f;

    public float Measure(string text) => Places(text)[^1];

    /// <summary>Where each letter starts, with the gaps of open pairs closed; the last number is the whole width.</summary>
    public float[] Places(string text)
    {
        if (places.TryGetValue(text, out float[]? known)) return known;
        if (places.Count > Remembered) places.Clear();
        return places[text] = Set(text);
    }

    float[] Set(string text)
    {
        float[] advances = Font.GetGlyphWidths(text), starts = new float[advances.Length + 1];
        for (int i = 0; i < advances.Length; i++)
        {
            float tight = i + 1 < text.Length ? Kerning.Of(text[i], text[i + 1]) * Size : 0;
            starts[i + 1] = starts[i] + advances[i] - tight;
        }
        return starts;
    }
}
