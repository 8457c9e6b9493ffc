using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>
/// Time nearly stands still for a blink when the ball is hit for four or six: one feels the weight of the shot. Who only watches sees bat and
/// ball meet for longer, in every stroke.
/// </summary>
sealed class HitPause : Component
{
    // The part of its pace that time keeps, and how long on the wall clock.
    const float Pace = 0.08f;
    const float Length = 0.055f;

    // The same for who only watches, while the bat comes down to the ball, and as that lies on the blade: once it has left, the bat seems to
    // have missed it.
    const float PaceToBat = 0.25f;
    const float PaceWatched = 0.01f;
    const float LengthWatched = 1.2f;

    public void BallStruck(Result result)
    {
        if (Host.HasWindow && Host.View.Camera.IsOfStroke && result > Result.Defense_Level_1)
            Run(Dwell());
        else if (Host.HasWindow && result >= Result.Four_Level_1)
            Run(Hold(Pace, Length));
    }

    // The bat is seen to meet the ball a little later than in play.
    IEnumerator<Wait> Dwell()
    {
        var ball = Host.Scenes.Require<BallLook>();
        double latest = Time.Now + FreeMeeting.Latest;
        while (!ball.IsSeenHit && Time.Now < latest)
        {
            Time.Scale = PaceToBat * Time.PlayScale; // in every frame: the view of the delivery gives the speed of play back
            yield return Wait.Frame;
        }
        Time.Scale = Time.PlayScale;
        Run(Hold(PaceWatched, LengthWatched));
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
