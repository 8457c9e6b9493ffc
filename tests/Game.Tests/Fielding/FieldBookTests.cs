/*
 * Checks the book of ready-made fields, the names and strengths it gives to places, and the gaps a
 * batsman sees between the men. Most tests only question one FieldBook, built afresh for each test
 * around a striker at Z 88.4. One test plays a real match instead, to see the chosen field on the
 * ground. Places are written for a right-hander, with the leg side at positive X, and a
 * left-hander gets them with X turned round.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Tests.Fielding;

public class FieldBookTests
{
    static readonly Vector3 striker = new(0, 0, 88.4f);

    readonly FieldBook book = new(new Host(new()), striker, [new ShotBand(0, 90, []), new(90, 360, [])]);

    [Fact]
    public void Eleven_men_stand_in_every_field_and_nobody_hides_another()
    {
        Assert.InRange(book.Fields.Count, 12, 20);
        foreach (var field in book.Fields)
        {
            // Nine places belong to the field itself; the eleven angles below include two more
            // men.
            Assert.Equal((field.Name, 9, true), (field.Name, field.LocationsCount, field.OutFieldCount > 0));
            var angles = field.StrikerAngles(FieldType.All).Order().ToList();
            Assert.Equal(11, angles.Distinct().Count());
            // The sum is 1 on an ellipse with half axes 580 and 648. It is made of squares, so 0.7
            // to 0.97 means about 84 to 98 percent of the way out.
            Assert.All(field.OutFieldLocations, place =>
                Assert.InRange(place.X * place.X / (580 * 580f) + place.Z * place.Z / (648 * 648f), 0.7f, 0.97f)
            );
        }
    }

    [Fact]
    public void Every_bowler_finds_a_field_that_the_rules_allow_in_every_over()
    {
        foreach (var overs in Enum.GetValues<MatchOvers>())
        foreach (var bowling in Enum.GetValues<BowlingType>())
            for (int done = 0; done < 50; done++)
            {
                var allowed = book.Allowed(bowling, overs, done);
                // Of the limits that have begun, the most generous counts. Max throws on an empty
                // sequence, so each match length needs a limit that starts at over 0.
                int most = book
                    .Limits.Where(limit => limit.oversType == overs && limit.startingOver <= done)
                    .Max(limit => limit.maxOutFieldCount);
                // Equality asks for two things: no field exceeds the limit, and at least one uses
                // it fully. An empty list fails too, since Max throws.
                Assert.Equal(most, allowed.Max(static field => field.OutFieldCount));
                Assert.Distinct(allowed);
            }
    }

    [Fact]
    public void Every_field_obeys_the_laws_and_could_be_set_by_hand()
    {
        foreach (var field in book.Fields)
        {
            Vector3[] places = [.. field.InFieldLocations, .. field.OutFieldLocations];
            Assert.True(places.Count(static place => place.X > 0) <= 5, $"{field.Name} has too many on the leg side.");
            Assert.True(places.Count(static place => place.X > 0 && place.Z > striker.Z) <= 2, $"{field.Name} has too many behind square.");
            // Each place is tried as if its man were moved there while the other eight stand.
            Assert.All(places, place =>
                Assert.Null(new FieldRules(MinOutField: 2, MaxOutField: 5).WhyNot(place, [.. places.Except([place])]))
            );
        }
    }

    /// <summary>
    /// Depth decides the name as well as direction: almost in one line behind the striker, Z 178 is
    /// a slip and Z 255 a fly slip.
    /// </summary>
    [Theory]
    [InlineData(-24, 178, "SLIP")]
    [InlineData(-28, 255, "FLY SLIP")]
    [InlineData(-25, 130, "SLIP")]
    [InlineData(-235, -15, "COVER")]
    [InlineData(-300, -50, "DEEP COVER")]
    [InlineData(150, -380, "LONG ON")]
    [InlineData(-10, 600, "LONG STOP")]
    public void A_man_is_called_after_where_he_stands(float x, float z, string name) =>
        Assert.Equal(name, book.Places.NameOf(new(x, 0, z)));

    /// <summary>
    /// Only the deep men count. In the last row cover and point both stand on the off side, yet one
    /// deep man on either side makes the field balanced.
    /// </summary>
    [Theory]
    [InlineData("third_man deep_point long_on", ProfileStrength.OF_OffSide)]
    [InlineData("fine_leg cow_corner long_off", ProfileStrength.OF_LegSide)]
    [InlineData("long_on long_off deep_square", ProfileStrength.OF_Straight)]
    [InlineData("third_man fine_leg cover point", ProfileStrength.OF_Balanced)]
    public void A_field_set_by_hand_is_strong_where_most_stand_deep(string men, ProfileStrength strength) =>
        Assert.Equal(strength, book.HandMade(Places(men)).GetProfileStrength());

    /// <summary>
    /// The answer keeps the order of the men, not that of the places. In the second row slip goes
    /// to mid wicket and mid wicket to long on, two short runs in place of one across the ground,
    /// while point stays.
    /// </summary>
    [Theory]
    [InlineData("slip cover mid_on", "long_on slip deep_cover", "slip deep_cover long_on")]
    [InlineData("slip mid_wicket point", "point mid_wicket long_on", "mid_wicket long_on point")]
    public void When_the_field_changes_nobody_crosses_the_whole_ground(string men, string places, string taken) =>
        Assert.Equal(Places(taken), FieldAssignment.Share(Places(men), Places(places)));

    [Fact]
    public void The_computer_spreads_its_field_as_far_as_it_may_and_turns_it_round_for_every_change_of_hand()
    {
        using var ground = new FieldingGround(overs: 5);
        ground.AwaitBall();
        // Waits for the second ball of an over or a later one, so the field has already been
        // through a delivery.
        Assert.True(
            ground.PlayUntil(
                () => ground.Match.CurrentState == MatchManager.State.Ready && ground.Match.GetScoreController().BallsCompletePerOver > 0,
                120
            )
        );
        var side = ground.Fielders;
        var field = side.Field.GetCurrentFieldingProfile()!;
        Assert.Equal(side.Field.SelectableFieldingProfiles.Max(static one => one.OutFieldCount), field.OutFieldCount);
        foreach (bool isLeftHand in (bool[])[true, false])
        {
            Captain.Face(ground.Host, isLeftHand);
            // No frame is played after Face, so the men must already stand at their places when it
            // returns.
            Assert.All(field.OutFieldLocations, place =>
                Assert.Contains(side.GetAllFielders(), man =>
                    !man.IsInField && Vector3.Distance(man.Position, isLeftHand ? place with { X = -place.X } : place) < 5
                )
            );
        }
    }

    [Fact]
    public void A_left_hander_sees_the_gaps_of_a_right_hander_in_a_mirror()
    {
        foreach (var field in book.Fields)
        {
            var right = field.GetFieldingGapAngles(isBatsmanLeftHand: false, FieldType.All, GapSide.Right);
            var left = field.GetFieldingGapAngles(isBatsmanLeftHand: true, FieldType.All, GapSide.Left);
            Assert.Equal(right.Count, left.Count);
            // A gap at 135 degrees must come back at 225. Zip pairs them by position, so both
            // lists must also have the same order.
            Assert.All(right.Zip(left), pair => Assert.Equal(pair.First.gapAngle, 360 - pair.Second.gapAngle, 0.1f));
            Assert.True(right.Zip(right.Skip(1)).All(pair => pair.First.wide >= pair.Second.wide));
        }
    }

    /// <summary>
    /// Each expected triple is centre, width and rank. Men at 10 and 350 leave 340 degrees around
    /// 180, which counts as right, and 20 degrees around 0, which counts as left.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10f, 350 }, new[] { 180f, 340, 1 }, new[] { 0f, 20, 1 })]
    [InlineData(new[] { 90f, 180, 270 }, new[] { 135f, 90, 1 }, new[] { 0f, 180, 1 })]
    public void The_widest_gap_of_a_side_comes_first(float[] men, float[] right, float[] left)
    {
        var gaps = new GapReader(default, []).Read([
            .. men.Select(static angle => Vector3.Transform(Vector3.UnitZ * 100, Platform.Geometry.Turn.Yaw(angle))),
        ]);
        Assert.Equal(right, Seen(gaps.Gaps(GapSide.Right)[0]));
        Assert.Equal(left, Seen(gaps.Gaps(GapSide.Left)[0]));

        // The remainder makes a centre of 360 read as 0.
        static float[] Seen(FieldingGapAngle gap) => [MathF.Round(gap.gapAngle) % 360, MathF.Round(gap.wide), gap.rank];
    }

    Vector3[] Places(string names) => [.. names.Split(' ').Select(name => book.Places[name])];
}
