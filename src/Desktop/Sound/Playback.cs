using Zorvanta.Platform.Sound;

namespace Zorvanta.Desktop.Sound;

/// <summary>A file on its way from the disk to the loudspeakers.</summary>
abstract class Playback
{
    /// <summary>Raylib plays a sound in the middle by this much too softly.</summary>
    const float SoftMiddle = 0.6875f;

    /// <summary>True as soon as the file has been read, whether it is any good or not.</summary>
    public abstract bool IsReady { get; }

    public abstract bool IsValid { get; }

    public abstract bool IsPlaying { get; }

    public abstract void Play(SoundTone tone);

    public abstract void Change(SoundTone tone);

    public abstract void Stop();

    protected static float VolumeOf(SoundTone tone) => tone.Volume / SoftMiddle;

    /// <summary>Raylib counts from 0 on the right to 1 on the left.</summary>
    protected static float PanOf(SoundTone tone) => (1 - tone.Pan) / 2;
}
