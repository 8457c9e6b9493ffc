namespace Zorvanta.Game.BallPlay;

/// <summary>Where a field's outfielders stand close together.</summary>
public enum ProfileStrength
{
    OF_OffSide,
    OF_LegSide,
    OF_Straight,
    OF_Balanced,
}
