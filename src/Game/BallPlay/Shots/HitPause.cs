using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>
/// Time nearly stands still for a blink when the ball is hit for four or six: one feels the weight of the shot.
/// </summary>
sealed class HitPause : Component
{
    // The part of its pace that time keeps, and how long on the wall clock.
    const float Pace = 0.08f;
    const float Length = 0.055f;

    public void BallStruck(Result result)
    {
        if (Host.HasWindow && result >= Result.Four_Level_1)
            Run(Hold(Pace, Length));
    }

    IEnumerator<Wait> Hold(float pace, float length)
    {
        float scale = Time.Scale;
        float slow = scale * pace;
        Time.Scale = slow;
        yield return Wait.WallSeconds(length);
        if (Time.Scale == slow)
            Time.Scale = scale;
    }
}
