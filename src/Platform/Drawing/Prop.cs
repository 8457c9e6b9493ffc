using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A thing that nobody holds, such as a ball or a trophy.</summary>
public sealed class Prop(BodyModel body)
{
    public BodyModel Body { get; set; } = body;

    /// <summary>Carries the thing from around the origin to where it is.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    /// <summary>How far from its origin it reaches. It is drawn while any of that is in the picture.</summary>
    public float Radius { get; init; } = 16;

    public bool Visible { get; set; } = true;

    /// <summary>
    /// It is seen from near, too, where <see cref="Camera.NearestPerson"/> leaves out whatever would be in the way, and it never goes out
    /// of focus.
    /// </summary>
    public bool IsAlwaysSeen { get; init; }
}
