using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A veil of night over what lies behind.</summary>
public readonly record struct Dim(float Strength) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Tone.Night.Fade(Strength));
}
