namespace Zorvanta.Platform.Drawing;

/// <summary>Triangles for any renderer, clockwise as seen from outside, with at most 65,535 vertices.</summary>
public sealed class MeshData(Vertex[] vertices, ushort[] indices)
{
    Func<(Vertex[], ushort[])> getArrays = () => (vertices, indices);

    public Vertex[] Vertices => Arrays.Vertices;
    public ushort[] Indices => Arrays.Indices;

    /// <summary>
    /// False after <see cref="LetGo"/>. The arrays then take a while to come, so don't ask for them in a frame, and only once.
    /// </summary>
    public bool IsAtHand { get; private set; } = true;

    public (Vertex[] Vertices, ushort[] Indices) Arrays => getArrays();

    /// <summary>Frees the memory of a mesh that can be made again. The graphics card has its own copy of what it draws.</summary>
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
