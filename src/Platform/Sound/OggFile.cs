using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Zorvanta.Platform.Sound;

/// <summary>Reads from a sound file how long it plays, without decoding it.</summary>
static class OggFile
{
    const int HeaderBytes = 64;
    const int LargestPageBytes = 65307;
    const int PositionInPage = 6;
    const int RateInHeader = 40;

    static readonly ConcurrentDictionary<string, double> lengths = [];

    /// <summary>Zero for a file that can't be read. Every file is looked at once.</summary>
    public static double Seconds(string path) => lengths.GetOrAdd(path, ReadSeconds);

    static double ReadSeconds(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            Span<byte> header = stackalloc byte[HeaderBytes];
            file.ReadExactly(header);
            var end = new byte[Math.Min(file.Length, LargestPageBytes)];
            file.Seek(-end.Length, SeekOrigin.End);
            file.ReadExactly(end);

            // Every page says how many samples are over at its end; the last one says it for all.
            int lastPage = end.AsSpan().LastIndexOf("OggS"u8);
            int rate = BinaryPrimitives.ReadInt32LittleEndian(header[RateInHeader..]);
            return rate > 0 && lastPage >= 0
                ? BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(lastPage + PositionInPage)) / (double)rate
                : 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException)
        {
            return 0;
        }
    }
}
