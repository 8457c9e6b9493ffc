namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>One of the two wickets, or its end of the pitch.</summary>
public enum StumpLocation
{
    /// <summary>The striker's, where the keeper stands.</summary>
    Upper,

    /// <summary>The bowler's.</summary>
    Lower,
}
