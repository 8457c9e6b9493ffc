using System.Runtime.InteropServices;

namespace Zorvanta.Game.Art;

/// <summary>Whole arrays to and from a file in one go.</summary>
static class ArtStream
{
    public static void WriteArray<T>(this BinaryWriter writer, T[] items)
        where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }

    public static T[] ReadArray<T>(this BinaryReader reader, int most = 1 << 26)
        where T : unmanaged
    {
        var count = reader.ReadInt32();
        if (count < 0 || count > most)
            throw new InvalidDataException("An array in an art file has an impossible length.");
        var items = new T[count];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }
}
