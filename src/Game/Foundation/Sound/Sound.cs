using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>One entry of the match's sound table, with the clip on its own object.</summary>
sealed class Sound : Component
{
    const float FadeOutSeconds = 0.6f;

    AudioSource? audioSource;

    public SoundManager.SoundType SoundType { get; set; }

    public string Clip
    {
        get => audioSource?.Clip ?? "";
        set
        {
            if (audioSource != null)
                audioSource.Clip = value;
        }
    }

    public float Volume
    {
        set
        {
            if (audioSource != null)
                audioSource.Volume = value;
        }
    }

    protected override void OnCreate() => audioSource = Object.Get<AudioSource>();

    /// <summary>Starts the clip from its beginning, or stops it.</summary>
    public void Play(bool play, bool loop)
    {
        if (audioSource == null)
            return;
        audioSource.Loops = loop;
        if (play)
            audioSource.Play();
        else
            audioSource.Stop(FadeOutSeconds);
    }

    /// <summary>Plays the clip once, on top of itself.</summary>
    public void PlayOneShot() => audioSource?.PlayOnce(audioSource.Clip);
}
