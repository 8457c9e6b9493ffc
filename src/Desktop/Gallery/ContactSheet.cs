using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Pictures of one size side by side, in rows that make the whole about as wide as a screen.</summary>
static class ContactSheet
{
    public static PictureData Lay(IReadOnlyList<PictureData> pictures, int columns)
    {
        int width = pictures[0].Width;
        int height = pictures[0].Height;
        int rows = (pictures.Count + columns - 1) / columns;
        var pixels = new byte[width * columns * height * rows * 4];
        for (int i = 0; i < pictures.Count; i++)
        for (int y = 0; y < height; y++)
        {
            int to = ((i / columns * height + y) * width * columns + i % columns * width) * 4;
            pictures[i].Pixels.AsSpan(y * width * 4, width * 4).CopyTo(pixels.AsSpan(to));
        }
        return new PictureData(width * columns, height * rows, pixels);
    }
}
