using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Scenes;
using Gap = Zorvanta.Game.Fielding.FielderController.FieldingGapAngle;

namespace Zorvanta.Game.Fielding;

/// <summary>Looks at a field with the striker's eyes.</summary>
/// <param name="striker">Where he stands.</param>
/// <param name="shots">The bands of the shot table: each gap belongs to the shots that aim into it.</param>
public sealed class GapReader(Vector3 striker, IReadOnlyList<BattingController.Shot> shots)
{
    // Two fielders in one line would hide each other.
    const float Apart = 0.5f;

    public FieldAngles Read(IReadOnlyList<Vector3> fielders)
    {
        var angles = new List<float>();
        foreach (float angle in fielders.Select(place => Turn.YawOf(place - striker)).Order())
            angles.Add(angles.Count > 0 && angle - angles[^1] < Apart ? angles[^1] + Apart : angle);
        return new FieldAngles(angles, Ranked(Between(angles)));
    }

    /// <summary>The same field for a left-handed striker.</summary>
    public FieldAngles Mirror(FieldAngles field)
    {
        var angles = field.Angles.Select(static angle => (360 - angle) % 360).Order().ToList();
        return new FieldAngles(angles, Ranked(Between(angles)));
    }

    static List<Gap> Between(List<float> angles)
    {
        if (angles.Count < 2) return []; // one man alone leaves no gap to aim at
        var gaps = new List<Gap>();
        for (int i = 0; i < angles.Count; i++)
        {
            float wide = (angles[(i + 1) % angles.Count] - angles[i] + 360) % 360;
            gaps.Add(new Gap(0, 0, 0, (angles[i] + wide / 2) % 360, wide));
        }
        return gaps;
    }

    List<Gap> Ranked(List<Gap> gaps) =>
    [
        .. gaps.Select(gap => gap with
        {
            rank = 1 + gaps.Count(other => Gap.SideOf(other.gapAngle) == Gap.SideOf(gap.gapAngle) && other.wide > gap.wide),
            fromAngle = Band(gap.gapAngle)?.fromAngle ?? 0,
            toAngle = Band(gap.gapAngle)?.toAngle ?? 0,
        }).OrderBy(static gap => gap.rank),
    ];

    BattingController.Shot? Band(float angle) => shots.FirstOrDefault(shot => shot.fromAngle <= angle && angle < shot.toAngle);
}
