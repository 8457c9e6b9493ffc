using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns the texts of clips into their scores; those that others grow out of come first.</summary>
sealed class Composer(IReadOnlyDictionary<string, ClipText> texts, Predicate<string> knowsSpot)
{
    const string Same = "=";

    readonly Dictionary<string, Score?> scores = [];

    public IReadOnlyDictionary<string, Score> ComposeAll()
    {
        foreach (var text in texts.Values) Find(text);
        return scores!;
    }

    Score Find(ClipText text)
    {
        if (scores.TryGetValue(text.Name, out var score)) return score ?? throw text.Headline.Problem($"\"{text.Name}\" grows out of itself");
        scores[text.Name] = null;
        return scores[text.Name] = Compose(text);
    }

    Score Compose(ClipText text)
    {
        var score = ReadHeadline(text.Name, text.Headline.Rest(), out var symmetric);
        float? time = null;
        foreach (var written in text.Lines)
        {
            var line = written.Rest();
            if (line.AtNumber) time = line.Number("the time");
            if (time is not { } now) throw line.Problem("the first line of a clip must begin with a time");
            if (now < 0 || now > score.Length + 0.001f) throw line.Problem($"{now} s lies outside the clip, which is {score.Length} s long");
            while (line.More) ReadItem(score, now, line);
        }
        if (symmetric) score.Unfold();
        LetGo(score, Channel.LeftPalm);
        LetGo(score, Channel.RightPalm);
        return score;
    }

    // A hand that is called to a point later on is free until then.
    static void LetGo(Score score, Channel palm)
    {
        if (score.Keys(palm) is [var first, ..] && first.Time > 0.01f) score.Put(palm, 0, [.. first.Values[..3], 0]);
    }

    Score ReadHeadline(string name, ScriptLine line, out bool symmetric)
    {
        float? length = line.AtNumber ? line.Number("the length") : null, until = null;
        var (speed, start, travel, fade) = (1f, 0f, 0f, 0.15f);
        var (loop, mirrored, paced) = (false, false, false);
        symmetric = false;
        GroundPlace place = default;
        Score? source = null;
        string? then = null;
        while (line.More)
        {
            var word = line.Word("an option");
            switch (word)
            {
                case "from": source = Source(line); break;
                case "start": start = line.Number("the time to start from"); break;
                case "until": until = line.Number("the time to copy until"); break;
                case "speed": speed = Positive(line, "the speed"); break;
                case "mirrored": mirrored = true; break;
                case "at": place = Place(line); break;
                case "loop": loop = true; break;
                case "paced": paced = true; break;
                case "symmetric": symmetric = true; break;
                case "travel": travel = line.Number("the way that the loop travels"); break;
                case "then":
                    then = line.Word("the clip that follows");
                    if (!texts.ContainsKey(then)) throw line.Problem($"there is no clip \"{then}\" to follow");
                    if (line.AtNumber) fade = line.Number("the seconds of the change");
                    break;
                default: throw line.Problem($"\"{word}\" is no option of a clip");
            }
        }
        length ??= source is null ? throw line.Problem("the clip's length in seconds is missing") : ((until ?? source.Length) - start) / speed;
        if (length <= 0) throw line.Problem("a clip must be longer than nothing");
        var whole = source is not null && until is null && start == 0;
        var score = new Score(name, length.Value)
        {
            Loop = loop || whole && source!.Loop,
            Paced = paced || whole && source!.Paced,
            Travel = travel != 0 ? new Vector2(0, travel) : whole ? Turned(source!.Travel, place, mirrored) : default,
            Next = then ?? (whole ? Follower(source!, name, place, mirrored) : null),
            NextFade = then is null && whole ? source!.NextFade : fade,
        };
        var how = new Copying(place, speed, mirrored);
        if (whole && MathF.Abs(length.Value - source!.Length / speed) < 1e-4f && loop == false && travel == 0) score.Repeat(source, how);
        else if (source is not null) score.Paste(source, start, until ?? source.Length, 0, how);
        return score;
    }

    // What follows a motion follows it to its new place.
    string? Follower(Score source, string name, GroundPlace place, bool mirrored)
    {
        if (source.Next is not { } next || place == default) return source.Next;
        var original = texts.TryGetValue(next, out var text) ? Find(text) : scores[next]!;
        var follower = new Score($"{name}, then {next}", original.Length)
        {
            Loop = original.Loop,
            Paced = original.Paced,
            Travel = Turned(original.Travel, place, mirrored),
            Next = Follower(original, name, place, mirrored),
            NextFade = original.NextFade,
        };
        follower.Repeat(original, new Copying(place, 1, mirrored));
        scores[follower.Name] = follower;
        return follower.Name;
    }

    void ReadItem(Score score, float time, ScriptLine line)
    {
        var word = line.Word("a channel");
        switch (word)
        {
            case "event": ReadEvent(score, time, line); break;
            case "play": ReadPlay(score, time, line); break;
            case "clear": ReadClear(score, time, line); break;
            default:
                var spec = ChannelSpec.Named(word) ?? throw line.Problem($"\"{word}\" is no channel");
                score.Put(spec.Channel, time, ReadValues(score, time, line, spec));
                break;
        }
    }

    static float[] ReadValues(Score score, float time, ScriptLine line, ChannelSpec spec)
    {
        if (line.Skip(Same)) return score.Held(spec.Channel, time) ?? throw line.Problem($"\"{spec.Word} =\" has no key before it");
        if (spec.Channel is Channel.LeftFingers or Channel.RightFingers)
        {
            var shape = line.Word("the hand's shape");
            return HandShape.Named(shape) ?? throw line.Problem($"no hand takes the shape \"{shape}\"; there are {string.Join(", ", HandShape.Names)}");
        }
        if (!line.AtNumber) throw line.Problem($"\"{spec.Word}\" needs numbers");
        var values = new float[spec.Rest.Length];
        for (var i = 0; i < values.Length && line.AtNumber; i++) values[i] = line.Number(spec.Word);
        if (line.AtNumber) throw line.Problem($"\"{spec.Word}\" takes {values.Length} numbers at most");

        // A hand's way and its distance change apart from each other, so that a straight arm stays straight while it swings.
        if (spec.Channel is Channel.LeftHand or Channel.RightHand) values[3] = new Vector3(values).Length();
        return values;
    }

    void ReadEvent(Score score, float time, ScriptLine line)
    {
        var name = line.Word("the event's name");
        string? spot = line.Skip("at") ? line.Word("the event's spot") : null;
        if (spot is not null && !knowsSpot(spot)) throw line.Problem($"there is no spot \"{spot}\"");
        score.Put(new Cue(name, time, spot));
    }

    // Another clip's motion from here on, perhaps several rounds of it, put where this clip needs it.
    void ReadPlay(Score score, float time, ScriptLine line)
    {
        var source = Source(line);
        var (from, to, speed, times, mirrored) = (0f, source.Length, 1f, 1, false);
        GroundPlace place = default;
        while (true)
        {
            if (line.Skip("part")) (from, to) = (line.Number("the part's start"), line.Number("the part's end"));
            else if (line.Skip("speed")) speed = Positive(line, "the speed");
            else if (line.Skip("times")) times = (int)Positive(line, "the number of rounds");
            else if (line.Skip("at")) place = Place(line);
            else if (line.Skip("mirrored")) mirrored = true;
            else break;
        }
        for (var round = 0; round < times; round++)
        {
            score.Paste(source, from, to, time, new Copying(place, speed, mirrored));
            time += (to - from) / speed;
            place = place.Carry(source.After(1));
        }
    }

    static void ReadClear(Score score, float time, ScriptLine line)
    {
        do
        {
            var word = line.Word("the channel to clear");
            score.Clear((ChannelSpec.Named(word) ?? throw line.Problem($"\"{word}\" is no channel")).Channel, time);
        }
        while (line.More && !line.AtNumber);
    }

    Score Source(ScriptLine line)
    {
        var name = line.Word("the clip to copy");
        return texts.TryGetValue(name, out var text) ? Find(text) : throw line.Problem($"there is no clip \"{name}\" to copy");
    }

    static Vector2 Turned(Vector2 travel, GroundPlace place, bool mirrored)
    {
        var (x, z) = (place with { X = 0, Z = 0 }).Carry(mirrored ? -travel.X : travel.X, travel.Y);
        return new Vector2(x, z);
    }

    static float Positive(ScriptLine line, string what)
    {
        var value = line.Number(what);
        return value > 0 ? value : throw line.Problem($"{what} must be above 0");
    }

    static GroundPlace Place(ScriptLine line) => new(line.Number("x"), line.Number("z"), line.Number("the heading"));
}
