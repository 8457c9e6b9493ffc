using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Zorvanta.Desktop.Drawing;

namespace Zorvanta.Desktop.Interface;

/// <summary>One texture that holds many sprites, because every change of texture costs time.</summary>
sealed unsafe class SpriteSheet(int width, int height, bool isStretched = false)
{
    // Sprites stand side by side on a shelf, and the next shelf begins below the tallest of them.
    int shelfTop;
    int shelfHeight;
    int left;

    public Texture2D Texture { get; } = Empty(width, height, isStretched);
    public long Bytes => 4L * width * height;
    public long LastFrame { get; set; }

    public bool TryPlace(int spriteWidth, int spriteHeight, out Vector2 place)
    {
        if (left + spriteWidth > width)
        {
            shelfTop += shelfHeight;
            (shelfHeight, left) = (0, 0);
        }
        place = new(left, shelfTop);
        if (shelfTop + spriteHeight > height)
            return false;
        left += spriteWidth + 1;
        shelfHeight = Math.Max(shelfHeight, spriteHeight + 1);
        return true;
    }

    public void Upload(SKBitmap bitmap, Vector2 place) =>
        Raylib.UpdateTextureRec(Texture, new(place, bitmap.Width, bitmap.Height), (void*)bitmap.GetPixels());

    // Made without an empty picture, which would take longer to make than the sprites on it.
    static Texture2D Empty(int width, int height, bool isStretched)
    {
        const PixelFormat format = PixelFormat.UncompressedR8G8B8A8;
        uint id = Rlgl.LoadTexture(null, width, height, format, 1);
        if (isStretched)
        {
            Rlgl.EnableTexture(id);
            GpuPicture.SmoothEnabled();
            Rlgl.DisableTexture();
        }
        return new Texture2D
        {
            Id = id,
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = format,
        };
    }
}
