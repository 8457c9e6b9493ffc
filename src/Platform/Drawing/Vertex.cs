using System.Numerics;
using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Drawing;

/// <summary>One point of a mesh, laid out as graphics cards need it. Positions are world units, left-handed.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Texture;

    /// <summary>
    /// Red, green and blue tint the picture, as the square root of light. Alpha tells how much sky light reaches the point.
    /// </summary>
    public Rgba Color;

    /// <summary>The four bones that move this vertex, as numbers of <see cref="Motion.Bone"/>, strongest first.</summary>
    public Rgba Bones;

    /// <summary>How strongly each of the four bones pulls. The sum is 255.</summary>
    public Rgba Weights;

    /// <summary>
    /// For people: gloss, skin, mirrored texture, and the strength of the relief. For scenery: its own light, light that comes on with the
    /// floodlights, and how far the wind moves it.
    /// </summary>
    public Rgba Material;
}
