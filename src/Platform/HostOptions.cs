using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform;

/// <summary>The parts that a host is made of; those left out get their silent version.</summary>
public sealed class HostOptions
{
    /// <summary>Where the player's files lie. A new temporary folder when left out.</summary>
    public string? DataPath { get; init; }

    /// <summary>The same, when the program has opened the folder already.</summary>
    public DataFolder? Data { get; init; }

    /// <summary>Where the game's own files lie.</summary>
    public string AssetPath { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>The same seed and the same inputs give the same game.</summary>
    public int? Seed { get; init; }

    public IDevice? Device { get; init; }

    /// <summary>Draws the interface on the window.</summary>
    public IPainter? Painter { get; init; }

    /// <summary>False where nobody reads the screens, as in a match that is only played for its numbers.</summary>
    public bool ShowsScreens { get; init; } = true;

    /// <summary>Plays the sounds.</summary>
    public ISpeakers? Speakers { get; init; }

    /// <summary>The program's own log. When left out, there is one that writes to <see cref="Console"/>.</summary>
    public Log? Log { get; init; }

    /// <summary>Where warnings go; nowhere when left out.</summary>
    public TextWriter? Console { get; init; }
}
