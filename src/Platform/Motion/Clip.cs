using System.Collections.Immutable;
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A motion ready to play: its poses, the body's way over the ground, and the events that others wait for.</summary>
public sealed class Clip
{
    readonly ClipPoses footage;
    readonly Lazy<Effort> effort;
    readonly bool touchesPartner;

    internal Clip(ClipKeys motion, ClipPoses footage, ImmutableArray<ClipEvent> events)
    {
        Name = motion.Name;
        Length = motion.Length;
        Loop = motion.Loop;
        Next = motion.Next;
        NextFade = motion.NextFade;
        MovesBody = motion.Keys(Channel.Body).Count > 0 && !motion.Paced;
        Mood = motion.Mood;
        Reach = motion.Reach;
        this.footage = footage;
        Pace = Vector3.Distance(BodyAt(Length).Point, BodyAt(0).Point) / Length;
        Events = events;
        var told = motion.Keys(Channel.LeftTouch).Concat(motion.Keys(Channel.RightTouch)).SelectMany(static key => key.Values.Index());
        var touched = told.Where(static one => one.Item > 0).Select(static one => TouchSpot.All[one.Index]).ToHashSet();
        HasTouches = touched.Count > 0;
        touchesPartner = touched.Any(static spot => spot.IsPartners);
        effort = new(() => new(this));
    }

    public string Name { get; }

    /// <summary>Seconds at normal speed. For a loop, this is one round.</summary>
    public float Length { get; }

    public bool Loop { get; }

    public Mood Mood { get; }

    /// <summary>How many degrees the hands may leave their place to follow what the body watches.</summary>
    internal float Reach { get; }

    public string? Next { get; }

    internal float NextFade { get; }

    public ImmutableArray<ClipEvent> Events { get; }

    /// <summary>Whether the clip itself moves the body. Otherwise whoever plays it does so, at the clip's pace.</summary>
    public bool MovesBody { get; }

    /// <summary>The body's average speed in units a second. A walker who moves at this speed doesn't slide on his feet.</summary>
    public float Pace { get; }

    public bool HasTouches { get; }

    public ClipEvent? Event(string name) => Events.FirstOrDefault(e => e.Name == name);

    /// <summary>Where the body is by now, as seen from where the clip began.</summary>
    public GroundPlace BodyAt(float time) => footage.BodyAt(time);

    /// <summary>The pose at a time between 0 and the clip's length, as seen from where the body is by then.</summary>
    public void PoseAt(float time, Pose pose) => footage.PoseAt(time, pose);

    internal float EffortAt(float time) => effort.Value.At(time);

    internal bool Stands(int side, float time) => footage.Stands(side, time);

    /// <summary>How much a hand is on each of the touch spots, from 0 to 1; null while it is on none.</summary>
    internal float[]? Touches(int side, float time) => footage.Touches(side, time);

    internal bool TouchesPartner(float time) => touchesPartner && (TouchesPartner(1, time) || TouchesPartner(-1, time));

    bool TouchesPartner(int side, float time) =>
        Touches(side, time) is { } shares && shares.Index().Any(static one => one.Item > 0 && TouchSpot.All[one.Index].IsPartners);
}
