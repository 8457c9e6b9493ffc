using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>Plays the music of the screens. It lives for the whole run under the tag "bgm".</summary>
sealed class BGMManager() : ScreenSound(SoundGroup.Music, VolumeKey, GameData.PREFS_MUSIC_STATE)
{
    public const string Tag = "bgm";
    public const string VolumeKey = "PREFS_BGM_VOL";

    /// <summary>Seconds in which the music fades in while the crowd still cheers the winners.</summary>
    public const float OvationFadeSeconds = 14;

    const string GameIntroLoopClip = "bgm/gameloop";
    const string CheerLeadersClip = "bgm/cheer";
    const float FadeOutSeconds = 0.8f;

    public static BGMManager? instance => Host.Current.Scenes.FindTag(Tag)?.Get<BGMManager>();

    public bool isPlaying => source.IsPlaying;

    public static void AddTo(SceneDirector scene)
    {
        var music = scene.Add("music");
        music.Tag = Tag;
        music.Add<BGMManager>();
    }

    protected override void OnStart() => Host.Audio.Prepare(CheerLeadersClip);

    /// <param name="fadeIn">Seconds in which it fades in under whatever else is heard.</param>
    public void PlayGameIntroLoop(float fadeIn = 0)
    {
        if (!IsOn)
            return;
        source.Clip = GameIntroLoopClip;
        source.Loops = true;
        source.Volume = myVol;
        source.FadeIn = fadeIn;
        source.Play();
    }

    /// <summary>Plays the cheerleaders' music on top of whatever else plays.</summary>
    public void PlayCheerLeadersMusic()
    {
        if (!IsOn)
            return;
        source.Volume = myVol;
        source.PlayOnce(CheerLeadersClip);
    }

    public void StopMusic() => source.Stop(FadeOutSeconds);

    public void ContinueMusic() => source.Play();
}
