namespace Zorvanta.Platform.Sound;

/// <summary>No loudspeakers: nothing is heard, but everything takes as long as it would, and tests can ask what plays.</summary>
public sealed class SilentSpeakers : ISpeakers
{
    readonly (string? File, double SecondsLeft, SoundTone Tone)[] channels = new (string?, double, SoundTone)[Mixer.Channels];
    string lastFile = "";

    /// <summary>The name of the file that was started last, without folder and ending.</summary>
    public string LastStarted => Path.GetFileNameWithoutExtension(lastFile);

    /// <summary>The sounds that would be heard now, by the same short names.</summary>
    public IEnumerable<(string Name, SoundTone Tone)> Playing =>
        from channel in channels
        where channel.File != null
        select (Path.GetFileNameWithoutExtension(channel.File), channel.Tone);

    public void Prepare(string file) { }

    public void Start(int channel, string file, bool loops, SoundTone tone)
    {
        channels[channel] = (file, loops ? double.PositiveInfinity : OggFile.Seconds(file) / tone.Pitch, tone);
        lastFile = file;
    }

    public void Change(int channel, SoundTone tone) => channels[channel].Tone = tone;

    public void Stop(int channel) => channels[channel].File = null;

    public bool IsPlaying(int channel) => channels[channel].File != null;

    public void Advance(float seconds)
    {
        foreach (ref var channel in channels.AsSpan())
        {
            channel.SecondsLeft -= seconds;
            if (channel.SecondsLeft <= 0)
                channel.File = null;
        }
    }

    public void Dispose() { }
}
