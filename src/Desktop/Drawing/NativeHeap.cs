using System.Runtime.InteropServices;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Makes the C library of Linux keep some free memory. Otherwise, a driver that draws with the processor must ask the system for it again
/// in every frame.
/// </summary>
static unsafe partial class NativeHeap
{
    const string Library = "libc.so.6";

    const int KeptFree = -1;
    const int LargeBlock = -3;
    const int MostLargeBlocks = -4;
    const int MostHeaps = -8;

    // Only the used part of it takes memory.
    const int Room = 64 << 20;

    // Once the room is full, larger blocks come from the system and return to it, so that they leave no holes.
    const int LargeBlockSize = 1 << 20;

    const int AnyNumber = 1 << 16;
    const int HugePage = 2 << 20;
    const int UseHugePages = 14;

    /// <summary>Returns free memory, and makes new room. Call it on the thread that draws, when a late frame does no harm.</summary>
    public static void Tidy()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(Library, out _))
            return;
        SetOption(MostHeaps, 2);
        SetOption(LargeBlock, LargeBlockSize);
        SetOption(KeptFree, int.MaxValue);
        Trim(0);
        SetOption(MostLargeBlocks, 0);
        nint room = Allocate(Room);
        SetOption(MostLargeBlocks, AnyNumber);
        nint firstPage = (room + HugePage - 1) & -HugePage;
        Advise(firstPage, Room - HugePage, UseHugePages);
        Free(room);
    }

    [LibraryImport(Library, EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport(Library, EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);

    [LibraryImport(Library, EntryPoint = "malloc")]
    private static partial nint Allocate(nuint size);

    [LibraryImport(Library, EntryPoint = "free")]
    private static partial void Free(nint block);

    [LibraryImport(Library, EntryPoint = "madvise")]
    private static partial int Advise(nint start, nuint size, int advice);
}
