using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>One sprite on the window, in pixels. A frame of the interface is a list of these. Nothing outside the clip is drawn.</summary>
public readonly record struct Quad(Sprite Sprite, int X, int Y, byte Seen, SKRectI Clip)
{
    public bool Covers(SKRectI area) => SKRectI.Create(X, Y, Sprite.Width, Sprite.Height).Contains(area);
}
