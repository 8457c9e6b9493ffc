namespace Zorvanta.Platform.Storage;

/// <summary>What a file shall hold from now on.</summary>
/// <param name="Content">Null stands for a file that shall be gone.</param>
/// <param name="HasCopy">Whether a second copy lies beside it, for the day on which the file can't be read.</param>
sealed record FileChange(byte[]? Content, bool HasCopy = true);
