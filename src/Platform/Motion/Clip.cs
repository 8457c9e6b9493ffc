using System.Collections.Immutable;
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// A motion ready to play: poses at a steady rate, the way that the body goes meanwhile, and the moments that others wait for.
/// </summary>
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

    /// <summary>Seconds at normal speed; of a loop, one round.</summary>
    public float Length { get; }

    public bool Loop { get; }

    /// <summary>The mood of the face meanwhile.</summary>
    public Mood Mood { get; }

    /// <summary>How many degrees the hands leave their place for what the body watches.</summary>
    internal float Reach { get; }

    /// <summary>The clip that follows by itself when this one ends.</summary>
    public string? Next { get; }

    internal float NextFade { get; }

    /// <summary>In order of time.</summary>
    public ImmutableArray<ClipEvent> Events { get; }

    /// <summary>
    /// Whether playing the clip carries the body itself along. Otherwise whoever plays it moves the body, at the clip's pace.
    /// </summary>
    public bool MovesBody { get; }

    /// <summary>How fast the body goes on average, in world units a second: the speed at which a walker's feet hold the ground.</summary>
    public float Pace { get; }

    /// <summary>Whether the script says that a hand touches something.</summary>
    public bool HasTouches { get; }

    public ClipEvent? Event(string name) => Events.FirstOrDefault(e => e.Name == name);

    /// <summary>Where the body's own place is by now, as seen from where the clip began.</summary>
    public GroundPlace BodyAt(float time) => footage.BodyAt(time);

    /// <summary>The pose at a time between 0 and the clip's length, as seen from the body's place by then.</summary>
    public void PoseAt(float time, Pose pose) => footage.PoseAt(time, pose);

    /// <summary>How much strength it costs at a time, between 0 and 1.</summary>
    internal float EffortAt(float time) => effort.Value.At(time);

    /// <summary>Whether a foot stands still on the ground. The side is +1 for the right one, −1 for the left.</summary>
    internal bool Stands(int side, float time) => footage.Stands(side, time);

    /// <summary>How surely a hand is on each place that hands touch; none while it is on nothing.</summary>
    internal float[]? Touches(int side, float time) => footage.Touches(side, time);

    /// <summary>Whether a hand is on somebody else's body or hand, or on its way there.</summary>
    internal bool TouchesPartner(float time) => touchesPartner && (TouchesPartner(1, time) || TouchesPartner(-1, time));

    bool TouchesPartner(int side, float time) =>
        Touches(side, time) is { } shares && shares.Index().Any(static one => one.Item > 0 && TouchSpot.All[one.Index].IsPartners);
}
