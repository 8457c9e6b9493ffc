/*
 * Uploads vertices and indices once and records their layout in a vertex array, so that drawing
 * only has to enable that array. The constructor for spectators first runs the plain one, then
 * reopens the array and adds a third buffer, which advances once per copy. Draw picks between a
 * single mesh and copies, and the caller must have chosen the shader before. The object owns its
 * buffers until Dispose.
 */
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A mesh in the graphics card's memory.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;

    readonly uint array;
    readonly uint vertices;
    /// <summary>
    /// Indices have 16 bits, so a mesh can address at most 65,536 vertices.
    /// </summary>
    readonly uint indices;
    readonly int indexCount;
    readonly int copies;
    /// <summary>
    /// Stays 0 without spectators, which tells Dispose that there is no third buffer.
    /// </summary>
    readonly uint instances;

    public GpuMesh(MeshData mesh)
        : this(mesh.Arrays) { }

    public GpuMesh((Vertex[] Vertices, ushort[] Indices) mesh)
    {
        array = Rlgl.LoadVertexArray();
        // The array must be enabled first, because it records the attributes and the index buffer
        // that follow.
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* first = mesh.Vertices)
            vertices = Rlgl.LoadVertexBuffer(first, sizeof(Vertex) * mesh.Vertices.Length, false);
        // The first number is the place at which the shaders find it, and the last one where it lies in a vertex.
        Attribute(0, 3, Float, false, sizeof(Vertex), 0);
        // Three floats of 4 bytes come before it, so it begins at 12. The next begins at 12 + 12 =
        // 24.
        Attribute(1, 3, Float, false, sizeof(Vertex), 12);
        Attribute(2, 2, Float, false, sizeof(Vertex), 24);
        // Normalized bytes reach the shader as 0 to 1, so 255 becomes 1. The attribute after this
        // one isn't normalized, and there a 3 stays 3.
        Attribute(3, 4, UnsignedByte, true, sizeof(Vertex), 32);
        Attribute(4, 4, UnsignedByte, false, sizeof(Vertex), 36);
        Attribute(5, 4, UnsignedByte, true, sizeof(Vertex), 40);
        Attribute(6, 4, UnsignedByte, true, sizeof(Vertex), 44);
        fixed (ushort* first = mesh.Indices)
            indices = Rlgl.LoadVertexBufferElement(first, mesh.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        indexCount = mesh.Indices.Length;
    }

    /// <summary>As many copies of the mesh as there are people. Each has a spectator's place and looks.</summary>
    public GpuMesh(MeshData mesh, ReadOnlySpan<Spectator> people)
        : this(mesh)
    {
        copies = people.Length;
        Rlgl.EnableVertexArray(array);
        fixed (Spectator* first = people)
            instances = Rlgl.LoadVertexBuffer(first, sizeof(Spectator) * people.Length, false);
        // Attributes read from the buffer loaded last, here the spectators. The final 1 moves them
        // on once per copy instead of once per vertex.
        Attribute(7, 4, Float, false, sizeof(Spectator), 0, 1);
        Attribute(8, 4, UnsignedByte, true, sizeof(Spectator), 16, 1);
        Attribute(9, 4, UnsignedByte, true, sizeof(Spectator), 20, 1);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        if (copies > 0)
            DrawCopies(copies);
        else
        {
            Rlgl.EnableVertexArray(array);
            // Null means that the indices come from the array's own buffer, from its start.
            Rlgl.DrawVertexArrayElements(0, indexCount, null);
        }
    }

    /// <summary>Draws several copies of the mesh, which the shader tells apart.</summary>
    public void DrawCopies(int number)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElementsInstanced(0, indexCount, null, number);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
        if (instances != 0)
            Rlgl.UnloadVertexBuffer(instances);
    }

    static void Attribute(uint index, int size, int type, bool normalized, int stride, int offset, int divisor = 0)
    {
        Rlgl.SetVertexAttribute(index, size, type, normalized, stride, offset);
        Rlgl.EnableVertexAttribute(index);
        if (divisor > 0)
            Rlgl.SetVertexAttributeDivisor(index, divisor);
    }
}
