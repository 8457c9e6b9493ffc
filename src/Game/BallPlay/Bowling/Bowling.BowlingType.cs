namespace Zorvanta.Game.BallPlay;

public partial class Bowling
{
    /// <summary>A bowler's arm and pace. The last four are spin.</summary>
    public enum BowlingType
    {
        RightArmFast,
        RightArmMediumFast,
        LeftArmFast,
        LeftArmMediumFast,
        RightArmOffSpin,
        RightArmLegSpin,
        LeftArmOffSpin,
        LeftArmLegSpin,
    }
}
