namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>How well a shot is timed.</summary>
public enum ActionTime
{
    TooEarly,
    Early,
    Good,
    Perfect,
    Late,
    TooLate,
}
