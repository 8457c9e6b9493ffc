namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>How a wicket flies apart.</summary>
public enum StumpHitType
{
    SlowBall,
    FastBall,
    CloseHit,
    ThrowHit,
}
