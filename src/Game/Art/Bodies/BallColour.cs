namespace Zorvanta.Game.Art.Bodies;

/// <summary>White for short matches, red for Test matches, and pink for those that go on into the night.</summary>
public enum BallColour
{
    White,
    Red,
    Pink,
}
