using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>The sounds of a match, by their type. Where it begins, the music of the screens ends.</summary>
public sealed partial class SoundManager : Component
{
    public const string CrowdVolumeKey = "PREFS_CROWD_VOL";

    /// <summary>The table of every match: each place belongs to the type of the same number.</summary>
    static readonly (string Clip, SoundGroup Group)[] clips =
    [
        ("sounds/match/audience_noise", SoundGroup.Crowd),
        ("sounds/match/audience_cheer", SoundGroup.Crowd),
        ("sounds/match/bat_stroke", SoundGroup.BatAndBall),
        ("sounds/match/bat_loft", SoundGroup.BatAndBall),
        ("sounds/match/stumps_broken", SoundGroup.BatAndBall),
        ("sounds/match/ovation", SoundGroup.Crowd),
        ("sounds/match/cup", SoundGroup.Crowd),
        ("sounds/match/school_cup", SoundGroup.Crowd),
        ("sounds/match/bike", SoundGroup.Crowd),
    ];

    public IReadOnlyList<Sound> sounds { get; set; } = [];

    /// <summary>Adds the manager with its whole table to a match scene.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var manager = scene.Add("match sounds");
        var table = clips.Select((clip, type) =>
        {
            var entry = manager.AddChild(((SoundType)type).ToString());
            entry.Add<AudioSource>(s => (s.Clip, s.Group, s.FadeIn) = (clip.Clip, clip.Group, type == (int)SoundType.AudienceNoise ? 1 : 0));
            return entry.Add<Sound>(s => s.SoundType = (SoundType)type);
        });
        manager.Add<SoundManager>(m => m.sounds = [.. table]);
    }

    protected override void OnStart()
    {
        foreach (var (clip, _) in clips) Host.Audio.Prepare(clip);
        for (int place = 0; place < sounds.Count; place++) sounds[place].Volume = StoredVolume(place);
        if (BGMManager.instance is { isPlaying: true } music) music.StopMusic();
    }

    /// <summary>Does nothing when no entry has the type.</summary>
    public void PlaySound(SoundType soundType, bool play = true, bool loop = false)
    {
        foreach (var sound in sounds)
            if (sound.SoundType == soundType)
            {
                sound.Play(play, loop);
                return;
            }
    }

    float StoredVolume(int place) => place switch
    {
        0 or 1 => Host.Preferences.Get(CrowdVolumeKey, 0.5f),
        2 or 3 or 4 => Host.Preferences.Get(SFXManager.VolumeKey, 0.4f),
        _ => Host.Preferences.Get(CrowdVolumeKey, 0.4f),
    };
}
