/*
 * Checks how the mixer chooses, levels and ends sounds, through a host whose speakers only record
 * them. Play returns a handle that IsPlaying and Stop take, while volume, pitch and pan are read
 * from the list of playing sounds. The host's clock is moved by hand, so the times in the tests
 * are compared with the lengths given to the files here. Levels are compared in decibels, 20 times
 * the base 10 logarithm of a ratio.
 */
using System.Numerics;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Platform.Tests.Sound;

public sealed class MixerTests : IDisposable
{
    /// <summary>
    /// Three numbered files serve as takes of one sound: tests ask for "bat" and the mixer picks
    /// one.
    /// </summary>
    readonly SoundFolder folder = new SoundFolder()
        .With("bat_1", 0.5)
        .With("bat_2", 0.5)
        .With("bat_3", 0.5)
        .With("crowd", 20)
        .With("line", 2)
        .With("tale", 8)
        .With("cheer", 5)
        .With("tune", 30);
    readonly SilentSpeakers speakers = new();
    readonly StringWriter console = new();
    readonly Host host;

    public MixerTests() =>
        host = new Host(
            new()
            {
                AssetPath = folder.Path,
                Speakers = speakers,
                Console = console,
            }
        );

    public void Dispose() => folder.Dispose();

    Mixer Audio => host.Audio;

    [Fact]
    public void A_sound_lasts_as_long_as_its_file_and_a_loop_until_it_is_stopped()
    {
        var line = Audio.Play("line", SoundGroup.Commentary);
        var crowd = Audio.Play("crowd", SoundGroup.Crowd, loops: true);
        host.Advance(1.9f);
        Assert.True(Audio.IsPlaying(line));
        host.Advance(0.2f);
        Assert.False(Audio.IsPlaying(line));
        // Sixty seconds are three times the length of the crowd's file.
        host.Advance(60);
        Assert.True(Audio.IsPlaying(crowd));
        Audio.Stop(crowd);
        Assert.False(Audio.IsPlaying(crowd));
        Assert.Empty(speakers.Playing);
    }

    [Fact]
    public void Hits_never_repeat_a_take_and_differ_a_little_in_pitch_and_loudness()
    {
        string before = "";
        var tones = new List<SoundTone>();
        for (int hit = 0; hit < 60; hit++)
        {
            Audio.Play("bat", SoundGroup.BatAndBall, volume: 0.4f);
            Assert.NotEqual(before, speakers.LastStarted);
            before = speakers.LastStarted;
            tones.Add(speakers.Playing.Single().Tone);
            // The pause must outlast a take of 0.5 seconds, about 0.52 at the lowest pitch, so
            // that a single sound is playing when the next tone is read.
            host.Advance(0.6f);
        }
        // The pitch stays within 3 percent of 1, and over 60 hits it must also come near both
        // ends, so a constant pitch fails. The loudness has to spread by 2 to 3 decibels, a ratio
        // of about 1.26 to 1.41.
        Assert.InRange(tones.Min(tone => tone.Pitch), 0.97f, 0.98f);
        Assert.InRange(tones.Max(tone => tone.Pitch), 1.02f, 1.03f);
        Assert.InRange(20 * MathF.Log10(tones.Max(tone => tone.Volume) / tones.Min(tone => tone.Volume)), 2, 3);
    }

    [Fact]
    public void The_crowd_steps_back_for_a_sentence_and_is_back_at_its_end_and_the_bat_does_not()
    {
        Audio.Play("crowd", SoundGroup.Crowd, loops: true);
        // A long loop in the bat's group gives a steady level to compare, which a short hit could
        // not.
        Audio.Play("tune", SoundGroup.BatAndBall, loops: true);
        host.Advance(0.1f);
        float crowd = VolumeOf("crowd");
        float bat = VolumeOf("tune");
        Audio.Play("line", SoundGroup.Commentary);
        host.Advance(0.2f);
        // Eight decibels down leaves about 0.4 of the volume.
        Assert.Equal(-8, 20 * MathF.Log10(VolumeOf("crowd") / crowd), 0.01f);
        Assert.Equal(bat, VolumeOf("tune"));
        // The line is now exactly 2 seconds old, its full length, and the crowd must have its old
        // level again without any lag.
        host.Advance(1.8f);
        Assert.Equal(crowd, VolumeOf("crowd"));
    }

    [Fact]
    public void A_cheer_is_heard_over_the_sentence_that_it_interrupts_before_it_steps_back()
    {
        Audio.Play("cheer", SoundGroup.Cheers);
        float alone = VolumeOf("cheer");
        // The first cheer of 5 seconds must be over, since VolumeOf accepts just one sound of a
        // name.
        host.Advance(6);
        Audio.Play("tale", SoundGroup.Commentary);
        host.Advance(0.5f);
        // The sentence lasts 8 seconds and is half a second old, so it goes on through all the
        // checks below.
        Audio.Play("cheer", SoundGroup.Cheers);
        float first = VolumeOf("cheer");
        host.Advance(1);
        Assert.Equal(first, VolumeOf("cheer"));
        host.Advance(0.5f);
        // A second after its start the cheer was still at full level; half a second later it is 13
        // decibels down, to about 0.22 of it.
        Assert.Equal(-13, 20 * MathF.Log10(VolumeOf("cheer") / first), 0.01f);
        // Two cheers need not be equally loud. A factor of 1.5 is about 3.5 decibels, far less
        // than the 13 of stepping back, so the cheer did start at full level.
        Assert.InRange(first, alone / 1.5f, alone * 1.5f);
    }

    [Fact]
    public void One_commentary_line_ends_the_other()
    {
        var first = Audio.Play("line", SoundGroup.Commentary);
        host.Advance(0.5f);
        var second = Audio.Play("line", SoundGroup.Commentary);
        host.Advance(0.1f);
        Assert.False(Audio.IsPlaying(first));
        Assert.True(Audio.IsPlaying(second));
    }

    [Fact]
    public void When_all_channels_are_taken_the_oldest_short_sound_makes_room()
    {
        var crowd = Audio.Play("crowd", SoundGroup.Crowd, loops: true);
        // With the crowd this makes one sound more than there are channels. The crowd is the
        // oldest, but as a loop it keeps its place, and the first hit goes. ToList makes the calls
        // happen here, in order.
        var hits = Enumerable.Range(0, Mixer.Channels).Select(_ => Audio.Play("bat", SoundGroup.BatAndBall)).ToList();
        Assert.True(Audio.IsPlaying(crowd));
        Assert.False(Audio.IsPlaying(hits[0]));
        Assert.All(hits.Skip(1), hit => Assert.True(Audio.IsPlaying(hit)));
    }

    [Fact]
    public void A_missing_sound_is_named_once_and_plays_nothing()
    {
        Assert.False(Audio.IsPlaying(Audio.Play("gong", SoundGroup.Crowd)));
        Audio.Play("gong", SoundGroup.Crowd);
        Assert.Equal("The sound \"gong\" is missing." + Environment.NewLine, console.ToString());
    }

    [Fact]
    public void Music_fades_in_and_out_in_wall_clock_time()
    {
        // The game's clock is held, so a fade that followed it would stand still.
        host.Time.Hold(this);
        var tune = Audio.Play("tune", SoundGroup.Music, loops: true, fadeIn: 1);
        host.Advance(0.5f);
        float half = VolumeOf("tune");
        host.Advance(0.6f);
        // Halfway through the fade of 1 second the volume is half of what it is at 1.1 seconds,
        // when the fade is over.
        Assert.Equal(0.5f, half / VolumeOf("tune"), 0.01f);
        Audio.Stop(tune, fadeSeconds: 2);
        host.Advance(1.9f);
        Assert.True(Audio.IsPlaying(tune));
        host.Advance(0.2f);
        Assert.False(Audio.IsPlaying(tune));
    }

    [Fact]
    public void The_camera_hears_where_a_sound_comes_from()
    {
        host.View.Camera.Position = new Vector3(0, 20, -300);
        Audio.Play("crowd", SoundGroup.Crowd, place: new Vector3(500, 0, -300));
        Assert.InRange(speakers.Playing.Single().Tone.Pan, 0.5f, 0.6f);
        // The camera turns round on the spot to look along -Z, so the same sound changes sides and
        // the pan its sign.
        host.View.Camera.LookAt(new Vector3(0, 20, -900));
        host.Advance(0.1f);
        Assert.InRange(speakers.Playing.Single().Tone.Pan, -0.6f, -0.5f);
    }

    float VolumeOf(string name) => speakers.Playing.Single(sound => sound.Name == name).Tone.Volume;
}
