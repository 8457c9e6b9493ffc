using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Drawing;

namespace Zorvanta.Desktop.Window;

/// <summary>Opens the program's window. If there can be none, it says why, and the program ends.</summary>
static unsafe class WindowOpener
{
    const string NoScreen = "Zorvanta found no screen to play on: start it on a desktop, or over a connection that brings a screen along.";
    const string NoDriver =
        "Zorvanta needs OpenGL 3.3, which this screen doesn't offer: install or update the graphics driver"
        + " (without a graphics card: Mesa), and in a virtual machine switch its 3D support on.";

    // The errors for no OpenGL at all, not in this version, and not with colours and depth.
    static readonly int[] driverErrors = [65542, 65543, 65545];

    public static void Open(string title, int width, int height, ConfigFlags flags)
    {
        NativeHeap.Tidy(); // before the driver starts threads, each with a heap of its own
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        ProgramIcon.Show();
    }

    // The library logs what has failed, and then crashes without a window. So this is the last moment to tell the player.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (line.StartsWith("GLFW: Failed to initialize GLFW", StringComparison.Ordinal))
            GiveUp(NoScreen);
        if (Array.Exists(driverErrors, error => line.StartsWith($"GLFW: Error: {error} ", StringComparison.Ordinal)))
            GiveUp(NoDriver);
    }

    static void GiveUp(string reason)
    {
        StartFailure.Say(reason);
        Environment.Exit(1);
    }
}
