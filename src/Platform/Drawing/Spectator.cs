using System.Numerics;
using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Drawing;

/// <summary>Somebody in the stands, laid out as graphics cards take it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Spectator
{
    /// <summary>Where the feet are.</summary>
    public Vector3 Place;

    /// <summary>Which way the body faces, in degrees.</summary>
    public float Yaw;

    /// <summary>The shirt. Alpha 255 wears the home team's colour instead, 0 the visitors', 128 this one.</summary>
    public Rgba Shirt;

    /// <summary>Which person of the picture, how soon they get excited, their own rhythm, how much light reaches the seat.</summary>
    public Rgba Character;
}
