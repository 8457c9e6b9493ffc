namespace Zorvanta.Platform.Sound;

/// <summary>The machine's loudspeakers: they play files on numbered channels and know no rules of their own.</summary>
public interface ISpeakers : IDisposable
{
    /// <summary>Gets a file ready in the background, so that it sounds at once when it is wanted.</summary>
    void Prepare(string file);

    /// <summary>Plays a file from its start. The sound that the channel played before ends.</summary>
    void Start(int channel, string file, bool loops, SoundTone tone);

    void Change(int channel, SoundTone tone);

    void Stop(int channel);

    bool IsPlaying(int channel);

    /// <summary>Called every frame with the seconds of wall-clock time that passed.</summary>
    void Advance(float seconds);
}
