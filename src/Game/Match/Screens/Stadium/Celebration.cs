using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// What the stands show of the play: both sides' followers get up for what is good for them, one after the other, and sink back when the
/// bowler runs in again.
/// </summary>
sealed class Celebration(Crowd crowd)
{
    // Joy wears off slowly by itself, and faster when the bowler runs in.
    const float RisePerSecond = 2.2f;
    const float WearsOffPerSecond = 0.03f;
    const float SitDownPerSecond = 0.5f;

    const float SuspensePerSecond = 1.6f;

    float wanted;

    /// <summary>How good that was for the home side, from −1 to 1.</summary>
    public void Begin(float joy) => wanted = joy;

    /// <param name="suspense">How much the ball promises that is on its way, from 0 to 1.</param>
    /// <param name="isOver">Whether the bowler runs in again.</param>
    public void Advance(float delta, float suspense, bool isOver)
    {
        wanted = Towards(wanted, 0, delta * (isOver ? SitDownPerSecond : WearsOffPerSecond));
        crowd.HomeJoy = Towards(crowd.HomeJoy, wanted, delta * RisePerSecond);
        crowd.AwayJoy = Towards(crowd.AwayJoy, -wanted, delta * RisePerSecond);
        crowd.Suspense = Towards(crowd.Suspense, suspense, delta * SuspensePerSecond);
    }

    static float Towards(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}
