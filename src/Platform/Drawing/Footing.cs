namespace Zorvanta.Platform.Drawing;

/// <summary>What the players stand on.</summary>
public enum Footing
{
    Grass,

    /// <summary>Earth or asphalt.</summary>
    Bare,

    /// <summary>It keeps their footprints.</summary>
    Sand,
}
