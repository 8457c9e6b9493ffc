namespace Zorvanta.Game.BallPlay;

public partial class Stump
{
    /// <summary>How a wicket flies apart.</summary>
    public enum StumpHitType
    {
        SlowBall,
        FastBall,
        CloseHit,
        ThrowHit,
    }
}
