using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Beach;

/// <summary>The sea behind the beach's pages, under their music.</summary>
sealed class SeaSound : Component
{
    // Of the crowd's volume in a match.
    const float Share = 0.4f;

    AudioSource Sea => field ??= Object.Require<AudioSource>();

    protected override void OnStart()
    {
        Sea.Clip = SoundManager.SeaClip;
        Sea.Group = SoundGroup.Crowd;
        Sea.Loops = true;
        Sea.FadeIn = 2;
        Sea.Play();
    }

    // The settings can be opened over the page.
    protected override void OnFrame() => Sea.Volume = SoundManager.CrowdVolume(Host.Preferences) * Share;
}
