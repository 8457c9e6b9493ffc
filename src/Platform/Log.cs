namespace Zorvanta.Platform;

/// <summary>What the game has to say on the console: one clear line for each thing that is missing or wrong.</summary>
public sealed class Log(TextWriter? writer)
{
    readonly HashSet<string> said = [];

    /// <summary>Something is wrong and the game goes on. The same line is said once.</summary>
    public void Warn(string line)
    {
        lock (said)
            if (said.Add(line))
                writer?.WriteLine(line);
    }
}
