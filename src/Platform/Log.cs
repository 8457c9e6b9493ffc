using Microsoft.Extensions.Logging;

namespace Zorvanta.Platform;

/// <summary>Messages for the game's developers. All go to the logger, and faults to the console as well.</summary>
public sealed class Log(TextWriter? console, ILogger? logger = null)
{
    readonly HashSet<string> said = [];

    /// <summary>While this is set, only what ends the game is reported.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Notes something that may help to understand a later fault.</summary>
    public void Note(string line)
    {
        if (!IsMuted)
            logger?.LogInformation("{Line}", line);
    }

    /// <summary>Reports that something is wrong although the game goes on. The same line is reported only once.</summary>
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

    /// <summary>Reports that the game can't go on. The console gets the line, and the logger the whole fault.</summary>
    public void Fail(string line, Exception fault)
    {
        console?.WriteLine(line);
        logger?.LogCritical(fault, "{Line}", line);
    }
}
