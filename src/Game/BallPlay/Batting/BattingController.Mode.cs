namespace Zorvanta.Game.BallPlay.Batting;

public partial class BattingController
{
    /// <summary>Whose runs count, and whether the partner plays by himself.</summary>
    public enum Mode
    {
        StrikerOnly,
        Partnership,
        AIPartner,
    }
}
