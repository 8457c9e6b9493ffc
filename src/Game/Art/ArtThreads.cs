using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Zorvanta.Game.Art;

/// <summary>
/// Makes art that no loading bar waits for. These threads have a low priority, so the frames that are drawn meanwhile get the cores first.
/// </summary>
public sealed class ArtThreads : TaskScheduler
{
    // Of 19. At the very lowest, a machine that draws without a graphics card would hardly ever get round to art.
    const int Niceness = 10;

    /// <summary>For loops in the making of art: they stay on the threads of whoever runs them, behind a loading bar or not.</summary>
    public static readonly ParallelOptions Same = new() { TaskScheduler = null };

    static readonly Lazy<ArtThreads> threads = new(static () => new());

    readonly BlockingCollection<Task> tasks = [];

    ArtThreads()
    {
        for (int i = 0; i < Environment.ProcessorCount; i++)
            new Thread(Work)
            {
                IsBackground = true,
                Name = "Art",
                Priority = AreHurried ? ThreadPriority.Normal : ThreadPriority.BelowNormal,
            }.Start();
    }

    /// <summary>Set first by whoever takes pictures: nothing is drawn while he waits for art.</summary>
    public static bool AreHurried { get; set; }

    public static Task<T> Run<T>(Func<T> make) =>
        Task.Factory.StartNew(make, CancellationToken.None, TaskCreationOptions.DenyChildAttach, threads.Value);

    /// <summary>Makes something when an earlier order is done.</summary>
    public static Task RunAfter(Task earlier, Action make) =>
        earlier.ContinueWith(_ => make(), CancellationToken.None, TaskContinuationOptions.DenyChildAttach, threads.Value);

    protected override void QueueTask(Task task) => tasks.Add(task);

    // Who waits for the helpers of his loop does their work himself, if they haven't begun.
    protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => Current == this && TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => tasks.ToArray();

    void Work()
    {
        if (OperatingSystem.IsLinux() && !AreHurried)
            SetPriority(0, 0, Niceness); // of this thread alone: here .NET leaves priorities as they are
        foreach (var task in tasks.GetConsumingEnumerable())
            TryExecuteTask(task);
    }

    [DllImport("libc", EntryPoint = "setpriority")]
    static extern int SetPriority(int which, int who, int niceness);
}
