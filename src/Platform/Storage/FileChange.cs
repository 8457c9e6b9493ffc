namespace Zorvanta.Platform.Storage;

/// <param name="Content">Null deletes the file.</param>
/// <param name="HasCopy">Whether a second copy lies beside it, in case the file can't be read one day.</param>
sealed record FileChange(byte[]? Content, bool HasCopy = true);
