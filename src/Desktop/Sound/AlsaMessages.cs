using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zorvanta.Desktop.Sound;

/// <summary>
/// On Linux the sound library fills the console when a machine has no sound card. The game says it in one line of its own.
/// </summary>
static unsafe class AlsaMessages
{
    public static void Silence()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library))
            return;
        if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            return;
        delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler = &Ignore;
        ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)(handler);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
