namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>On which side of the stumps the bowler lets the ball go.</summary>
public enum BowlingSide
{
    Left,
    Right,
}
