using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>Every colour of the interface. A colour is used for its meaning, never for decoration.</summary>
public static class Tone
{
    // Surfaces: the night sky over a lit ground, darkest first.
    public static readonly SKColor Night = new(0x0D, 0x0B, 0x20);
    public static readonly SKColor Panel = new(0x18, 0x15, 0x36);
    public static readonly SKColor Raised = new(0x29, 0x24, 0x56);
    public static readonly SKColor Line = new(0x45, 0x3E, 0x80);

    // Words.
    public static readonly SKColor Chalk = new(0xFA, 0xF8, 0xFF);
    public static readonly SKColor Muted = new(0xB4, 0xAD, 0xD8);

    /// <summary>The one brand colour: the pink ball of a day-night match. It means "go on" and "yours".</summary>
    public static readonly SKColor Ball = new(0xFF, 0x2B, 0x75);

    // Meanings: what the player owns, then what went well and what went wrong.
    public static readonly SKColor Coin = new(0xFF, 0xC6, 0x3A);
    public static readonly SKColor Xp = new(0x3C, 0xC8, 0xFF);
    public static readonly SKColor Token = new(0xBE, 0x93, 0xFF);
    public static readonly SKColor Good = new(0x2F, 0xDC, 0x8E);
    public static readonly SKColor Danger = new(0xFF, 0x4B, 0x33);

    /// <summary>The colour of words that can't be used now.</summary>
    public static readonly SKColor Off = Line.Lighter(0.2f);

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

    /// <summary>0 black .. 1 white, as the eye sees it.</summary>
    public static float Brightness(this SKColor c) => (0.299f * c.Red + 0.587f * c.Green + 0.114f * c.Blue) / 255;

    /// <summary>The colour of words that stay readable on any team colour.</summary>
    public static SKColor TextOn(SKColor surface) => surface.Brightness() > 0.62f ? Night : Chalk;
}
