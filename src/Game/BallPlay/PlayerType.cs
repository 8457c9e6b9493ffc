namespace Zorvanta.Game.BallPlay;

/// <summary>A player's part on the field. It also tells who last sent the ball on its way.</summary>
public enum PlayerType
{
    Batsman,
    Bowler,
    Fielder,
    WicketKeeper,
    Umpire,
}
