namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>How a shot is timed, from the earliest to the latest: see <see cref="ShotTiming"/>.</summary>
public enum ActionTime
{
    TooEarly,
    Early,

    /// <summary>A little early, and still a good shot.</summary>
    Good,

    Perfect,
    Late,
    TooLate,
}
