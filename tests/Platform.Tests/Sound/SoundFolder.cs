/*
 * Writes tiny files that pass for Ogg Vorbis sounds of a chosen length into a temporary directory,
 * which Dispose deletes with all its content.
 */
using System.Buffers.Binary;

namespace Zorvanta.Platform.Tests.Sound;

/// <summary>An asset folder with sound files that contain nothing but their length.</summary>
sealed class SoundFolder : IDisposable
{
    const int Rate = 1000;

    public string Path { get; } = Directory.CreateTempSubdirectory("zorvanta-sounds-").FullName;

    public SoundFolder With(string name, double seconds)
    {
        var page = new byte[100];
        "OggS"u8.CopyTo(page);
        // The length is the sample count at byte 6 divided by the rate at byte 40: half a second
        // gives 500 samples at 1000 a second.
        BinaryPrimitives.WriteInt64LittleEndian(page.AsSpan(6), (long)(seconds * Rate));
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(40), Rate);
        File.WriteAllBytes(System.IO.Path.Combine(Path, name + ".ogg"), page);
        return this;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
