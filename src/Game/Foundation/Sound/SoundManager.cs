using System.Numerics;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>The sounds of a match, by their type. Where it begins, the music of the screens ends.</summary>
sealed partial class SoundManager : Component
{
    public const string CrowdVolumeKey = "PREFS_CROWD_VOL";
    public const string SeaClip = "sounds/match/beach_noise";
    public const string ParkClip = "sounds/match/park_noise";

    /// <summary>What the crowd plays at until its slider is moved.</summary>
    public const float StandardCrowdVolume = 0.5f;

    const string GroanClip = "sounds/match/audience_groan";
    const string GaspClip = "sounds/match/audience_gasp";
    const string AppealClip = "sounds/match/fielders_appeal";
    const string ApplauseClip = "sounds/match/applause";
    const string TogetherClip = "sounds/match/rhythmic_clapping";
    const string FireworkClip = "sounds/match/firework";

    // With the slider at its end, more would be torn by the loudspeakers.
    const float LoudestCheer = 0.9f;

    const float ClapsSettleIn = 0.6f;
    const float ClapsEndIn = 3;
    const float TogetherShare = 0.8f;

    // How long and how loud people clap for winners whom they haven't come for, and for those who leave the field.
    const float PoliteSeconds = 5;
    const float PoliteShare = 0.5f;

    const float VictoryShare = 1.8f;
    const float VisitorsShare = 1;

    // What was recorded in a stadium is softer where only a few dozen people watch.
    const float FriendsShare = 0.45f;

    /// <summary>The table of every match: each place belongs to the type of the same number.</summary>
    static readonly (string Clip, SoundGroup Group)[] clips =
    [
        ("sounds/match/audience_noise", SoundGroup.Crowd),
        ("sounds/match/audience_cheer", SoundGroup.Cheers),
        ("sounds/match/bat_stroke", SoundGroup.BatAndBall),
        ("sounds/match/bat_loft", SoundGroup.BatAndBall),
        ("sounds/match/stumps_broken", SoundGroup.BatAndBall),
        ("sounds/match/ovation", SoundGroup.Cheers),
        ("sounds/match/cup", SoundGroup.Crowd),
        ("sounds/match/school_cup", SoundGroup.Crowd),
        ("sounds/match/bike", SoundGroup.Crowd),
    ];

    /// <summary>Where there are no stands, a few friends cheer.</summary>
    const string FriendsCheer = "sounds/match/beach_cheer";

    /// <summary>A block, a push and a drive sound different: by the speed of the ball off the bat, in units a second.</summary>
    static readonly (float Below, string Clip)[] strokes =
    [
        (60, "sounds/match/bat_defence"),
        (220, "sounds/match/bat_push"),
        (float.MaxValue, "sounds/match/bat_stroke"),
    ];

    Voice claps;

    /// <summary>The crowd has seen who wins, and has answered.</summary>
    public bool IsResultCheered { get; private set; }

    public IReadOnlyList<Sound> sounds { get; set; } = [];

    public static float CrowdVolume(PreferenceStore preferences) => preferences.Get(CrowdVolumeKey, StandardCrowdVolume);

    /// <summary>The volume of what is heard of the play. The players of the screens' sounds store it before a match begins.</summary>
    public static float EffectsVolume(PreferenceStore preferences) => preferences.Get(SFXManager.VolumeKey, 0.4f);

    /// <summary>Adds the manager with its whole table to a match scene.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var manager = scene.Add("match sounds");
        var store = manager.Host.Preferences;
        var table = clips.Select(
            (clip, type) =>
            {
                var entry = manager.AddChild(((SoundType)type).ToString());
                string name = ClipOn(store, (SoundType)type) ?? clip.Clip;
                entry.Add<AudioSource>(s => (s.Clip, s.Group, s.FadeIn) = (name, clip.Group, type == (int)SoundType.AudienceNoise ? 1 : 0));
                if (type == (int)SoundType.AudienceNoise)
                {
                    entry.Add<CrowdMurmur>();
                    entry.Add<CrowdMusic>();
                }
                return entry.Add<Sound>(s => s.SoundType = (SoundType)type);
            }
        );
        manager.Add<SoundManager>(m => m.sounds = [.. table]);
    }

    /// <summary>The sounds of a ground without stands.</summary>
    static string? ClipOn(PreferenceStore store, SoundType type) =>
        type switch
        {
            _ when ChosenGround.HasStands(store) => null,
            SoundType.AudienceNoise => ChosenGround.IsBeach(store) ? SeaClip : ParkClip,
            SoundType.AudienceCheerup => FriendsCheer,
            _ => null,
        };

    protected override void OnStart()
    {
        foreach (var sound in sounds.Take((int)SoundType.AudienceCheerup..(int)SoundType.Retired))
            Host.Audio.Prepare(sound.Clip);
        foreach (var (_, clip) in strokes)
            Host.Audio.Prepare(clip);
        foreach (string clip in (string[])[GroanClip, GaspClip, AppealClip])
            Host.Audio.Prepare(clip);
        ApplyVolumes();
        if (BGMManager.instance is { isPlaying: true } music)
            music.StopMusic();
    }

    // Whoever leaves the match leaves its people behind.
    protected override void OnSwitchedOff() => Host.Audio.Stop(claps, ClapsSettleIn);

    /// <summary>Gives every sound the volume that the settings hold for it.</summary>
    public void ApplyVolumes()
    {
        for (int place = 0; place < sounds.Count; place++)
            sounds[place].Volume = StoredVolume(place);
    }

    /// <summary>Does nothing when no entry has the type.</summary>
    public void PlaySound(SoundType soundType, bool play = true, bool loop = false)
    {
        foreach (var sound in sounds)
            if (sound.SoundType == soundType)
            {
                if (soundType == SoundType.BatsmanStroke)
                    sound.Clip = StrokeOf(Host.Physics.Ball);
                sound.Play(play, loop);
                return;
            }
    }

    /// <summary>The crowd is on its feet. As loud as the stored volume says at 1; a six is cheered louder than a four.</summary>
    public void Cheer(float share)
    {
        string clip = sounds[(int)SoundType.AudienceCheerup].Clip;
        Host.Audio.Play(clip, SoundGroup.Cheers, Math.Min(LoudestCheer, CrowdVolume(Host.Preferences) * share));
    }

    /// <summary>
    /// Most people have come for the player's team, and get up for its victory. Other winners have their own few cheers and a polite hand. Who
    /// leaves the field after that is only clapped.
    /// </summary>
    public void CheerResult(bool isVictory)
    {
        bool isKnown = IsResultCheered;
        IsResultCheered = true;
        if (!isKnown)
            Cheer(isVictory ? VictoryShare : VisitorsShare);
        if (isVictory && !isKnown)
            PlaySound(SoundType.Retired);
        else
            Applaud(PoliteSeconds, PoliteShare);
    }

    /// <summary>The crowd has seen a chance go down.</summary>
    public void Groan(float share = 1) => Host.Audio.Play(GroanClip, SoundGroup.Cheers, StandVolume(StandardCrowdVolume) * share);

    /// <summary>That was close.</summary>
    public void Gasp() => Host.Audio.Play(GaspClip, SoundGroup.Cheers, StandVolume(StandardCrowdVolume));

    /// <summary>The fielders ask the umpire, all at once.</summary>
    public void Appeal() => Host.Audio.Play(AppealClip, SoundGroup.BatAndBall, EffectsVolume(Host.Preferences));

    /// <summary>The crowd claps for what it has seen.</summary>
    public void Applaud(float seconds, float share = 1)
    {
        Host.Audio.Stop(claps, ClapsSettleIn);
        float volume = StandVolume(StandardCrowdVolume) * share;
        var begun = claps = Host.Audio.Play(ApplauseClip, SoundGroup.Cheers, volume, loops: true, fadeIn: ClapsSettleIn);
        After(seconds, () => Host.Audio.Stop(begun, ClapsEndIn));
    }

    /// <summary>The whole stand claps in time, until it is stopped.</summary>
    public Voice ClapInTime() =>
        Host.Audio.Play(
            TogetherClip,
            SoundGroup.ClappingInTime,
            StandVolume(StandardCrowdVolume) * TogetherShare,
            loops: true,
            fadeIn: ClapsSettleIn
        );

    /// <summary>A firework bursts there.</summary>
    public void Bang(Vector3 place) => Host.Audio.Play(FireworkClip, SoundGroup.Crowd, StoredVolume((int)SoundType.CupCeleb), place: place);

    /// <summary>The ball has just left the bat.</summary>
    static string StrokeOf(BallBody? ball)
    {
        float speed = ball?.Velocity.Length() ?? float.MaxValue;
        foreach (var (below, clip) in strokes)
            if (speed < below)
                return clip;
        return strokes[^1].Clip;
    }

    float StoredVolume(int place) =>
        place switch
        {
            0 or 1 => CrowdVolume(Host.Preferences),
            2 or 3 or 4 => EffectsVolume(Host.Preferences),
            _ => StandVolume(unset: 0.4f),
        };

    float StandVolume(float unset) =>
        Host.Preferences.Get(CrowdVolumeKey, unset) * (ChosenGround.HasStands(Host.Preferences) ? 1 : FriendsShare);
}
