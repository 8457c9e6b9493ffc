using System.Runtime.CompilerServices;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Brings meshes and pictures to the graphics card when they are first drawn, and forgets those that nobody draws any more. Large pictures
/// arrive one a frame, so that they make no frame late.
/// </summary>
sealed class GpuStore : IDisposable
{
    const int UnusedFrames = 900;
    const int UnusedFramesInNewScene = 10;
    const int UnwantedFramesOnTheWay = 30;
    const int MostOnTheWay = 6;

    readonly Dictionary<object, Entry> entries = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<object, Parcel> coming = new(ReferenceEqualityComparer.Instance);

    // A coarse copy of a picture may exist beside the full one.
    readonly ConditionalWeakTable<PictureData, object> coarse = [];
    readonly Dictionary<MeshData, Task<(Vertex[], ushort[])>> fetched = new(ReferenceEqualityComparer.Instance);
    readonly List<object> stale = [];
    View? scene;
    int frame;
    int sceneBegan;
    int lastArrival = -1;

    /// <summary>
    /// Whether everything must be there at once, however long a frame takes. This is for pictures that are taken one by one.
    /// </summary>
    public bool IsPatient { get; set; }

    /// <summary>Requests a picture. Returns whether it can be drawn already.</summary>
    public bool Request(PictureData picture, Sampling sampling = Sampling.Repeat)
    {
        object key = Key(picture, sampling);
        if (Find<GpuPicture>(key) != null)
            return true;
        if (!coming.TryGetValue(key, out var parcel))
        {
            if (!IsPatient && coming.Count >= MostOnTheWay)
                return false;
            coming[key] = parcel = SendFor(picture, sampling);
        }
        parcel.LastAsked = frame;
        if (!IsPatient && (!parcel.Levels.IsCompleted || lastArrival == frame))
            return false;
        coming.Remove(key);
        lastArrival = frame;
        Arrive(key, parcel.Levels.Result, sampling);
        return true;
    }

    /// <summary>Whether a body's pictures have arrived. Before that it isn't drawn, and has no shadow.</summary>
    public bool HasPicturesOf(BodyModel body) =>
        (entries.ContainsKey(body.Albedo) || entries.ContainsKey(Key(body.Albedo, Sampling.Coarse))) && entries.ContainsKey(body.Relief);

    /// <summary>Requests a mesh whose memory was freed. Returns whether it can be drawn without a wait.</summary>
    public bool Request(MeshData mesh)
    {
        if (mesh.IsAtHand || Find<GpuMesh>(mesh) != null)
            return true;
        if (!fetched.TryGetValue(mesh, out var arrays))
            fetched[mesh] = arrays = Fetch(mesh);
        if (!IsPatient && !arrays.IsCompleted)
            return false;
        fetched.Remove(mesh);
        Keep(mesh, new GpuMesh(arrays.Result));
        return true;
    }

    public GpuMesh Mesh(MeshData mesh) => Find<GpuMesh>(mesh) ?? Keep(mesh, new GpuMesh(mesh));

    public GpuPicture Picture(PictureData picture, Sampling sampling = Sampling.Repeat) =>
        Find<GpuPicture>(Key(picture, sampling)) ?? Arrive(Key(picture, sampling), new PictureLevels(picture, sampling).Fill(), sampling);

    public GpuMesh Seats(SeatBlock block, MeshData person) => Find<GpuMesh>(block) ?? Keep(block, new GpuMesh(person, block.People));

    /// <summary>Counts frames, and forgets what has long been out of sight or has gone with the last scene.</summary>
    public void NextFrame(View view)
    {
        frame++;
        if (view != scene)
        {
            scene = view;
            sceneBegan = frame;
        }
        if (coming.Count > 0)
            SendBackUnwanted();
        if (frame == sceneBegan + UnusedFramesInNewScene)
            ForgetUnusedFor(UnusedFramesInNewScene + 1);
        else if (frame % UnusedFrames == 0)
            ForgetUnusedFor(UnusedFrames);
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Thing.Dispose();
        entries.Clear();
        foreach (var parcel in coming.Values)
            parcel.Levels.Result.Dispose();
        coming.Clear();
    }

    void ForgetUnusedFor(int frames)
    {
        fetched.Clear();
        foreach (var (key, entry) in entries)
            if (frame - entry.LastUsed >= frames)
                stale.Add(key);
        foreach (object key in stale)
        {
            entries[key].Thing.Dispose();
            entries.Remove(key);
        }
        stale.Clear();
    }

    object Key(PictureData picture, Sampling sampling) =>
        PictureLevels.IsCoarse(picture, sampling) ? coarse.GetOrCreateValue(picture) : picture;

    GpuPicture Arrive(object key, PictureLevels levels, Sampling sampling)
    {
        using (levels)
            return Keep(key, new GpuPicture(levels, sampling));
    }

    // A method of its own, so that its caller doesn't allocate a closure in every frame.
    static Task<(Vertex[], ushort[])> Fetch(MeshData mesh) => Task.Run(() => mesh.Arrays);

    static Parcel SendFor(PictureData picture, Sampling sampling) => new(Task.Run(new PictureLevels(picture, sampling).Fill));

    // Drops pictures that nobody asks for any more, because others wait for their place in the queue.
    void SendBackUnwanted()
    {
        foreach (var (picture, parcel) in coming)
        {
            if (!parcel.Levels.IsCompleted || frame - parcel.LastAsked < UnwantedFramesOnTheWay)
                continue;
            parcel.Levels.Result.Dispose();
            coming.Remove(picture);
        }
    }

    T? Find<T>(object key)
        where T : class
    {
        if (!entries.TryGetValue(key, out var entry))
            return null;
        entry.LastUsed = frame;
        return (T)entry.Thing;
    }

    T Keep<T>(object key, T thing)
        where T : IDisposable
    {
        entries[key] = new Entry(thing) { LastUsed = frame };
        return thing;
    }

    sealed class Entry(IDisposable thing)
    {
        public readonly IDisposable Thing = thing;
        public int LastUsed;
    }

    sealed class Parcel(Task<PictureLevels> levels)
    {
        public readonly Task<PictureLevels> Levels = levels;
        public int LastAsked;
    }
}
