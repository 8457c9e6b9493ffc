using System.Numerics;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Geometry;
using Gap = Zorvanta.Game.Fielding.Fields.FieldingGapAngle;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>Finds the gaps in a field, as the striker sees it.</summary>
/// <param name="shots">The ranges of swipe angles in the shot table. Each gap belongs to the shots that go into it.</param>
public sealed class GapReader(Vector3 striker, IReadOnlyList<ShotBand> shots)
{
    // Two fielders at the same angle are moved this many degrees apart, so that they still count as two.
    const float LeastDegreesApart = 0.5f;

    public FieldAngles Read(IReadOnlyList<Vector3> fielders)
    {
        var angles = GetFielderAngles(fielders);
        return new(angles, RankGap(FindFieldingGapAngles(angles)));
    }

    public FieldAngles Mirror(FieldAngles field) =>
        new(FlipFieldingAngles(field.Angles), RankGap(FlipFieldingGapAngles(field.AllGaps)), isMirrored: true);

    public float FindAngle(Vector3 place) => Turn.YawOf(place - striker) % 360;

    List<float> GetFielderAngles(IReadOnlyList<Vector3> fielders)
    {
        var angles = new List<float>();
        foreach (float angle in fielders.Select(FindAngle).Order())
            angles.Add(angles.Count > 0 && angle - angles[^1] < LeastDegreesApart ? angles[^1] + LeastDegreesApart : angle);
        return [.. angles.Select(static angle => angle % 360).Order()];
    }

    static List<Gap> FindFieldingGapAngles(List<float> angles) =>
        angles switch
        {
            [] => [],
            [float alone] => [new Gap(rank: 0, fromAngle: 0, toAngle: 0, gapAngle: 0, wide: 0) { LoneFielder = alone }],
            _ =>
            [
                .. angles.Zip([.. angles.Skip(1), angles[0]], static (from, to) =>
                    new Gap(rank: 0, fromAngle: 0, toAngle: 0, FindGapAngle(from, to), GetWide(from, to))
                ),
            ],
        };

    static float GetWide(float from, float to) => from <= to ? to - from : 360 - from + to;

    static float FindGapAngle(float from, float to) => (from + GetWide(from, to) / 2) % 360;

    /// <summary>Gives each gap its rank on its side and its range of the shot table. The widest come first.</summary>
    List<Gap> RankGap(List<Gap> gaps) =>
        [
            .. gaps.Select(gap =>
                    gap with
                    {
                        rank = 1 + gaps.Count(other => Gap.SideOf(other.gapAngle) == Gap.SideOf(gap.gapAngle) && other.wide > gap.wide),
                        fromAngle = Band(gap.gapAngle)?.fromAngle ?? 0,
                        toAngle = Band(gap.gapAngle)?.toAngle ?? 0,
                    }
                )
                .OrderBy(static gap => gap.rank),
        ];

    ShotBand? Band(float angle) => shots.FirstOrDefault(shot => shot.fromAngle <= angle && angle < shot.toAngle);

    static List<float> FlipFieldingAngles(IReadOnlyList<float> angles) => [.. angles.Select(Flip).Order()];

    static List<Gap> FlipFieldingGapAngles(IReadOnlyList<Gap> gaps) =>
        [.. gaps.Select(static gap => gap with { gapAngle = Flip(gap.gapAngle), LoneFielder = 360 - gap.LoneFielder })];

    static float Flip(float angle) => (360 - angle) % 360;
}
