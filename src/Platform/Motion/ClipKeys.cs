using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The values of one channel at one moment of a motion.</summary>
sealed record PoseKey(float Time, float[] Values);

/// <summary>A named moment of a motion, and the spot of the body that it is about.</summary>
sealed record ClipCue(string Name, float Time, string? Spot);

/// <summary>
/// One motion, written out: the keys of every channel. A motion can be made from others by copying, moving and mirroring their keys.
/// </summary>
sealed class ClipKeys(string name, float length)
{
    const float SameMoment = 1e-3f;

    readonly Dictionary<Channel, List<PoseKey>> keys = [];
    readonly List<ClipCue> cues = [];

    public string Name => name;
    public float Length => length;
    public bool Loop { get; init; }

    public Mood Mood { get; init; }

    /// <summary>How many degrees the hands leave their place for what the body watches.</summary>
    public float Reach { get; init; }

    /// <summary>True when the game moves the body, and the motion's own way only keeps its feet on the ground.</summary>
    public bool Paced { get; init; }

    /// <summary>The lower foot never leaves the ground for more than a finger's breadth.</summary>
    public bool Grounded { get; init; }

    /// <summary>The motion that this one only repeats, and how; none when it has keys of its own.</summary>
    public (ClipKeys Source, ClipCopy How)? Copy { get; private set; }

    /// <summary>How far a loop carries the body each time round.</summary>
    public Vector2 Travel { get; init; }

    /// <summary>Where the body has got to after a number of rounds.</summary>
    public GroundPlace After(float rounds) => new(Travel.X * rounds, Travel.Y * rounds, 0);

    /// <summary>The motion that follows by itself, if any.</summary>
    public string? Next { get; init; }

    /// <summary>The seconds in which the next motion takes over.</summary>
    public float NextFade { get; init; }

    public IReadOnlyList<ClipCue> Cues => cues;

    public IReadOnlyList<PoseKey> Keys(Channel channel) => keys.TryGetValue(channel, out var list) ? list : [];

    /// <summary>Becomes the same motion as another in another place, speed or handedness.</summary>
    public void Repeat(ClipKeys source, ClipCopy how)
    {
        Paste(source, 0, source.Length, 0, how);
        Copy = (source, how);
    }

    /// <summary>Sets a key, in place of one at the same moment.</summary>
    public void Put(Channel channel, float time, float[] values)
    {
        Copy = null;
        if (!keys.TryGetValue(channel, out var list))
            keys[channel] = list = [];
        var at = list.Count == 0 || list[^1].Time < time - SameMoment ? -1 : list.FindIndex(key => key.Time > time - SameMoment);
        if (at < 0)
            list.Add(new PoseKey(time, values));
        else if (list[at].Time < time + SameMoment)
            list[at] = new PoseKey(time, values);
        else
            list.Insert(at, new PoseKey(time, values));
    }

    public void Put(ClipCue cue)
    {
        Copy = null;
        cues.Add(cue);
        cues.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Forgets a channel's keys from a moment on.</summary>
    public void Clear(Channel channel, float from)
    {
        Copy = null;
        keys.GetValueOrDefault(channel)?.RemoveAll(key => key.Time > from - SameMoment);
    }

    /// <summary>The channel's values at the last key up to this moment.</summary>
    public float[]? Held(Channel channel, float time) => Keys(channel).LastOrDefault(key => key.Time < time + SameMoment)?.Values;

    /// <summary>Copies part of another motion into this one, at a time and a place.</summary>
    public void Paste(ClipKeys other, float from, float to, float at, ClipCopy how)
    {
        foreach (var spec in ChannelSpec.All)
        {
            // Hips and feet that the other motion leaves at rest still have to come along to the new place.
            var resting = how.Place != default && spec.MovesWithPlace && other.Keys(spec.Channel).Count == 0;
            foreach (var key in resting ? [new PoseKey(from, spec.Rest)] : other.Keys(spec.Channel))
            {
                if (key.Time < from - SameMoment || key.Time > to + SameMoment)
                    continue;
                var values = how.Mirrored ? spec.Mirrored(key.Values) : key.Values;
                Put(how.Mirrored ? spec.Mirror : spec.Channel, at + (key.Time - from) / how.Speed, spec.Moved(values, how.Place));
            }
        }
        foreach (var cue in other.cues)
        {
            if (cue.Time >= from - SameMoment && cue.Time <= to + SameMoment)
                Put(cue with { Time = at + (cue.Time - from) / how.Speed, Spot = how.Mirrored ? BodySpot.Mirror(cue.Spot) : cue.Spot });
        }
    }

    /// <summary>
    /// Writes out a stride of which only one half is given: the body's first half and the left limbs' whole round. The other
    /// half is its mirror image.
    /// </summary>
    public void Unfold()
    {
        var half = length / 2;
        var written = keys.ToList();
        foreach (var (channel, list) in written)
        {
            var spec = ChannelSpec.Of(channel);
            var limb = spec.Mirror != channel;
            foreach (var key in list.ToArray())
            {
                var time = key.Time + half;
                var rounds = 0.5f;
                if (limb && time >= length - SameMoment)
                {
                    time -= length;
                    rounds--;
                }
                Put(spec.Mirror, time, spec.Moved(spec.Mirrored(key.Values), After(rounds)));
            }
        }
    }
}
