using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A small picture of the same world through another camera. It lies over the main picture and under the interface.</summary>
public sealed class Inset
{
    /// <summary>Shows everything sharply, whatever <see cref="Camera.BlurBeyond"/> says.</summary>
    public Camera Camera { get; } = new();

    /// <summary>The upper left corner, from 0 to 1 across and down the window.</summary>
    public Vector2 Corner { get; set; }

    /// <summary>As shares of the window's width and height.</summary>
    public Vector2 Size { get; set; }

    public bool Visible { get; set; }
}
