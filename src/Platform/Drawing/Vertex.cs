using System.Numerics;
using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Drawing;

/// <summary>One point of a mesh, laid out as graphics cards take it. Positions are world units, left-handed.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Texture;

    /// <summary>Red, green, blue: a tint (square root of light). Alpha: how much sky light reaches the spot.</summary>
    public Rgba Color;

    /// <summary>The four bones that move this vertex, as numbers of <see cref="Motion.Bone"/>, strongest first.</summary>
    public Rgba Bones;

    /// <summary>How strongly each of the four bones pulls; the sum is 255.</summary>
    public Rgba Weights;

    /// <summary>
    /// People: gloss, skin, mirrored texture, strength of the baked relief. Scenery: its own light, light that comes on with the
    /// floodlights, how far the wind moves it.
    /// </summary>
    public Rgba Material;
}
