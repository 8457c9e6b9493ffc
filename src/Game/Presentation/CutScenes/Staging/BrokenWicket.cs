using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The wicket that a scene breaks, as slowly as everything else there. It stands again when the scene is over.</summary>
sealed class BrokenWicket(SceneDirector scene)
{
    // Seconds of its own time in one of the scene; how long it throws sparks, and how large their burst is.
    const float Pace = 0.22f;
    const float Burning = 1.8f;
    const float Burst = 1.5f;

    Stump? wicket;
    Vector3 middle;
    Vector3 off;
    float since;

    public void Break(StumpHitType kind, Vector3 place, Vector3 way, float time)
    {
        if (wicket != null)
            return;
        var wickets = scene.Require<StumpController>();
        wicket = place.Z > 0 ? wickets.UpperStump : wickets.LowerStump;
        (middle, off, since) = (wicket.Position with { Y = place.Y }, way, time); // a hand that brings the ball is long past it
        wicket.ShowBroken(kind, place, way, Pace);
    }

    public void ThrowSparks(List<Particle> particles, float time)
    {
        if (wicket != null)
            Sparks.Throw(particles, middle, off, (time - since) / Burning, Burst);
    }

    public void Rebuild()
    {
        wicket?.Rebuild();
        wicket = null;
    }
}
