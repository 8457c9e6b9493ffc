/*
 * Holds the type styles of the interface and makes typefaces for them from one variable font
 * embedded in the assembly. Cut loads that font on first use, clones it at the asked weight and
 * width, and keeps the clone for later calls.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>The type scale: capitals for the condensed steps, and sentences in Body.</summary>
public static class Face
{
    public static readonly TypeStyle Curtain = new(520, 900, 75, true);
    public static readonly TypeStyle Hero = new(128, 900, 75, true);
    public static readonly TypeStyle Title = new(72, 900, 75, true);
    public static readonly TypeStyle Head = new(44, 800, 75, true);
    public static readonly TypeStyle Action = new(34, 800, 75, true);
    public static readonly TypeStyle Figure = new(34, 800, 75);
    public static readonly TypeStyle Row = new(28, 600, 80);
    public static readonly TypeStyle Body = new(26, 400, 92);
    public static readonly TypeStyle Label = new(22, 600, 80);

    static readonly ConcurrentDictionary<(int Weight, int Width), SKTypeface> cuts = [];
    static readonly Lazy<SKTypeface> variable = new(static () =>
        SKTypeface.FromStream(typeof(Face).Assembly.GetManifestResourceStream("Roboto.ttf"))
    );

    /// <summary>
    /// Callers with the same pair share one typeface, so none of them may dispose it. Threads that
    /// ask at once may each make a clone, but GetOrAdd keeps one and returns that one to all of
    /// them.
    /// </summary>
    public static SKTypeface Cut(int weight, int width) => cuts.GetOrAdd((weight, width), static cut =>
        {
            ReadOnlySpan<SKFontVariationPositionCoordinate> position =
            [
                new() { Axis = SKFourByteTag.Parse("wght"), Value = cut.Weight },
                new() { Axis = SKFourByteTag.Parse("wdth"), Value = cut.Width },
            ];
            return variable.Value.Clone(new SKFontArguments { VariationDesignPosition = position });
        });
}
