namespace Zorvanta.Game.Fielding.Fields;

/// <summary>The space between two neighbouring fielders, as the striker sees it.</summary>
/// <param name="rank">1 for the widest gap of its side.</param>
/// <param name="fromAngle">The directions of the shots that aim into the gap: their band of the shot table.</param>
/// <param name="gapAngle">The middle of the gap.</param>
/// <param name="wide">Its width in degrees.</param>
public sealed record FieldingGapAngle(int rank, float fromAngle, float toAngle, float gapAngle, float wide)
{
    /// <summary>Right is towards +x: angles over 0 up to 180.</summary>
    public enum GapSide
    {
        Left,
        Right,
    }

    /// <summary>The angle of a man who fields alone. He leaves no gap, but has a record in its place.</summary>
    public float? LoneFielder { get; init; }

    public static GapSide SideOf(float angle) => angle is > 0 and <= 180 ? GapSide.Right : GapSide.Left;
}
