using System.Numerics;
using Zorvanta.Game.Art.Grounds.Amateur;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>Stops a ball at the nets, so that it drops. The lane is open towards the bowler.</summary>
sealed class Netting : Component
{
    // The shares of its speed that a ball keeps along the net, and with which it comes back from the net.
    const float KeptAlongNet = 0.22f;
    const float Rebound = 0.025f;

    static readonly Vector3 low = new Vector3(-PracticeLanes.HalfWidth, -1, PracticeLanes.Mouth) * Skeleton.Metre;
    static readonly Vector3 high = new Vector3(PracticeLanes.HalfWidth, PracticeLanes.Height, PracticeLanes.Back) * Skeleton.Metre;

    Ball ball = null!;
    bool wasInside;

    public event Action? Touched;

    protected override void OnCreate() => ball = Require<Ball>();

    protected override void OnPhysicsStep()
    {
        var inside = Vector3.Clamp(ball.Position, low, high);
        if (wasInside && !ball.IsStopped && inside != ball.Position && ball.Position.Z >= low.Z)
            Catch(inside);
        wasInside = inside == ball.Position;
    }

    void Catch(Vector3 place)
    {
        var outwards = Vector3.Normalize(ball.Position - place);
        var intoNet = outwards * Vector3.Dot(ball.Velocity, outwards);
        ball.SetPosition(place);
        ball.Deflect((ball.Velocity - intoNet) * KeptAlongNet - intoNet * Rebound);
        Touched?.Invoke();
    }
}
