using System.Diagnostics;

namespace Zorvanta.Platform.Storage;

/// <summary>Keeps a data folder for one running game: two would write over what the other has earned.</summary>
public sealed class FolderClaim : IDisposable
{
    const string LockFile = "lock";
    const int BetweenTries = 100;

    readonly FileStream? file;

    FolderClaim(FileStream? file) => this.file = file;

    /// <summary>Claims the folder until the result is disposed or the program has ended. Null when another game has it.</summary>
    /// <param name="patience">
    /// Seconds to wait for the other. A game that was closed a moment ago still writes down what it knows.
    /// </param>
    public static FolderClaim? Take(string path, float patience = 0)
    {
        var waited = Stopwatch.StartNew();
        while (true)
        {
            if (TryTake(path) is { } claim)
                return claim;
            if (waited.Elapsed.TotalSeconds >= patience)
                return null;
            Thread.Sleep(BetweenTries);
        }
    }

    public void Dispose() => file?.Dispose();

    static FolderClaim? TryTake(string path)
    {
        string file = Path.Combine(path, LockFile);
        try
        {
            Directory.CreateDirectory(path);
            return new(new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no files at all can't be spoilt either.
            return e is IOException && File.Exists(file) ? null : new(file: null);
        }
    }
}
