namespace Zorvanta.Platform.Drawing;

/// <summary>A picture: four bytes a pixel (red, green, blue, alpha), rows from the top.</summary>
public sealed class PictureData(int width, int height, byte[] pixels)
{
    Func<byte[]> getPixels = () => pixels;

    public int Width => width;
    public int Height => height;

    /// <summary>May take a while after <see cref="LetGo"/>: ask once, and not in a frame.</summary>
    public byte[] Pixels => getPixels();

    /// <summary>Frees the memory of a picture that can be had again. The graphics card has its own copy of what is drawn.</summary>
    public void LetGo(Func<byte[]> fetch)
    {
        var kept = new WeakReference<byte[]>(Pixels);
        getPixels = () => kept.TryGetTarget(out var known) ? known : fetch();
    }
}
