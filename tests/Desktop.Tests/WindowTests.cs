/*
 * Runs the program with a timed plan of presses and screenshots, then judges it by its exit code,
 * its output and the pictures it has left. Shot and Press turn names and seconds into arguments,
 * Play adds the common ones and checks the results, and Start runs the process, within a virtual
 * screen if need be.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Zorvanta.Desktop.Tests;

/// <summary>Starts the real program in a real window. Linux machines without a screen get a virtual one.</summary>
public class WindowTests
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(8);

    // Shared, so that the second match finds what the first has made.
    static readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;

    [Fact]
    public void A_newcomer_finds_his_way_from_the_title_to_the_toss() =>
        Play(
            ["splash", "title", "home", "teams", "stadium", "squads", "flight", "toss", "coin"],
            // csharpier-ignore
            [
                .. Shot("splash", 2),
                .. Shot("title", 6.5),
                .. Press("PLAY", 7),
                .. Press("PLAY AS GUEST", 8),
                .. Press("ENGLISH", 10),
                .. Shot("home", 11.5),
                .. Press("QUICK MATCH", 12),
                .. Shot("teams", 13),
                .. Press("NEXT", 13.5),
                .. Press("STADIUM", 14.5),
                .. Shot("stadium", 15.5),
                .. Press("NEXT", 16),
                .. Shot("squads", 17),
                .. Press("PLAY", 17.5),
                .. Shot("flight", 24),
                .. Press("SKIP", 24.5),
                .. Shot("toss", 25.5),
                .. Press("HEADS", 30),
                .. Shot("coin", 31),
            ]
        );

    [Fact]
    public void The_computer_plays_a_match_to_watch() =>
        Play(
            ["first", "later"],
            [
                "--watch",
                "--scene",
                "GameScene",
                "--set",
                "PREFS_LAST_SEL_PLAYER_TEAM=ENG",
                "--set",
                "PREFS_LAST_SEL_OPPONENT_TEAM=PAK",
                "--shot",
                $"{Picture("first")}@4",
                "--shot",
                $"{Picture("later")}@12",
            ]
        );

    /// <summary>
    /// Each name in pictures needs a shot of the same name in the plan, since its file is looked
    /// for afterwards.
    /// </summary>
    void Play(string[] pictures, string[] plan)
    {
        var (code, words) = Start(["--seed", "1", "--quality", "low", "--size", "640x360", "--data", folder, .. plan]);
        Assert.True(code == 0, words);
        foreach (string name in pictures)
            Assert.True(Colours(Picture(name)) > 200, $"the picture of the {name} is blank");
        // Anything printed, even a mere warning, fails the test.
        Assert.Equal("", words);
    }

    /// <summary>
    /// Invariant, because a culture with decimal commas would write 6.5 as 6,5.
    /// </summary>
    string[] Shot(string name, double seconds) => ["--shot", FormattableString.Invariant($"{Picture(name)}@{seconds}")];

    static string[] Press(string name, double seconds) => ["--press", FormattableString.Invariant($"{name}@{seconds}")];

    string Picture(string name) => Path.Combine(folder, $"{name}.png");

    static (int Code, string Words) Start(string[] plan)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zorvanta.dll");
        // An empty DISPLAY counts as no screen, just like one that isn't set.
        bool needsScreen = OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "";
        string[] words = needsScreen
            ? ["xvfb-run", "-a", "-s", "-screen 0 1280x720x24", "dotnet", program, .. plan]
            : ["dotnet", program, .. plan];
        using var game = Process.Start(
            new ProcessStartInfo(words[0], words[1..]) { RedirectStandardError = true, RedirectStandardOutput = true }
        )!;
        // Both streams are read while the game runs. A full pipe would block it, and the wait
        // below would then use up all its patience.
        var said = Task.WhenAll(game.StandardError.ReadToEndAsync(), game.StandardOutput.ReadToEndAsync());
        if (!game.WaitForExit(patience))
        {
            // Under xvfb-run the game is a child of the process started here, so killing that one
            // alone could leave it running.
            game.Kill(entireProcessTree: true);
            return (-1, "The game doesn't come to its end.");
        }
        return (game.ExitCode, string.Concat(said.Result));
    }

    /// <summary>
    /// A file that can't be decoded has 0 colours and so counts as blank.
    /// </summary>
    static int Colours(string file)
    {
        using var picture = SKBitmap.Decode(file);
        return picture == null ? 0 : picture.Pixels.Distinct().Count();
    }
}
