/*
 * Runs the server in a child process and finds out where it listens by reading its output.
 * Construct it, await Address before connecting, and dispose of it before another server takes the
 * folder.
 */
using System.Diagnostics;

namespace Zorvanta.Desktop.Tests;

/// <summary>The server as a program of its own. Disposing of it kills it.</summary>
sealed class ServerProcess : IDisposable
{
    readonly Process process;

    public ServerProcess(string folder, params (string Name, string Value)[] settings)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zorvanta.dll");
        // Port 0 lets the system choose a free one, so only the greeting tells the real address.
        var start = new ProcessStartInfo("dotnet", [program, "server", "--urls", "http://127.0.0.1:0", "--data", folder])
        {
            RedirectStandardOutput = true,
        };
        foreach (var (name, value) in settings)
            start.Environment["ZORVANTA_" + name] = value;
        process = Process.Start(start)!;
    }

    /// <summary>
    /// Works once only, because the rest of the output is then being read to its end.
    /// </summary>
    public async Task<Uri> Address()
    {
        const string greeting = "Listening on ";
        while (await process.StandardOutput.ReadLineAsync() is { } line)
        {
            if (!line.StartsWith(greeting, StringComparison.Ordinal))
                continue;
            _ = process.StandardOutput.ReadToEndAsync(); // a log that nobody reads would stop it
            return new(line[greeting.Length..]);
        }
        throw new InvalidOperationException("The server has stopped without listening.");
    }

    public void Kill() => process.Kill();

    public void Dispose()
    {
        process.Kill();
        // Killing doesn't wait, so this does.
        process.WaitForExit();
    }
}
