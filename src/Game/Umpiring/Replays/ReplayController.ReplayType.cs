namespace Zorvanta.Game.Umpiring.Replays;

public sealed partial class ReplayController
{
    /// <summary>What a replay is about. This decides how it is cut.</summary>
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
