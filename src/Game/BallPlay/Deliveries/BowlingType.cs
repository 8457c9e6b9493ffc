namespace Zorvanta.Game.BallPlay.Deliveries;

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
