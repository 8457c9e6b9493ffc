using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A glowing ribbon through points of the world, such as the way of a ball or a spoke of the wagon wheel.</summary>
public sealed class Trail
{
    /// <summary>The shader has room for as many.</summary>
    public const int MostPoints = 128;

    /// <summary>The points may be shared by several ribbons.</summary>
    public List<Vector3> Points { get; init; } = new(MostPoints);

    public Rgba Color { get; set; } = new(255, 255, 255);

    /// <summary>In world units, at the newest point.</summary>
    public float Width { get; set; } = 0.7f;

    /// <summary>Whether it gets fainter towards the oldest point.</summary>
    public bool Fades { get; set; } = true;

    /// <summary>Whether it is brightest in the middle and fades towards both ends.</summary>
    public bool FadesAtBothEnds { get; init; }

    /// <summary>Whether it darkens what is behind it: bright things much, and dark ones hardly.</summary>
    public bool Dims { get; init; }

    public bool Visible { get; set; } = true;
}
