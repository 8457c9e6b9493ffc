using System.Diagnostics;
using System.Text.Json;

namespace Zorvanta.Desktop.Tests;

/// <summary>The real program on a virtual display of its own, with somebody in front of it who reads, points and types.</summary>
sealed class RealPlayer : IDisposable
{
    const string Size = "640x360";

    static readonly TimeSpan patience = TimeSpan.FromMinutes(6);

    readonly Process display;
    readonly Process game;
    readonly string displayName;
    readonly Task<string> complaints;
    volatile Sight sight = new("", 0, [], []);

    /// <param name="speed">How many times as fast as for a person the game runs.</param>
    public RealPlayer(string folder, int speed)
    {
        display = Start("Xvfb", "-displayfd", "1", "-screen", "0", $"{Size}x24");
        displayName = $":{display.StandardOutput.ReadLine()}";
        string program = Path.Combine(AppContext.BaseDirectory, "Zorvanta.dll");
        game = Start("dotnet", program, "--report", "--data", folder, "--size", Size, "--quality", "low", "--speed", $"{speed}");
        complaints = game.StandardError.ReadToEndAsync();
        game.OutputDataReceived += (_, line) => sight = line.Data is ['{', ..] ? JsonSerializer.Deserialize<Sight>(line.Data)! : sight;
        game.BeginOutputReadLine();
    }

    public string Scene => sight.Scene;

    public string[] Words => sight.Words;

    public bool Reads(string text) => Words.Any(words => words.Contains(text, StringComparison.OrdinalIgnoreCase));

    public bool CanPress(string name) => Find(name) != null;

    public void Press(params string[] names)
    {
        foreach (string name in names)
            Until(() => TryPress(name), $"\"{name}\" can be pressed");
    }

    /// <summary>Clicks a control if it is there and has come to rest. The click is shorter than a frame, like a touch pad's.</summary>
    public bool TryPress(string name)
    {
        if (Find(name) is not { } control)
            return false;
        Send("mousemove", $"{control.X}", $"{control.Y}");
        if (Find(name) is not { } still || (still.X, still.Y) != (control.X, control.Y))
            return false;
        Send("click", "1");
        return true;
    }

    public void Hit(string key) => Send("key", key);

    public void Type(string field, string text)
    {
        Press(field);
        Send("type", text);
    }

    public void Until(Func<bool> isDone, string what, Action? meanwhile = null)
    {
        var waited = Stopwatch.StartNew();
        while (!isDone())
        {
            Assert.True(waited.Elapsed < patience, $"Waited in vain until {what}. {Scene}: {string.Join(" | ", Words)}");
            meanwhile?.Invoke();
            Watch(0.1);
        }
    }

    /// <summary>Kills the program, and returns the game's complaints. A machine without sound doesn't count.</summary>
    public string[] Quit()
    {
        StopListening();
        game.Kill(entireProcessTree: true);
        return [.. complaints.Result.Split('\n').Where(static line => line != "" && !line.StartsWith("No sound device"))];
    }

    public void Dispose()
    {
        StopListening();
        foreach (var process in (Process[])[game, display])
        {
            process.Kill(entireProcessTree: true);
            process.WaitForExit();
            process.Dispose();
        }
    }

    /// <summary>A program that is killed stops in the middle of a word, which nobody could read.</summary>
    void StopListening() => game.CancelOutputRead();

    Control? Find(string name) =>
        Array.Find(sight.Controls, control => control.Name == name) ?? Array.Find(sight.Controls, control => control.Words.Contains(name));

    void Send(params string[] action)
    {
        using (var hand = Start("xdotool", action))
            hand.WaitForExit();
        Watch(0.1); // a frame that was already under way
        Watch(0.3);
    }

    /// <summary>Waits by the game's own clock, so that a busy machine only makes the walk slower.</summary>
    public void Watch(double seconds)
    {
        double until = sight.Time + seconds;
        while (sight.Time < until)
        {
            if (game.HasExited)
                Assert.Fail($"The game has stopped in {Scene}: {complaints.Result}");
            Thread.Sleep(5);
        }
    }

    Process Start(string program, params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo(program, arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["DISPLAY"] = displayName },
            }
        )!;

    sealed record Sight(string Scene, double Time, string[] Words, Control[] Controls);

    sealed record Control(string Name, string[] Words, int X, int Y);
}
