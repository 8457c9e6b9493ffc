using System.Numerics;

namespace Zorvanta.Platform.Sound;

/// <summary>The sound on one channel, as the mixer knows it.</summary>
sealed class PlayingSound(int channel)
{
    float fadeASecond;

    public int Channel => channel;

    /// <summary>Which of all sounds it is; 0 when the channel is free.</summary>
    public long Number { get; set; }

    public string File { get; set; } = "";

    /// <summary>Seconds since it began.</summary>
    public double Age { get; set; }

    public SoundGroup Group { get; set; }
    public float Volume { get; set; }
    public float Pitch { get; set; }
    public float Pan { get; set; }
    public Vector3? Place { get; set; }
    public bool Loops { get; set; }

    /// <summary>The small differences of this one time.</summary>
    public float Louder { get; set; }
    public float Higher { get; set; }

    /// <summary>0 silent, 1 fully there.</summary>
    public float Faded { get; private set; }

    /// <summary>The tone that the speakers were told last.</summary>
    public SoundTone Tone { get; set; }

    public bool IsPlaying => Number > 0;

    public void FadeIn(float seconds) => (Faded, fadeASecond) = seconds > 0 ? (0, 1 / seconds) : (1, 0);

    public void FadeOut(float seconds) => fadeASecond = -1 / seconds;

    /// <summary>Goes on fading; true when the sound has faded away.</summary>
    public bool Fade(float seconds)
    {
        Faded = Math.Clamp(Faded + fadeASecond * seconds, 0, 1);
        return fadeASecond < 0 && Faded == 0;
    }
}
