using System.Diagnostics;
using Zorvanta.Game;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Plays whole matches through the real match scene, as fast as the processor allows.</summary>
static class SimulateCommand
{
    const float Frame = 1 / 60f;

    // Seconds of game time after which a match is given up.
    const double LongestMatch = 40 * 3600;

    public static int Run(string[] args)
    {
        if (SimulateOptions.Read(args) is not { } options)
        {
            Console.WriteLine(SimulateOptions.Help);
            return args is ["--help"] ? 0 : 1;
        }
        bool allEnd = true;
        for (int i = 0; i < options.Matches; i++) allEnd &= Play(options, options.Seed + i);
        return allEnd ? 0 : 1;
    }

    static bool Play(SimulateOptions options, int seed)
    {
        string data = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        var host = new Host(new() { DataPath = data, Seed = seed, Console = Console.Error });
        try
        {
            var chosen = host.Preferences;
            chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, options.Teams.First);
            chosen.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, options.Teams.Second);
            chosen.Set(GameData.PREFS_MATCH_OVERS, options.Overs);
            chosen.Set(GameData.PREFS_MATCH_DIFFICULTY, options.Difficulty);
            ZorvantaGame.Begin(host, SceneNames.Match);
            while (host.Scenes.Current != SceneNames.Match)
            {
                host.Frame(Frame);
                Thread.Sleep(1); // The ground is being made on other cores.
            }
            return PlayOut(host, options.IsJson, seed);
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    static bool PlayOut(Host host, bool isJson, int seed)
    {
        var match = new UnattendedMatch(host);
        long start = Stopwatch.GetTimestamp();
        while (!match.Result.IsShown && host.Time.Now < LongestMatch) match.Frame(Frame);
        var card = match.Score.GetScore();
        if (isJson) Console.WriteLine(CardPrinter.Json(card, match.Result.Info, seed));
        else
        {
            Console.WriteLine(CardPrinter.Text(card, match.Result.Info));
            Console.WriteLine($"seed {seed}: {host.Time.Now / 60:0} minutes of play in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s\n");
        }
        if (!match.Result.IsShown) Console.Error.WriteLine($"The match of seed {seed} doesn't end.");
        return match.Result.IsShown;
    }
}
