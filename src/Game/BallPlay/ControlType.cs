namespace Zorvanta.Game.BallPlay;

/// <summary>Who controls a side: the computer or the player.</summary>
public enum ControlType
{
    Auto,
    Manual,
}
