/*
 * Checks by thread name that a parallel loop started through ArtThreads stays on its threads, and
 * that many such loops at once don't block each other for ever.
 */
using System.Collections.Concurrent;
using Zorvanta.Game.Art;

namespace Zorvanta.Game.Tests.Art;

public sealed class ArtThreadsTests
{
    [Fact]
    public async Task A_loop_stays_on_the_threads_of_whoever_runs_it()
    {
        Assert.Equal(["Art"], await ArtThreads.Run(ThreadsOfALoop));
        Assert.DoesNotContain("Art", await Task.Run(ThreadsOfALoop));
    }

    [Fact]
    public async Task Loops_within_more_orders_than_there_are_threads_come_to_an_end()
    {
        // Four orders per processor. If waiting loops held all threads, WaitAsync would throw
        // after five minutes.
        var orders = Enumerable.Range(0, 4 * Environment.ProcessorCount).Select(_ => ArtThreads.Run(ThreadsOfALoop));
        await Task.WhenAll(orders).WaitAsync(TimeSpan.FromMinutes(5));
    }

    static string[] ThreadsOfALoop()
    {
        var names = new ConcurrentBag<string>();
        Parallel.For(0, 100, ArtThreads.SamePriority, _ =>
        {
            names.Add(Thread.CurrentThread.Name ?? "");
            // Gives other threads time to join in.
            Thread.Sleep(1);
        });
        return [.. names.Distinct()];
    }
}
