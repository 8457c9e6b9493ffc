namespace Zorvanta.Game.Art.Bodies;

/// <summary>White for short matches, red for Test matches, pink for those that run into the night.</summary>
public enum BallColour
{
    White,
    Red,
    Pink,
}
