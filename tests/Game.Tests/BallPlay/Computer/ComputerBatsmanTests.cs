/*
 * Judges the computer batsman by numbers, not by single answers: a ComputerCrease sets the match
 * situation and the field, Face asks him about 3000 deliveries, and the tests compare how many
 * fours, sixes, catches or leaves come back. xUnit builds a new instance, and so a new crease, for
 * each case and disposes of it afterwards, so nothing carries over between cases. Within a test
 * the situation, field and batting hand do persist, so they must be set before the Face call they
 * are meant to shape.
 */
using System.Numerics;
using Zorvanta.Game.Match.ComputerBatting;
using static Zorvanta.Game.Tests.BallPlay.Computer.ComputerCrease;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.BallPlay.Computer;

public sealed class ComputerBatsmanTests : IDisposable
{
    readonly ComputerCrease crease = new();

    public void Dispose() => crease.Dispose();

    /// <summary>
    /// The gap is the middle of the widest opening in front of him: 120 lies between the men at 90
    /// and 150, and 235 between those at 205 and 265.
    /// </summary>
    [Theory]
    [InlineData(false, 120, new float[] { 40, 65, 90, 150, 166, 205, 228, 250, 275 })]
    [InlineData(true, 120, new float[] { 40, 65, 90, 150, 166, 205, 228, 250, 275 })]
    [InlineData(false, 235, new float[] { 40, 65, 90, 115, 140, 162, 205, 265, 290 })]
    public void His_fours_along_the_ground_go_through_the_gap_that_was_left(bool isLeftHanded, float gap, float[] field)
    {
        Hand(isLeftHanded);
        crease.SetField(field);
        var fours = crease.Face([HalfVolley]).Where(static shot => IsFour(shot) && shot!.Result != Result.Four_Level_5).ToList();
        // Assert.All passes on an empty list, so without this check a batsman who hit no such four
        // would pass.
        Assert.NotEmpty(fours);
        // Angles mirror for a left-hander, so a gap of 120 is expected at 360 - 120 = 240.
        Assert.All(fours, shot => Assert.Equal(isLeftHanded ? 360 - gap : gap, shot!.Angle, tolerance: 15f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_plays_with_the_line_of_the_ball(bool isLeftHanded)
    {
        Hand(isLeftHanded);
        // Turns a left-hander's angles back into a right-hander's, so one range serves both.
        // DefaultIfEmpty yields 0 when no shot qualifies, and 0 lies outside both ranges below, so
        // an empty answer fails instead of passing unnoticed.
        IEnumerable<float> Ways(Vector2 ball) =>
            crease
                .Face([ball])
                .Where(static shot => shot?.Result is >= Result.Single_Level_1 and <= Result.Outfield_catch_1)
                .Select(shot => isLeftHanded ? 360 - shot!.Angle : shot!.Angle)
                .DefaultIfEmpty();
        Assert.All(Ways(WideHalfVolley), static angle => Assert.InRange(angle, 180, 320));
        Assert.All(Ways(OnThePads), static angle => Assert.InRange(angle, 40, 200));
    }

    [Fact]
    public void Good_bowling_pays_and_the_same_ball_over_and_over_pays_less()
    {
        crease.Situation(overs: 2);
        var good = crease.Face([Yorker, Channel, TopOfOff, WideYorker]);
        var same = crease.Face([Yorker]);
        var loose = crease.Face([LongHop, OnThePads, WideHalfVolley]);
        // Face returns the same number of answers for each list of points, so the raw counts can
        // be compared directly.
        Assert.True(Boundaries(same) > 1.2 * Boundaries(good));
        Assert.True(Boundaries(loose) > 2 * Boundaries(good));
        Assert.True(good.Count(IsCatch) + good.Count(static shot => shot?.Result == Result.InsideEdgeBowled) > loose.Count(IsCatch));
    }

    [Fact]
    public void Outside_the_off_stump_he_blocks_leaves_and_misses()
    {
        // The yorkers are there just to break up the repetition, which would change his answers;
        // the even places hold the 1500 channel balls. Each expected answer, null being a leave,
        // must come between 1500 / 50 = 30 and 1500 / 3 = 500 times.
        var answers = crease.Face([Channel, Yorker]).Where(static (_, ball) => ball % 2 == 0).Select(static shot => shot?.Result).ToList();
        Result?[] expected = [null, Result.Defense_Level_1, Result.Unconnected];
        Assert.All(expected, answer => Assert.InRange(answers.Count(other => other == answer), answers.Count / 50, answers.Count / 3));
    }

    /// <summary>
    /// A target of 0 sets up a first innings. The two chases ask for 260 / 20 = 13 and 110 / 20 =
    /// 5.5 runs an over.
    /// </summary>
    [Theory]
    [InlineData(3, 6, 0, 20, 10, 0)] // the last overs, and the first
    [InlineData(10, 9, 0, 10, 3, 0)] // wickets in hand, and a collapse
    [InlineData(20, 10, 260, 20, 10, 110)] // a steep chase, and an easy one
    public void He_hits_out_when_the_match_allows_it_or_asks_for_it(
        int overs,
        int wickets,
        int target,
        int calmOvers,
        int calmWickets,
        int calmTarget
    )
    {
        crease.Situation(overs, wickets, target);
        // Counted before the calm situation is set, because both situations overwrite the same
        // score card.
        int bold = Boundaries(crease.Face(Mixed));
        crease.Situation(calmOvers, calmWickets, calmTarget);
        Assert.True(bold > 1.3 * Boundaries(crease.Face(Mixed)));
    }

    [Fact]
    public void He_goes_after_a_free_hit_however_carefully_he_bats()
    {
        crease.Situation(overs: 50, wickets: 2);
        var free = crease.Face(Mixed, freeHit: true);
        Assert.DoesNotContain(null, free);
        Assert.True(Boundaries(free) > 2 * Boundaries(crease.Face(Mixed)));
    }

    [Fact]
    public void An_attack_ball_is_never_hit_for_six()
    {
        crease.Situation(overs: 1);
        crease.Bowling.SetBowlingDiffType();
        Assert.DoesNotContain(crease.Face(Mixed), IsSix);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_he_was_about_to_decide_ends_with_its_ball(bool isBallOver)
    {
        var ball = crease.At(HalfVolley);
        var before = crease.Computer.StrikeResult;
        bool hasDecided = false;
        // One decision may happen to equal the result that stood before, so ten tries are made.
        // When the ball is over, none of the ten may change it.
        for (int i = 0; i < 10; i++)
        {
            crease.Computer.BowlerDecidedBallPitchAndDirection(ball.Pitch, ball.Target, ball.Length, freeHit: false);
            crease.Wait(0.5f);
            // Comes half a second after the bowler's choice, while the decision is still pending;
            // the wait that follows gives a decision that wasn't dropped time to show.
            if (isBallOver)
                crease.Striker.Ready();
            crease.Wait(1);
            hasDecided |= crease.Computer.StrikeResult != before;
        }
        Assert.Equal(!isBallOver, hasDecided);
    }

    void Hand(bool isLeftHanded)
    {
        crease.Striker.SetProfile(crease.Striker.GetProfile() with { battingStyle = isLeftHanded ? "Left" : "Right" });
        Assert.Equal(isLeftHanded, crease.Striker.IsLeftHand);
    }

    /// <summary>
    /// A ball he leaves is null, and a comparison with null is false, so it counts as neither a
    /// four nor a six.
    /// </summary>
    static int Boundaries(List<AIBatsman.Choice?> shots) => shots.Count(static shot => IsFour(shot) || IsSix(shot));

    static bool IsFour(AIBatsman.Choice? shot) => shot?.Result is >= Result.Four_Level_1 and <= Result.Four_Level_5;

    static bool IsSix(AIBatsman.Choice? shot) => shot?.Result is >= Result.Six_Level_1 and <= Result.Six_Level_5;

    /// <summary>
    /// Has no upper bound: a result added to the enum after Infield_catch_1 would count as a catch
    /// too.
    /// </summary>
    static bool IsCatch(AIBatsman.Choice? shot) => shot?.Result >= Result.Infield_catch_1;
}
