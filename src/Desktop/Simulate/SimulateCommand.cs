using System.Diagnostics;
using System.Text.Json;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Plays whole matches side by side, one on each core.</summary>
static class SimulateCommand
{
    static readonly JsonSerializerOptions json = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public static int Run(string[] args)
    {
        if (SimulateOptions.Read(args) is not { } options)
        {
            Console.WriteLine(SimulateOptions.Help);
            return args is ["--help"] ? 0 : 1;
        }
        long start = Stopwatch.GetTimestamp();
        var matches = Play(options);
        double seconds = Math.Round(Stopwatch.GetElapsedTime(start).TotalSeconds, 1);
        var played = matches.OfType<(MatchRecord Record, Score Card)>().ToList();
        if (options.IsJson)
            Console.WriteLine(JsonSerializer.Serialize(new { matches = played.Select(static match => match.Record), seconds }, json));
        else
        {
            foreach (var (record, card) in played)
                Console.WriteLine(CardPrinter.Text(card, record.Result));
            Console.WriteLine($"{played.Count} matches in {seconds} s");
        }
        return played.Count == matches.Length ? 0 : 1;
    }

    /// <summary>Nothing stands for a match that didn't come to its end.</summary>
    static (MatchRecord, Score)?[] Play(SimulateOptions options)
    {
        var matches = new (MatchRecord, Score)?[options.Matches];
        int next = -1;
        var players = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, options.Matches)).Select(_ => new Thread(PlayOn)).ToList();
        foreach (var player in players)
            player.Start();
        foreach (var player in players)
            player.Join();
        return matches;

        void PlayOn()
        {
            for (int i = Interlocked.Increment(ref next); i < matches.Length; i = Interlocked.Increment(ref next))
                try
                {
                    matches[i] = new SimulatedMatch(
                        options.Seed + i,
                        options.Overs,
                        options.Difficulty,
                        options.Teams.First,
                        options.Teams.Second
                    ).Play();
                }
                catch (Exception fault)
                {
                    Console.Error.WriteLine($"Seed {options.Seed + i}: {fault}");
                }
        }
    }
}
