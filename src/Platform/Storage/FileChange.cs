namespace Zorvanta.Platform.Storage;

/// <summary>A file's new content.</summary>
/// <param name="Content">Null deletes the file.</param>
/// <param name="HasCopy">Whether a second copy lies beside it, for the day on which the file can't be read.</param>
sealed record FileChange(byte[]? Content, bool HasCopy = true);
