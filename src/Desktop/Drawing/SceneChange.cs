using Zorvanta.Game.Art;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the next scene ahead while the loading page still covers the window.</summary>
sealed class SceneChange(Renderer renderer)
{
    View? drawn;

    /// <summary>From now on, what the making of a scene's art has left behind is collected before anybody sees the scene.</summary>
    public static void TidyUp(Host host) => host.Scenes.Changed += static _ => GC.Collect(2, GCCollectionMode.Aggressive);

    /// <summary>Does a little of it. True when the loading page has to stay for another frame.</summary>
    public bool Delays(Host host)
    {
        var next = host.Scenes.Coming is { IsPrepared: true } ? GroundLoader.Of(host).Next : null;
        if (next == drawn)
            return false;
        if (next == null || renderer.DrawAhead(next))
            drawn = next;
        return next != null;
    }
}
