namespace Zorvanta.Game.BallPlay;

/// <summary>A player's part on the field. The ball also remembers who last bowled, hit or threw it.</summary>
public enum PlayerType
{
    Batsman,
    Bowler,
    Fielder,
    WicketKeeper,
    Umpire,
}
