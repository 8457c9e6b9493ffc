namespace Zorvanta.Platform.Drawing;

/// <summary>Triangles, clockwise seen from outside, ready for any renderer. At most 65,535 vertices.</summary>
public sealed class MeshData(Vertex[] vertices, ushort[] indices)
{
    Func<(Vertex[], ushort[])> getArrays = () => (vertices, indices);

    public Vertex[] Vertices => Arrays.Vertices;
    public ushort[] Indices => Arrays.Indices;

    /// <summary>False after <see cref="LetGo"/>: then all of them take a while. Ask once, and not in a frame.</summary>
    public bool IsAtHand { get; private set; } = true;

    public (Vertex[] Vertices, ushort[] Indices) Arrays => getArrays();

    /// <summary>Frees the memory of a mesh that can be had again. The graphics card has its own copy of what is drawn.</summary>
    public void LetGo(Func<MeshData> fetch)
    {
        var kept = new WeakReference<MeshData>(new(Vertices, Indices));
        IsAtHand = false;
        getArrays = () =>
        {
            if (!kept.TryGetTarget(out var known))
                kept.SetTarget(known = fetch());
            return known.Arrays;
        };
    }
}
