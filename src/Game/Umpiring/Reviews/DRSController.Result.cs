namespace Zorvanta.Game.Umpiring.Reviews;

public sealed partial class DRSController
{
    /// <summary>A decision of the umpire or of the review.</summary>
    public enum Result
    {
        None,
        Out,
        NotOut,
    }

    /// <summary>What is reviewed: leg before wicket, or an edge to the keeper.</summary>
    public enum DRSType
    {
        LBW,
        NICK,
    }
}
