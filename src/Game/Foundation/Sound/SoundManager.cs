using System.Numerics;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>The sounds of a match, by their type. When it starts, the music of the screens ends.</summary>
sealed partial class SoundManager : Component
{
    public const string CrowdVolumeKey = "PREFS_CROWD_VOL";
    public const string SeaClip = "sounds/match/beach_noise";
    public const string ParkClip = "sounds/match/park_noise";

    /// <summary>The volume of the crowd until its slider is moved.</summary>
    public const float DefaultCrowdVolume = 0.5f;

    const string GroanClip = "sounds/match/audience_groan";
    const string GaspClip = "sounds/match/audience_gasp";
    const string AppealClip = "sounds/match/fielders_appeal";
    const string ApplauseClip = "sounds/match/applause";
    const string ClappingInTimeClip = "sounds/match/rhythmic_clapping";
    const string FireworkClip = "sounds/match/firework";

    // With the slider at its end, a louder cheer would be distorted.
    const float LoudestCheer = 0.9f;

    const float ClapsFadeInSeconds = 0.6f;
    const float ClapsFadeOutSeconds = 3;

    // Every share is one of the stored volume.
    const float ClappingInTimeShare = 0.8f;

    // For winners whom most people haven't come to see, and for teams that leave the field.
    const float PoliteSeconds = 5;
    const float PoliteShare = 0.5f;

    const float FarewellSeconds = 10;
    const float FarewellShare = 0.6f;

    const float VictoryShare = 1.8f;
    const float VisitorsShare = 1;

    // Sounds that were recorded in a stadium are softer where only a few dozen people watch.
    const float FriendsShare = 0.45f;

    /// <summary>The sound table of every match, in the order of <see cref="SoundType"/>.</summary>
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

    /// <summary>A few friends cheer where there are no stands.</summary>
    const string FriendsCheer = "sounds/match/beach_cheer";

    /// <summary>The sound of a stroke by the speed of the ball off the bat, in units a second.</summary>
    static readonly (float Below, string Clip)[] strokes =
    [
        (60, "sounds/match/bat_defence"),
        (220, "sounds/match/bat_push"),
        (float.MaxValue, "sounds/match/bat_stroke"),
    ];

    Voice claps;

    /// <summary>Whether the crowd has already reacted to the result.</summary>
    public bool IsResultCheered { get; private set; }

    public IReadOnlyList<Sound> sounds { get; set; } = [];

    public static float CrowdVolume(PreferenceStore preferences) => preferences.Get(CrowdVolumeKey, DefaultCrowdVolume);

    /// <summary>The volume of everything that is heard of the play.</summary>
    public static float EffectsVolume(PreferenceStore preferences) => preferences.Get(SFXManager.VolumeKey, 0.4f);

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

    // The applause isn't part of this object, and would go on after the match has been left.
    protected override void OnSwitchedOff() => Host.Audio.Stop(claps, ClapsFadeInSeconds);

    public void ApplyVolumes()
    {
        foreach (var sound in sounds)
            sound.Volume = StoredVolume(sound.SoundType);
    }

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

    /// <summary>A share of 1 is as loud as the stored volume says. A six is cheered louder than a four.</summary>
    public void Cheer(float share)
    {
        string clip = sounds[(int)SoundType.AudienceCheerup].Clip;
        Host.Audio.Play(clip, SoundGroup.Cheers, Math.Min(LoudestCheer, CrowdVolume(Host.Preferences) * share));
    }

    /// <summary>
    /// The match is won. Most people have come for the player's team, and they rise for its victory. Other winners get a few cheers and
    /// polite applause.
    /// </summary>
    public void CheerResult(bool isVictory)
    {
        IsResultCheered = true;
        Cheer(isVictory ? VictoryShare : VisitorsShare);
        if (isVictory)
            PlaySound(SoundType.Retired);
        else
            Applaud(PoliteSeconds, PoliteShare);
    }

    /// <summary>The teams leave the field. After a simulated end, the crowd reacts to the result only now.</summary>
    public void ClapPlayersOff(bool isVictory)
    {
        if (!IsResultCheered)
            CheerResult(isVictory);
        else if (isVictory)
        {
            Cheer(FarewellShare);
            Applaud(FarewellSeconds);
        }
        else
            Applaud(PoliteSeconds, PoliteShare);
    }

    public void Groan(float share = 1) => Host.Audio.Play(GroanClip, SoundGroup.Cheers, StandVolume(DefaultCrowdVolume) * share);

    public void Gasp() => Host.Audio.Play(GaspClip, SoundGroup.Cheers, StandVolume(DefaultCrowdVolume));

    public void Appeal() => Host.Audio.Play(AppealClip, SoundGroup.BatAndBall, EffectsVolume(Host.Preferences));

    public void Applaud(float seconds, float share = 1)
    {
        Host.Audio.Stop(claps, ClapsFadeInSeconds);
        float volume = StandVolume(DefaultCrowdVolume) * share;
        var begun = claps = Host.Audio.Play(ApplauseClip, SoundGroup.Cheers, volume, loops: true, fadeIn: ClapsFadeInSeconds);
        After(seconds, () => Host.Audio.Stop(begun, ClapsFadeOutSeconds));
    }

    /// <summary>The whole stand claps in time, until it is stopped.</summary>
    public Voice ClapInTime() =>
        Host.Audio.Play(
            ClappingInTimeClip,
            SoundGroup.ClappingInTime,
            StandVolume(DefaultCrowdVolume) * ClappingInTimeShare,
            loops: true,
            fadeIn: ClapsFadeInSeconds
        );

    public void Bang(Vector3 place) => Host.Audio.Play(FireworkClip, SoundGroup.Crowd, StoredVolume(SoundType.CupCeleb), place: place);

    static string StrokeOf(BallBody? ball)
    {
        float speed = ball?.Velocity.Length() ?? float.MaxValue;
        foreach (var (below, clip) in strokes)
            if (speed < below)
                return clip;
        return strokes[^1].Clip;
    }

    float StoredVolume(SoundType type) =>
        type switch
        {
            SoundType.AudienceNoise or SoundType.AudienceCheerup => CrowdVolume(Host.Preferences),
            SoundType.BatsmanStroke or SoundType.BatsmanLoft or SoundType.StumpHit => EffectsVolume(Host.Preferences),
            _ => StandVolume(unset: 0.4f),
        };

    float StandVolume(float unset) =>
        Host.Preferences.Get(CrowdVolumeKey, unset) * (ChosenGround.HasStands(Host.Preferences) ? 1 : FriendsShare);
}
