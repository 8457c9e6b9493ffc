namespace Zorvanta.Game.Umpiring.Replays;

public sealed partial class ReplayController
{
    /// <summary>What a replay shows, and so who directs it.</summary>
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
