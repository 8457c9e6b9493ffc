/*
 * Tests the random draws, the angles and the projection onto a plane in Utility. The host is
 * created with a fixed seed, and it also supplies the body whose position and rotation the angle
 * tests use.
 */
using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class UtilityTests
{
    readonly Host host = new(new() { Seed = 1 });

    [Fact]
    public void Whole_random_numbers_never_reach_the_upper_end_and_percentages_count_the_zero()
    {
        // Two hundred draws are enough to show both 0 and 1, and a 2 would make the set differ.
        var drawn = Enumerable.Range(0, 200).Select(_ => Utility.Random(0, 2)).ToHashSet();
        Assert.Equal([0, 1], drawn.Order());
        Assert.True(Utility.Probablity(0, 1));
        Assert.DoesNotContain(true, Enumerable.Range(0, 200).Select(_ => Utility.Probablity(3, 3)));
        Assert.DoesNotContain(false, Enumerable.Range(0, 1000).Select(_ => Utility.ProbablityPercent(99)));
        // A chance of 0 percent can still come true, because a drawn zero counts; it is rare,
        // hence the many draws.
        Assert.Contains(true, Enumerable.Range(0, 2000).Select(_ => Utility.ProbablityPercent(0)));
    }

    [Theory]
    [InlineData(0, 10, 0, 0)]
    [InlineData(10, 0, 90, 1)]
    [InlineData(-10, 0, 90, -1)]
    [InlineData(0, -10, 180, 0)]
    public void A_body_looks_along_z_with_x_to_its_right(float x, float z, float angle, int side)
    {
        var target = new Vector3(x, 0, z);
        var body = host.Scenes.Add("body");
        Assert.Equal(angle, Utility.Angle(target, body), 0.001);
        Assert.Equal(side, Utility.AngleDir(body.Place.Forward, target, Vector3.UnitY));
        // Turned round, the body sees the target at the supplementary angle: 0 becomes 180, and 90
        // stays 90. Front is now towards negative z, and a target with z = 0 lies exactly beside
        // it, so that case is left out.
        body.Rotation = Turn.Yaw(180);
        Assert.Equal(180 - angle, Utility.Angle(target, body), 0.001);
        if (z != 0)
            Assert.Equal(z < 0, Utility.IsFront(target, body));
    }

    /// <summary>
    /// The first argument is a point of the plane, the second its normal, here of length 4, so it
    /// needn't be a unit vector. The height 9 drops to 2 while x and z stay.
    /// </summary>
    [Fact]
    public void A_point_drops_straight_onto_a_plane() =>
        Assert.Equal(new Vector3(3, 2, 5), Utility.ProjectPointOnPlane(new(0, 2, 0), new(0, 4, 0), new(3, 9, 5)));
}
