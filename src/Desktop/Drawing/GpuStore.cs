using System.Runtime.CompilerServices;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Brings meshes and pictures to the graphics card when they are first drawn, and forgets those that nobody draws any more. Large pictures
/// arrive one a frame, so that they make no frame late.
/// </summary>
sealed class GpuStore : IDisposable
{
    // After so many frames without use, a thing is forgotten.
    const int KeptFrames = 900;

    // Within so many frames, a new scene has drawn whatever it shares with the last one. The rest can go.
    const int FramesToSettle = 10;

    // A picture on its way is given up if nobody has asked for it in so many frames.
    const int PatienceFrames = 30;

    const int MostPicturesComing = 6;

    readonly Dictionary<object, Entry> entries = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<object, Parcel> comingPictures = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<MeshData, Task<(Vertex[], ushort[])>> comingMeshes = new(ReferenceEqualityComparer.Instance);

    // A coarse copy of a picture may be stored beside the full one, whose key is the picture itself.
    readonly ConditionalWeakTable<PictureData, object> keysOfCoarseCopies = [];
    readonly List<object> stale = [];
    View? lastView;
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
        if (!comingPictures.TryGetValue(key, out var parcel))
        {
            if (!IsPatient && comingPictures.Count >= MostPicturesComing)
                return false;
            comingPictures[key] = parcel = SendFor(picture, sampling);
        }
        parcel.LastAsked = frame;
        if (!IsPatient && (!parcel.Levels.IsCompleted || lastArrival == frame))
            return false;
        comingPictures.Remove(key);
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
        if (!comingMeshes.TryGetValue(mesh, out var arrays))
            comingMeshes[mesh] = arrays = Fetch(mesh);
        if (!IsPatient && !arrays.IsCompleted)
            return false;
        comingMeshes.Remove(mesh);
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
        if (view != lastView)
        {
            lastView = view;
            sceneBegan = frame;
        }
        if (comingPictures.Count > 0)
            SendBackUnwanted();
        if (frame == sceneBegan + FramesToSettle)
            ForgetUnusedSince(sceneBegan);
        else if (frame % KeptFrames == 0)
            ForgetUnusedSince(frame - KeptFrames);
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Thing.Dispose();
        entries.Clear();
        foreach (var parcel in comingPictures.Values)
            parcel.Levels.Result.Dispose();
        comingPictures.Clear();
    }

    void ForgetUnusedSince(int firstFrame)
    {
        // Some of them may have come for nobody, and would keep their memory. Whoever still waits for one asks again in the next frame.
        comingMeshes.Clear();
        foreach (var (key, entry) in entries)
            if (entry.LastUsed < firstFrame)
                stale.Add(key);
        foreach (object key in stale)
        {
            entries[key].Thing.Dispose();
            entries.Remove(key);
        }
        stale.Clear();
    }

    object Key(PictureData picture, Sampling sampling) =>
        PictureLevels.IsCoarse(picture, sampling) ? keysOfCoarseCopies.GetOrCreateValue(picture) : picture;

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
        foreach (var (key, parcel) in comingPictures)
        {
            if (!parcel.Levels.IsCompleted || frame - parcel.LastAsked < PatienceFrames)
                continue;
            parcel.Levels.Result.Dispose();
            comingPictures.Remove(key);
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
