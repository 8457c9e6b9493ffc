using System.Diagnostics;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Zorvanta.Desktop.Window;

/// <summary>Keeps the screen on while the game is open, because a player who watches an over touches nothing for minutes.</summary>
static partial class SleepBlocker
{
    // Windows' flags: from now on, for the display and the system.
    const uint Continuous = 0x80000000;
    const uint DisplayRequired = 0x2;
    const uint SystemRequired = 0x1;

    /// <summary>Lasts until it is disposed of, or until the program ends in any way.</summary>
    public static IDisposable? Keep()
    {
        if (OperatingSystem.IsWindows())
            return SetThreadExecutionState(Continuous | DisplayRequired | SystemRequired) == 0 ? null : new WindowsHold();
        if (OperatingSystem.IsMacOS())
            return Process.Start(new ProcessStartInfo("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]));
        return DBusAddress.Session is { Length: > 0 } session ? SessionHold.Take(session) : null;
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);

    sealed class WindowsHold : IDisposable
    {
        public void Dispose() => _ = SetThreadExecutionState(Continuous);
    }

    /// <summary>The session's screen saver waits as long as this connection is open.</summary>
    sealed class SessionHold(DBusConnection connection) : IDisposable
    {
        public static SessionHold Take(string session)
        {
            var connection = new DBusConnection(session);
            _ = Task.Run(() => Ask(connection));
            return new(connection);
        }

        public void Dispose() => connection.Dispose();

        static async Task Ask(DBusConnection connection)
        {
            try
            {
                await connection.ConnectAsync();
                await connection.CallMethodAsync(Request(connection));
            }
            catch (Exception e) when (e is DBusExceptionBase or IOException or ObjectDisposedException or InvalidOperationException)
            {
                // This desktop has no such service.
            }
        }

        static MessageBuffer Request(DBusConnection connection)
        {
            const string service = "org.freedesktop.ScreenSaver";
            using var message = connection.GetMessageWriter();
            message.WriteMethodCallHeader(service, "/org/freedesktop/ScreenSaver", service, "Inhibit", "ss");
            message.WriteString("Zorvanta");
            message.WriteString("A match is on");
            return message.CreateMessage();
        }
    }
}
