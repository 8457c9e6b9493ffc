namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>How a shot is timed, from the earliest to the latest. See <see cref="ShotTiming"/>.</summary>
public enum ActionTime
{
    TooEarly,
    Early,

    /// <summary>A little early, but still a good shot.</summary>
    Good,

    Perfect,
    Late,
    TooLate,
}
