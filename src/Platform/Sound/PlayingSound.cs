using System.Numerics;

namespace Zorvanta.Platform.Sound;

/// <summary>The sound on one channel, as the mixer knows it.</summary>
sealed class PlayingSound(int channel)
{
    /// <summary>Seconds in which a sound gets back to full loudness at the end of a sentence.</summary>
    public const float ComeBackSeconds = 0.5f;

    const float StepBackSeconds = 0.15f;

    float fadeASecond;

    public int Channel => channel;

    /// <summary>Counts all sounds that were ever started; 0 when the channel is free.</summary>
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

    /// <summary>Small random factors of volume and pitch, which differ each time.</summary>
    public float Louder { get; set; }
    public float Higher { get; set; }

    /// <summary>0 when it is silent, 1 when it has faded in.</summary>
    public float Faded { get; private set; }

    /// <summary>0 at full loudness, 1 when it is as soft as the commentator's voice makes it.</summary>
    public float SteppedBack { get; private set; }

    /// <summary>The tone that the speakers play now.</summary>
    public SoundTone Tone { get; set; }

    public bool IsPlaying => Number > 0;

    public void FadeIn(float seconds) => (Faded, fadeASecond) = seconds > 0 ? (0, 1 / seconds) : (1, 0);

    public void FadeOut(float seconds) => fadeASecond = -1 / seconds;

    public void BeginUnder(bool isSpeech) => SteppedBack = isSpeech ? 1 : 0;

    /// <summary>Goes on stepping back, or coming back.</summary>
    public void StepBack(bool isWanted, float seconds) =>
        SteppedBack = Math.Clamp(SteppedBack + (isWanted ? seconds / StepBackSeconds : -seconds / ComeBackSeconds), 0, 1);

    /// <summary>Goes on fading; true when the sound has faded away.</summary>
    public bool Fade(float seconds)
    {
        Faded = Math.Clamp(Faded + fadeASecond * seconds, 0, 1);
        return fadeASecond < 0 && Faded == 0;
    }
}
