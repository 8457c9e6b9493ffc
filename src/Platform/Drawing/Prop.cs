using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A thing without bones: a stump, a bail, the ball, a trophy.</summary>
public sealed class Prop(MeshData mesh, PictureData? picture = null)
{
    public MeshData Mesh { get; set; } = mesh;

    /// <summary>Its paint, or null when the colours of the corners say it all.</summary>
    public PictureData? Picture { get; set; } = picture;

    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    public bool Visible { get; set; } = true;
}
