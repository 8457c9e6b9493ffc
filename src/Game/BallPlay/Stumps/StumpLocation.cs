namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>The striker's end is the upper one, the bowler's the lower.</summary>
public enum StumpLocation
{
    Upper,
    Lower,
}
