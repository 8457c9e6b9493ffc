/*
 * Draws a view onto a canvas out of sight, or copies the window, and hands the pixels back in
 * memory as red, green, blue and alpha, with the top row first. TakeNext serves the queue of
 * waiting photos through Of, which draws, lets Read fetch and turn the pixels, and then points
 * drawing back at the window. Save needs only such a picture and no graphics card.
 */
using Raylib_cs;
using SkiaSharp;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Turns what was drawn into pictures in memory and files.</summary>
static unsafe class Snapshot
{
    /// <summary>Takes the picture that has waited longest, as soon as the graphics card has everything in it.</summary>
    public static void TakeNext(Host host, Renderer renderer)
    {
        var photos = host.View.Photos;
        // A photo whose scene isn't ready stays at the head of the queue and is asked for again at
        // the next call, so those behind it wait too. While the view is live, photos wait until
        // the interface covers the window.
        if (!photos.TryPeek(out var photo) || (host.View.IsLive && !host.Ui.CoversWindow) || !renderer.RequestCloseUp(photo.Scene))
            return;
        photos.TryDequeue(out _);
        photo.Taken(Of(photo.Scene, renderer, photo.Width, photo.Height, isPortrait: true));
    }

    public static PictureData Of(View view, Renderer renderer, int width, int height, bool isPortrait = false)
    {
        using var canvas = new Canvas(width, height);
        bool wasPatient = renderer.IsPatient;
        renderer.IsPatient = true;
        renderer.Draw(view, canvas.Target, isPortrait);
        renderer.IsPatient = wasPatient;
        // Only people before neither ground nor sky keep their transparency. Otherwise Read makes
        // every pixel opaque.
        var picture = Read(canvas, seeThrough: view.Ground == null && view.Light.Sky == null);
        // The canvas is disposed of on return, so the window's framebuffer, 0, and its whole area
        // must be set again before anything else is drawn.
        Gl.Bind(Gl.Framebuffer, 0);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return picture;
    }

    /// <summary>What has been drawn on the window so far in this frame.</summary>
    public static PictureData OfWindow()
    {
        // Raylib collects shapes before it draws them. Without this, those still waiting would be
        // missing from the picture.
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        var picture = new PictureData(
            image.Width,
            image.Height,
            new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).ToArray()
        );
        Raylib.UnloadImage(image);
        return picture;
    }

    public static void Save(PictureData picture, string file)
    {
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
            picture.Pixels
        );
        using var data = Path.GetExtension(file) switch
        {
            ".jpg" => image.Encode(SKEncodedImageFormat.Jpeg, 88),
            ".webp" => image.Encode(SKEncodedImageFormat.Webp, 90),
            _ => image.Encode(),
        };
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    static PictureData Read(Canvas canvas, bool seeThrough)
    {
        var (_, width, height) = canvas.Target;
        int row = width * 4;
        var read = (byte*)Rlgl.ReadTexturePixels(canvas.Picture, width, height, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new byte[row * height];
        for (int y = 0; y < height; y++)
            new ReadOnlySpan<byte>(read + (height - 1 - y) * row, row).CopyTo(pixels.AsSpan(y * row)); // it is upside down
        Raylib.MemFree(read);
        if (seeThrough)
            UndoBlack(pixels);
        else
            for (int i = 3; i < pixels.Length; i += 4)
                pixels[i] = 255;
        return new PictureData(width, height, pixels);
    }

    // Black has mixed with the colours along the edges of people who stand in front of nothing.
    static void UndoBlack(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha is 0 or 255)
                continue;
            // This divides by the alpha, which is why 0 is skipped above. With alpha 128, a colour
            // of 100 becomes 199, and one of 200 would become 398 and is held at 255.
            for (int k = 0; k < 3; k++)
                pixels[i + k] = (byte)Math.Min(pixels[i + k] * 255 / alpha, 255);
        }
    }
}
