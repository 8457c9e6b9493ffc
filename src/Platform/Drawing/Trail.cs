using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A glowing ribbon through points of the world: the way of a ball, a wagon wheel's spoke.</summary>
public sealed class Trail
{
    public const int MostPoints = 128;

    /// <summary>Two ribbons may go the same way.</summary>
    public List<Vector3> Points { get; init; } = new(MostPoints);

    public Rgba Color { get; set; } = new(255, 255, 255);

    /// <summary>In world units, at the newest point.</summary>
    public float Width { get; set; } = 0.7f;

    /// <summary>True when the ribbon thins out and fades towards its first point.</summary>
    public bool Fades { get; set; } = true;

    /// <summary>True for a light, whose ends are as soft as its sides.</summary>
    public bool IsLight { get; init; }

    /// <summary>True for a shade: it takes light from what is behind it, much from bright things and next to none from dark ones.</summary>
    public bool Dims { get; init; }

    public bool Visible { get; set; } = true;
}
