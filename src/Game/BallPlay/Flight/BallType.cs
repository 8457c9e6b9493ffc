namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Every no-ball is a <see cref="NoBallFreeHit"/>: the next good ball is free. Nothing bowls the last kind.</summary>
public enum BallType
{
    None,
    GoodBall,
    NoBall,
    NoBallFreeHit,
    Wide,
    Bouncer,
}
