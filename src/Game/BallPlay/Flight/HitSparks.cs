using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>What flies off a bat as it meets the ball.</summary>
sealed class HitSparks(View view)
{
    // Seconds in which they burn out, and how large the burst is.
    const float Burning = 0.08f;
    const float Size = 1.3f;

    /// <summary>False if there are none.</summary>
    /// <param name="age">Seconds since the last launch of the ball.</param>
    public bool Show(Ball ball, float age)
    {
        if (ball.Thrower != PlayerType.Batsman || age >= Burning)
            return false;
        Sparks.Throw(view.Particles, ball.OriginPosition, Vector3.Normalize(ball.Leg.Velocity), age / Burning, Size);
        return true;
    }
}
