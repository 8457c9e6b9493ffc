namespace Zorvanta.Platform.Drawing;

/// <summary>A picture in memory: four bytes a pixel (red, green, blue, alpha), rows from the top.</summary>
public sealed record PictureData(int Width, int Height, byte[] Pixels);
