using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Nearly stops the time for a blink when the ball is hit for four or six, so that one feels the weight of the shot.</summary>
sealed class HitPause : Component
{
    // The share of its speed that time keeps, and for how long, in seconds on the wall clock.
    const float TimeShare = 0.08f;
    const float WallSeconds = 0.055f;

    public void BallStruck(Result result)
    {
        if (Host.HasWindow && result >= Result.Four_Level_1)
            Run(SlowDown());
    }

    IEnumerator<Wait> SlowDown()
    {
        float scale = Time.Scale;
        float slow = scale * TimeShare;
        Time.Scale = slow;
        yield return Wait.WallSeconds(WallSeconds);
        if (Time.Scale == slow)
            Time.Scale = scale;
    }
}
