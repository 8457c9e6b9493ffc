namespace Zorvanta.Game.Umpiring.Replays;

public sealed partial class ReplayController
{
    /// <summary>The subject of a replay, which decides how it is directed.</summary>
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
