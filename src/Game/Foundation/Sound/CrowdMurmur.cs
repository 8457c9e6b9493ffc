using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>The crowd's talk, which gets louder when something may happen.</summary>
sealed class CrowdMurmur : Component
{
    const string EagerStands = "sounds/match/audience_eager";
    const string EagerFriends = "sounds/match/park_eager";
    const float RisingSeconds = 0.5f;
    const float CalmingSeconds = 2.5f;
    const float MostLoudness = 1.5f;
    const float LeastAudibleSwell = 0.1f;

    AudioSource eager = null!;
    bool isSea;

    /// <summary>How much the crowd expects, from 0 to 1 for a ball that may clear the rope.</summary>
    public float Tension { get; set; }

    /// <summary>How far the talk has risen, from 0 to 1. It follows the tension with a delay.</summary>
    public float Swell { get; private set; }

    AudioSource Talk => field ??= Object.Require<AudioSource>();

    protected override void OnCreate()
    {
        isSea = ChosenGround.IsBeach(Host.Preferences);
        string clip = ChosenGround.HasStands(Host.Preferences) ? EagerStands : EagerFriends;
        eager = Object.AddChild("eager voices").Add<AudioSource>(s => (s.Clip, s.Group, s.Loops) = (clip, SoundGroup.Crowd, true));
    }

    protected override void OnFrame()
    {
        float seconds = Time.WallDelta;
        Swell += (Tension - Swell) * Math.Min(1, seconds / (Tension > Swell ? RisingSeconds : CalmingSeconds));
        float volume = SoundManager.CrowdVolume(Host.Preferences);
        Talk.Volume = isSea ? volume : volume * (1 + (MostLoudness - 1) * Swell); // the sea doesn't care for cricket
        eager.Volume = volume * Swell * Swell;
        bool isEager = Talk.IsPlaying && Swell > LeastAudibleSwell;
        if (isEager && !eager.IsPlaying)
            eager.Play();
        else if (!isEager)
            eager.Stop();
    }
}
