using Gap = Zorvanta.Game.Fielding.Fields.FieldingGapAngle;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>A group of fielders as the striker sees them: the angles at which they stand, and the gaps between them on each side.</summary>
/// <param name="isMirrored">Whether what lies exactly behind the striker or the bowler counts to the other side.</param>
public sealed class FieldAngles(IReadOnlyList<float> angles, IReadOnlyList<Gap> gaps, bool isMirrored = false)
{
    readonly IReadOnlyList<float>[] sides = BySide(angles, static angle => angle, isMirrored);
    readonly IReadOnlyList<Gap>[] gapsOfSides = BySide(gaps, static gap => gap.gapAngle, isMirrored);

    public IReadOnlyList<float> Angles => angles;
    public IReadOnlyList<Gap> AllGaps => gaps;

    public IReadOnlyList<float> OnSide(Gap.GapSide side) => sides[(int)side];

    public IReadOnlyList<Gap> Gaps(Gap.GapSide side) => gapsOfSides[(int)side];

    static IReadOnlyList<T>[] BySide<T>(IReadOnlyList<T> all, Func<T, float> angle, bool isMirrored)
    {
        var sides = all.ToLookup(one => SideOf(angle(one)));
        return
        [
            [.. sides[Gap.GapSide.Left]],
            [.. sides[Gap.GapSide.Right]],
        ];

        Gap.GapSide SideOf(float at)
        {
            if (!isMirrored)
                return Gap.SideOf(at);
            return Gap.SideOf((360 - at) % 360) == Gap.GapSide.Left ? Gap.GapSide.Right : Gap.GapSide.Left;
        }
    }
}
