namespace Zorvanta.Platform.Drawing;

/// <summary>A picture: four bytes a pixel (red, green, blue, alpha), rows from the top.</summary>
public sealed class PictureData(int width, int height, byte[] pixels)
{
    Func<byte[]> getPixels = () => pixels;

    public int Width => width;
    public int Height => height;

    /// <summary>May take a while after <see cref="LetGo"/>, so don't ask in a frame, and only once.</summary>
    public byte[] Pixels => getPixels();

    /// <summary>Frees the memory of a picture that can be made again. The graphics card has its own copy of what it draws.</summary>
    public void LetGo(Func<byte[]> fetch)
    {
        var kept = new WeakReference<byte[]>(Pixels);
        getPixels = () => kept.TryGetTarget(out var known) ? known : fetch();
    }
}
