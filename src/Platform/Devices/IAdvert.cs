namespace Zorvanta.Platform.Devices;

/// <summary>One advert: it is loaded, shown once, and closed.</summary>
public interface IAdvert
{
    bool IsLoaded { get; }

    /// <summary>Raised when it can't be loaded or shown, and never will be.</summary>
    event Action? Failed;

    /// <summary>
    /// Raised when the player has watched it to the end. That may come right after <see cref="Closed"/>, so wait for the end of that frame
    /// before you take it that he hasn't.
    /// </summary>
    event Action? Earned;

    event Action? Closed;

    void Load();

    /// <param name="volume">From 0 to 1.</param>
    void Show(float volume);
}
