using System.Runtime.InteropServices;

namespace Zorvanta.Platform;

/// <summary>Threads of low priority, so that drawing gets the cores first.</summary>
public static class QuietThread
{
    // 19 is the lowest priority. With it, a machine that draws without a graphics card would hardly ever run these threads.
    const int Niceness = 10;

    public static void Start(string name, Action work)
    {
        var thread = new Thread(() =>
        {
            if (OperatingSystem.IsLinux())
                SetPriority(0, 0, Niceness); // of this thread alone, as .NET leaves priorities alone here
            work();
        })
        {
            IsBackground = true,
            Name = name,
            Priority = ThreadPriority.BelowNormal,
        };
        thread.Start();
    }

    [DllImport("libc", EntryPoint = "setpriority")]
    static extern int SetPriority(int which, int who, int niceness);
}
