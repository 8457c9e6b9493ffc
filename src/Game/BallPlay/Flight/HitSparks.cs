using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>What flies off a bat as it meets the ball.</summary>
sealed class HitSparks(View view)
{
    // Seconds in which they burn out, and how large the burst is.
    const float Burning = 0.17f;
    const float Size = 1.3f;

    /// <summary>False if there are none.</summary>
    /// <param name="place">Where the bat has met it.</param>
    /// <param name="age">Seconds since the hit, negative before it.</param>
    public bool Show(Ball ball, Vector3 place, float age)
    {
        if (ball.Thrower != PlayerType.Batsman || age is < 0 or >= Burning)
            return false;
        Sparks.Throw(view.Particles, place, Vector3.Normalize(ball.Leg.Velocity), age / Burning, Size);
        return true;
    }
}
