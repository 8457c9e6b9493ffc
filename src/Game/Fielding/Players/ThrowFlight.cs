using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>How a fielder's throw flies.</summary>
static class ThrowFlight
{
    /// <summary>The seconds from having the ball at the stumps until the wicket is broken.</summary>
    public const float BreakSeconds = 0.2f;

    // Squared. Up to the first distance he throws gently. Beyond the second, some throws bounce once on their way.
    const float ShortThrow = 10000;
    const float LongThrow = 50000;
    const int BouncesOf10 = 4;

    /// <summary>How many seconds a throw over this distance takes, roughly.</summary>
    public static float Seconds(float distance) => distance * (distance * distance <= ShortThrow ? 0.011f : 0.006f);

    public static void Throw(Ball ball, Vector3 hand, Vector3 aim)
    {
        float distance = Vector3.Distance(hand, aim);
        float seconds = Seconds(distance) + distance * Utility.Random(-0.001f, 0.001f);
        ball.Follow(hand);
        ball.RemoveAllDestinations();
        if (distance * distance > LongThrow && Utility.Random(0, 10) < BouncesOf10)
        {
            ball.AddDestination(Vector3.Lerp(hand, aim, 0.75f) with { Y = 0 }, seconds * 0.75f);
            seconds *= 0.25f;
        }
        ball.AddDestination(aim, seconds);
        ball.Reset();
        ball.EnableTrail(true);
        ball.Throw(PlayerType.Fielder);
    }
}
