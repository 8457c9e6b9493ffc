using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>One step of the type scale: size in canvas units, weight 100-900, width 75-100, leaning or upright.</summary>
public sealed record TypeStyle(float Size, int Weight, int Width, bool Leans = false)
{
    public SKFont Font => Typesetter.Of(this).Font;

    /// <summary>The height of a capital letter. Text is placed by the middle of its capitals.</summary>
    public float CapHeight => Size * 0.711f;

    public float Measure(string text) => Places(text)[^1];

    /// <summary>Where each letter starts, after kerning. The last number is the whole width.</summary>
    public float[] Places(string text) => Typesetter.Of(this).Places(text);
}
