using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>A source of sound that lives for the whole run, with a volume and a switch of its own in the settings.</summary>
abstract class ScreenSound(SoundGroup group, string volumeKey, string switchKey) : Component
{
    protected AudioSource source { get; private set; } = null!;
    protected float myVol { get; private set; } = 1;
    protected bool IsOn => Host.Preferences.IsOn(switchKey, otherwise: true);

    protected override void OnCreate()
    {
        Object.SurvivesLoads = true;
        source = Object.Add<AudioSource>(s => s.Group = group);
        SetVolume(Host.Preferences.Get(volumeKey, 1f));
    }

    public void SetVolume(float vol)
    {
        source.Volume = myVol = vol;
        Host.Preferences.Set(volumeKey, vol);
    }
}
