using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.ComputerBatting;

// Which shot gives him the runs: over the deep field, through a gap, or to a man who is too far away to save the single.
public sealed partial class AIBatsman
{
    enum ShotType
    {
        Loft,
        Stroke,
    }

    /// <summary>What he does with the ball: where he hits it, with one of which shots, and what that comes to.</summary>
    internal sealed record Choice(float Angle, IReadOnlyList<PlayType> Kinds, Result Result);

    // With more men than this close in, a drive that beats them is safe.
    const int CrowdedInField = 5;

    // Degrees that keep a ball away from the men of the ring, and from those behind them.
    const float BesideRing = 16,
        BesideDeep = 18;

    // The share of his shots at a man on the rope that go over him.
    const float ClearsTheMan = 0.7f;

    FieldingProfile? Field => fielding?.Field.GetCurrentFieldingProfile();

    /// <summary>The shot for so many runs, or for the most below them that the field leaves him. None when it leaves him nothing.</summary>
    Choice? GetGapAnglePlayTypes(int runs) =>
        (runs > 4 ? CanPlay6() : null)
        ?? (runs > 3 ? CanPlay4() ?? OverTheRing() : null)
        ?? (runs > 4 ? TakeOnTheDeep() : null)
        ?? (runs > 2 ? CanPlay3() : null)
        ?? (runs > 1 ? CanPlay2() ?? CanPlay2Direct() : null)
        ?? (runs > 0 ? CanPlay1Direct() ?? CanPlay1() : null);

    Choice? CanPlay6() => Shot(FindGap(FieldType.OutField, ShotType.Loft, MIN_PLAYABLE_GAP_6), ShotType.Loft, ResultFor(6));

    Choice? CanPlay4() =>
        Shot(
            FindGap(FieldType.All, ShotType.Stroke, MIN_PLAYABLE_GAP_4),
            ShotType.Stroke,
            Field?.InFieldCount > CrowdedInField ? Result.Four_Level_3 : ResultFor(4)
        );

    /// <summary>A tight ring saves nothing where nobody stands behind it.</summary>
    Choice? OverTheRing() => CanPlay6() is { } loft ? loft with { Result = Result.Four_Level_5 } : null;

    /// <summary>No field shuts him out for good: where it has no gap, he tries to clear a man on the rope.</summary>
    Choice? TakeOnTheDeep() =>
        Shot(
            AnyPlayable(Angles(FieldType.OutField), ShotType.Loft),
            ShotType.Loft,
            IsChance(ClearsTheMan) ? ResultFor(6) : Result.Outfield_catch_1
        );

    Choice? CanPlay3() => Shot(FindGap(FieldType.All, ShotType.Stroke, MIN_PLAYABLE_GAP_3), ShotType.Stroke, ResultFor(3));

    /// <summary>Two runs are there where the men in the deep have to run.</summary>
    Choice? CanPlay2() =>
        Shot(
            GapClearOf(FieldType.InField, FieldType.OutField, BesideDeep)
                ?? GapClearOf(FieldType.OutField, FieldType.InField, BesideRing / 2),
            ShotType.Stroke,
            ResultFor(2)
        );

    Choice? CanPlay2Direct() => Shot(DeepManInSight(), ShotType.Stroke, ResultFor(2));

    Choice? CanPlay1Direct() => Shot(DeepManInSight(), ShotType.Stroke, Result.Single_Level_3);

    Choice? CanPlay1() => Shot(FindGap(FieldType.InField, ShotType.Stroke, MIN_PLAYABLE_GAP_1), ShotType.Stroke, ResultFor(1));

    Choice? CanPlay0() => Shot(AnyPlayable(Angles(FieldType.InField), ShotType.Stroke), ShotType.Stroke, ResultFor(1));

    float? GapClearOf(FieldType men, FieldType others, float degrees) =>
        FindGap(men, ShotType.Stroke, MIN_PLAYABLE_GAP_2) is { } angle && IsClear(others, angle, degrees) ? angle : null;

    /// <summary>Somebody in the deep whom no man of the ring hides.</summary>
    float? DeepManInSight() =>
        AnyPlayable(Angles(FieldType.OutField).Where(angle => IsClear(FieldType.InField, angle, BesideRing)), ShotType.Stroke);

    Choice? Shot(float? angle, ShotType type, Result result) => angle is { } way ? new(way, Kinds(way, type), result) : null;

    Result ResultFor(int runs) => Utility.AnyOf(skill.runsList[runs]);

    /// <summary>The shots of a type that send this ball this way.</summary>
    List<PlayType> Kinds(float angle, ShotType type)
    {
        var (from, to) = skill.Arc(delivery);
        if (angle < from || angle > to)
            return [];
        var kinds = batting.Book.GetShotsForAngles(delivery.Length, delivery.Mirrored(angle)) ?? [];
        return kinds.FindAll(kind =>
            batting.Book.IsLoftDrive(kind) == (type == ShotType.Loft) && (delivery.IsSpin || !skill.AgainstSpin.Contains(kind))
        );
    }
}
