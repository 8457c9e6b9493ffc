using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Sparks that fly off the bat when it hits the ball.</summary>
sealed class HitSparks(View view)
{
    const float BurningSeconds = 0.17f;
    const float Size = 1.3f;

    /// <summary>Shows the sparks of a hit that is this many seconds old. Returns false if there are none.</summary>
    public bool Show(Ball ball, Vector3 place, float age)
    {
        if (ball.Thrower != PlayerType.Batsman || age is < 0 or >= BurningSeconds)
            return false;
        Sparks.Throw(view.Particles, place, Vector3.Normalize(ball.Leg.Velocity), age / BurningSeconds, Size);
        return true;
    }
}
