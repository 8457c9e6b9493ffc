using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Brings meshes and pictures to the graphics card when they are first drawn, and forgets those that nobody draws any more.</summary>
sealed class GpuStore : IDisposable
{
    const int PatienceInFrames = 900;

    readonly Dictionary<object, Entry> entries = new(ReferenceEqualityComparer.Instance);
    readonly List<object> stale = [];
    int frame;

    public GpuMesh Mesh(MeshData mesh) => Find<GpuMesh>(mesh) ?? Keep(mesh, new GpuMesh(mesh));

    public GpuPicture Picture(PictureData picture, Sampling sampling = Sampling.Repeat) =>
        Find<GpuPicture>(picture) ?? Keep(picture, new GpuPicture(picture, sampling));

    /// <summary>One mesh for everybody who sits in a block.</summary>
    public GpuMesh Seats(SeatBlock block, MeshData person) =>
        Find<GpuMesh>(block) ?? Keep(block, new GpuMesh(person, block.People));

    /// <summary>Counts frames, and lets go of what has long been out of sight.</summary>
    public void NextFrame()
    {
        if (++frame % PatienceInFrames != 0) return;
        foreach (var (key, entry) in entries)
            if (frame - entry.LastUsed >= PatienceInFrames) stale.Add(key);
        foreach (object key in stale)
        {
            entries[key].Thing.Dispose();
            entries.Remove(key);
        }
        stale.Clear();
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values) entry.Thing.Dispose();
        entries.Clear();
    }

    T? Find<T>(object key) where T : class
    {
        if (!entries.TryGetValue(key, out var entry)) return null;
        entry.LastUsed = frame;
        return (T)entry.Thing;
    }

    T Keep<T>(object key, T thing) where T : IDisposable
    {
        entries[key] = new Entry(thing) { LastUsed = frame };
        return thing;
    }

    sealed class Entry(IDisposable thing)
    {
        public readonly IDisposable Thing = thing;
        public int LastUsed;
    }
}
