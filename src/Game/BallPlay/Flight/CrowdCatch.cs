using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// Lets a six land among the spectators: it jumps off somebody's hands and falls down at people's feet. The ball is dead by then, so this
/// is only for the eye.
/// </summary>
sealed class CrowdCatch : Component
{
    // The greatest distance from a spectator's feet, level and up, at which he gets the ball. Below the last height it has fallen down.
    const float Reach = 9;
    const float RaisedHands = 21;
    const float AtFeet = 2;

    static readonly Vector3 rebound = new(0.1f, -0.3f, 0.1f);

    double touchedFlight;

    Ball Ball => field ??= Require<Ball>();

    protected override void OnPhysicsStep()
    {
        if (Ball.IsStopped || Ball.Velocity.Y >= 0 || !Boundary.IsOut(Ball.Position) || HeightOverSpectator() is not { } height)
            return;
        if (touchedFlight != Ball.ThrowTime)
        {
            touchedFlight = Ball.ThrowTime;
            Ball.Deflect(Ball.Velocity * rebound);
        }
        else if (height < AtFeet)
            Ball.Stop();
    }

    // How high the ball is over the feet of a spectator who can reach it.
    float? HeightOverSpectator()
    {
        foreach (var block in Host.View.Ground?.Seats ?? [])
        {
            if (!block.Bounds.Holds(Ball.Position))
                continue;
            foreach (ref readonly var person in block.People.AsSpan())
            {
                var away = Ball.Position - person.Place;
                if (away.Y is > 0 and < RaisedHands && away.X * away.X + away.Z * away.Z < Reach * Reach)
                    return away.Y;
            }
        }
        return null;
    }
}
