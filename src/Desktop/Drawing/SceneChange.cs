using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the next scene ahead while the loading page still covers the window.</summary>
sealed class SceneChange(Renderer renderer)
{
    const float BlurBeyond = 300;
    const float BeforeAll = 20;
    const float BehindAll = 500;

    // The driver compiles a shader anew for each state that it is first drawn in, and that depends on what was drawn before.
    static readonly (Vector3 Eye, float BlurBeyond)[] takes =
    [
        (DressRehearsal.NearEye, 0),
        (DressRehearsal.HighEye, 0),
        (DressRehearsal.NearEye, BlurBeyond),
        (DressRehearsal.NearEye, BeforeAll), // the near row begins to go out of focus,
        (DressRehearsal.NearEye, BehindAll), // and the far one to come into it
        (DressRehearsal.HighEye, BlurBeyond),
        (DressRehearsal.SteepEye, BlurBeyond),
        (DressRehearsal.SteepEye, 0),
        (DressRehearsal.NearEye, 0),
    ];

    View? next;
    int taken;

    /// <summary>From now on, what the last scene and the making of art have left behind is collected before anybody sees the next one.</summary>
    public void TidyUp(Host host) =>
        host.Scenes.Changed += _ =>
        {
            GC.Collect(2, GCCollectionMode.Aggressive);
            if (taken == 0)
                NativeHeap.Tidy();
        };

    /// <summary>True while the loading page has to stay, though the next scene is prepared.</summary>
    public bool Delays(Host host)
    {
        var known = next;
        next = host.Scenes.Coming is { IsPrepared: true } ? GroundLoader.Of(host).Next : null;
        if (next != known)
            taken = 0;
        return next != null && taken < takes.Length;
    }

    /// <summary>Does a little of it, at the start of a frame, whose own picture will cover it.</summary>
    public void Draw()
    {
        if (next == null || taken == takes.Length || !renderer.HasArrived(next))
            return;
        if (taken == 0)
            NativeHeap.Tidy(); // now, since the scene's first frames take the memory that these takes have used
        (next.Camera.Position, next.Camera.BlurBeyond) = takes[taken++];
        next.Camera.LookAt(DressRehearsal.Middle);
        renderer.Draw(next);
    }
}
