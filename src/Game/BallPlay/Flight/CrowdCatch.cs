using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Lets spectators catch a six. The ball is dead by then, so this is only for the eye.</summary>
sealed class CrowdCatch : Component
{
    // The greatest distance from a spectator's feet, level and up, at which he gets the ball.
    const float Reach = 9;
    const float RaisedHands = 21;

    // The ball jumps in their hands, lower each time.
    static readonly Vector3 rebound = new(0.2f, -0.3f, 0.2f);

    Ball Ball => field ??= Require<Ball>();

    protected override void OnPhysicsStep()
    {
        if (!Ball.IsStopped && Ball.Velocity.Y < 0 && Boundary.IsOut(Ball.Position) && IsInSomebodysHands())
            Ball.Deflect(Ball.Velocity * rebound);
    }

    bool IsInSomebodysHands()
    {
        foreach (var block in Host.View.Ground?.Seats ?? [])
        {
            if (!block.Bounds.Holds(Ball.Position))
                continue;
            foreach (ref readonly var person in block.People.AsSpan())
            {
                var away = Ball.Position - person.Place;
                if (away.Y is > 0 and < RaisedHands && away.X * away.X + away.Z * away.Z < Reach * Reach)
                    return true;
            }
        }
        return false;
    }
}
