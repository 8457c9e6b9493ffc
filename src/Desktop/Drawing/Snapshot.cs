using Raylib_cs;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Turns what was drawn into pictures in memory and files.</summary>
public static unsafe class Snapshot
{
    /// <summary>What the window shows now. Call it before the frame is handed over.</summary>
    public static PictureData OfWindow() => Read(new Target(0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));

    /// <summary>A view drawn on its own picture, beside the window.</summary>
    public static PictureData Of(View view, Renderer renderer, int width, int height)
    {
        using var canvas = new Canvas(width, height);
        renderer.Draw(view, canvas.Target);
        var picture = Read(canvas.Target);
        Gl.Bind(Gl.Framebuffer, 0);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return picture;
    }

    public static void Save(PictureData picture, string file)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), picture.Pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    static PictureData Read(Target target)
    {
        target.Begin();
        Rlgl.DrawRenderBatchActive();
        byte* read = Rlgl.ReadScreenPixels(target.Width, target.Height);
        var pixels = new ReadOnlySpan<byte>(read, target.Width * target.Height * 4).ToArray();
        Raylib.MemFree(read);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new PictureData(target.Width, target.Height, pixels);
    }
}
