using System.Runtime.InteropServices;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// On Linux the C library keeps what painters and the graphics driver have freed, in a heap for each thread: hundreds of megabytes in a
/// match. This has it given back to the system.
/// </summary>
static unsafe class NativeHeap
{
    const int MostHeapsOption = -8;
    const int MostHeaps = 2;

    // Larger blocks are the system's own and go back to it at once. Left to itself, the library soon puts pictures of 20 MB into its heap,
    // where they leave holes.
    const int LargeBlockOption = -3;
    const int LargeBlock = 256 << 10;

    static readonly TimeSpan interval = TimeSpan.FromSeconds(5);

    /// <summary>Tidies up on another thread until the result is disposed. Null where the system needs no help.</summary>
    public static IDisposable? KeepTidy()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library))
            return null;
        if (
            !NativeLibrary.TryGetExport(library, "mallopt", out nint set)
            || !NativeLibrary.TryGetExport(library, "malloc_trim", out nint trim)
        )
            return null;
        var setOption = (delegate* unmanaged[Cdecl]<int, int, int>)set;
        setOption(MostHeapsOption, MostHeaps);
        setOption(LargeBlockOption, LargeBlock);
        return new Timer(_ => ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0), null, interval, interval);
    }
}
