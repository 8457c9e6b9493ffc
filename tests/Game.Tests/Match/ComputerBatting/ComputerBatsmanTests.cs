/*
 * Puts a computer batsman before deliveries and checks which shots he picks under a given plan,
 * field, target and line of the ball. xUnit builds the class anew for each test, so a crease with
 * its plan and field never carries over. Because his choices vary, many tests ask the crease for
 * hundreds of answers and check a share of them, or that some result turns up at all. Chase, field
 * and hand must be set before the answers are asked for.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.Match.ComputerBatting;

public sealed class ComputerBatsmanTests : IDisposable
{
    readonly ComputerCrease crease = new();

    public void Dispose() => crease.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_planned_four_goes_through_the_gap_that_was_left(bool isLeftHanded)
    {
        crease.SetHand(isLeftHanded);
        // The men at 90 and 150 leave a gap of 60 degrees with its middle at 120. A left-hander's
        // shot is expected at the mirrored angle, 360 - 120 = 240. With the tolerance of 15, that
        // allows 105 to 135 or 225 to 255.
        crease.SetField(20, 45, 68, 90, 150, 172, 205, 228, 250);
        var fours = crease.Answers([4]);
        Assert.All(fours, static shot => Assert.Equal(Result.Four_Level_3, shot.Result));
        Assert.All(fours, shot => Assert.Equal(isLeftHanded ? 240 : 120, shot.Angle, tolerance: 15f));
    }

    [Fact]
    public void Where_the_field_leaves_no_gap_he_looks_elsewhere_or_takes_less()
    {
        // From 20 to 220 the men stand 25 degrees apart, so a four below 220 would have to pass
        // between close neighbours. Fours at 220 or more, and lesser shots anywhere, are allowed.
        crease.SetField(20, 45, 70, 95, 120, 145, 170, 195, 220);
        Assert.DoesNotContain(crease.Answers([4]), static shot => IsFour(shot) && shot.Angle < 220);
    }

    [Fact]
    public void Who_takes_his_batsman_back_from_the_computer_leaves_it_the_partner()
    {
        var batting = crease.Scenes.Require<BattingController>();
        var (striker, partner) = (batting.GetStriker(), batting.GetNonStriker());
        batting.SetMode(BattingController.Mode.AIPartner);
        batting.ConfigureAIPartner(striker.Id);
        batting.SetControlType(ControlType.Auto);
        Assert.True(striker.IsAutoPlay);
        batting.SetControlType(ControlType.Manual);
        Assert.Equal((false, true), (striker.IsAutoPlay, partner.IsAutoPlay));
    }

    [Fact]
    public void What_he_has_not_got_of_his_plan_he_wants_of_the_next_ball()
    {
        // Neither ball is played out, so the first 2 is never scored. It is added to the second: 2
        // + 2 = 4, which is why only the second answer must be a four.
        crease.Plan(2, 2);
        Assert.False(IsFour(crease.Face()));
        Assert.True(IsFour(crease.Face()));
    }

    [Theory]
    [InlineData(0, 120, false)] // no target, no shame
    [InlineData(140, 120, false)]
    [InlineData(10, 120, true)]
    [InlineData(400, 120, true)]
    [InlineData(6, 6, false)]
    [InlineData(8, 6, true)] // no rate to fear, but singles won't do
    public void He_drops_his_plan_for_a_target_that_is_very_near_or_very_far(int target, int ballsLeft, bool hitsOut)
    {
        // A target of 0 stands for no chase at all, and leaves the innings as the crease set it
        // up.
        if (target > 0)
            crease.Chase(target, ballsLeft);
        Assert.Equal(hitsOut ? 1 : 0, ShareLofted(crease.Answers([1])), tolerance: 0.05);
    }

    /// <summary>
    /// The same 6 runs are wanted in both cases, and only the balls left differ: with 6 he may
    /// block at most 15 in 100, with 7 he must block at least 40.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 0.15)]
    [InlineData(7, 0.4, 1)]
    public void In_the_last_over_of_a_chase_he_seldom_blocks(int ballsLeft, double least, double most)
    {
        crease.Chase(target: 6, ballsLeft);
        Assert.InRange(crease.Answers([0]).Average(static shot => shot.Result == Result.Defense_Level_1 ? 1 : 0), least, most);
    }

    [Fact]
    public void He_goes_after_a_free_hit_whatever_was_planned() => Assert.InRange(ShareLofted(crease.Answers([0], freeHit: true)), 0.95, 1);

    [Fact]
    public void An_attack_ball_is_never_lofted()
    {
        crease.Bowling.SetBowlingDiffType();
        Assert.Equal(0, ShareLofted(crease.Answers([6])));
    }

    [Theory]
    [InlineData(ComputerCrease.OnTheStumps, Result.Unconnected, Result.InsideEdgeBowled)]
    [InlineData(ComputerCrease.JustOutsideOff, Result.Nick, Result.Outfield_catch_1)]
    [InlineData(ComputerCrease.WellOutsideOff, Result.Infield_catch_2, Result.Outfield_catch_1)]
    public void With_his_plan_used_up_he_goes_as_the_line_of_the_ball_has_it(float line, Result one, Result other)
    {
        var results = crease.Answers([], line).ConvertAll(static shot => shot.Result);
        Assert.True(crease.Computer.QuotaExpired);
        Assert.Contains(one, results);
        Assert.Contains(other, results);
        // This range relies on the order in which the results are declared: everything from the
        // first single to the last six has to lie between these two.
        Assert.DoesNotContain(results, static result => result is >= Result.Single_Level_1 and <= Result.Six_Level_5);
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    public void Nobody_throws_his_wicket_away_where_one_hit_wins_the_match(int target, bool isDue)
    {
        // No runs are on the card yet, so one six reaches a target of 6 but not one of 7. Only in
        // the second case may an empty plan count as used up.
        crease.Chase(target);
        crease.Plan();
        crease.Face();
        Assert.Equal(isDue, crease.Computer.QuotaExpired);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_he_was_about_to_decide_ends_with_its_ball(bool isBallOver)
    {
        crease.Plan();
        crease.Computer.BowlerDecidedBallPitchAndDirection(new(0, 0, 68), new(0, 5, Creases.Bowling), BallLength.Full, freeHit: false);
        // The decision is still pending after half a second. Readying the striker here must cancel
        // it; otherwise it falls within the next second and finds the plan used up.
        crease.Wait(0.5f);
        if (isBallOver)
            crease.Striker.Ready();
        crease.Wait(1);
        Assert.Equal(!isBallOver, crease.Computer.QuotaExpired);
    }

    /// <summary>
    /// A shot counts as lofted only if all its kinds are in the book's list of lofted ones; a shot
    /// of mixed kinds counts as 0. The average of the ones and zeros is the share.
    /// </summary>
    double ShareLofted(List<ChosenShot> shots) =>
        shots.Average(shot => shot.Kinds.All(crease.Scenes.Find<BattingController>()!.Book.LoftPlayTypes.Contains) ? 1 : 0);

    /// <summary>
    /// No answer at all is not a four either, since the pattern doesn't match null.
    /// </summary>
    static bool IsFour(ChosenShot? shot) => shot?.Result is >= Result.Four_Level_1 and <= Result.Four_Level_5;
}
