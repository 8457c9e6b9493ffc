/*
 * Checks what a shot comes to, in two halves. The flight tests force a Result on the ball through
 * Hit and watch where it goes at several shot stretches. The table tests skip the flight and ask
 * BattingConseqenceParcer which Result belongs to a bowling type, angle, loft, length and timing.
 * The table takes its difficulty from the Host it is given and is initialized before it is asked.
 * Loops and ranges over Result, BallLength and ActionTime follow the numeric order of those enums,
 * so reordering their members changes what is tested.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Physics;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class ShotOutcomeTests
{
    // How many times as long a shot takes for a confident batsman against a poor bowler, between equals, and the other way round.
    const float Master = 1.05f;
    const float Equal = 1.5f;
    const float Beginner = 2.1f;

    [Theory]
    [InlineData(Master)]
    [InlineData(Beginner)]
    public void Whoever_hits_them_sixes_clear_the_rope_catches_come_down_inside_it_and_singles_stay_in_the_field(float stretch)
    {
        var net = new Net(shotStretch: stretch);
        foreach (float angle in new[] { 95f, 180, 275 })
        {
            for (var six = Result.Six_Level_1; six <= Result.Six_Level_5; six++)
                Assert.Equal("six", Hit(net, six, angle));
            for (var single = Result.Defense_Level_1; single <= Result.Single_Level_3; single++)
                Assert.Equal("field", Hit(net, single, angle));
            // A catch may end in the field or reach the rope along the ground; it just must not
            // cross it without a bounce.
            foreach (var chance in new[] { Result.Infield_catch_1, Result.Infield_catch_2, Result.Outfield_catch_1 })
                Assert.NotEqual("six", Hit(net, chance, angle));
        }
    }

    [Fact]
    public void A_drive_between_equals_races_to_the_rope()
    {
        var net = new Net(shotStretch: Equal);
        foreach (float angle in new[] { 135f, 225 })
            for (var four = Result.Four_Level_1; four <= Result.Four_Level_5; four++)
                Assert.Equal("four", Hit(net, four, angle));
        // Hit stops as soon as the rope is crossed, so the last ball, a Four_Level_5 at 225
        // degrees, is still moving here and can be followed for another 120 frames.
        float highest = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            net.Frame();
            highest = MathF.Max(highest, net.Ball.Height);
        }
        Assert.InRange(highest, 2.6f, 5); // over the rope, and yet no six
        Assert.True(Boundary.IsOut(net.Ball.Position), "The rope threw it back.");
        // The ball is already past the normal limit, so the negative margin sets a wider one that
        // it must stay within.
        Assert.False(Boundary.IsOut(net.Ball.Position, margin: -41), "It went through the boards.");
    }

    /// <summary>
    /// Each row changes little from a neighbour to show what matters: at 210 degrees on level 2,
    /// Perfect gives a four and Late gives twos, while the same early loft goes to an outfield
    /// catch on level 2 and an infield catch on level 3.
    /// </summary>
    [Theory]
    [InlineData(1, BallLength.Full, 210, ActionTime.Perfect, false, Result.Four_Level_3)]
    [InlineData(2, BallLength.Full, 210, ActionTime.Perfect, false, Result.Four_Level_3)]
    [InlineData(2, BallLength.Full, 210, ActionTime.Late, false, Result.Twos_Level_1)]
    [InlineData(2, BallLength.Full, 210, ActionTime.Early, true, Result.Outfield_catch_1)]
    [InlineData(3, BallLength.Full, 210, ActionTime.Early, true, Result.Infield_catch_2)]
    [InlineData(3, BallLength.Good, 250, ActionTime.Late, false, Result.Slip_1)]
    public void Timing_and_difficulty_decide_what_a_shot_through_the_covers_comes_to(
        int difficulty,
        BallLength length,
        float angle,
        ActionTime timing,
        bool isLoft,
        Result outcome
    )
    {
        var table = new BattingConseqenceParcer(new Net(difficulty).Host);
        table.Initialize();
        Assert.Equal(outcome, table.GetStrikeResult(BowlingType.RightArmFast, angle, isLoft, length, timing));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void The_shot_table_knows_every_shot_all_the_way_round(int difficulty)
    {
        var table = new BattingConseqenceParcer(new Net(difficulty).Host);
        table.Initialize();
        // The angles run from 0 to 357.5, which makes 144 directions for each mix of type, loft,
        // length and timing. None would mean that the table has a gap there.
        foreach (var type in Enum.GetValues<BowlingType>())
            for (float angle = 0; angle < 360; angle += 2.5f)
                foreach (bool isLoft in new[] { false, true })
                    for (var length = BallLength.Yorker; length <= BallLength.VeryShort; length++)
                    for (var timing = ActionTime.Early; timing <= ActionTime.Late; timing++)
                        Assert.NotEqual(Result.None, table.GetStrikeResult(type, angle, isLoft, length, timing));
    }

    [Fact]
    public void On_the_easy_level_nobody_is_caught_off_a_perfectly_timed_loft()
    {
        var table = new BattingConseqenceParcer(new Net(difficulty: 1).Host);
        table.Initialize();
        // The angles go from 15 to 340, leaving out the narrow arc around 0, the opposite
        // direction to a straight drive at 180.
        foreach (var type in Enum.GetValues<BowlingType>())
            for (float angle = 15; angle < 345; angle += 5)
            for (var length = BallLength.Yorker; length <= BallLength.VeryShort; length++)
                Assert.InRange(
                    table.GetStrikeResult(type, angle, isLoft: true, length, ActionTime.Perfect),
                    Result.Four_Level_5,
                    Result.Six_Level_5
                );
    }

    /// <summary>Where the ball goes for this outcome.</summary>
    static string Hit(Net net, Result result, float angle)
    {
        // The same Net serves many hits in a row, so it is readied before each one.
        net.Ready();
        net.Host.Scenes.Find<StrikeController>()!.HandleBotStrike(net.Ball, new(-1.5f, 3, 83), angle, result, "s_cover_drive_1");
        // The count decides between four and six below, so it has to start at 0 after the strike;
        // a bounce left over from before would turn a six into a four.
        net.Ball.GroundPitchCount = 0;
        string end = "field";
        var rope = new OutsideVolume(Boundary.HalfWidth, Boundary.HalfLength);
        // The count is read at the moment of crossing, so later bounces don't matter: 0 means six,
        // 1 or more means four.
        rope.Entered += _ => end = net.Ball.GroundPitchCount == 0 ? "six" : "four";
        net.Host.Physics.Add(rope);
        // The wait ends at the rope, when the ball has slowed to a speed of 1 or less, or after
        // 900 frames. In the last two cases the result stays "field".
        for (int frame = 0; frame < 900 && end == "field" && net.Ball.Velocity.Length() > 1; frame++)
            net.Frame();
        // Each call adds a rope of its own, so it is taken out again before the shared Net plays
        // the next hit.
        net.Host.Physics.Remove(rope);
        return end;
    }
}
