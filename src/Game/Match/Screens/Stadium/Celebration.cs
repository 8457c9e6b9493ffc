using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// What the stands show of the play: both sides' followers get up for what is good for them, one after the other, and sink back when the
/// bowler runs in again.
/// </summary>
sealed class Celebration(Crowd crowd)
{
    // For each second: how fast they rise, how fast joy wears off by itself, and how fast when the bowler runs in.
    const float Rise = 2.2f;
    const float WearsOff = 0.03f;
    const float SitDown = 0.5f;

    const float Watch = 1.6f;

    float wanted;

    /// <summary>How good that was for the home side, from −1 to 1.</summary>
    public void Begin(float joy) => wanted = joy;

    /// <param name="suspense">How much the ball promises that is on its way, from 0 to 1.</param>
    /// <param name="isOver">Whether the bowler runs in again.</param>
    public void Advance(float delta, float suspense, bool isOver)
    {
        wanted = Towards(wanted, 0, delta * (isOver ? SitDown : WearsOff));
        crowd.HomeJoy = Towards(crowd.HomeJoy, wanted, delta * Rise);
        crowd.AwayJoy = Towards(crowd.AwayJoy, -wanted, delta * Rise);
        crowd.Suspense = Towards(crowd.Suspense, suspense, delta * Watch);
    }

    static float Towards(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}
