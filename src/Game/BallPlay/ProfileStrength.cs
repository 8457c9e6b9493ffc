namespace Zorvanta.Game.BallPlay;

/// <summary>On which side a field has most of its outfielders.</summary>
public enum ProfileStrength
{
    OF_OffSide,
    OF_LegSide,
    OF_Straight,
    OF_Balanced,
}
