using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform;

/// <summary>The parts of which a host is made. A silent version replaces each that is left out.</summary>
public sealed class HostOptions
{
    /// <summary>Where the player's files lie. By default, this is a new temporary folder.</summary>
    public string? DataPath { get; init; }

    /// <summary>The player's files, if the program has opened the folder already.</summary>
    public DataFolder? Data { get; init; }

    public string AssetPath { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>The same seed and the same inputs give the same game.</summary>
    public int? Seed { get; init; }

    public IDevice? Device { get; init; }

    public IPainter? Painter { get; init; }

    /// <summary>False if nobody reads the screens, as in a match that is only played for its numbers.</summary>
    public bool ShowsScreens { get; init; } = true;

    public ISpeakers? Speakers { get; init; }

    /// <summary>The program's own log. By default, there is one that writes to <see cref="Console"/>.</summary>
    public Log? Log { get; init; }

    /// <summary>Where warnings go.</summary>
    public TextWriter? Console { get; init; }
}
