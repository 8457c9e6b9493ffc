using Zorvanta.Game.Foundation;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using Gap = Zorvanta.Game.Fielding.Fields.FieldingGapAngle;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Match.ComputerBatting;

// How he reads the field: where its gaps are, and where its men.
public sealed partial class AIBatsman
{
    // No gap is aimed at that lies finer than this.
    const float RISK_LEGSIDE_SWEEPANGLE_END = 40,
        RISK_OFFSIDE_SWEEPANGLE_START = 315;

    // Nor any fielder.
    const float VULNERABLE_ANGLE_1 = 45,
        VULNERABLE_ANGLE_2 = 315;

    float MIN_PLAYABLE_GAP_1,
        MIN_PLAYABLE_GAP_2,
        MIN_PLAYABLE_GAP_3,
        MIN_PLAYABLE_GAP_4,
        MIN_PLAYABLE_GAP_6;

    // Degrees that he keeps from the ends of an empty side and from a lone man, and by which he strays from the middle of a wide gap.
    float NO_FIELDER_SAFE_ANGLE,
        ONE_FIELDER_SAFE_ANGLE,
        RANDOM_GAP_SAFE_ANGLE;

    /// <summary>Every batsman has his own eye for the field.</summary>
    void ConfigureAIBatsman()
    {
        float[] gaps = skill.NarrowestGaps;
        (MIN_PLAYABLE_GAP_1, MIN_PLAYABLE_GAP_2, MIN_PLAYABLE_GAP_3, MIN_PLAYABLE_GAP_4, MIN_PLAYABLE_GAP_6) = (
            gaps[0],
            gaps[1],
            gaps[2],
            gaps[3],
            gaps[4]
        );
        (NO_FIELDER_SAFE_ANGLE, ONE_FIELDER_SAFE_ANGLE, RANDOM_GAP_SAFE_ANGLE) = (SafeAngle(), SafeAngle(), SafeAngle());

        float SafeAngle() => Utility.Random(skill.SafeAngles.Least, skill.SafeAngles.Most);
    }

    /// <summary>A way between these fielders: on the side on which the ball comes, or else on the other.</summary>
    float? FindGap(FieldType men, ShotType type, float narrowest)
    {
        // A ball at the stumps comes on neither.
        bool isLeft = delivery.Line == Delivery.Lines.Stumps ? IsChance(0.5f) : delivery.Target.X < 0;
        return TryGapAnglePlayTypes(men, type, isLeft ? GapSide.Left : GapSide.Right, narrowest)
            ?? TryGapAnglePlayTypes(men, type, isLeft ? GapSide.Right : GapSide.Left, narrowest);
    }

    float? TryGapAnglePlayTypes(FieldType men, ShotType type, GapSide side, float narrowest)
    {
        if (Field is not { } field)
            return null;
        float from = side == GapSide.Right ? 0 : 180,
            to = from + 180;
        float? angle = field.GetFieldingAngles(batsman.IsLeftHand, men, side) switch
        {
            [] => Between(from + NO_FIELDER_SAFE_ANGLE, to - NO_FIELDER_SAFE_ANGLE),
            [float man] => Beside(man, from, to),
            _ => InFirstGap(field.GetFieldingGapAngles(batsman.IsLeftHand, men, side), type, narrowest),
        };
        return angle is >= RISK_LEGSIDE_SWEEPANGLE_END and <= RISK_OFFSIDE_SWEEPANGLE_START && Kinds(angle.Value, type).Count > 0
            ? angle
            : null;
    }

    /// <summary>To either hand of the only man on a side.</summary>
    float? Beside(float man, float from, float to)
    {
        float? before = Between(from, man - ONE_FIELDER_SAFE_ANGLE),
            after = Between(man + ONE_FIELDER_SAFE_ANGLE, to);
        return IsChance(0.5f) ? before ?? after : after ?? before;
    }

    /// <summary>Anywhere between two angles, as far as the ball's line allows.</summary>
    float? Between(float from, float to)
    {
        var arc = skill.Arc(delivery);
        (from, to) = (MathF.Max(from, arc.From), MathF.Min(to, arc.To));
        return from < to ? Utility.Random(from, to) : null;
    }

    /// <summary>From any of them on, the first gap that is wide enough and has a shot. He never quite hits its middle, so a narrow one may not do.</summary>
    float? InFirstGap(IReadOnlyList<Gap> gaps, ShotType type, float narrowest)
    {
        int first = Utility.Random(0, gaps.Count);
        for (int i = 0; i < gaps.Count; i++)
        {
            var gap = gaps[(first + i) % gaps.Count];
            if (gap.wide < narrowest || Kinds(gap.gapAngle, type).Count == 0)
                continue;
            float aside = gap.wide > 4 * RANDOM_GAP_SAFE_ANGLE ? RANDOM_GAP_SAFE_ANGLE : skill.Stray;
            float near = gap.gapAngle + Utility.Random(-aside, aside);
            return Kinds(near, type).Count > 0 ? near : gap.gapAngle;
        }
        return null;
    }

    /// <summary>Where these fielders stand, on both sides.</summary>
    IEnumerable<float> Angles(FieldType men) => Field?.StrikerAngles(men).Select(delivery.Mirrored) ?? [];

    /// <summary>Any of these ways in which he has a shot.</summary>
    float? AnyPlayable(IEnumerable<float> angles, ShotType type) =>
        angles.Where(angle => angle is >= VULNERABLE_ANGLE_1 and <= VULNERABLE_ANGLE_2 && Kinds(angle, type).Count > 0).ToList()
            is [_, ..] playable
            ? Utility.AnyOf(playable)
            : null;

    /// <summary>None of these fielders stands within so many degrees of a way.</summary>
    bool IsClear(FieldType men, float angle, float degrees) =>
        Angles(men).All(man => MathF.Abs(MathF.IEEERemainder(man - angle, 360)) >= degrees);
}
