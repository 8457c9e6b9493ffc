using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Beach;

sealed class SeaSound : Component
{
    // Measured by the crowd's volume in a match.
    const float VolumeShare = 0.4f;

    AudioSource Sea => field ??= Object.Require<AudioSource>();

    protected override void OnStart()
    {
        Sea.Clip = SoundManager.SeaClip;
        Sea.Group = SoundGroup.Crowd;
        Sea.Loops = true;
        Sea.FadeIn = 2;
        Sea.Play();
    }

    // In every frame, because the settings can be opened over the page.
    protected override void OnFrame() => Sea.Volume = SoundManager.CrowdVolume(Host.Preferences) * VolumeShare;
}
