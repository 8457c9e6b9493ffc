namespace Zorvanta.Game.BallPlay;

/// <summary>Somebody's part on the field, also the umpire's. The ball remembers the part of whoever last bowled, hit or threw it.</summary>
public enum PlayerType
{
    Batsman,
    Bowler,
    Fielder,
    WicketKeeper,
    Umpire,
}
