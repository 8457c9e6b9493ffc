/*
 * Checks when routines, iterators that yield a Wait, take their steps and what stops them. The
 * three iterators at the end write to the shared list of steps, so the list shows how far each one
 * came before it ended or was stopped.
 */
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform.Tests.Timing;

public class RoutineTests
{
    readonly Probe probe = Probe.Alone();
    readonly List<string> steps = [];

    [Fact]
    public void The_first_step_runs_inside_the_start_and_the_next_in_the_next_frame()
    {
        probe.Begin(Frames());
        Assert.Equal(["1"], steps);
        probe.Host.Frame(0.01f);
        Assert.Equal(["1", "2"], steps);
    }

    [Fact]
    public void Starting_one_kind_again_stops_the_old_one_without_its_closing_steps()
    {
        var old = probe.Begin(Closing("old "));
        // The same iterator method makes it the same kind, whatever its argument. Disposing the
        // old iterator would run its finally and add "old closes", so stopping must not do that.
        probe.Begin(Closing("new "));
        probe.Host.Advance(0.2f);
        Assert.False(old.IsRunning);
        Assert.Equal(["old begins", "new begins", "new closes"], steps);
    }

    [Fact]
    public void Game_seconds_stand_still_while_the_game_is_held_and_wall_seconds_do_not()
    {
        probe.Host.Time.Hold(this);
        probe.Begin(Waiting("game", Wait.Seconds(0.1f)));
        // A second Waiting begun on the probe would count as the same kind and stop the first, so
        // this one is started on the host with another owner.
        probe.Host.Routines.Start(this, Waiting("wall", Wait.WallSeconds(0.1f)));
        probe.Host.Advance(0.3f);
        Assert.Equal(["wall"], steps);
    }

    [Fact]
    public void A_routine_waits_for_another()
    {
        var first = probe.Begin(Closing(""));
        // The first ends only after its finally, so "closes" must stand before "after".
        probe.Begin(Waiting("after", Wait.Until(first)));
        probe.Host.Advance(0.3f);
        Assert.Equal(["begins", "closes", "after"], steps);
    }

    [Fact]
    public void A_routine_ends_with_its_object()
    {
        probe.Begin(Closing(""));
        probe.Object.Destroy();
        // Three times the wait of 0.1, so "closes" would be in the list if the routine were still
        // alive.
        probe.Host.Advance(0.3f);
        Assert.Equal(["begins"], steps);
    }

    IEnumerator<Wait> Frames()
    {
        steps.Add("1");
        yield return Wait.Frame;
        steps.Add("2");
        yield return Wait.Frame;
        steps.Add("3");
    }

    IEnumerator<Wait> Closing(string name)
    {
        steps.Add(name + "begins");
        try
        {
            yield return Wait.Seconds(0.1f);
        }
        finally
        {
            steps.Add(name + "closes");
        }
    }

    IEnumerator<Wait> Waiting(string name, Wait wait)
    {
        yield return wait;
        steps.Add(name);
    }
}
