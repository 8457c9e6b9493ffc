namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>How far from the striker a ball pitches.</summary>
public enum BallLength
{
    UnKnown,
    Yorker,
    Full,
    Good,
    Short,
    VeryShort,
}
