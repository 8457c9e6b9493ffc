namespace Zorvanta.Game.BallPlay;

/// <summary>How a batsman is out.</summary>
public enum WicketType
{
    Bowled,
    Caught,
    LBW,
    RunOut,
}
