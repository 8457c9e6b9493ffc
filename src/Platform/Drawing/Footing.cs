namespace Zorvanta.Platform.Drawing;

/// <summary>The ground under the players' feet.</summary>
public enum Footing
{
    Grass,

    Bare,

    /// <summary>Keeps the players' footprints.</summary>
    Sand,
}
