/*
 * Defines the simulate command and plays its matches on several threads. The action in Create
 * makes one SimulatedMatch as a pattern, Run times the work and prints either JSON or cards, and
 * Play shares the matches out among threads. These have in common a counter, from which they draw
 * match numbers, and an array with a slot for each match. A match that throws leaves its slot null
 * and makes the exit code 1.
 */
using System.CommandLine;
using System.Diagnostics;
using System.Text.Json;
using Zorvanta.Desktop.Commands;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Plays whole matches side by side, one on each core.</summary>
static class SimulateCommand
{
    static readonly JsonSerializerOptions json = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public static Command Create()
    {
        var count = Options.Number("--matches", "How many", 1, static n => n > 0);
        var overs = Options.Number("--overs", "Overs of an innings: 1, 2, 5, 10, 15, 20 or 50", 5, MatchSetup.IsMatchLength);
        var difficulty = Options.Number("--difficulty", "1 easy, 2 medium, 3 hard", 2, static n => n is >= 1 and <= 3);
        var teams = Options.List("--teams", "The two sides: IND,AUS when left out");
        var seed = Options.WithDefault("--seed", "The first match's seed; the next match has the next", 1);
        var isJson = new Option<bool>("--json") { Description = "One object with every ball instead of cards" };
        var command = new Command("simulate", "Play whole matches, computer against computer, without a window")
        {
            count,
            overs,
            difficulty,
            teams,
            seed,
            isJson,
        };
        // No sides at all is allowed, because the action then falls back to IND and AUS. One side
        // or three are refused here, so that they don't silently get the same fallback.
        command.Validators.Add(given =>
        {
            if (given.GetValue(teams) is { Length: not (0 or 2) })
                given.AddError("--teams takes two sides.");
        });
        command.SetAction(given =>
        {
            var (first, second) = given.GetValue(teams) is [var a, var b] ? (a.ToUpperInvariant(), b.ToUpperInvariant()) : ("IND", "AUS");
            var match = new SimulatedMatch(given.GetValue(seed), given.GetValue(overs), given.GetValue(difficulty), first, second);
            return Run(match, given.GetValue(count), given.GetValue(isJson));
        });
        return command;
    }

    static int Run(SimulatedMatch first, int count, bool isJson)
    {
        long start = Stopwatch.GetTimestamp();
        var matches = Play(first, count);
        double seconds = Math.Round(Stopwatch.GetElapsedTime(start).TotalSeconds, 1);
        // An empty slot is boxed as null, which OfType skips, so only finished matches remain,
        // still in the order of their seeds.
        var played = matches.OfType<(MatchRecord Record, Score Card)>().ToList();
        if (isJson)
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
    static (MatchRecord, Score)?[] Play(SimulatedMatch first, int count)
    {
        // Each index is written by one thread alone and read only after the joins, so the array
        // needs no lock.
        var matches = new (MatchRecord, Score)?[count];
        // Increment returns the raised value, so starting at -1 makes the first match number 0.
        int next = -1;
        // Eight cores and three matches give three threads. ToList is needed: without it the
        // second loop would create new threads and join those, which were never started.
        var players = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, count)).Select(_ => new Thread(PlayOn)).ToList();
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
                    // The pattern is copied with a seed of its own: from a first seed of 10, the
                    // match at index 3 gets 13, whichever thread plays it.
                    matches[i] = (first with { Seed = first.Seed + i }).Play();
                }
                catch (Exception fault)
                {
                    // Caught here because an exception that leaves a thread ends the whole
                    // process. The thread goes on with the next number.
                    Console.Error.WriteLine($"Seed {first.Seed + i}: {fault}");
                }
        }
    }
}
