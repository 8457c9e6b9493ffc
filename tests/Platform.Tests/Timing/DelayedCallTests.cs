/*
 * Pins down when the calls queued with Probe.Later run, in which order, and what cancels them.
 * Each test has a Probe and a list of its own, moves the time by hand with Frame or Advance, and
 * reads from the list what has run.
 */
namespace Zorvanta.Platform.Tests.Timing;

public class DelayedCallTests
{
    readonly Probe probe = Probe.Alone();
    readonly List<string> calls = [];

    [Fact]
    public void A_delay_of_0_fires_in_the_next_frame_even_while_the_game_is_held_and_longer_ones_stand_still()
    {
        probe.Host.Time.Hold(this);
        probe.Later(0, () => calls.Add("now"));
        probe.Later(0.01f, () => calls.Add("later"));
        Assert.Empty(calls);

        // A whole second is a hundred times the longer delay, yet that call stays queued, because
        // its delay counts game time.
        probe.Host.Advance(1);
        Assert.Equal(["now"], calls);

        probe.Host.Time.LetGo(this);
        probe.Host.Advance(0.05f);
        Assert.Equal(["now", "later"], calls);
    }

    [Fact]
    public void A_call_never_runs_inside_the_one_that_made_it()
    {
        probe.Later(0, () =>
        {
            // Already due when it is queued, but it must wait for the next frame; otherwise a call
            // that queues itself again with 0 would keep the frame from ending.
            probe.Later(0, () => calls.Add("inner"));
            calls.Add("outer");
        });
        probe.Host.Frame(0.01f);
        Assert.Equal(["outer"], calls);
        probe.Host.Frame(0.01f);
        Assert.Equal(["outer", "inner"], calls);
    }

    [Fact]
    public void Cancelling_all_from_inside_a_call_lets_it_finish_and_spares_what_follows()
    {
        probe.Later(0.1f, () =>
        {
            // Takes out the call that is due in this same frame as well as the one at 0.2, but not
            // the one queued two lines below.
            probe.CancelMine();
            calls.Add("finished");
            probe.Later(0, () => calls.Add("new"));
        });
        probe.Later(0.1f, () => calls.Add("cancelled in the same frame"));
        probe.Later(0.2f, () => calls.Add("cancelled"));
        probe.Host.Advance(0.5f);
        Assert.Equal(["finished", "new"], calls);
    }

    [Fact]
    public void Calls_end_with_their_handle_and_with_their_object()
    {
        probe.Later(0.1f, () => calls.Add("cancelled")).Cancel();
        probe.Later(0.1f, () => calls.Add("switched off"));
        // Switching off drops what is queued, and switching on again does not bring it back.
        probe.Object.IsOn = false;
        probe.Object.IsOn = true;
        probe.Later(0.1f, () => calls.Add("alive"));
        probe.Host.Advance(0.2f);
        Assert.Equal(["alive"], calls);
    }

    [Fact]
    public void Calls_come_in_the_order_in_which_they_are_due()
    {
        probe.Later(0.03f, () => calls.Add("third"));
        probe.Later(0.01f, () => calls.Add("first"));
        probe.Later(0.01f, () => calls.Add("second"));
        // One long frame makes all three due together, so they must be sorted by due time, and the
        // two at 0.01 by the order in which they were made.
        probe.Host.Frame(0.1f);
        Assert.Equal(["first", "second", "third"], calls);
    }
}
