using System.Numerics;
using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Drawing;

/// <summary>Somebody in the stands, laid out as graphics cards need it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Spectator
{
    public Vector3 Place;

    public float Yaw;

    /// <summary>The shirt's colour. Its alpha may override it: 255 means the home team's colour, 0 the visitors', 128 this one.</summary>
    public Rgba Shirt;

    /// <summary>
    /// Four numbers: which person of the picture it is, how soon he gets excited, his own rhythm, and the light on his seat.
    /// </summary>
    public Rgba Character;
}
