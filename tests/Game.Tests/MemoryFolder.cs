namespace Zorvanta.Game.Tests;

/// <summary>
/// A data folder for a game that writes all the time. Where the system has files in memory, it lies there, which is quick.
/// </summary>
static class MemoryFolder
{
    static readonly string root = Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath();

    public static string Create(string name) => Directory.CreateDirectory(Path.Combine(root, $"{name}-{Guid.NewGuid():N}")).FullName;
}
