namespace Zorvanta.Platform.Devices;

/// <summary>One advert: it is loaded, shown once, and closed.</summary>
public interface IAdvert
{
    bool IsLoaded { get; }

    /// <summary>It can't be loaded or shown, and never will be.</summary>
    event Action? Failed;

    /// <summary>The player watched it to the end. Comes before or right after it closes.</summary>
    event Action? Earned;

    event Action? Closed;

    void Load();

    /// <param name="volume">From 0 to 1.</param>
    void Show(float volume);
}
