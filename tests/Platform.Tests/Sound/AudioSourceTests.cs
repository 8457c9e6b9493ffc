/*
 * Checks a component that plays one clip of its own and can lay others over it. The constructor
 * puts it on an object in a host whose speakers make no sound but list what is playing, so the
 * tests compare the component's answers with that list.
 */
using Zorvanta.Platform.Sound;

namespace Zorvanta.Platform.Tests.Sound;

public sealed class AudioSourceTests : IDisposable
{
    readonly SoundFolder folder = new SoundFolder().With("loop", 4).With("cheer", 2);
    readonly SilentSpeakers speakers = new();
    readonly Host host;
    readonly AudioSource source;

    public AudioSourceTests()
    {
        host = new Host(new() { AssetPath = folder.Path, Speakers = speakers });
        source = host.Scenes.Add("radio").Add<AudioSource>(s => (s.Clip, s.Loops, s.Group) = ("loop", true, SoundGroup.Music));
        host.Frame(0);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Playing_again_starts_over_and_a_clip_on_top_lets_the_own_one_play_on()
    {
        source.Play();
        source.Play();
        source.PlayOnce("cheer");
        host.Advance(0.1f);
        Assert.Equal(["cheer", "loop"], speakers.Playing.Select(sound => sound.Name).Order());
        // After 3.1 seconds the cheer of 2 seconds is over, and the loop is there once although
        // Play was called twice.
        host.Advance(3);
        Assert.Equal("loop", speakers.Playing.Single().Name);
        source.Stop();
        Assert.False(source.IsPlaying);
        Assert.Empty(speakers.Playing);
    }

    [Fact]
    public void The_volume_is_heard_at_once()
    {
        source.Play();
        host.Advance(0.1f);
        // Measured and not assumed, so the check holds whatever the group's own level is.
        float full = speakers.Playing.Single().Tone.Volume;
        source.Volume = 0.25f;
        host.Advance(0.1f);
        Assert.Equal(full / 4, speakers.Playing.Single().Tone.Volume, 0.001f);
    }

    [Fact]
    public void An_object_that_is_switched_off_falls_silent()
    {
        source.Play();
        source.Object.IsOn = false;
        // The source answers at once, while the speakers are asked 0.3 seconds later.
        Assert.False(source.IsPlaying);
        host.Advance(0.3f);
        Assert.Empty(speakers.Playing);
    }
}
