using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The values of one channel at one second of a clip.</summary>
sealed record PoseKey(float Time, float[] Values);

/// <summary>Something that happens at one second of a clip, such as a throw, and the place on the body where it does.</summary>
sealed record ClipCue(string Name, float Time, string? Spot);

/// <summary>One motion as written: the keys of every channel.</summary>
sealed class ClipKeys(string name, float length)
{
    const float SameMomentSeconds = 1e-3f;

    readonly Dictionary<Channel, List<PoseKey>> keys = [];
    readonly List<ClipCue> cues = [];

    public string Name => name;
    public float Length => length;
    public bool Loop { get; init; }

    public Mood Mood { get; init; }

    /// <summary>How many degrees the hands may leave their place to follow what the body watches.</summary>
    public float Reach { get; init; }

    /// <summary>Whether the game moves the body. The motion's own way then only keeps the feet on the ground.</summary>
    public bool Paced { get; init; }

    /// <summary>Whether the lower foot always stays on the ground, except in leaps.</summary>
    public bool Grounded { get; init; }

    /// <summary>The motion that this one only repeats, and how; null if it has keys of its own.</summary>
    public (ClipKeys Source, ClipCopy How)? Copy { get; private set; }

    public Vector2 Travel { get; init; }

    public GroundPlace After(float rounds) => new(Travel.X * rounds, Travel.Y * rounds, 0);

    public string? Next { get; init; }

    public float NextFade { get; init; }

    public IReadOnlyList<ClipCue> Cues => cues;

    public IReadOnlyList<PoseKey> Keys(Channel channel) => keys.TryGetValue(channel, out var list) ? list : [];

    public void Repeat(ClipKeys source, ClipCopy how)
    {
        Paste(source, 0, source.Length, 0, how);
        Copy = (source, how);
    }

    public void Put(Channel channel, float time, float[] values)
    {
        Copy = null;
        if (!keys.TryGetValue(channel, out var list))
            keys[channel] = list = [];
        var comesLast = list.Count == 0 || list[^1].Time < time - SameMomentSeconds; // as it mostly does
        var place = comesLast ? -1 : list.FindIndex(key => key.Time > time - SameMomentSeconds);
        if (place < 0)
            list.Add(new PoseKey(time, values));
        else if (list[place].Time < time + SameMomentSeconds)
            list[place] = new PoseKey(time, values);
        else
            list.Insert(place, new PoseKey(time, values));
    }

    public void Put(ClipCue cue)
    {
        Copy = null;
        cues.Add(cue);
        cues.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    public void Clear(Channel channel, float from)
    {
        Copy = null;
        keys.GetValueOrDefault(channel)?.RemoveAll(key => key.Time > from - SameMomentSeconds);
    }

    public float[]? Held(Channel channel, float time) => Keys(channel).LastOrDefault(key => key.Time < time + SameMomentSeconds)?.Values;

    public void Paste(ClipKeys other, float from, float to, float at, ClipCopy how)
    {
        foreach (var spec in ChannelSpec.All)
        {
            // Hips and feet that the other motion leaves at rest have no keys, but must come along to the new place.
            var resting = how.Place != default && spec.MovesWithPlace && other.Keys(spec.Channel).Count == 0;
            foreach (var key in resting ? [new PoseKey(from, spec.Rest)] : other.Keys(spec.Channel))
            {
                if (key.Time < from - SameMomentSeconds || key.Time > to + SameMomentSeconds)
                    continue;
                var values = how.Mirrored ? spec.Mirrored(key.Values) : key.Values;
                Put(how.Mirrored ? spec.Mirror : spec.Channel, at + (key.Time - from) / how.Speed, spec.Moved(values, how.Place));
            }
        }
        foreach (var cue in other.cues)
        {
            if (cue.Time >= from - SameMomentSeconds && cue.Time <= to + SameMomentSeconds)
                Put(cue with { Time = at + (cue.Time - from) / how.Speed, Spot = how.Mirrored ? BodySpot.Mirror(cue.Spot) : cue.Spot });
        }
    }

    /// <summary>Completes a stride of which only half is written. The rest is its mirror image.</summary>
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
                if (limb && time >= length - SameMomentSeconds)
                {
                    time -= length;
                    rounds--;
                }
                Put(spec.Mirror, time, spec.Moved(spec.Mirrored(key.Values), After(rounds)));
            }
        }
    }
}
