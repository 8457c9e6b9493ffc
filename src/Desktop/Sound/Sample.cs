/*
 * Loads one sound file on a worker thread and lends out playbacks of it. Take gives a free Copy or
 * makes a new one; each Copy plays through its own alias of the loaded sound, and Stop gives it
 * back for reuse. Dispose ends the sample together with its copies.
 */
using Raylib_cs;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Desktop.Sound;

/// <summary>A whole file in memory. It can sound several times at once.</summary>
sealed class Sample(string file) : IDisposable
{
    readonly Task<Raylib_cs.Sound> reading = Task.Run(() => Raylib.LoadSound(file));
    readonly List<Copy> copies = [];

    /// <summary>True for a sound that stays in memory, ready for the next time.</summary>
    public bool IsKept { get; set; }

    /// <summary>
    /// Also true when no copy was ever taken.
    /// </summary>
    public bool IsIdle => copies.TrueForAll(static copy => copy.IsFree);

    public Playback Take()
    {
        var copy = copies.Find(static copy => copy.IsFree);
        if (copy == null)
            copies.Add(copy = new Copy(this));
        copy.IsFree = false;
        return copy;
    }

    public void Dispose()
    {
        // Aliases share the audio data of the loaded sound, so they go before it.
        foreach (var copy in copies)
            copy.Unload();
        if (reading.IsCompleted)
            Raylib.UnloadSound(reading.Result);
        else
            reading.ContinueWith(static late => Raylib.UnloadSound(late.Result));
    }

    sealed class Copy(Sample sample) : Playback
    {
        /// <summary>
        /// Null until the first Play, then kept, so that a reused copy needs no new alias.
        /// </summary>
        Raylib_cs.Sound? sound;

        public bool IsFree { get; set; }

        public override bool IsReady => sample.reading.IsCompleted;

        public override bool IsValid => Raylib.IsSoundValid(sample.reading.Result);

        public override bool IsPlaying => sound is { } playing && Raylib.IsSoundPlaying(playing);

        public override void Play(SoundTone tone)
        {
            sound ??= Raylib.LoadSoundAlias(sample.reading.Result);
            Change(tone);
            Raylib.PlaySound(sound.Value);
        }

        public override void Change(SoundTone tone)
        {
            // Before the first Play there is nothing to change; Play applies the tone it is given.
            if (sound is not { } playing)
                return;
            Raylib.SetSoundVolume(playing, VolumeOf(tone));
            Raylib.SetSoundPitch(playing, tone.Pitch);
            Raylib.SetSoundPan(playing, PanOf(tone));
        }

        public override void Stop()
        {
            if (sound is { } playing)
                Raylib.StopSound(playing);
            IsFree = true;
        }

        public void Unload()
        {
            if (sound is { } unused)
                Raylib.UnloadSoundAlias(unused);
        }
    }
}
