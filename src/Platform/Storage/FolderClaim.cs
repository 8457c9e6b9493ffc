namespace Zorvanta.Platform.Storage;

/// <summary>Keeps a data folder for one running game: two would write over what the other has earned.</summary>
public sealed class FolderClaim : IDisposable
{
    const string LockFile = "lock";

    readonly FileStream? file;

    FolderClaim(FileStream? file) => this.file = file;

    /// <summary>Claims the folder until the result is disposed or the program has ended. Null when another game has it.</summary>
    public static FolderClaim? Take(string path)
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

    public void Dispose() => file?.Dispose();
}
