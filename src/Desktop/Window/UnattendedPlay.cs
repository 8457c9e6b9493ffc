using Raylib_cs;
using Zorvanta.Game.Art;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Window;

/// <summary>Plays without a player, for pictures. Time stands still in the game while other threads work.</summary>
static class UnattendedPlay
{
    const int PauseMilliseconds = 5;

    /// <summary>Begins a frame in which nobody touches anything.</summary>
    public static void BeginFrame(this Host host)
    {
        host.Controls.BeginFrame();
        host.Controls.WindowWidth = Raylib.GetRenderWidth();
        host.Controls.WindowHeight = Raylib.GetRenderHeight();
    }

    /// <summary>A frame without time hands over what the other threads have made.</summary>
    public static void Idle(this Host host)
    {
        Thread.Sleep(PauseMilliseconds);
        host.BeginFrame(); // otherwise the last frame's key would be pressed again
        host.Frame(0);
    }

    public static void AwaitDresser(this Host host)
    {
        while (BodyLoader.Of(host).IsBusy)
            host.Idle();
    }

    /// <summary>Waits until the next scene is prepared, if one is coming.</summary>
    public static void AwaitScene(this Host host)
    {
        while (host.Scenes.Coming is { IsPrepared: false })
            Thread.Sleep(1);
    }
}
