namespace Zorvanta.Game.BallPlay;

/// <summary>A part of a batsman's body that the ball can strike. It sits on the batsman's object or below it and reports to <see cref="Batsman.BodyHit"/>.</summary>
public interface IBodyHitDetector
{
    void Enable(bool enable);
}
