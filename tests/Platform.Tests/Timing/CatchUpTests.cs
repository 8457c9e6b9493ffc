/*
 * Checks how Host.CatchUp turns elapsed seconds into game frames. FrameLog notes the length of
 * each frame and whether Space was pressed in it, and the tests hold these notes against the
 * host's clocks.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Platform.Tests.Timing;

public class CatchUpTests
{
    readonly Host host = new(new());
    readonly FrameLog log;

    public CatchUpTests() => log = host.Scenes.Add("log").Add<FrameLog>();

    [Fact]
    public void A_slow_frame_is_played_in_short_steps_and_its_press_counts_once()
    {
        // A twelfth of a second is more than three times the longest step of 1/40, so it takes at
        // least four frames, of which just one may see the press.
        host.CatchUp(1 / 12f, static controls => controls.Keys.Press(Key.Space));
        Assert.Equal(1 / 12f, host.Time.Now, 1e-5);
        Assert.All(log.Frames, static frame => Assert.InRange(frame.Seconds, 0, 1 / 40f));
        Assert.Single(log.Frames, static frame => frame.WasPressed);
    }

    [Fact]
    public void After_a_long_stall_only_the_wall_clock_catches_up()
    {
        host.CatchUp(5, static _ => { });
        Assert.Equal(5, host.Time.Wall, 1e-4);
        Assert.InRange(host.Time.Now, 0.1, 0.3);
    }

    [Fact]
    public void A_scene_is_built_before_the_window_draws_its_first_frame()
    {
        host.Scenes.Register(new("next", static scene => scene.Add("log").Add<FrameLog>()));
        host.Scenes.Load("next");
        // False means that no frame was played: this call only builds the scene, and the next one
        // plays its first frame.
        Assert.False(host.CatchUp(0.01f, static _ => { }));
        var next = host.Scenes.Require<FrameLog>();
        Assert.Empty(next.Frames);
        Assert.True(host.CatchUp(0.01f, static _ => { }));
        Assert.Single(next.Frames);
    }

    sealed class FrameLog : Component
    {
        public List<(float Seconds, bool WasPressed)> Frames { get; } = [];

        protected override void OnFrame() => Frames.Add((Time.Delta, Host.Controls.Keys.WasPressed(Key.Space)));
    }
}
