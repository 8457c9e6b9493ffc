namespace Zorvanta.Game.Umpiring.Replays;

public sealed partial class ReplayController
{
    /// <summary>What a replay is about. <see cref="ReplayScript"/> tells how each is cut.</summary>
    public enum ReplayType
    {
        LBW,
        Boundry,
        Caught,
        Bowled,
        NoBall,
        StumpHit,
        UltraEdge,
    }
}
