using Zorvanta.Platform.Scenes;

namespace Zorvanta.Platform.Sound;

/// <summary>
/// Plays the sounds of an object: one clip of its own, and others once on top. It falls silent when the object is switched off.
/// </summary>
public sealed class AudioSource : Component
{
    const float SwitchedOffFadeSeconds = 0.2f;
    const float RestartFadeSeconds = 0.03f;

    readonly List<Voice> onTop = [];
    Voice own;
    float volume = 1;

    /// <summary>The resource name of its clip; empty for none.</summary>
    public string Clip { get; set; } = "";

    public SoundGroup Group { get; set; } = SoundGroup.BatAndBall;

    /// <summary>Whether the clip begins again at its end. A change takes effect when the clip is next played.</summary>
    public bool Loops { get; set; }

    /// <summary>Seconds in which its own clip fades in.</summary>
    public float FadeIn { get; set; }

    /// <summary>From 0 to 1. It takes effect at once.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            Host.Audio.SetVolume(own, value);
            foreach (var voice in onTop)
                Host.Audio.SetVolume(voice, value);
        }
    }

    /// <summary>True while its own clip or one on top can be heard.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var voice in onTop)
                if (Host.Audio.IsPlaying(voice))
                    return true;
            return Host.Audio.IsPlaying(own);
        }
    }

    /// <summary>Plays its clip from the start; what it played before is cut off.</summary>
    public void Play()
    {
        Host.Audio.Stop(own, Math.Max(RestartFadeSeconds, FadeIn));
        own = Clip == "" ? default : Host.Audio.Play(Clip, Group, volume, loops: Loops, fadeIn: FadeIn);
    }

    /// <summary>Plays a clip once on top of whatever it plays.</summary>
    /// <param name="pan">-1 left, 1 right.</param>
    public void PlayOnce(string clip, float pan = 0)
    {
        onTop.RemoveAll(voice => !Host.Audio.IsPlaying(voice));
        if (clip != "")
            onTop.Add(Host.Audio.Play(clip, Group, volume, pan: pan));
    }

    public void Stop(float fadeSeconds = 0)
    {
        Host.Audio.Stop(own, fadeSeconds);
        foreach (var voice in onTop)
            Host.Audio.Stop(voice, fadeSeconds);
        own = default;
        onTop.Clear();
    }

    protected internal override void OnSwitchedOff() => Stop(SwitchedOffFadeSeconds);
}
