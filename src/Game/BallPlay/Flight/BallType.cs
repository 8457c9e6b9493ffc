namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// The last kind is never bowled. Every no-ball is a <see cref="NoBallFreeHit"/>, which makes the next good ball a free hit.
/// </summary>
public enum BallType
{
    None,
    GoodBall,
    NoBall,
    NoBallFreeHit,
    Wide,
    Bouncer,
}
