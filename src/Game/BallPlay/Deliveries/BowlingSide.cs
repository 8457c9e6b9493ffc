namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The side of the wicket that the bowler runs in from.</summary>
public enum BowlingSide
{
    Left,
    Right,
}
