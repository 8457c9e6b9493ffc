/*
 * Plays short menu clips through the one audio source that ScreenSound.OnCreate makes. AddTo puts
 * the object into a scene under its tag, and instance finds it there, or gives null. Button and
 * popup sounds replace the source's clip, so one cuts off the other, while coins and curtain are
 * laid over whatever plays.
 */
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>Plays the sounds of the screens. It lives for the whole run under the tag "sfx".</summary>
sealed class SFXManager() : ScreenSound(SoundGroup.Buttons, VolumeKey, GameData.PREFS_SOUND_STATE)
{
    public const string Tag = "sfx";
    /// <summary>
    /// SoundManager.EffectsVolume reads this key too. ScreenSound.OnCreate stores 1 if nothing was
    /// stored, so that method's own fallback of 0.4 counts only before then.
    /// </summary>
    public const string VolumeKey = "PREFS_SFX_VOL";

    const string buttonClip = "sounds/menu/button";
    const string popupClip = "sounds/menu/popup";
    const string curtainClip = "sounds/menu/curtain";
    const string coinsClip = "sounds/menu/coins";

    public static SFXManager? instance => Host.Current.Scenes.FindTag(Tag)?.Get<SFXManager>();

    public static void AddTo(SceneDirector scene)
    {
        var sounds = scene.Add("sounds");
        sounds.Tag = Tag;
        sounds.Add<SFXManager>();
    }

    protected override void OnCreate()
    {
        // The base creates the source, which PlayButton needs as soon as a click arrives.
        base.OnCreate();
        foreach (string clip in (string[])[buttonClip, popupClip, curtainClip, coinsClip])
            Host.Audio.Prepare(clip);
        Host.Ui.Clicked += PlayButton;
    }

    protected override void OnDestroy() => Host.Ui.Clicked -= PlayButton;

    /// <summary>A new click cuts off the last one.</summary>
    public void PlayButton() => Play(buttonClip);

    public void PlayPopupSound() => Play(popupClip);

    public void PlayCoinsSound() => PlayOnce(coinsClip);

    public void PlayCurtainSound() => PlayOnce(curtainClip);

    public void StopSound() => source.Stop();

    public void ContinueSound() => source.Play();

    void Play(string clip)
    {
        if (!IsOn)
            return;
        source.Clip = clip;
        source.Loops = false;
        source.Volume = myVol;
        source.Play();
    }

    void PlayOnce(string clip)
    {
        if (!IsOn)
            return;
        source.Volume = myVol;
        source.PlayOnce(clip);
    }
}
