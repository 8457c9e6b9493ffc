using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>
/// The crowd's talk. It swells when something may happen: the murmur rises, and eager voices mix with it. It takes its time to calm down.
/// </summary>
sealed class CrowdMurmur : Component
{
    const string EagerStands = "sounds/match/audience_eager";
    const string EagerFriends = "sounds/match/park_eager";
    const float RisesIn = 0.5f;
    const float CalmsIn = 2.5f;
    const float LouderAtMost = 1.5f;
    const float LeastHeard = 0.1f;

    AudioSource eager = null!;
    bool isSea;

    /// <summary>The crowd's expectation, from 0 to 1 for a ball that may clear the rope.</summary>
    public float Tension { get; set; }

    /// <summary>How far its voice has followed.</summary>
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
        Swell += (Tension - Swell) * Math.Min(1, seconds / (Tension > Swell ? RisesIn : CalmsIn));
        float volume = SoundManager.CrowdVolume(Host.Preferences);
        Talk.Volume = isSea ? volume : volume * (1 + (LouderAtMost - 1) * Swell); // The sea doesn't care for cricket.
        eager.Volume = volume * Swell * Swell;
        bool isEager = Talk.IsPlaying && Swell > LeastHeard;
        if (isEager && !eager.IsPlaying)
            eager.Play();
        else if (!isEager)
            eager.Stop();
    }
}
