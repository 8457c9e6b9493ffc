using System.Runtime.InteropServices;

namespace Zorvanta.Game.Art;

/// <summary>Writes whole arrays of plain values to art files, and reads them back.</summary>
static class ArtStream
{
    // In bytes.
    const long MostLeftover = 32 << 20;

    static long leftover;

    public static void WriteArray<T>(this BinaryWriter writer, T[] items)
        where T : unmanaged
    {
        writer.Write(items.Length);
        var bytes = MemoryMarshal.AsBytes(items.AsSpan());
        writer.Write(bytes);
        CountLeftover(bytes.Length);
    }

    public static T[] ReadArray<T>(this BinaryReader reader, int most = 1 << 26)
        where T : unmanaged
    {
        var count = reader.ReadInt32();
        if (count < 0 || count > most)
            throw new InvalidDataException("An array in an art file has an impossible length.");
        var items = new T[count];
        var bytes = MemoryMarshal.AsBytes(items.AsSpan());
        reader.BaseStream.ReadExactly(bytes);
        CountLeftover(bytes.Length);
        return items;
    }

    // Things that are in a file are soon let go of. If left alone, the collector would let hundreds of megabytes gather.
    static void CountLeftover(long bytes)
    {
        if (Interlocked.Add(ref leftover, bytes) < MostLeftover)
            return;
        Interlocked.Exchange(ref leftover, 0);
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }
}
