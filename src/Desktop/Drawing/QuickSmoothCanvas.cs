using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Draws with one sample a pixel, and smooths the edges of the finished picture. This is for machines whose processor draws.
/// </summary>
sealed unsafe class QuickSmoothCanvas : IDetourCanvas, IDisposable
{
    // Several threads smooth the picture, a band of rows each.
    const int Bands = 12;

    Canvas? canvas;
    EdgeSmoother? edges;
    uint[] drawn = [];
    uint[] smooth = [];

    public Target For(Target final)
    {
        var (_, width, height) = final;
        if (canvas is null || (canvas.Target.Width, canvas.Target.Height) != (width, height))
        {
            Dispose();
            canvas = new Canvas(width, height);
            edges = new EdgeSmoother(width, height);
            (drawn, smooth) = (new uint[width * height], new uint[width * height]);
        }
        return canvas.Target;
    }

    public void CopyTo(Target final)
    {
        var (framebuffer, width, height) = canvas!.Target;
        fixed (uint* pixels = drawn)
            Gl.Read(framebuffer, width, height, pixels);
        SharedWork.Do(Bands, band => edges!.Measure(drawn, band * height / Bands, (band + 1) * height / Bands));
        SharedWork.Do(Bands, band => edges!.Smooth(drawn, smooth, band * height / Bands, (band + 1) * height / Bands));
        fixed (uint* pixels = smooth)
            Rlgl.UpdateTexture(canvas.Picture, 0, 0, width, height, PixelFormat.UncompressedR8G8B8A8, pixels);
        Gl.Copy(framebuffer, final.Id, width, height, left: 0, bottom: 0);
    }

    public void Dispose() => canvas?.Dispose();
}
