/*
 * Mixes sounds into memory instead of playing them. Start, Change and Stop only alter what is on a
 * channel; Advance then adds up the channels for the time that passes, so a change is heard from
 * the next Advance on. Seconds and LoudestSecond are read from the samples gathered so far.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Loudspeakers that nobody hears: they write down what would sound, so that it can be measured.</summary>
sealed class SoundRecording : ISpeakers
{
    const int SamplesASecond = 24_000;

    readonly Dictionary<string, float[]> clips = [];
    readonly Playing?[] channels = new Playing?[Mixer.Channels];
    readonly List<float> samples = [];

    public double Seconds => samples.Count / (double)SamplesASecond;

    /// <summary>Where the loudest second begins.</summary>
    public double LoudestSecond
    {
        // Adds up the energy of tenths of a second and finds the ten in a row with the most. It
        // needs at least eleven such parts. A best start of 25 gives 2.5 seconds.
        get
        {
            const int step = SamplesASecond / 10;
            var energies = samples.Chunk(step).Select(static part => part.Sum(static sample => sample * sample)).ToList();
            var starts = Enumerable.Range(0, energies.Count - 10);
            return starts.MaxBy(start => energies.Skip(start).Take(10).Sum()) * step / (double)SamplesASecond;
        }
    }

    public void Prepare(string file) { }

    public void Start(int channel, string file, bool loops, SoundTone tone) =>
        channels[channel] = new Playing(ClipIn(file), loops) { Tone = tone };

    public void Change(int channel, SoundTone tone) => channels[channel]!.Tone = tone;

    public void Stop(int channel) => channels[channel] = null;

    public bool IsPlaying(int channel) => channels[channel] != null;

    public void Advance(float seconds)
    {
        int begin = samples.Count;
        CollectionsMarshal.SetCount(samples, begin + (int)(seconds * SamplesASecond));
        var passed = CollectionsMarshal.AsSpan(samples)[begin..];
        // SetCount does not clear what it adds, and the channels only add to what is there.
        passed.Clear();
        for (int channel = 0; channel < channels.Length; channel++)
            if (channels[channel]?.AddTo(passed) == false)
                channels[channel] = null;
    }

    public void Dispose() { }

    unsafe float[] ClipIn(string file)
    {
        if (clips.TryGetValue(file, out float[]? known))
            return known;
        var wave = Raylib.LoadWave(file);
        Raylib.WaveFormat(ref wave, SamplesASecond, sampleSize: 32, channels: 1);
        // Copied into an array of its own, because UnloadWave frees the memory behind the span.
        float[] clip = new Span<float>(wave.Data, (int)wave.SampleCount).ToArray();
        Raylib.UnloadWave(wave);
        return clips[file] = clip;
    }

    sealed class Playing(float[] clip, bool loops)
    {
        double position;

        public SoundTone Tone { get; set; }

        /// <summary>False when it is over.</summary>
        public bool AddTo(Span<float> sum)
        {
            foreach (ref float sample in sum)
            {
                if (position >= clip.Length && !loops)
                    return false;
                // Only a looping clip gets here past its end. The remainder keeps the fraction, so
                // a pitch such as 1.5 stays in step.
                position %= clip.Length;
                sample += clip[(int)position] * Tone.Volume;
                position += Tone.Pitch;
            }
            return true;
        }
    }
}
