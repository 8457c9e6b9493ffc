/*
 * Listens to the game through speakers that make no noise but record what is playing and what
 * started last. Two scenes are registered, one with the music and effects of the screens and one
 * with the sounds of a match; a test enters a scene, asks for sounds and lets time pass. Settings
 * kept in the preferences, such as volume and ground, are written before the scene is entered when
 * the test wants them read at its start. The console is captured too, and silence there means that
 * nothing was complained about.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class SoundTests
{
    readonly SilentSpeakers speakers = new();
    readonly StringWriter console = new();
    readonly Host host;

    public SoundTests()
    {
        host = new Host(new() { Speakers = speakers, Console = console });
        host.Scenes.Register(new("Menu", scene =>
            {
                BGMManager.AddTo(scene);
                SFXManager.AddTo(scene);
                scene.Add("start").Add<InitBGM>();
            }));
        host.Scenes.Register(new("Match", SoundManager.AddTo));
    }

    [Fact]
    public void Every_sound_of_the_screens_and_the_match_is_there()
    {
        Enter("Menu");
        SFXManager.instance!.PlayPopupSound();
        SFXManager.instance.PlayCoinsSound();
        BGMManager.instance!.PlayCheerLeadersMusic();
        Enter("Match");
        foreach (var type in Enum.GetValues<SoundManager.SoundType>())
        {
            // Each type must start something other than the sound before it, so a type that plays
            // nothing shows up as an unchanged name.
            string before = speakers.LastStarted;
            host.Scenes.Find<SoundManager>()!.PlaySound(type);
            Assert.NotEqual(before, speakers.LastStarted);
        }
        Assert.Empty(console.ToString());
    }

    [Fact]
    public void The_music_of_the_screens_ends_where_the_match_begins()
    {
        Enter("Menu");
        Assert.Equal(["gameloop"], Heard);
        Enter("Match");
        host.Scenes.Find<SoundManager>()!.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
        // The manager says at once that it no longer plays, but the speakers are checked a second
        // later, when the music has had time to die away.
        Assert.False(BGMManager.instance!.isPlaying);
        host.Advance(1);
        Assert.Equal(["audience_noise"], Heard);
        Enter("Menu");
        host.Advance(1);
        Assert.Equal(["gameloop"], Heard);
    }

    [Fact]
    public void Switched_off_sounds_and_music_stay_silent_but_what_plays_can_be_stopped()
    {
        Enter("Menu");
        host.Preferences.Set(GameData.PREFS_MUSIC_STATE, 0);
        host.Preferences.Set(GameData.PREFS_SOUND_STATE, 0);
        // With both switches off neither call may start anything, and the loop already running
        // goes on.
        BGMManager.instance!.PlayCheerLeadersMusic();
        SFXManager.instance!.PlayButton();
        Assert.Equal(["gameloop"], Heard);
        BGMManager.instance.StopMusic();
        // Stopping still works while music is off; starting the loop again does not, so silence
        // remains.
        BGMManager.instance.PlayGameIntroLoop();
        host.Advance(1);
        Assert.Empty(Heard);
    }

    [Fact]
    public void Stored_volumes_are_heard_and_the_crowd_starts_at_half()
    {
        host.Preferences.Set(BGMManager.VolumeKey, 0.25f);
        Enter("Menu");
        float quarter = VolumeOf("gameloop");
        BGMManager.instance!.SetVolume(1);
        // The frame carries the new volume to the speakers, though no time passes.
        host.Frame(0);
        // Volumes are compared as ratios, so other factors in the mix cancel out: 1 / 0.25 is 4.
        Assert.Equal(4, VolumeOf("gameloop") / quarter, 0.01f);
        Assert.Equal(1, host.Preferences.Get(BGMManager.VolumeKey, 0f));

        Enter("Match");
        Play(SoundManager.SoundType.AudienceNoise);
        float half = VolumeOf("audience_noise");
        // Nothing was stored for the first visit. Full volume is now twice as loud as before, so
        // the crowd must have begun at one half; the scene is entered again to pick the value up.
        host.Preferences.Set(SoundManager.CrowdVolumeKey, 1f);
        Enter("Match");
        Play(SoundManager.SoundType.AudienceNoise);
        Assert.Equal(2, VolumeOf("audience_noise") / half, 0.01f);
    }

    [Theory]
    [InlineData(20, "bat_defence")]
    [InlineData(150, "bat_push")]
    [InlineData(500, "bat_stroke")]
    public void The_bat_sounds_as_hard_as_it_hits(float ballSpeed, string sound)
    {
        Enter("Match");
        // The bat sound is chosen from the speed of the ball found in the physics world, so a body
        // with that speed is all it needs.
        host.Physics.Add(new BallBody { Velocity = new Vector3(ballSpeed, 0, 0) });
        host.Scenes.Find<SoundManager>()!.PlaySound(SoundManager.SoundType.BatsmanStroke);
        // Only the start of the name is fixed, which leaves room for variants of one sound.
        Assert.StartsWith(sound, speakers.LastStarted);
    }

    [Fact]
    public void A_delivery_is_heard_where_it_pitches_and_in_the_gloves_that_take_it()
    {
        host.Scenes.Register(new("Pitch", scene =>
            {
                var thing = scene.Add("ball");
                thing.Add<Ball>();
                thing.Add<BallSounds>();
            }));
        Enter("Pitch");
        var ball = host.Scenes.Find<Ball>()!;
        ball.SetPosition(new(4, 21, -85));
        // The ball needs 0.5 seconds to the pitch and 0.4 more to the keeper. At 0.4 it is still
        // in the air and silent, at 0.6 it has bounced, and at 0.8 it is held on its way up.
        ball.AddDestination(new(0, 0, 55), 0.5f);
        ball.AddDestination(new(0, 8, 160), 0.4f);
        ball.FakeThrow(PlayerType.Bowler);
        host.Advance(0.4f);
        Assert.Empty(Heard);
        host.Advance(0.2f);
        Assert.StartsWith("ball_bounce", speakers.LastStarted);
        host.Advance(0.2f);
        ball.Hold();
        host.Advance(0.1f);
        Assert.StartsWith("ball_gloves", speakers.LastStarted);
    }

    [Fact]
    public void The_stands_make_music_while_they_wait_and_rest_when_the_crowd_does()
    {
        Enter("Match");
        Play(SoundManager.SoundType.AudienceNoise);
        var heard = new HashSet<string>();
        // When the stands strike up is not fixed, so two minutes are sampled second by second and
        // the names gathered in a set.
        for (int second = 0; second < 120; second++)
        {
            host.Advance(1);
            heard.UnionWith(Heard);
        }
        Assert.Contains(heard, name => name.StartsWith("stand_", StringComparison.Ordinal));
        host.Scenes.Find<SoundManager>()!.PlaySound(SoundManager.SoundType.AudienceNoise, play: false);
        // Forty seconds of silence show that the stands were stopped along with the crowd and do
        // not start again by themselves.
        host.Advance(40);
        Assert.Empty(Heard);
    }

    [Theory]
    [InlineData("1", "audience_noise", "audience_cheer")]
    [InlineData("12", "park_noise", "beach_cheer")]
    public void A_ground_without_stands_has_no_stands_to_hear(string ground, string murmur, string cheer)
    {
        // The ground has to be chosen before the match scene is entered, since its sounds are set
        // up there.
        host.Preferences.Set(GameData.PREFS_SELECTED_STADIUM, ground);
        Enter("Match");
        Play(SoundManager.SoundType.AudienceNoise);
        Assert.Equal([murmur], Heard);
        host.Scenes.Require<SoundManager>().Cheer(1);
        Assert.StartsWith(cheer, speakers.LastStarted);
        Assert.Empty(console.ToString());
    }

    /// <summary>
    /// Asks the speakers anew on each read, so it follows the sounds as time advances.
    /// </summary>
    string[] Heard => [.. speakers.Playing.Select(sound => sound.Name)];

    /// <summary>
    /// Single throws unless exactly one such sound is playing, so a doubled loop fails the test
    /// instead of giving a wrong volume.
    /// </summary>
    float VolumeOf(string name) => speakers.Playing.Single(sound => sound.Name == name).Tone.Volume;

    void Play(SoundManager.SoundType type)
    {
        // Looping keeps the sound alive through the two seconds, after which its volume is read.
        host.Scenes.Find<SoundManager>()!.PlaySound(type, loop: true);
        host.Advance(2);
    }

    void Enter(string scene)
    {
        host.Scenes.Load(scene);
        host.Frame(0);
    }
}
