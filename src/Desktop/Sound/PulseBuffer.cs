using System.Runtime.InteropServices;

namespace Zorvanta.Desktop.Sound;

/// <summary>
/// On Linux the sound library asks the sound server for its smallest buffer, and crackles whenever the processor is busy elsewhere.
/// PulseAudio and PipeWire read the wanted size from the environment.
/// </summary>
static partial class PulseBuffer
{
    const string Setting = "PULSE_LATENCY_MSEC";
    const string Milliseconds = "60";

    /// <summary>To be called before the device is opened. A size that the player has set himself stays.</summary>
    public static void Widen()
    {
        // .NET keeps an environment of its own, which native code doesn't see.
        if (OperatingSystem.IsLinux())
            _ = SetEnvironment(Setting, Milliseconds, overwrite: 0);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
