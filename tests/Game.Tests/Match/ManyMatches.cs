using System.Collections.Concurrent;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Plays a match for each of many seeds, four at a time, and fails with everything that was wrong in them.</summary>
static class ManyMatches
{
    /// <param name="count">How many matches, unless ZORVANTA_MATCHES=20000 asks for another number.</param>
    /// <param name="play">Plays the match with this seed, and tells what was wrong in it.</param>
    public static void Play(int count, Func<int, IEnumerable<string>> play)
    {
        if (int.TryParse(Environment.GetEnvironmentVariable("ZORVANTA_MATCHES"), out int asked))
            count = asked;
        var faults = new ConcurrentQueue<string>();
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            foreach (string fault in play(seed))
                faults.Enqueue($"match {seed}: {fault}");
        });
        Assert.True(faults.IsEmpty, $"{faults.Count} faults\n" + string.Join('\n', faults.Take(20)));
    }
}
