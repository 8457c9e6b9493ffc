namespace Zorvanta.Game.Umpiring;

public sealed partial class Umpire
{
    /// <summary>The umpire's signals. With the last one, he asks for the third umpire.</summary>
    public enum Signal
    {
        Out,
        NotOut,
        Boundary,
        Sixer,
        Wide,
        NoBall,
        NoBallFreeHit,
        Bye,
        RevokeDecision,
        Replay,
    }
}
