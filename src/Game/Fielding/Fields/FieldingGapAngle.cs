namespace Zorvanta.Game.Fielding.Fields;

/// <summary>The gap between two neighbouring fielders, as the striker sees it.</summary>
/// <param name="rank">1 for the widest gap on its side.</param>
/// <param name="fromAngle">The range of swipe angles in the shot table whose shots go into the gap.</param>
public sealed record FieldingGapAngle(int rank, float fromAngle, float toAngle, float gapAngle, float wide)
{
    /// <summary>Angles above 0 and up to 180 are on the right, towards +x.</summary>
    public enum GapSide
    {
        Left,
        Right,
    }

    /// <summary>The angle of the only fielder of a group. He leaves no gap, but has this record in its place.</summary>
    public float? LoneFielder { get; init; }

    public static GapSide SideOf(float angle) => angle is > 0 and <= 180 ? GapSide.Right : GapSide.Left;
}
