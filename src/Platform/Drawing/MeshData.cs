namespace Zorvanta.Platform.Drawing;

/// <summary>Triangles, clockwise seen from outside, ready for any renderer. At most 65,535 vertices.</summary>
public sealed record MeshData(Vertex[] Vertices, ushort[] Indices);
