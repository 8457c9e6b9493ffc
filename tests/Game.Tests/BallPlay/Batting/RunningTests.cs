/*
 * Sends two batsmen running between the wickets and checks runs, strike and ends after completed,
 * cancelled and interrupted runs, wickets, boundaries and overs. The tests lean on the pace of a
 * run: after 1.5 seconds it is still under way, after 4.5 it is complete. Ready carries a change
 * of ends into effect, so the striker is compared after it, while GetNextStriker tells beforehand
 * who it will be.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class RunningTests
{
    /// <summary>
    /// The test framework creates a new instance for each test case, so each one starts with a
    /// fresh net.
    /// </summary>
    readonly Net net = new();

    BattingController Batting => net.Batting;

    [Fact]
    public void A_run_counts_when_both_are_home_and_the_other_one_faces_the_next_ball()
    {
        // Both are kept before the run, because the controller's answers swap once the ends have
        // changed.
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        Batting.Running.Run();
        net.Advance(1.5f);
        Assert.True(Batting.Running.AreBatsmenRunning);
        Assert.Equal(0, Batting.Running.RunsTaken);
        Assert.False(Batting.BatsmanInsideCrease(StumpLocation.Upper));
        net.Advance(3);
        Assert.Equal(1, Batting.Running.RunsTaken);
        Assert.True(Batting.BatsmanInsideCrease(StumpLocation.Upper));
        Assert.Same(partner, Batting.GetNextStriker());
        net.Ready();
        Assert.Same(partner, Batting.GetStriker());
        Assert.Same(striker, Batting.GetNonStriker());
        Assert.Equal(Batting.StrikerPlace, partner.Object.Place);
    }

    [Fact]
    public void A_striker_ends_his_stroke_before_he_runs_and_is_home_with_his_partner()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        net.Bowl(BowlingType.RightArmMediumFast, BallLength.Full);
        Assert.True(net.SwipeWhen(ActionTime.Perfect, 225));
        net.Wait();
        // Place and motion are noted after the strike. For 0.3 seconds after the call to run both
        // must stay the same, because the stroke is played out first.
        var (feet, stroke) = (striker.Object.Position, striker.Body.Motion.Current);
        Batting.Running.Run();
        net.Advance(0.3f);
        Assert.Equal((feet, stroke), (striker.Object.Position, striker.Body.Motion.Current));
        while (!partner.Ends.DestinationReached)
            net.Frame();
        // The late start may cost the striker at most about 0.15 seconds against his partner.
        net.Advance(0.15f);
        Assert.True(striker.Ends.DestinationReached);
    }

    [Fact]
    public void Who_has_run_while_his_partner_was_bowled_is_not_on_strike_when_the_next_man_is_in()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        Batting.Running.Run();
        net.Advance(4.5f);
        // The finished run is voided before the wicket, so the swap it brought must not survive:
        // the first pair stands as before, with the next man in the striker's place.
        Batting.VoidRuns();
        Batting.Wicket(striker.Id);
        Batting.SetStrikerAndNonStriker(); // The next man takes the place of the first.
        net.Ready();
        Assert.Equal((striker, partner), (Batting.GetStriker(), Batting.GetNonStriker()));
    }

    /// <summary>
    /// With no run before, the pair stays as it was; with one completed run it is swapped. The
    /// broken run after it must add no second swap in either case.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_run_that_is_cut_short_changes_no_ends(int runsBefore)
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        for (int run = 0; run < runsBefore; run++)
        {
            Batting.Running.Run();
            net.Advance(4.5f);
        }
        Batting.Running.Run();
        net.Advance(1.5f);
        // Taking both out of their running state by force leaves the run unfinished, and GiveUpRun
        // then has to clear it away.
        foreach (var batsman in Batting.Lineup.Both)
            batsman.CurrentState = Batsman.State.Idle; // A scene has begun.
        Assert.False(Batting.IsRunUnderWay);
        Batting.GiveUpRun();
        net.Ready();
        Assert.Equal(runsBefore == 0 ? (striker, partner) : (partner, striker), (Batting.GetStriker(), Batting.GetNonStriker()));
    }

    [Fact]
    public void Who_is_run_out_on_his_way_back_leaves_his_end_to_the_next_man()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        Batting.Running.Run();
        net.Advance(1.4f);
        // Called back after 1.4 seconds, he is still short of his end half a second later, so the
        // wicket falls while he returns.
        Batting.Running.CancelRun();
        net.Advance(0.5f);
        Assert.False(striker.Ends.DestinationReached);
        Batting.Wicket(striker.Id);
        net.Ready();
        Assert.Equal((striker, partner), (Batting.GetStriker(), Batting.GetNonStriker()));
    }

    [Fact]
    public void Who_bats_alone_keeps_the_strike()
    {
        var striker = Batting.GetStriker();
        // With only a striker there is nobody to swap with, so neither a completed run nor the end
        // of the over may move the strike.
        Batting.SetMode(BattingController.Mode.StrikerOnly);
        Batting.Running.Run();
        net.Advance(4.5f);
        Assert.Same(striker, Batting.GetNextStriker());
        Batting.OverComplete();
        net.Ready();
        Assert.Same(striker, Batting.GetStriker());
    }

    [Fact]
    public void Two_who_ended_up_at_one_end_part_for_the_next_ball()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        // Forces both to one end, a state that Ready must resolve by making exactly one of them
        // the non-striker.
        striker.StandAt(partner.Ends.Next);
        net.Ready();
        Assert.NotEqual(striker.IsNonStriker, partner.IsNonStriker);
        Assert.NotSame(Batting.GetStriker(), Batting.GetNonStriker());
    }

    /// <summary>
    /// Each run is started as soon as another is allowed. The last 6 seconds let the fourth one
    /// finish; after that only an overthrow opens the way for more.
    /// </summary>
    [Fact]
    public void They_turn_for_four_runs_and_no_more()
    {
        for (int run = 1; run <= 4; run++)
        {
            RunWhenPossible();
            Assert.True(Batting.IsRunMade);
        }
        net.Advance(6);
        Assert.Equal(4, Batting.Running.RunsTaken);
        Assert.False(Batting.Running.CanReRun());
        Batting.OverThrow();
        Assert.True(Batting.Running.CanReRun());
    }

    [Fact]
    public void Called_back_they_return_and_nothing_counts()
    {
        var striker = net.Striker;
        Batting.Running.Run();
        net.Advance(1);
        Assert.True(Batting.Running.CanCancelRun());
        Batting.Running.CancelRun();
        // A run can be called back only once; the way back cannot be cancelled again.
        Assert.False(Batting.Running.CanCancelRun());
        net.Advance(5);
        Assert.Equal(0, Batting.Running.RunsTaken);
        Assert.False(Batting.Running.AreBatsmenRunning);
        Assert.True(Batting.Running.CanReRun());
        net.Ready();
        Assert.Same(striker, net.Striker);
    }

    [Fact]
    public void A_batsman_dives_when_the_throw_comes_close_and_can_run_again_only_after_he_is_up()
    {
        Batting.Running.Run();
        Batting.BallThrownToStump();
        // Puts the ball close to the upper stumps, where the partner is not yet home, to provoke
        // the dive.
        net.Ball.SetPosition(new(0, 5, 80));
        var partner = Batting.GetNonStriker();
        var motion = partner.Object.Get<Actor>()!.Motion;
        // Waits at most 300 frames, or 5 seconds, so a missing dive fails at the assertion below.
        for (int i = 0; i < 300 && !motion.Current.StartsWith("bat_dive"); i++)
            net.Frame();
        Assert.StartsWith("bat_dive", motion.Current);
        while (partner.CurrentState == Batsman.State.Run)
            net.Frame();
        // Being home comes before being ready: he is inside the crease while still getting up, and
        // may run again only after that.
        Assert.True(Batting.BatsmanInsideCrease(StumpLocation.Upper));
        Assert.False(partner.Runner.CanReRun());
        net.Advance(3);
        Assert.True(partner.Runner.CanReRun());
    }

    [Fact]
    public void Who_is_out_while_he_runs_stops_first_and_no_run_counts_any_more()
    {
        Batting.Running.Run();
        net.Advance(1);
        Batting.Wicket(net.Striker.Id);
        // The wicket does not halt him on the spot. He stays in the running state until he has
        // stopped, and only then counts as out.
        Assert.Equal(Batsman.State.Run, net.Striker.CurrentState);
        net.Advance(6);
        Assert.Equal(Batsman.State.Out, net.Striker.CurrentState);
        Assert.Equal(0, Batting.Running.RunsTaken);
        Assert.False(net.Controls.RunButton.IsShown);
    }

    [Fact]
    public void After_a_boundary_they_go_back_and_after_an_over_they_change_ends()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        Batting.Running.Run();
        // After 5 seconds the run is already complete, yet the boundary cancels its effect on the
        // strike. The end of the over then swaps them as usual.
        net.Advance(5);
        Batting.BallReachedBoundary(net.Ball);
        Assert.Same(striker, Batting.GetNextStriker());
        net.Ready();
        Assert.Same(striker, net.Striker);
        Batting.OverComplete();
        net.Ready();
        Assert.Same(partner, net.Striker);
    }

    [Fact]
    public void Space_runs_and_calls_back()
    {
        Batting.EnableRun(true);
        net.Frame();
        Assert.Contains("RUN", net.Host.Ui.Words);
        net.Host.Ui.Hands.Press(Key.Space);
        // The button changes its word in some later frame, so the test waits for it rather than
        // for a fixed time.
        while (!net.Host.Ui.Words.Contains("BACK"))
            net.Frame();
        Assert.True(Batting.Running.AreBatsmenRunning);
        net.Host.Ui.Hands.Press(Key.Space); // in a hurry, before he has seen that it calls back now
        // The hasty second press must be ignored: the offer to call back still stands after 0.3
        // seconds. A press 0.1 seconds later is taken, and the run ends without counting.
        net.Advance(0.3f);
        Assert.Contains("BACK", net.Host.Ui.Words);
        net.Advance(0.1f);
        net.Host.Ui.Press("run");
        net.Advance(0.2f);
        Assert.False(Batting.Running.CanCancelRun());
        Assert.DoesNotContain("BACK", net.Host.Ui.Words);
        net.Advance(4);
        Assert.Equal(0, Batting.Running.RunsTaken);
        Assert.Contains("RUN", net.Host.Ui.Words);
    }

    [Fact]
    public void The_non_striker_makes_room_for_the_bowler()
    {
        float side = Batting.GetNonStriker().Object.Position.X;
        float lane = Batting.Running.NonStrikerLane.X;
        // Names the side on which the non-striker stands now, which forces him to the mirrored
        // place: from x 5 he would go to x -5. The striker then takes over the lane he has left.
        Batting.BowlerSideChanged(side > 0 ? BowlingSide.Right : BowlingSide.Left);
        Assert.Equal(-side, Batting.GetNonStriker().Object.Position.X);
        Assert.Equal(new Vector3(lane, 0, 88.4f), Batting.Running.StrikerLane.Crease(StumpLocation.Upper));
    }

    /// <summary>
    /// Waits up to 600 frames, or 10 seconds, for permission to run, then plays one more frame so
    /// that the run is under way when the caller looks.
    /// </summary>
    void RunWhenPossible()
    {
        for (int i = 0; i < 600 && !Batting.Running.CanReRun(); i++)
            net.Frame();
        Batting.Running.Run();
        net.Frame();
    }
}
