/*
 * Checks the ready-made fields of a FieldBook and the gaps that a GapReader finds between the men.
 * The book is built for each test around a striker at Z 88.4, without a match. Every field is
 * examined for its number of men and the depth of the outer ones, for the limits of each over, and
 * for how its gaps look to either hand. The last test gives the reader bare angles, so its results
 * can be worked out by hand.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match;
using Zorvanta.Platform;
using FieldType = Zorvanta.Game.Fielding.FieldingProfile.FieldType;
using GapSide = Zorvanta.Game.Fielding.FielderController.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Tests.Fielding;

public class FieldTests
{
    static readonly System.Numerics.Vector3 striker = new(0, 0, 88.4f);

    readonly FieldBook book = new(new Host(new()), striker, new GapReader(striker, [new BattingController.Shot(0, 90, []), new(90, 360, [])]));

    [Fact]
    public void Eleven_men_stand_in_every_field_and_nobody_hides_another()
    {
        Assert.InRange(book.Fields.Count, 12, 20);
        foreach (var field in book.Fields)
        {
            // The field holds nine places, while the angles below count eleven men, none in line
            // with another.
            Assert.Equal((field.Name, 9, true), (field.Name, field.LocationsCount, field.OutFieldCount > 0));
            var angles = field.StrikerAngles(FieldType.All).Order().ToList();
            Assert.Equal(11, angles.Distinct().Count());
            // Squares of the distance on an ellipse of 580 by 648: 0.7 is about 84 percent of the
            // way to it, 0.97 about 98.
            Assert.All(field.OutFieldLocations, place => Assert.InRange(place.X * place.X / (580 * 580f) + place.Z * place.Z / (648 * 648f), 0.7f, 0.97f));
        }
    }

    [Fact]
    public void Every_bowler_finds_a_field_that_the_rules_allow_in_every_over()
    {
        foreach (var overs in Enum.GetValues<MatchManager.MatchOvers>())
            foreach (var bowling in Enum.GetValues<Bowling.BowlingType>())
                for (int done = 0; done < 50; done++)
                {
                    var allowed = book.Allowed(bowling, overs, done);
                    // The highest maximum among the limits already begun. Without one that starts
                    // at over 0, Max would throw.
                    int most = book.Limits.Where(limit => limit.oversType == overs && limit.startingOver <= done).Max(limit => limit.maxOutFieldCount);
                    Assert.NotEmpty(allowed);
                    Assert.All(allowed, field => Assert.InRange(field.OutFieldCount, 1, most));
                }
    }

    [Fact]
    public void A_left_hander_sees_the_gaps_of_a_right_hander_in_a_mirror()
    {
        foreach (var field in book.Fields)
        {
            var right = field.GetFieldingGapAngles(false, FieldType.All, GapSide.Right);
            var left = field.GetFieldingGapAngles(true, FieldType.All, GapSide.Left);
            Assert.Equal(right.Count, left.Count);
            // Mirrored angles add up to 360, such as 135 and 225, and equal positions in the two
            // lists must belong together.
            Assert.All(right.Zip(left), pair => Assert.Equal(pair.First.gapAngle, 360 - pair.Second.gapAngle, 0.1f));
            // Skip(1) sets each gap beside the next one, so this asks for falling widths.
            Assert.True(right.Zip(right.Skip(1)).All(pair => pair.First.wide >= pair.Second.wide));
        }
    }

    /// <summary>
    /// Men at 90, 180 and 270 leave a gap of 90 around 135 on the right; on the left the 180 around
    /// 0 beats the 90 around 225.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10f, 350 }, new[] { 180f, 340, 1 }, new[] { 0f, 20, 1 })]
    [InlineData(new[] { 90f, 180, 270 }, new[] { 135f, 90, 1 }, new[] { 0f, 180, 1 })]
    public void The_widest_gap_of_a_side_comes_first(float[] men, float[] right, float[] left)
    {
        var gaps = new GapReader(default, []).Read([.. men.Select(static angle => System.Numerics.Vector3.Transform(
            System.Numerics.Vector3.UnitZ * 100, Platform.Scenes.Turn.Yaw(angle)))]);
        Assert.Equal(right, Seen(gaps.Gaps(GapSide.Right)[0]));
        Assert.Equal(left, Seen(gaps.Gaps(GapSide.Left)[0]));

        static float[] Seen(FielderController.FieldingGapAngle gap) => [MathF.Round(gap.gapAngle) % 360, MathF.Round(gap.wide), gap.rank];
    }
}
