/*
 * Paints the same ball at several sizes, then hands the pictures to the window or writes them into
 * one icon file. Show and Save both draw through Paint, so window and file look alike. Show needs
 * raylib's window to be open already.
 */
using Raylib_cs;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Desktop.Window;

/// <summary>The ball of the game's name, on the window and in Zorvanta.ico, which systems show for the program.</summary>
static unsafe class ProgramIcon
{
    /// <summary>
    /// An entry in the icon file has one byte each for width and height, so no size may exceed 256.
    /// </summary>
    static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    public static void Show()
    {
        var pictures = sizes.Select(Paint).ToList();
        var images = pictures.ConvertAll(static picture => new Image
        {
            Data = (void*)picture.GetPixels(),
            Width = picture.Width,
            Height = picture.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
        fixed (Image* first = images.ToArray())
            Raylib.SetWindowIcons(first, images.Count);
        // The images only point into these bitmaps' pixels, so they must live until raylib has
        // taken the icons.
        pictures.ForEach(static picture => picture.Dispose());
    }

    /// <summary>Writes all sizes into one file in the format of Windows.</summary>
    public static void Save(string file)
    {
        const int headerSize = 6;
        const int entrySize = 16;
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write((short)0);
        writer.Write((short)1); // an icon, and no cursor
        writer.Write((short)sizes.Length);
        var pictures = Array.ConvertAll(sizes, static size =>
        {
            using var picture = Paint(size);
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        });
        // Pictures follow the entries: with six sizes the first starts at byte 6 + 16 * 6 = 102,
        // the second at 102 plus the first one's length.
        int start = headerSize + entrySize * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            writer.Write((byte)size); // 256 is written as 0
            writer.Write((byte)size);
            writer.Write((short)0); // no palette
            writer.Write((short)1); // colour planes
            writer.Write((short)32); // bits a pixel
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }
        // The order must match the entries, or their offsets would point to the wrong pictures.
        foreach (byte[] picture in pictures)
            writer.Write(picture);
    }

    static SKBitmap Paint(int size)
    {
        // Straight alpha in RGBA order matches the format that Show declares to raylib.
        var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Ball(size / 2f, size / 2f, size * 0.48f, Tone.Ball, turn: 14);
        return picture;
    }
}
