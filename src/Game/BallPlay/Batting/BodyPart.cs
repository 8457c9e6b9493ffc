namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Where the ball strikes a batsman.</summary>
public enum BodyPart
{
    Head,
    Body,
    Leg,
}
