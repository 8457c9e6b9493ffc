using Gap = Zorvanta.Game.Fielding.Fields.FieldingGapAngle;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>A group of fielders as the striker sees them: at which angles they stand, and the gaps between them by side.</summary>
public sealed class FieldAngles(IReadOnlyList<float> angles, IReadOnlyList<Gap> gaps)
{
    readonly IReadOnlyList<float>[] sides = BySide(angles, static angle => angle);
    readonly IReadOnlyList<Gap>[] gapsOfSides = BySide(gaps, static gap => gap.gapAngle);

    public IReadOnlyList<float> Angles => angles;
    public IReadOnlyList<Gap> AllGaps => gaps;

    public IReadOnlyList<float> OnSide(Gap.GapSide side) => sides[(int)side];

    /// <summary>The widest first.</summary>
    public IReadOnlyList<Gap> Gaps(Gap.GapSide side) => gapsOfSides[(int)side];

    static IReadOnlyList<T>[] BySide<T>(IReadOnlyList<T> all, Func<T, float> angle) =>
        [
            [.. all.Where(one => Gap.SideOf(angle(one)) == Gap.GapSide.Left)],
            [.. all.Where(one => Gap.SideOf(angle(one)) == Gap.GapSide.Right)],
        ];
}
