namespace Zorvanta.Platform.Drawing;

/// <summary>The ground under the players' feet.</summary>
public enum Footing
{
    Grass,

    /// <summary>Earth or asphalt.</summary>
    Bare,

    /// <summary>It keeps their footprints.</summary>
    Sand,
}
