using System.Collections.Concurrent;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>Has people and things made on background threads, and hands each over in a frame. Without a window, nothing is made.</summary>
public sealed class BodyLoader : Component
{
    // Each body keeps several cores busy. If all were made at once, the progress bar would stand still until the very end.
    static readonly ParallelOptions fewAtATime = new() { MaxDegreeOfParallelism = Math.Max(2, Environment.ProcessorCount / 2) };

    const int IdleCheckMilliseconds = 50;

    // In bytes. A match needs less than the usual memory, and tidying up pays when dressing has left this much behind.
    const long UsualMemory = 100 << 20;
    const long MuchLeftover = 60 << 20;

    readonly List<Order> orders = [];
    readonly ConcurrentDictionary<(Person, Dress), Lazy<DressedPerson>> people = [];
    readonly ConcurrentQueue<BodyModel> prepared = [];
    Task foreseen = Task.CompletedTask;
    long memoryAfterTidying = UsualMemory;

    /// <param name="For">Whom or what it is made for. A later order for the same one replaces an earlier one.</param>
    sealed record Order(object For, Task<BodyModel?> Made, Action<BodyModel> Take);

    public static BodyLoader Of(Host host) => host.Scenes.Find<BodyLoader>()!;

    public bool IsBusy => orders.Count > 0;

    /// <summary>How many people and things are still being made.</summary>
    public int Awaited => orders.Count;

    /// <summary>The people who were dressed for the next scene.</summary>
    public IReadOnlyList<BodyModel> Prepared => [.. prepared];

    protected override void OnCreate() =>
        Host.Scenes.Changed += _ =>
        {
            orders.Clear();
            prepared.Clear();
        };

    /// <summary>
    /// Dresses people before they are needed, and forgets all others, because those of the last match won't be seen again.
    /// </summary>
    public Task Prepare(
        Func<Studio, IReadOnlyList<(Person Person, Dress Dress, Headgear Headgear)>> choose,
        IProgress<float>? progress = null
    )
    {
        if (!Host.HasWindow)
            return Task.CompletedTask;
        var studio = Studio.Of(Host);
        var cast = choose(studio);
        foreach (var known in people.Keys.Except(cast.Select(static one => (one.Person, one.Dress))))
            people.TryRemove(known, out _);
        var joint = new JointProgress(progress, cast.Count);
        var dressing = Parallel.ForEachAsync(cast, fewAtATime, (one, _) => new(
                joint.Begin(part =>
                {
                    prepared.Enqueue(Find(studio, (one.Person, one.Dress), part).With(one.Headgear));
                    return Task.CompletedTask;
                })
            ));
        return Task.WhenAll(Task.Run(() => Motions.Of(Host).Prepare()), dressing);
    }

    /// <summary>Dresses people who may be wanted later in this scene, one at a time, so that the game keeps its cores.</summary>
    public void Foresee(Func<Studio, IReadOnlyList<(Person Person, Dress Dress, Headgear Headgear)>> choose)
    {
        if (!Host.HasWindow)
            return;
        var (studio, view) = (Studio.Of(Host), Host.View);
        foreach (var (person, dress, headgear) in choose(studio))
            foreseen = ArtThreads.RunAfter(foreseen, () =>
            {
                while (IsBusy && Host.View == view)
                    Thread.Sleep(IdleCheckMilliseconds);
                if (Host.View == view)
                    Find(studio, (person, dress)).With(headgear);
            });
    }

    /// <summary>Dresses the people who come next, and has them ready to be drawn in their first frame.</summary>
    public void Expect(Func<Studio, IReadOnlyList<(Person Person, Dress Dress, Headgear Headgear)>> choose)
    {
        Host.View.Expected.Clear();
        foreach (var (person, dress, headgear) in choose(Studio.Of(Host)))
            Make(dress, studio => Find(studio, (person, dress)).With(headgear), Host.View.Expected.Add);
    }

    /// <summary>Gives an actor a body in these clothes, at once if it is made already.</summary>
    public void Dress(Actor actor, Person person, Dress dress, Headgear headgear)
    {
        orders.RemoveAll(order => order.For == actor);
        if (people.TryGetValue((person, dress), out var known) && known.IsValueCreated && known.Value.IsMadeWith(headgear))
            actor.Body = known.Value.With(headgear);
        else
            Make(actor, studio => Find(studio, (person, dress)).With(headgear), body => actor.Body = body);
    }

    /// <summary>Has something made, and hands it over in a later frame. A new order for the same one replaces the last.</summary>
    public void Make(object forWhom, Func<Studio, BodyModel?> make, Action<BodyModel> take)
    {
        if (!Host.HasWindow)
            return;
        var studio = Studio.Of(Host);
        orders.RemoveAll(order => order.For == forWhom);
        orders.Add(new(forWhom, ArtThreads.Run(() => make(studio)), take));
    }

    /// <summary>Frees what dressing has left behind, once it is done. This makes a frame late, so call it when little is seen.</summary>
    public void TidyUp()
    {
        if (IsBusy || !foreseen.IsCompleted || Memory - memoryAfterTidying < MuchLeftover)
            return;
        GC.Collect(2, GCCollectionMode.Aggressive);
        memoryAfterTidying = Math.Max(Memory, UsualMemory);
    }

    static long Memory => GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes;

    DressedPerson Find(Studio studio, (Person, Dress) who, IProgress<float>? progress = null) =>
        people.GetOrAdd(who, key => new(() => studio.Bodies.Make(key.Item1, key.Item2, progress: progress))).Value;

    protected override void OnFrame()
    {
        for (int i = 0; i < orders.Count; i++)
        {
            var order = orders[i];
            if (!order.Made.IsCompleted)
                continue;
            orders.RemoveAt(i--);
            if (order.Made is { IsCompletedSuccessfully: true, Result: { } made })
                order.Take(made);
            else if (order.Made.Exception is { } failure)
                Host.Log.Warn($"Somebody or something can't be seen: {failure.GetBaseException().Message}");
            if (orders.Count == 0)
                GC.Collect(2, GCCollectionMode.Forced, blocking: false); // a lot of paint is left over
        }
    }
}
