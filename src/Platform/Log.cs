using Microsoft.Extensions.Logging;

namespace Zorvanta.Platform;

/// <summary>Messages for the game's developers. All go to the logger, and faults to the console as well.</summary>
public sealed class Log(TextWriter? console, ILogger? logger = null)
{
    readonly HashSet<string> said = [];

    /// <summary>While it is set, only what ends the game is told.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Something happened that helps to understand a later fault.</summary>
    public void Note(string line)
    {
        if (!IsMuted)
            logger?.LogInformation("{Line}", line);
    }

    /// <summary>Something is wrong and the game goes on. The same line is said once.</summary>
    public void Warn(string line)
    {
        lock (said)
        {
            if (IsMuted || !said.Add(line))
                return;
            console?.WriteLine(line);
        }
        logger?.LogWarning("{Line}", line);
    }

    /// <summary>The game can't go on. The console gets the line, and the logger the whole fault.</summary>
    public void Fail(string line, Exception fault)
    {
        console?.WriteLine(line);
        logger?.LogCritical(fault, "{Line}", line);
    }
}
