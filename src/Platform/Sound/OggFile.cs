using System.Buffers.Binary;

namespace Zorvanta.Platform.Sound;

/// <summary>Reads from a sound file how long it plays, without decoding it.</summary>
static class OggFile
{
    const int HeaderSize = 64;
    const int LargestPage = 65307;
    const int PositionInPage = 6;
    const int RateInHeader = 40;

    /// <summary>Zero for a file that can't be read.</summary>
    public static double Seconds(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            Span<byte> header = stackalloc byte[HeaderSize];
            file.ReadExactly(header);
            var end = new byte[Math.Min(file.Length, LargestPage)];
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
