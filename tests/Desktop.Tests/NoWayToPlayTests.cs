/*
 * Starts the built program as a process of its own, in situations where it can't run, and checks
 * how it gives up. The tests go through Refuse, which demands exit code 1 and a single line of
 * output, and returns that line for the test to search.
 */
using System.Diagnostics;

namespace Zorvanta.Desktop.Tests;

/// <summary>If the program can't do what it was started for, it says why in one line, and never just vanishes.</summary>
public sealed class NoWayToPlayTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;

    [Theory]
    [InlineData("")]
    [InlineData("bench")]
    [InlineData("gallery")]
    [InlineData("style")]
    public void Without_a_screen_every_window_says_so(string command)
    {
        if (OperatingSystem.IsLinux())
            Assert.Contains("no screen", Refuse(command == "" ? ["--data", folder] : [command], ("DISPLAY", "")));
    }

    /// <summary>
    /// 99999 is above 65535, the highest port there is.
    /// </summary>
    [Fact]
    public void A_server_without_a_port_to_listen_on_says_so() =>
        Assert.Contains("99999", Refuse(["server", "--urls", "http://localhost:99999", "--data", folder]));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static string Refuse(string[] plan, params (string Name, string Value)[] environment)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zorvanta.dll");
        var start = new ProcessStartInfo("dotnet", [program, .. plan]) { RedirectStandardError = true, RedirectStandardOutput = true };
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        using var game = Process.Start(start)!;
        // Both streams are read while the program runs; otherwise a full pipe could block it until
        // the wait times out.
        var said = Task.WhenAll(game.StandardError.ReadToEndAsync(), game.StandardOutput.ReadToEndAsync());
        Assert.True(game.WaitForExit(TimeSpan.FromMinutes(2)), "It neither plays nor ends.");
        string words = string.Concat(said.Result).Trim();
        Assert.Equal(1, game.ExitCode);
        // Trim has removed the line break at the end, so one found here means a second line.
        Assert.DoesNotContain("\n", words);
        return words;
    }
}
