/*
 * Plays sounds on a fixed set of numbered channels. Start puts a playback on a channel, a
 * MusicLoop for loops or a copy from a shared Sample otherwise, and GoOn starts it once its file
 * has been read. Advance must be called regularly, as it is what starts late files and frees
 * channels whose sound is over. Samples are shared by file name and dropped when idle, unless
 * Prepare has marked them as kept.
 */
using Raylib_cs;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Desktop.Sound;

/// <summary>The machine's loudspeakers. Files are read on worker threads, so that no frame waits for a sound.</summary>
sealed class Speakers : ISpeakers
{
    /// <summary>A sound that is read too slowly would no longer fit what is seen. Loops start whenever they can.</summary>
    const float LatestStart = 1;

    readonly Log log;
    readonly MusicFeeder feeder = new();
    readonly Dictionary<string, Sample> samples = [];
    readonly Channel[] channels = new Channel[Mixer.Channels];

    /// <summary>
    /// The default value, with no Playback, means a free channel.
    /// </summary>
    struct Channel
    {
        public string File;
        public Playback? Playback;
        public SoundTone Tone;
        public bool HasStarted;
        public float Waited;
    }

    Speakers(Log log) => this.log = log;

    /// <summary>Opens the sound device. A machine without one plays on in silence.</summary>
    public static ISpeakers Open(Log log)
    {
        // The messages must be silenced before the device is opened, which is when they would
        // appear.
        AlsaMessages.Silence();
        PulseBuffer.Widen();
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new Speakers(log);
        log.Warn("No sound device was found: Zorvanta plays in silence.");
        return new SilentSpeakers();
    }

    public void Prepare(string file) => SampleOf(file).IsKept = true;

    public void Start(int channel, string file, bool loops, SoundTone tone)
    {
        Stop(channel);
        channels[channel] = new Channel
        {
            File = file,
            Tone = tone,
            Playback = loops ? new MusicLoop(file, feeder) : SampleOf(file).Take(),
        };
        // Tried at once, so a sound already in memory starts now and not at the next Advance.
        GoOn(channel);
    }

    public void Change(int channel, SoundTone tone)
    {
        // Stored even before the start, because GoOn begins with the latest tone.
        channels[channel].Tone = tone;
        if (channels[channel].HasStarted)
            channels[channel].Playback?.Change(tone);
    }

    public void Stop(int channel)
    {
        if (channels[channel].Playback is not { } playback)
            return;
        // This must come before the check of IsIdle, since stopping is what marks the copy as
        // free.
        playback.Stop();
        string file = channels[channel].File;
        if (samples.TryGetValue(file, out var sample) && !sample.IsKept && sample.IsIdle)
        {
            samples.Remove(file);
            sample.Dispose();
        }
        channels[channel] = default;
    }

    /// <summary>
    /// Also true while the file is still being read.
    /// </summary>
    public bool IsPlaying(int channel) => channels[channel].Playback != null;

    public void Advance(float seconds)
    {
        for (int channel = 0; channel < channels.Length; channel++)
        {
            if (channels[channel].Playback == null)
                continue;
            channels[channel].Waited += seconds;
            GoOn(channel);
        }
    }

    public void Dispose()
    {
        // Channels are stopped first, so that no loop is left with the feeder. Its thread then
        // ends before the device closes, as it calls into the audio library.
        for (int channel = 0; channel < channels.Length; channel++)
            Stop(channel);
        foreach (var sample in samples.Values)
            sample.Dispose();
        feeder.Dispose();
        Raylib.CloseAudioDevice();
    }

    /// <summary>Starts what has been read by now, and frees the channel of what is over.</summary>
    void GoOn(int number)
    {
        // A reference, because Channel is a struct: HasStarted set on a copy would be lost.
        ref var channel = ref channels[number];
        var playback = channel.Playback!;
        if (channel.HasStarted)
        {
            if (!playback.IsPlaying)
                Stop(number);
        }
        else if (playback.IsReady)
        {
            if (!playback.IsValid)
                log.Warn($"The sound {channel.File} can't be played.");
            // A sound that is ready after 1.2 seconds is dropped, while a loop starts however late
            // it is.
            if (!playback.IsValid || (playback is not MusicLoop && channel.Waited > LatestStart))
            {
                Stop(number);
                return;
            }
            playback.Play(channel.Tone);
            channel.HasStarted = true;
        }
    }

    Sample SampleOf(string file)
    {
        if (!samples.TryGetValue(file, out var sample))
            samples[file] = sample = new Sample(file);
        return sample;
    }
}
