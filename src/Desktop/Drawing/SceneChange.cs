using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the next scene in advance while the loading page still covers the window.</summary>
sealed class SceneChange(Renderer renderer)
{
    // Distances from which all is out of focus: between the two rows of people, before both, and behind both.
    const float BetweenRows = 300;
    const float BeforeRows = 20;
    const float BehindRows = 500;

    // The driver compiles a shader again for each state in which it is first used, so the scene is drawn in several ways.
    static readonly (Vector3 Eye, float BlurBeyond)[] rehearsals =
    [
        (DressRehearsal.NearEye, 0),
        (DressRehearsal.HighEye, 0),
        .. Enumerable.Repeat((DressRehearsal.NearEye, BetweenRows), Presence.FramesToSettle),
        (DressRehearsal.NearEye, BeforeRows), // the near row begins to go out of focus
        (DressRehearsal.NearEye, BehindRows), // the far row begins to come into focus
        (DressRehearsal.HighEye, BetweenRows),
        (DressRehearsal.SteepEye, BetweenRows),
        (DressRehearsal.SteepEye, 0),
        (DressRehearsal.NearEye, 0),
    ];

    View? next;
    int rehearsed;

    /// <summary>From now on, the garbage of the last scene and of making art is collected before anybody sees the next scene.</summary>
    public void TidyUp(Host host) =>
        host.Scenes.Changed += _ =>
        {
            GC.Collect(2, GCCollectionMode.Aggressive);
            if (rehearsed == 0)
                NativeHeap.Tidy();
        };

    /// <summary>
    /// Looks for a scene that is prepared. Returns whether it must still be rehearsed, so that the loading page has to stay.
    /// </summary>
    public bool FindWork(Host host)
    {
        var known = next;
        next = host.Scenes.Coming is { IsPrepared: true } ? GroundLoader.Of(host).Next : null;
        if (next != known)
            rehearsed = 0;
        return HasWork;
    }

    bool HasWork => next != null && rehearsed < rehearsals.Length;

    /// <summary>Does a part of the work at the start of a frame, which is then drawn over it.</summary>
    public void Draw()
    {
        if (!HasWork || !renderer.Fetch(next!))
            return;
        if (rehearsed == 0)
            NativeHeap.Tidy(); // now, because the scene's first frames need the memory that these pictures have used
        (next!.Camera.Position, next.Camera.BlurBeyond) = rehearsals[rehearsed++];
        next.Camera.LookAt(DressRehearsal.Middle);
        renderer.Draw(next);
    }
}
