/*
 * Builds the keys of each clip from its text, finishing a clip before another takes keys from it.
 * ComposeAll asks Find for each text; Find composes it once, keeps the result in motions and marks
 * it as under way meanwhile. Compose lets Begin make a blank motion or a copy, adds the script's
 * lines in order, and only then unfolds the motion and frees the hands. Copies, played clips and
 * moved followers lead back to Find, so a clip may stand before its source. Mistakes in the script
 * are thrown as problems of the line.
 */
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Turns the texts of clips into keys. A clip is composed before those that copy it.</summary>
sealed class Composer(IReadOnlyDictionary<string, ClipText> texts, Predicate<string> knowsSpot)
{
    const string AsBefore = "=";

    /// <summary>
    /// Null marks a clip that is still being composed. Moved followers are kept here too, under
    /// names of their own.
    /// </summary>
    readonly Dictionary<string, ClipKeys?> motions = [];

    public IReadOnlyDictionary<string, ClipKeys> ComposeAll()
    {
        foreach (var text in texts.Values)
            Find(text);
        return motions!;
    }

    ClipKeys Find(ClipText text)
    {
        if (motions.TryGetValue(text.Name, out var motion))
            return motion ?? throw text.FirstLine.Problem($"\"{text.Name}\" grows out of itself");
        // Must be set before composing: if A copies B and B plays A, the second search for A finds
        // this null and throws instead of running on without end.
        motions[text.Name] = null;
        return motions[text.Name] = Compose(text);
    }

    ClipKeys Compose(ClipText text)
    {
        var headline = new ClipHeader(text.FirstLine.Rest());
        var motion = Begin(text.Name, headline);
        // Kept from line to line, so a line without a time adds to the moment of the one before.
        float? time = null;
        foreach (var written in text.Lines)
        {
            var line = written.Rest();
            if (line.AtNumber)
                time = line.Number("the time");
            if (time is not { } now)
                throw line.Problem("the first line of a clip must begin with a time");
            // The small margin lets a rounded end time through, such as 0.334 in a clip of a third
            // of a second.
            if (now < 0 || now > motion.Length + 0.001f)
                throw line.Problem($"{now} s lies outside the clip, which is {motion.Length} s long");
            while (line.More)
                ReadItem(motion, now, line);
        }
        // Follows the last line, so that the script's keys are all there, and comes before LetGo,
        // which looks for the first key of a finished channel.
        if (headline.Symmetric)
            motion.Unfold();
        LetGo(motion, Channel.LeftPalm, static key => [.. key[..3], 0]);
        LetGo(motion, Channel.RightPalm, static key => [.. key[..3], 0]);
        LetGo(motion, Channel.LeftTouch, static key => new float[key.Length]);
        LetGo(motion, Channel.RightTouch, static key => new float[key.Length]);
        return motion;
    }

    ClipKeys Begin(string name, ClipHeader headline)
    {
        // Only the name is looked up and nothing is composed, so two clips may name each other as
        // the next.
        if (headline.Next is { } next && !texts.ContainsKey(next))
            throw headline.Line.Problem($"there is no clip \"{next}\" to follow");
        if (headline.Source is null)
            return Blank(name, headline);
        var source = Source(headline.Source, headline.Line);
        var end = headline.Until ?? source.Length;
        if (headline.Length is null && end <= headline.Start)
            throw headline.Line.Problem("there is nothing left to copy");
        // A whole copy also inherits travel, reach, looping and the follower; of these settings a
        // part takes over just the mood.
        return headline.Start == 0 && headline.Until is null ? CopyWhole(name, headline, source) : CopyPart(name, headline, source, end);
    }

    static ClipKeys Blank(string name, ClipHeader headline) =>
        new(name, headline.Length!.Value)
        {
            Loop = headline.Loop,
            Mood = headline.Mood ?? Mood.Calm,
            Reach = headline.Reach ?? 0,
            Paced = headline.Paced,
            Grounded = headline.Grounded,
            Travel = new Vector2(0, headline.Travel),
            Next = headline.Next,
            NextFade = headline.NextFade,
        };

    ClipKeys CopyWhole(string name, ClipHeader headline, ClipKeys source)
    {
        var how = headline.How;
        // A source of 2 s at speed 2 gives 1 s. The headline can switch looping, Paced and
        // Grounded on but not off, because each is joined with the source's by "or".
        var motion = new ClipKeys(name, headline.Length ?? source.Length / how.Speed)
        {
            Loop = headline.Loop || source.Loop,
            Mood = headline.Mood ?? source.Mood,
            Reach = headline.Reach ?? source.Reach,
            Paced = headline.Paced || source.Paced,
            Grounded = headline.Grounded || source.Grounded,
            Travel = how.Carry(source.Travel),
            Next = headline.Next ?? Follower(source, name, how),
            NextFade = headline.Next is null ? source.NextFade : headline.NextFade,
        };
        // The source is repeated only if the headline sets no length and looping stays the same;
        // otherwise its keys are pasted from the start.
        if (headline.Length is null && motion.Loop == source.Loop)
            motion.Repeat(source, how);
        else
            motion.Paste(source, 0, source.Length, 0, how);
        return motion;
    }

    static ClipKeys CopyPart(string name, ClipHeader headline, ClipKeys source, float end)
    {
        var how = headline.How;
        // A cut from 0.5 to 1.5 s at speed 2 lasts 0.5 s, unless the headline gives a length.
        var motion = new ClipKeys(name, headline.Length ?? (end - headline.Start) / how.Speed)
        {
            Mood = headline.Mood ?? source.Mood,
            Reach = headline.Reach ?? 0,
            Loop = headline.Loop,
            Paced = headline.Paced,
            Grounded = headline.Grounded,
            Next = headline.Next,
            NextFade = headline.NextFade,
        };
        motion.Paste(source, headline.Start, end, 0, how);
        return motion;
    }

    // When a motion is put elsewhere, so is the one that follows it.
    string? Follower(ClipKeys source, string name, ClipCopy how)
    {
        // A copy that isn't moved keeps the source's follower, even if it is mirrored or runs at
        // another speed.
        if (source.Next is not { } next || how.Place == default)
            return source.Next;
        // The next clip may itself be a moved follower, which has no text and is found in motions.
        var original = texts.TryGetValue(next, out var text) ? Find(text) : motions[next]!;
        // The follower runs at its own speed, which is why its length is taken over undivided.
        how = how with { Speed = 1 };
        var follower = new ClipKeys($"{name}, then {next}", original.Length)
        {
            Loop = original.Loop,
            Mood = original.Mood,
            Reach = original.Reach,
            Paced = original.Paced,
            Grounded = original.Grounded,
            Travel = how.Carry(original.Travel),
            Next = Follower(original, name, how),
            NextFade = original.NextFade,
        };
        follower.Repeat(original, how);
        motions[follower.Name] = follower;
        return follower.Name;
    }

    // A hand that the script moves to a place later on is free until shortly before.
    static void LetGo(ClipKeys motion, Channel channel, Func<float[], float[]> free)
    {
        const float ReachSeconds = 0.5f;
        // A first key at 2 s gets a free one at 1.5 s, and one at 0.3 s gets it at 0. A hand that
        // is set from the start is left alone.
        if (motion.Keys(channel) is [var first, ..] && first.Time > 0.01f)
            motion.Put(channel, MathF.Max(0, first.Time - ReachSeconds), free(first.Values));
    }

    void ReadItem(ClipKeys motion, float time, ScriptLine line)
    {
        var word = line.Word("a channel");
        switch (word)
        {
            case "event":
                ReadEvent(motion, time, line);
                break;
            case "play":
                ReadPlay(motion, time, line);
                break;
            case "clear":
                ReadClear(motion, time, line);
                break;
            default:
                var spec = ChannelSpec.Named(word) ?? throw line.Problem($"\"{word}\" is no channel");
                motion.Put(spec.Channel, time, ReadValues(motion, time, line, spec));
                break;
        }
    }

    static float[] ReadValues(ClipKeys motion, float time, ScriptLine line, ChannelSpec spec)
    {
        if (line.Skip(AsBefore))
            return motion.Held(spec.Channel, time) ?? throw line.Problem($"\"{spec.Word} =\" has no key before it");
        if (spec.Channel is Channel.LeftFingers or Channel.RightFingers)
        {
            var shape = line.Word("the hand's shape");
            return HandShape.Named(shape)
                ?? throw line.Problem($"no hand takes the shape \"{shape}\"; there are {string.Join(", ", HandShape.Names)}");
        }
        if (spec.Channel is Channel.LeftTouch or Channel.RightTouch)
            return ReadTouch(line);
        if (!line.AtNumber)
            throw line.Problem($"\"{spec.Word}\" needs numbers");
        // Numbers left out stay 0 and don't fall back to the rest value. A hand's fourth value is
        // then overwritten with the length of the first three: 3 4 0 becomes 3, 4, 0, 5.
        var values = new float[spec.Rest.Length];
        for (var i = 0; i < values.Length && line.AtNumber; i++)
            values[i] = line.Number(spec.Word);
        if (line.AtNumber)
            throw line.Problem($"\"{spec.Word}\" takes {values.Length} numbers at most");

        // The direction and the distance of a hand change independently, so that a straight arm stays straight while it swings.
        if (spec.Channel is Channel.LeftHand or Channel.RightHand)
            values[3] = new Vector3(values).Length();
        return values;
    }

    // Every touch spot has its own share, so that a hand can glide from one to the next.
    static float[] ReadTouch(ScriptLine line)
    {
        var shares = new float[TouchSpot.All.Length];
        var name = line.Word("what the hand touches");
        if (name == TouchSpot.Nothing)
            return shares;
        var place = TouchSpot.Find(name);
        if (place < 0)
            throw line.Problem($"no hand can touch \"{name}\"; there are {TouchSpot.Names}");
        shares[place] = 1;
        return shares;
    }

    void ReadEvent(ClipKeys motion, float time, ScriptLine line)
    {
        var name = line.Word("the event's name");
        string? spot = line.Skip("at") ? line.Word("the event's spot") : null;
        if (spot is not null && !knowsSpot(spot))
            throw line.Problem($"there is no spot \"{spot}\"");
        motion.Put(new ClipCue(name, time, spot));
    }

    void ReadPlay(ClipKeys motion, float time, ScriptLine line)
    {
        var source = Source(line.Word("the clip to play"), line);
        var (from, to, speed, times, mirrored) = (0f, source.Length, 1f, 1, false);
        GroundPlace place = default;
        // Options come in any order, and the last of a kind counts. The first other word ends them
        // and is left for ReadItem.
        while (true)
        {
            if (line.Skip("cut"))
                (from, to) = (line.Number("the start of the cut"), line.Number("the end of the cut"));
            else if (line.Skip("speed"))
                speed = line.Positive("the speed");
            else if (line.Skip("times"))
                times = (int)line.Positive("the number of rounds");
            else if (line.Skip("at"))
                place = line.Place();
            else if (line.Skip("mirrored"))
                mirrored = true;
            else
                break;
        }
        // Rounds of a 1 s cut at speed 2, played at 3 s, start at 3, 3.5 and 4 s. The number of
        // rounds loses its fraction, so 0.5 plays nothing.
        for (var round = 0; round < times; round++)
        {
            motion.Paste(source, from, to, time, new ClipCopy(place, speed, mirrored));
            time += (to - from) / speed;
            place = place.Carry(source.After(1));
        }
    }

    static void ReadClear(ClipKeys motion, float time, ScriptLine line)
    {
        do
        {
            var word = line.Word("the channel to clear");
            motion.Clear((ChannelSpec.Named(word) ?? throw line.Problem($"\"{word}\" is no channel")).Channel, time);
        } while (line.More && !line.AtNumber);
    }

    /// <summary>
    /// Composes the clip first if need be, so callers get its final length and keys. Only clips
    /// with a text can be named here, not moved followers.
    /// </summary>
    ClipKeys Source(string name, ScriptLine line) =>
        texts.TryGetValue(name, out var text) ? Find(text) : throw line.Problem($"there is no clip \"{name}\" to copy");
}
