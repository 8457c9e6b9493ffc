using System.Runtime.ExceptionServices;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Does jobs on this thread and on whichever others are free. Unlike a parallel loop, it never waits for helpers that haven't begun.
/// </summary>
sealed class SharedWork
{
    readonly int count;
    readonly Action<int> job;
    readonly CountdownEvent left;
    int next = -1;
    ExceptionDispatchInfo? failure;

    SharedWork(int count, Action<int> job)
    {
        this.count = count;
        this.job = job;
        left = new(count);
    }

    /// <param name="job">Does the job with this number, from 0. Any thread may run it.</param>
    public static void Do(int count, Action<int> job)
    {
        var work = new SharedWork(count, job);
        for (int helpers = Math.Min(count, Environment.ProcessorCount) - 1; helpers > 0; helpers--)
            ThreadPool.UnsafeQueueUserWorkItem(static work => work.Join(), work, preferLocal: false);
        work.Join();
        work.left.Wait(); // for those that another thread has begun
        work.failure?.Throw();
    }

    void Join()
    {
        for (int number = Interlocked.Increment(ref next); number < count; number = Interlocked.Increment(ref next))
        {
            try
            {
                job(number);
            }
            catch (Exception e)
            {
                failure = ExceptionDispatchInfo.Capture(e);
            }
            left.Signal();
        }
    }
}
