namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>How a dismissed batsman takes it.</summary>
public enum BatsmanMood
{
    Shame,
    Frustrated,
    Proud,
}
