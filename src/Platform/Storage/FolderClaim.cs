using System.Diagnostics;

namespace Zorvanta.Platform.Storage;

/// <summary>Keeps a data folder for one running game. A second game would write over what the first has earned.</summary>
public sealed class FolderClaim : IDisposable
{
    const string LockFile = "lock";
    const int PauseMilliseconds = 100;

    readonly FileStream? file;

    FolderClaim(FileStream? file) => this.file = file;

    /// <summary>Claims the folder until the result is disposed of or the program has ended. Returns null if another game has it.</summary>
    /// <param name="patience">Seconds to wait for the other game. One that was closed a moment ago is still saving.</param>
    public static FolderClaim? Take(string path, float patience = 0)
    {
        var waited = Stopwatch.StartNew();
        while (true)
        {
            if (TryTake(path) is { } claim)
                return claim;
            if (waited.Elapsed.TotalSeconds >= patience)
                return null;
            Thread.Sleep(PauseMilliseconds);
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
