/*
 * Computes the scales at which a line fits a width, for the caller to apply. Only text wider than
 * about 1.62 times the room, 1 / (0.88 * 0.7), is cut.
 */
namespace Zorvanta.Platform.Interface.Painting;

/// <summary>How a line of text is made to fit: it is first narrowed, then made smaller, and cut only if that isn't enough.</summary>
public readonly record struct TextFit(string Text, float Width, float Narrow, float Small, bool WasCut)
{
    public const float Narrowest = 0.88f;
    public const float Smallest = 0.7f;

    public static TextFit Of(string text, TypeStyle style, float maxWidth)
    {
        float width = style.Measure(text);
        bool cut = width * Narrowest * Smallest > maxWidth;
        if (cut)
        {
            text = Cut(text, style, maxWidth / (Narrowest * Smallest));
            width = style.Measure(text);
        }
        // With a width of 120 and room for 100, narrow stops at 0.88, which gives 105.6; small is
        // then 100 / 105.6 = 0.947.
        float narrow = Math.Clamp(maxWidth / MathF.Max(width, 1), Narrowest, 1);
        float small = Math.Clamp(maxWidth / MathF.Max(width * narrow, 1), Smallest, 1);
        return new(text, width * narrow * small, narrow, small, cut);
    }

    static string Cut(string text, TypeStyle style, float room)
    {
        float[] places = style.Places(text);
        room -= style.Measure("…");
        int letters = Math.Min(places.Length - 1, text.Length);
        // The first letter stays even when there is no room for it, so the result can still be too
        // wide.
        while (letters > 1 && places[letters] > room)
            letters--;
        return string.Concat(text.AsSpan(0, letters).TrimEnd(), "…");
    }
}
