using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>Looks for a direction and a shot for one ball: through a gap in the field, or straight at a fielder.</summary>
/// <param name="firstSide">The side on which the ball pitches. The batsman looks there first.</param>
sealed class ShotFinder(
    ShotBook book,
    FieldingProfile profile,
    BallLength ballLength,
    bool isLeftHand,
    GapSide firstSide,
    ShotFinder.Margins margins
)
{
    public enum ShotType
    {
        Loft,
        Stroke,
    }

    /// <summary>
    /// How many degrees a shot keeps from the ends of an empty side and from a lone fielder, and may be off the middle of a wide gap.
    /// </summary>
    public readonly record struct Margins(float NO_FIELDER_SAFE_ANGLE, float ONE_FIELDER_SAFE_ANGLE, float RANDOM_GAP_SAFE_ANGLE);

    /// <summary>An angle of the field, and the shots that send the ball there. There is at least one.</summary>
    public sealed record Way(float Angle, List<PlayType> Kinds);

    // No shot is aimed at a gap behind the wicket, between these angles.
    const float RISK_LEGSIDE_SWEEPANGLE_END = 40;
    const float RISK_OFFSIDE_SWEEPANGLE_START = 315;

    // Nor is one aimed at a fielder who stands behind the wicket, between these.
    const float VULNERABLE_ANGLE_1 = 45;
    const float VULNERABLE_ANGLE_2 = 315;

    // The book lists blocks and edges under these angles.
    const float DEFENCE_SHOT_START_ANGLE = 0.1f;
    const float DEFENCE_SHOT_END_ANGLE = 12.5f;

    public int InFieldCount => profile.InFieldCount;

    GapSide SecondSide => firstSide == GapSide.Left ? GapSide.Right : GapSide.Left;

    /// <param name="narrowest">Degrees that the gap must have.</param>
    public Way? ThroughGap(FieldType men, ShotType type, float narrowest) =>
        TryGapAnglePlayTypes(profile.GetFieldingGapAngles(isLeftHand, men, firstSide), type, narrowest)
        ?? TryGapAnglePlayTypes(profile.GetFieldingGapAngles(isLeftHand, men, SecondSide), type, narrowest);

    /// <summary>Along the ground, at one of these fielders who isn't behind the wicket.</summary>
    public Way? AtFielder(FieldType men)
    {
        var angles = FilterAngles(men, firstSide);
        return AtAnyOf(angles.Count > 0 ? angles : FilterAngles(men, SecondSide));
    }

    /// <summary>At a fielder in the deep, or at any other if there is none.</summary>
    public Way? AtCatcher()
    {
        var men = profile.OutFieldCount > 0 ? FieldType.OutField : FieldType.InField;
        return AtAnyOf([
            .. profile.GetFieldingAngles(isLeftHand, men, firstSide),
            .. profile.GetFieldingAngles(isLeftHand, men, SecondSide),
        ]);
    }

    public Way? Block()
    {
        float angle = Utility.Random(DEFENCE_SHOT_START_ANGLE, DEFENCE_SHOT_END_ANGLE);
        return book.GetShotsForAngles(ballLength, angle) is { } kinds ? new(angle, kinds) : null;
    }

    Way? TryGapAnglePlayTypes(IReadOnlyList<FieldingGapAngle> gaps, ShotType type, float narrowest)
    {
        var way = gaps switch
        {
            [] => Towards(OnEmptySide(), type),
            [{ LoneFielder: { } man }] => Towards(Beside(man), type),
            _ => InFirstGap(gaps, type, narrowest),
        };
        return way?.Angle is (> 0 and < RISK_LEGSIDE_SWEEPANGLE_END) or (> RISK_OFFSIDE_SWEEPANGLE_START and < 360) ? null : way;
    }

    // If there is no fielder on one side of the field, or only one, the shot goes to the ball's own side, whichever side was asked for.

    float OnEmptySide()
    {
        float from = firstSide == GapSide.Right ? 0 : 180;
        return Between(from + margins.NO_FIELDER_SAFE_ANGLE, from + 180 - margins.NO_FIELDER_SAFE_ANGLE);
    }

    float Beside(float man)
    {
        float safe = margins.ONE_FIELDER_SAFE_ANGLE;
        bool wantsBefore = Utility.Probablity(0, 2);
        return firstSide switch
        {
            GapSide.Right when wantsBefore && man > safe => Between(safe, man - safe),
            GapSide.Right when 180 - safe > man + safe => Between(man + safe, 180 - safe),
            GapSide.Right => Between(man + safe < 180 ? man + safe : man, 180),
            _ when wantsBefore && 180 + safe < man - safe => Between(180 + safe, man - safe),
            _ when 360 - safe > man + safe => Between(man + safe, 360 - safe),
            _ => Between(180, man - safe > 180 ? man - safe : man),
        };
    }

    /// <summary>
    /// The first gap that is wide enough and has a shot, from a random one on. In a very wide gap the shot can be off the middle.
    /// </summary>
    Way? InFirstGap(IReadOnlyList<FieldingGapAngle> gaps, ShotType type, float narrowest)
    {
        int first = Utility.Random(0, gaps.Count);
        for (int i = 0; i < gaps.Count; i++)
        {
            var gap = gaps[(first + i) % gaps.Count];
            if (gap.wide < narrowest || Middle(gap, type) is not { } middle)
                continue;
            float aside = margins.RANDOM_GAP_SAFE_ANGLE;
            bool hasRoom = gap.wide > 4 * aside && gap.gapAngle + aside < 360 && gap.gapAngle - aside > 0;
            return (hasRoom ? Towards(Between(gap.gapAngle - aside, gap.gapAngle + aside), type) : null) ?? middle;
        }
        return null;
    }

    List<float> FilterAngles(FieldType men, GapSide side) =>
        [
            .. profile
                .GetFieldingAngles(isLeftHand, men, side)
                .Where(static angle => angle is >= VULNERABLE_ANGLE_1 and <= VULNERABLE_ANGLE_2),
        ];

    Way? AtAnyOf(List<float> angles) => angles.Count == 0 ? null : Towards(Utility.AnyOf(angles), ShotType.Stroke);

    // The book lists the shots of a right-hander, so the angles of a left-hander are mirrored.
    Way? Towards(float angle, ShotType type) => WayOf(angle, book.GetShotsForAngles(ballLength, isLeftHand ? 360 - angle : angle), type);

    Way? Middle(FieldingGapAngle gap, ShotType type)
    {
        var (from, to) = isLeftHand ? (360 - gap.toAngle, 360 - gap.fromAngle) : (gap.fromAngle, gap.toAngle);
        return WayOf(gap.gapAngle, book.GetShotsForAngles(ballLength, from, to), type);
    }

    Way? WayOf(float angle, List<PlayType>? kinds, ShotType type)
    {
        var otherType = type == ShotType.Loft ? book.StrokePlayTypes : book.LoftPlayTypes;
        kinds?.RemoveAll(otherType.Contains);
        return kinds is [_, ..] ? new(angle, kinds) : null;
    }

    static float Between(float one, float other) => Utility.Random(MathF.Min(one, other), MathF.Max(one, other));
}
