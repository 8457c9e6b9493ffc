using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform.Sound;

/// <summary>
/// Plays sounds and music by name and keeps them in balance: groups, fades, small variations, and a crowd that steps back
/// while somebody speaks. Its times are wall-clock times.
/// </summary>
public sealed class Mixer
{
    public const int Channels = 32;

    const float CutOffSeconds = 0.08f;
    const float HushSeconds = 0.4f;
    const float HushDecibels = -14;
    const float LoudestVolume = 2;
    const float PitchSpread = 0.03f;
    const float DecibelSpread = 1.5f;

    readonly AssetFolder assets;
    readonly Log log;
    readonly ISpeakers speakers;
    readonly Random dice;

    readonly Dictionary<string, SoundTakes> takes = new(StringComparer.OrdinalIgnoreCase);
    readonly PlayingSound[] tracks = [.. Enumerable.Range(0, Channels).Select(channel => new PlayingSound(channel))];
    long started;
    Voice lastSentence;

    // 0 while play goes on, 1 when the ground is fully hushed.
    float hush;

    /// <param name="dice">A random stream of its own, because what is heard must not change what happens or what is seen.</param>
    public Mixer(AssetFolder assets, View view, Log log, ISpeakers speakers, Random dice)
    {
        this.assets = assets;
        View = view;
        this.log = log;
        this.speakers = speakers;
        this.dice = dice;
    }

    /// <summary>The view of the scene that plays: its camera is the listener.</summary>
    internal View View { get; set; }

    /// <summary>While play is paused, the ground is heard as if from behind a door.</summary>
    public bool IsHushed { get; set; }

    /// <summary>Gets a sound with all its takes ready in the background.</summary>
    public void Prepare(string name)
    {
        foreach (string file in TakesOf(name).Files)
            speakers.Prepare(file);
    }

    /// <summary>Plays one of the takes of a sound. A missing sound plays nothing.</summary>
    /// <param name="pan">-1 left, 1 right.</param>
    /// <param name="place">Where in the world it sounds; the camera hears it.</param>
    public Voice Play(
        string name,
        SoundGroup group,
        float volume = 1,
        float pitch = 1,
        float pan = 0,
        Vector3? place = null,
        bool loops = false,
        float fadeIn = 0
    )
    {
        var recorded = TakesOf(name);
        if (recorded.Files.Count == 0)
            return default;
        var rules = GroupRules.Of(group);
        if (rules.IsAlone)
            StopGroup(group, CutOffSeconds);

        bool varies = rules.Varies && !loops;
        var track = FreeTrack();
        track.Number = ++started;
        track.Group = group;
        track.Volume = volume;
        track.Pitch = pitch;
        track.Pan = pan;
        track.Place = place;
        track.Loops = loops;
        track.Louder = varies ? Gain(DecibelSpread * Spread()) : 1;
        track.Higher = varies ? 1 + PitchSpread * Spread() : 1;
        track.File = rules.TakesTurns ? recorded.NextInTurn(dice) : recorded.Next(dice);
        track.Age = 0;
        track.FadeIn(fadeIn);
        track.BeginUnder(isSpeech: MustStepBack(track, IsSpeaking));
        track.Tone = ToneOf(track);
        speakers.Start(track.Channel, track.File, loops, track.Tone);
        var voice = new Voice(track.Channel, started);
        if (group == SoundGroup.Commentary)
            lastSentence = voice;
        return voice;
    }

    public bool IsPlaying(Voice voice) => Find(voice) != null;

    /// <summary>Seconds until a sound that plays once is over; 0 when it is.</summary>
    public double SecondsLeft(Voice voice) => Find(voice) is { } track ? OggFile.Seconds(track.File) / track.Tone.Pitch - track.Age : 0;

    public void Stop(Voice voice, float fadeSeconds = 0)
    {
        if (Find(voice) is { } track)
            Stop(track, fadeSeconds);
    }

    public void StopGroup(SoundGroup group, float fadeSeconds = 0)
    {
        foreach (var track in tracks)
            if (track.IsPlaying && track.Group == group)
                Stop(track, fadeSeconds);
    }

    public void SetVolume(Voice voice, float volume)
    {
        if (Find(voice) is { } track)
            track.Volume = volume;
    }

    internal void Advance(float seconds)
    {
        speakers.Advance(seconds);
        foreach (var track in tracks)
        {
            if (!track.IsPlaying)
                continue;
            track.Age += seconds;
            if (track.Fade(seconds))
                speakers.Stop(track.Channel);
            if (!speakers.IsPlaying(track.Channel))
                track.Number = 0;
        }
        hush = Math.Clamp(hush + (IsHushed ? seconds : -seconds) / HushSeconds, 0, 1);
        bool isSpeaking = IsSpeaking;
        foreach (var track in tracks)
        {
            if (!track.IsPlaying)
                continue;
            track.StepBack(MustStepBack(track, isSpeaking), seconds);
            var tone = ToneOf(track);
            if (tone != track.Tone)
                speakers.Change(track.Channel, track.Tone = tone);
        }
    }

    // The crowd comes back during his last word, so that it is as loud as before when the sentence ends.
    bool IsSpeaking => SecondsLeft(lastSentence) > PlayingSound.ComeBackSeconds;

    static bool MustStepBack(PlayingSound track, bool isSpeaking) =>
        isSpeaking && track.Age >= GroupRules.Of(track.Group).SecondsBeforeSpeech;

    SoundTakes TakesOf(string name)
    {
        if (takes.TryGetValue(name, out var known))
            return known;
        var found = takes[name] = new SoundTakes(assets, name);
        if (found.Files.Count == 0)
            log.Warn($"The sound \"{name}\" is missing.");
        return found;
    }

    PlayingSound? Find(Voice voice) => voice.Number > 0 && tracks[voice.Channel].Number == voice.Number ? tracks[voice.Channel] : null;

    /// <summary>When all are taken, the oldest sound that would end by itself makes room.</summary>
    PlayingSound FreeTrack()
    {
        var oldest = tracks[0];
        foreach (var track in tracks)
        {
            if (!track.IsPlaying)
                return track;
            if (Order(track) < Order(oldest))
                oldest = track;
        }
        return oldest;

        // The sounds are numbered, so the oldest has the lowest number.
        static long Order(PlayingSound track) => track.Loops ? long.MaxValue : track.Number;
    }

    void Stop(PlayingSound track, float fadeSeconds)
    {
        if (fadeSeconds > 0)
        {
            track.FadeOut(fadeSeconds);
            return;
        }
        speakers.Stop(track.Channel);
        track.Number = 0;
    }

    SoundTone ToneOf(PlayingSound track)
    {
        var rules = GroupRules.Of(track.Group);
        float decibels = rules.DecibelsUnderSpeech * track.SteppedBack + (rules.IsOnTheGround ? HushDecibels * hush : 0);
        float volume = track.Volume * track.Louder * track.Faded * rules.Gain * Gain(decibels);
        float pan = track.Pan;
        if (track.Place is { } place)
        {
            // The ground sounds as if microphones stood round the field: a far sound is softer, but never silent, and never in one ear
            // alone. Even for a distant camera, no sound is farther from a microphone than this.
            const float farthestInUnits = 400;
            var away = place - View.Camera.Position;
            float distance = away.Length();
            volume /= 1 + MathF.Min(distance, farthestInUnits) / 1000;
            pan = distance > 0 ? 0.6f * Vector3.Dot(away / distance, View.Camera.Right) : 0;
        }
        return new SoundTone(Math.Clamp(volume, 0, LoudestVolume), track.Pitch * track.Higher, pan);
    }

    float Spread() => dice.NextSingle() * 2 - 1;

    static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
}
