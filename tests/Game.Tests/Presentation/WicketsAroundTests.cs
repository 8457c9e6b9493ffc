/*
 * Compares the faults found in camera views of a wicket between a keeper and a batsman, where less
 * is better. Only the order of the faults is checked, not their size.
 */
using System.Numerics;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Tests.Presentation;

public sealed class WicketsAroundTests
{
    const float Wicket = 100.75f;

    // From there the other wicket is out of the picture.
    const float Aside = 30;

    [Fact]
    public void A_wicket_is_best_seen_with_its_three_stumps_between_two_men()
    {
        // In each comparison the men stay 28 apart. Only the wicket's place between them or the
        // camera's direction changes.
        float between = Fault(keeper: -14, batsman: 14, Aside);

        Assert.True(between < Fault(keeper: 0, batsman: 28, Aside), "It stands before the keeper's legs.");
        Assert.True(between < Fault(keeper: -28, batsman: 0, Aside), "It stands before the batsman's legs.");
        Assert.True(between < Fault(keeper: -14, batsman: 14, yaw: 90), "It is seen edge-on.");
    }

    // Both stand beside each other to a camera that looks from that side.
    static float Fault(float keeper, float batsman, float yaw)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));
        // Points to the camera's right, so a negative offset puts a man to the left of the wicket.
        var right = Vector3.Cross(way, Vector3.UnitY);
        var wicket = new Vector3(0, 0, Wicket);
        var reach = new DuelFraming.Room(9, 9, 18);
        var seen = new DuelFraming(wicket + right * keeper, wicket + right * batsman, way, Away: 130, reach, reach);
        return WicketsAround.FaultIn(seen, nearest: 65);
    }
}
