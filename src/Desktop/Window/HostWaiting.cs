using Zorvanta.Game.Art;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Window;

/// <summary>Waits for other threads while time stands still in the game.</summary>
static class HostWaiting
{
    const int PauseMilliseconds = 5;

    /// <summary>A frame without time hands over what the other threads have made.</summary>
    public static void Idle(this Host host)
    {
        Thread.Sleep(PauseMilliseconds);
        host.Frame(0);
    }

    public static void AwaitDresser(this Host host)
    {
        while (BodyLoader.Of(host).IsBusy)
            host.Idle();
    }
}
