/*
 * Collects the charts of an outfit and of all headgear and checks that no two of their patches
 * overlap.
 */
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Making;

namespace Zorvanta.Game.Tests.Art.Bodies;

public sealed class WardrobeTests
{
    [Theory]
    [InlineData(Outfit.Batsman)]
    [InlineData(Outfit.Keeper)]
    [InlineData(Outfit.Fielder)]
    public void Everything_that_a_man_may_wear_has_a_place_of_its_own_in_his_picture(Outfit outfit)
    {
        // He wears one of these at a time, but his picture has room for all.
        var hats = Enum.GetValues<Headgear>().SelectMany(static headgear => Wardrobe.Top(new Person(), headgear));
        // Parts may share a chart, which must not be compared with itself, so each name is kept
        // once.
        var charts = Wardrobe
            .Body(Dress.Practice with { Outfit = outfit })
            .Concat(hats)
            .SelectMany(static part => part.Charts)
            .DistinctBy(static chart => chart.Name)
            .ToList();

        foreach (var (index, one) in charts.Index())
            Assert.All(charts.Skip(index + 1), other => Assert.False(Overlap(one.Patch, other.Patch), $"{one.Name} and {other.Name}"));
    }

    /// <summary>
    /// The comparisons are strict, so patches may touch: one from 0 to 10 and one starting at 10
    /// don't overlap.
    /// </summary>
    static bool Overlap(Patch a, Patch b) => a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;
}
