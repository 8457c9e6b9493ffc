using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Beach;

/// <summary>The sea behind the beach's pages, under their music.</summary>
sealed class SeaSound : Component
{
    // Of the crowd's volume in a match.
    const float Share = 0.6f;

    protected override void OnStart()
    {
        var sea = Object.Require<AudioSource>();
        (sea.Clip, sea.Group, sea.Loops, sea.FadeIn) = (SoundManager.SeaClip, SoundGroup.Crowd, true, 2);
        sea.Volume = Host.Preferences.Get(SoundManager.CrowdVolumeKey, 0.5f) * Share;
        sea.Play();
    }
}
