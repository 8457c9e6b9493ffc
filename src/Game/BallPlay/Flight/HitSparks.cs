using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>What flies off a bat as it meets the ball.</summary>
sealed class HitSparks(View view)
{
    // Seconds in which they burn out, and how large the burst is.
    const float Burning = 0.17f;
    const float Size = 1.3f;

    // Off a pad they are dust more than fire, and one has to see them beside a ball that drops at once.
    const float Smouldering = 0.16f;
    const float OffPad = 1;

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

    /// <summary>The same where the ball has struck the batsman himself.</summary>
    /// <param name="age">Seconds since then.</param>
    public bool ShowPad(Vector3 place, float age)
    {
        if (age >= Smouldering)
            return false;
        Sparks.Throw(view.Particles, place, -Vector3.UnitZ, age / Smouldering, OffPad);
        return true;
    }
}
