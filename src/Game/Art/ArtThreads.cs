using System.Collections.Concurrent;
using Zorvanta.Platform;

namespace Zorvanta.Game.Art;

/// <summary>Makes art that no loading bar waits for. These threads have a low priority, so that drawing gets the cores first.</summary>
public sealed class ArtThreads : TaskScheduler
{
    const string Name = "Art";

    /// <summary>For loops in the making of art. They keep the priority of the thread that starts them.</summary>
    public static readonly ParallelOptions SamePriority = new() { TaskScheduler = null };

    static readonly Lazy<ArtThreads> threads = new(static () => new());

    readonly BlockingCollection<Task> tasks = [];

    ArtThreads()
    {
        for (int i = 0; i < Environment.ProcessorCount; i++)
            if (AreHurried)
                new Thread(Work) { IsBackground = true, Name = Name }.Start();
            else
                QuietThread.Start(Name, Work);
    }

    /// <summary>Set by programs that only take pictures. Nothing is drawn while they wait for art.</summary>
    public static bool AreHurried { get; set; }

    public static Task<T> Run<T>(Func<T> make) =>
        Task.Factory.StartNew(make, CancellationToken.None, TaskCreationOptions.DenyChildAttach, threads.Value);

    public static Task RunAfter(Task earlier, Action make) =>
        earlier.ContinueWith(_ => make(), CancellationToken.None, TaskContinuationOptions.DenyChildAttach, threads.Value);

    protected override void QueueTask(Task task) => tasks.Add(task);

    // A thread that waits for the helpers of its own loop does their work itself, if they haven't begun.
    protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => Current == this && TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => tasks.ToArray();

    void Work()
    {
        foreach (var task in tasks.GetConsumingEnumerable())
            TryExecuteTask(task);
    }
}
