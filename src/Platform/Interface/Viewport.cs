using System.Numerics;
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>How the canvas lies in the window, and which part of the window may be drawn on.</summary>
sealed class Viewport
{
    readonly Stack<SKRectI> outerClips = [];
    SKRectI windowPixels;
    Vector2 origin;

    public Box Window { get; private set; }

    public float Scale { get; private set; }

    public SKRectI Clip { get; private set; }

    /// <summary>Begins a frame in a window of this size. Returns whether the scale has changed.</summary>
    public bool Fit(int width, int height)
    {
        // On some systems a minimised window has no size. What is laid out in it then stays as it was.
        if (width <= 0 || height <= 0)
            (width, height) = windowPixels.IsEmpty ? ((int)Ui.Width, (int)Ui.Height) : (windowPixels.Width, windowPixels.Height);
        float before = Scale;
        Scale = MathF.Max(MathF.Min(width / Ui.Width, height / Ui.Height), 0.01f);
        origin = new Vector2(width - Ui.Width * Scale, height - Ui.Height * Scale) / 2;
        Window = Layout.Canvas.Inset(-origin.X / Scale, -origin.Y / Scale);
        Clip = windowPixels = new(0, 0, width, height);
        outerClips.Clear();
        return Scale != before;
    }

    public void BeginClip(Box box)
    {
        outerClips.Push(Clip);
        Clip = SKRectI.Intersect(Clip, ToPixels(box));
    }

    public void BeginUnclipped()
    {
        outerClips.Push(Clip);
        Clip = windowPixels;
    }

    public void EndClip() => Clip = outerClips.Pop();

    public Vector2 ToCanvas(Vector2 pixels) => (pixels - origin) / Scale;

    public Box ToCanvas(SKRectI pixels)
    {
        var corner = ToCanvas(new Vector2(pixels.Left, pixels.Top));
        return new(corner.X, corner.Y, pixels.Width / Scale, pixels.Height / Scale);
    }

    public Vector2 ToPixels(float x, float y) => origin + new Vector2(x, y) * Scale;

    /// <summary>Place and size are rounded separately, so that a box keeps its size in pixels while it moves.</summary>
    public SKRectI ToPixels(Box box)
    {
        var corner = ToPixels(box.Left, box.Top);
        return SKRectI.Create(Round(corner.X), Round(corner.Y), Round(box.Width * Scale), Round(box.Height * Scale));
    }

    static int Round(float pixels) => (int)MathF.Round(pixels);
}
