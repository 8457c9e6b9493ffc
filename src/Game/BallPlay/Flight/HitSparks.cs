using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>What flies off a bat as it meets the ball.</summary>
sealed class HitSparks(View view)
{
    // Seconds in which they burn out, and how large the burst is.
    const float Burning = 0.17f;
    const float Size = 1.3f;

    // Before a body it is so much smaller.
    const float BeforeBody = 0.6f;

    // Off a pad they are dust more than fire, and one has to see them beside a ball that drops at once.
    const float Smouldering = 0.16f;
    const float OffPad = 1;

    /// <summary>False if there are none.</summary>
    /// <param name="place">Where the bat has met it.</param>
    /// <param name="age">Seconds since the hit, negative before it.</param>
    /// <param name="clearance">How far from the striker one sees it, from 0 to 1.</param>
    public bool Show(Ball ball, Vector3 place, float age, float clearance = 1)
    {
        if (ball.Thrower != PlayerType.Batsman || age is < 0 or >= Burning)
            return false;
        Sparks.Throw(
            view.Particles,
            place,
            Vector3.Normalize(ball.Leg.Velocity),
            age / Burning,
            Size * float.Lerp(BeforeBody, 1, clearance),
            clearance
        );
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
