using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>The colours that change with the place: surfaces, words and the accent. <see cref="Tone"/> says what each is for.</summary>
public sealed record Palette(SKColor Night, SKColor Panel, SKColor Raised, SKColor Line, SKColor Chalk, SKColor Muted, SKColor Ball)
{
    /// <summary>The night sky over a lit ground, and the pink ball of a day-night match.</summary>
    public static readonly Palette Floodlit = new(0xFF0D0B20, 0xFF181536, 0xFF292456, 0xFF453E80, 0xFFFAF8FF, 0xFFB4ADD8, 0xFFFF2B75);

    // Looks are painted on many threads, each in the palette of its own sprite.
    [ThreadStatic]
    static Palette? current;

    internal static Palette Current
    {
        get => current ?? Floodlit;
        set => current = value;
    }
}
