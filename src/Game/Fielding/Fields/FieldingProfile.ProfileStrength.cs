namespace Zorvanta.Game.Fielding;

public sealed partial class FieldingProfile
{
    /// <summary>Where a field's outfielders stand close together.</summary>
    public enum ProfileStrength
    {
        OF_OffSide,
        OF_LegSide,
        OF_Straight,
        OF_Balanced,
    }
}
