using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>Makes both sides' followers get up when something good happens for them, and sit down when the bowler runs in again.</summary>
sealed class Celebration(Crowd crowd)
{
    const float RisePerSecond = 2.2f;

    // Joy wears off slowly by itself, and faster when the bowler runs in.
    const float WearsOffPerSecond = 0.03f;
    const float SitDownPerSecond = 0.5f;

    const float SuspensePerSecond = 1.6f;

    float wanted;

    /// <param name="joy">How good the event was for the home side, from −1 to 1.</param>
    /// <param name="number">What people hold up: 4, 6, or 0 for nothing.</param>
    public void Begin(float joy, int number)
    {
        wanted = joy;
        crowd.Number = number;
    }

    /// <param name="suspense">How much the crowd expects of the ball in play, from 0 to 1.</param>
    /// <param name="isBowlerRunningIn">Whether the next ball begins.</param>
    public void Advance(float delta, float suspense, bool isBowlerRunningIn)
    {
        wanted = Towards(wanted, 0, delta * (isBowlerRunningIn ? SitDownPerSecond : WearsOffPerSecond));
        crowd.HomeJoy = Towards(crowd.HomeJoy, wanted, delta * RisePerSecond);
        crowd.AwayJoy = Towards(crowd.AwayJoy, -wanted, delta * RisePerSecond);
        crowd.Suspense = Towards(crowd.Suspense, suspense, delta * SuspensePerSecond);
    }

    static float Towards(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}
