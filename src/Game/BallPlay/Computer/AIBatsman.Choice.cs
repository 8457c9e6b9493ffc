using System.Numerics;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using BallLength = Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength;
using FieldType = Zorvanta.Game.Fielding.FieldingProfile.FieldType;
using GapSide = Zorvanta.Game.Fielding.FielderController.FieldingGapAngle.GapSide;
using PlayType = Zorvanta.Game.BallPlay.BattingController.PlayType;
using Result = Zorvanta.Game.BallPlay.StrikeController.Result;

namespace Zorvanta.Game.BallPlay;

// Where to hit the ball: into the gap that gives the runs he wants, or straight at somebody.
public sealed partial class AIBatsman
{
    // A blocked or edged ball goes back past the bat.
    const float DEFENCE_SHOT_START_ANGLE = 0.1f, DEFENCE_SHOT_END_ANGLE = 12.5f;

    // Nothing is played on purpose finer than this.
    const float RISK_LEGSIDE_SWEEPANGLE_END = 40, RISK_OFFSIDE_SWEEPANGLE_START = 315;

    const float VULNERABLE_ANGLE_1 = 45, VULNERABLE_ANGLE_2 = 315;

    // With so many men close in, a drive that beats them is safe.
    const int CrowdedInField = 5;

    // Degrees that keep a ball away from the men of the ring, and from those behind them.
    const float BesideRing = 11, BesideDeep = 18;

    static readonly GapSide[] bothSides = [GapSide.Left, GapSide.Right];

    Choice? FindShot(BallLength length, Vector3 pitch, int runs)
    {
        // Off the side on which the ball pitches.
        var way = pitch - batsman.Object.Position;
        bool isRight = Vector3.Cross(batsman.Object.Place.Forward, way).Y > 0;
        GapSide[] sides = isRight ? [GapSide.Left, GapSide.Right] : [GapSide.Right, GapSide.Left];

        Choice? choice = null;
        if (runs > 4) choice = IntoGap(length, sides, FieldType.OutField, 6, isLoft: true);
        if (choice == null && runs > 3) choice = IntoGap(length, sides, FieldType.All, 4, isLoft: false);
        if (choice == null && runs > 2) choice = IntoGap(length, sides, FieldType.All, 3, isLoft: false);
        if (choice == null && runs > 1)
            choice = IntoGap(length, sides, FieldType.All, 2, isLoft: false) ?? IntoGap(length, sides, FieldType.InField, 2, isLoft: false);
        if (choice == null && runs > 0)
            choice = AtFielder(length, sides, FieldType.OutField, Result.Single_Level_3, pastTheRing: true) ?? IntoGap(length, sides, FieldType.InField, 1, isLoft: false);
        if (choice == null && Utility.Probablity(0, 3)) choice = AtFielder(length, sides, FieldType.InField, Any(skill.Results(1)));
        return choice ?? Block(length, Result.Defense_Level_1);
    }

    Choice? Edge(BallLength length) => Block(length, Result.Nick);

    Choice? Block(BallLength length, Result result)
    {
        float angle = Utility.Random(DEFENCE_SHOT_START_ANGLE, DEFENCE_SHOT_END_ANGLE);
        return batting.GetShotsForAngles(length, angle) is { } kinds ? new(angle, kinds, result) : null;
    }

    /// <summary>To a fielder's hands, or past the ball.</summary>
    Choice? GetOut(BallLength length, Vector3 target)
    {
        var result = Any(skill.OutResults);
        bool isAtStumps = stumps?.IsStumpBall(target, midStump) == true;
        if (isAtStumps && Utility.Random(0, 100) < skill.BowledOf100) result = Utility.Random(0, 10) <= 4 ? Result.Unconnected : Result.InsideEdgeBowled;
        else if (result == Result.InsideEdgeBowled) result = Result.Outfield_catch_1;
        var sides = Utility.Random(0, 2) == 0 ? bothSides : [GapSide.Right, GapSide.Left];
        return CaughtBy(FieldType.OutField, result) ?? CaughtBy(FieldType.InField, Result.Infield_catch_1) ?? Block(length, Result.InsideEdgeBowled);

        Choice? CaughtBy(FieldType field, Result how) => AtFielder(length, sides, field, how, isLoft: true) ?? AtFielder(length, sides, field, how);
    }

    Choice? IntoGap(BallLength length, GapSide[] sides, FieldType field, int runs, bool isLoft)
    {
        if (fielding?.GetCurrentFieldingProfile() is not { } profile) return null;
        foreach (var side in sides)
        {
            var gaps = profile.GetFieldingGapAngles(batsman.IsLeftHand, field, side);
            // Two runs are there where the deep fielders have to run.
            if (runs == 2) gaps = [.. gaps.Where(gap => IsClear(profile, FieldType.OutField, gap.gapAngle, BesideDeep))];
            if (runs == 2 && gaps.Count == 0) continue;
            if (AngleInGap(length, gaps, side, skill.NarrowestGap(runs), isLoft) is not { } angle || IsRisky(angle)) continue;
            var result = runs == 4 && profile.InFieldCount > CrowdedInField ? Result.Four_Level_3 : Any(skill.Results(runs));
            return new(angle, Kinds(length, angle, isLoft), result);
        }
        return null;
    }

    /// <summary>The first gap that is wide enough and has a shot, from any of them on; where nobody fields, anywhere.</summary>
    float? AngleInGap(BallLength length, IReadOnlyList<FielderController.FieldingGapAngle> gaps, GapSide side, float narrowest, bool isLoft)
    {
        float safe = Utility.Random(skill.SafeAngles.Least, skill.SafeAngles.Most);
        if (gaps.Count == 0)
        {
            float anywhere = Utility.Random(safe, 180 - safe) + (side == GapSide.Right ? 0 : 180);
            return Kinds(length, anywhere, isLoft).Count > 0 ? anywhere : null;
        }
        int first = Utility.Random(0, gaps.Count);
        for (int i = 0; i < gaps.Count; i++)
        {
            var gap = gaps[(first + i) % gaps.Count];
            if (gap.wide < narrowest || Kinds(length, gap.gapAngle, isLoft).Count == 0) continue;
            if (gap.wide <= 4 * safe || gap.gapAngle + safe >= 360 || gap.gapAngle - safe <= 0) return gap.gapAngle;
            float within = Utility.Random(gap.gapAngle - safe, gap.gapAngle + safe);
            return Kinds(length, within, isLoft).Count > 0 ? within : gap.gapAngle;
        }
        return null;
    }

    /// <summary>Straight at somebody.</summary>
    Choice? AtFielder(BallLength length, GapSide[] sides, FieldType field, Result result, bool isLoft = false, bool pastTheRing = false)
    {
        if (fielding?.GetCurrentFieldingProfile() is not { } profile) return null;
        foreach (var side in sides)
        {
            var angles = profile.GetFieldingAngles(batsman.IsLeftHand, field, side);
            int first = Utility.Random(0, Math.Max(angles.Count, 1));
            for (int i = 0; i < angles.Count; i++)
            {
                float angle = angles[(first + i) % angles.Count];
                if (angle is < VULNERABLE_ANGLE_1 or > VULNERABLE_ANGLE_2 || pastTheRing && !IsClear(profile, FieldType.InField, angle, BesideRing)) continue;
                if (Kinds(length, angle, isLoft) is { Count: > 0 } kinds) return new(angle, kinds, result);
            }
        }
        return null;
    }

    /// <summary>Nobody of them stands within so many degrees of this way.</summary>
    bool IsClear(FieldingProfile profile, FieldType field, float angle, float degrees)
    {
        foreach (var side in bothSides)
            foreach (float man in profile.GetFieldingAngles(batsman.IsLeftHand, field, side))
                if (MathF.Abs(MathF.IEEERemainder(man - angle, 360)) < degrees) return false;
        return true;
    }

    /// <summary>The shots in a direction: only lofts, or none. A left-hander's lie the other way round.</summary>
    List<PlayType> Kinds(BallLength length, float angle, bool isLoft)
    {
        var kinds = batting.GetShotsForAngles(length, batsman.IsLeftHand ? 360 - angle : angle) ?? [];
        return kinds.FindAll(kind => batting.IsLoftDrive(kind) == isLoft);
    }

    static bool IsRisky(float angle) => angle is > 0 and < RISK_LEGSIDE_SWEEPANGLE_END or > RISK_OFFSIDE_SWEEPANGLE_START;

    static Result Any(IReadOnlyList<Result> results) => results[Utility.Random(0, results.Count)];
}
