using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the next scene in advance while the loading page still covers the window.</summary>
sealed class SceneChange(Renderer renderer)
{
    const float BlurBeyond = 300;
    const float BeforeAll = 20;
    const float BehindAll = 500;

    // The driver compiles a shader again for each state in which it is first drawn, so the scene is drawn in several ways.
    static readonly (Vector3 Eye, float BlurBeyond)[] takes =
    [
        (DressRehearsal.NearEye, 0),
        (DressRehearsal.HighEye, 0),
        .. Enumerable.Repeat((DressRehearsal.NearEye, BlurBeyond), Presence.FramesToSettle),
        (DressRehearsal.NearEye, BeforeAll), // the near row begins to go out of focus
        (DressRehearsal.NearEye, BehindAll), // the far row begins to come into focus
        (DressRehearsal.HighEye, BlurBeyond),
        (DressRehearsal.SteepEye, BlurBeyond),
        (DressRehearsal.SteepEye, 0),
        (DressRehearsal.NearEye, 0),
    ];

    View? next;
    int taken;

    /// <summary>From now on, the garbage of the last scene and of making art is collected before anybody sees the next scene.</summary>
    public void TidyUp(Host host) =>
        host.Scenes.Changed += _ =>
        {
            GC.Collect(2, GCCollectionMode.Aggressive);
            if (taken == 0)
                NativeHeap.Tidy();
        };

    /// <summary>Whether the loading page must stay although the next scene is prepared.</summary>
    public bool Delays(Host host)
    {
        var known = next;
        next = host.Scenes.Coming is { IsPrepared: true } ? GroundLoader.Of(host).Next : null;
        if (next != known)
            taken = 0;
        return next != null && taken < takes.Length;
    }

    /// <summary>Does a part of the work at the start of a frame, which is then drawn over it.</summary>
    public void Draw()
    {
        if (next == null || taken == takes.Length || !renderer.HasArrived(next))
            return;
        if (taken == 0)
            NativeHeap.Tidy(); // now, because the scene's first frames need the memory that these pictures have used
        (next.Camera.Position, next.Camera.BlurBeyond) = takes[taken++];
        next.Camera.LookAt(DressRehearsal.Middle);
        renderer.Draw(next);
    }
}
