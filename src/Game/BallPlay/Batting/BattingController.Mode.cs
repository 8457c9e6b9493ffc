namespace Zorvanta.Game.BallPlay.Batting;

public partial class BattingController
{
    /// <summary>Whose runs count, and whether the computer plays the partner.</summary>
    public enum Mode
    {
        StrikerOnly,
        Partnership,
        AIPartner,
    }
}
