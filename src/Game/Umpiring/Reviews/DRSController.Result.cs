namespace Zorvanta.Game.Umpiring.Reviews;

public sealed partial class DRSController
{
    /// <summary>A decision, of the umpire on the field or of the review.</summary>
    public enum Result
    {
        None,
        Out,
        NotOut,
    }

    /// <summary>What is reviewed: a leg before wicket, or an edge behind.</summary>
    public enum DRSType
    {
        LBW,
        NICK,
    }
}
