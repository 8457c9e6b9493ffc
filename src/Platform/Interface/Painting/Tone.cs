using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Every colour of the interface. A colour is used for its meaning, never for decoration.</summary>
public static class Tone
{
    // Surfaces, darkest first.
    public static SKColor Night => Palette.Current.Night;
    public static SKColor Panel => Palette.Current.Panel;
    public static SKColor Raised => Palette.Current.Raised;
    public static SKColor Line => Palette.Current.Line;

    // Words.
    public static SKColor Chalk => Palette.Current.Chalk;
    public static SKColor Muted => Palette.Current.Muted;

    /// <summary>The one accent. It means "go on" and "yours".</summary>
    public static SKColor Ball => Palette.Current.Ball;

    // Meanings: what the player owns, then what went well and what went wrong.
    public static readonly SKColor Coin = new(0xFF, 0xC6, 0x3A);
    public static readonly SKColor Xp = new(0x3C, 0xC8, 0xFF);
    public static readonly SKColor Token = new(0xBE, 0x93, 0xFF);
    public static readonly SKColor Good = new(0x2F, 0xDC, 0x8E);
    public static readonly SKColor Danger = new(0xFF, 0x4B, 0x33);

    public static SKColor Off => Line.Lighter(0.2f);

    /// <summary>The colour as the painters take it, always opaque.</summary>
    public static SKColor ToSkia(this Rgba c) => new(c.R, c.G, c.B);

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)Math.Clamp(alpha * 255, 0, 255));

    public static SKColor Mix(this SKColor a, SKColor b, float part) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * part),
            (byte)(a.Green + (b.Green - a.Green) * part),
            (byte)(a.Blue + (b.Blue - a.Blue) * part)
        );

    /// <summary>Towards the night. Green goes first, so that yellow turns to amber and never to mud.</summary>
    public static SKColor Darker(this SKColor c, float part)
    {
        var shade = new SKColor(
            (byte)(c.Red * (1 - 0.55f * part)),
            (byte)(c.Green * (1 - 0.85f * part)),
            (byte)(c.Blue * (1 - 0.5f * part))
        );
        return shade.Mix(Night, part * part);
    }

    public static SKColor Lighter(this SKColor c, float part) => c.Mix(SKColors.White, part);

    public static float Brightness(this SKColor c) => (0.299f * c.Red + 0.587f * c.Green + 0.114f * c.Blue) / 255;

    public static SKColor TextOn(SKColor surface) => surface.Brightness() > 0.62f ? Night : Chalk;
}
