namespace Zorvanta.Game.BallPlay;

/// <summary>What somebody does on the field; also who last sent the ball on its way.</summary>
public enum PlayerType
{
    Batsman,
    Bowler,
    Fielder,
    WicketKeeper,
    Umpire,
}
