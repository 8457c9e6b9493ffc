using Zorvanta.Game.Foundation;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using ShotType = Zorvanta.Game.Match.Rules.ComputerBatting.ShotFinder.ShotType;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>Chooses the computer's shot for the runs that it wants off one ball, and the outcome of that shot.</summary>
sealed class ShotChoice(ShotFinder finder, ComputerSkill skill, bool isAttacked)
{
    // With more fielders than this close in, a shot that beats them is a safe four.
    const int CrowdedInField = 5;

    // Out of ten balls at the stumps with which a batsman gets himself out, he misses so many. The others he hits onto his wicket.
    const int MissesOf10 = 5;

    /// <summary>
    /// The shot for the wanted runs, or for as many as the field allows. If it allows none, he pushes the ball or blocks it.
    /// </summary>
    public ChosenShot? GetGapAnglePlayTypes(int runs) =>
        (runs > 4 ? CanPlay6() : null)
        ?? (runs > 3 ? CanPlay4() : null)
        ?? (runs > 2 ? CanPlay3() : null)
        ?? (runs > 1 ? CanPlay2Direct() ?? CanPlay2() : null)
        ?? (runs > 0 ? CanPlay1Direct() ?? CanPlay1() : null)
        ?? (Utility.Probablity(0, 3) ? CanPlay0() : Defend());

    public ChosenShot? DefendNick() => Shot(finder.Block(), Result.Nick);

    /// <summary>
    /// The batsman gets himself out: he misses a ball at the stumps or hits it onto them, and hits any other to a fielder.
    /// </summary>
    public ChosenShot? GetOut(bool isStumpBall)
    {
        var result = Utility.AnyOf(skill.outResults);
        if (isStumpBall)
            result = Utility.Random(0, 10) < MissesOf10 ? Result.Unconnected : Result.InsideEdgeBowled;
        else if (result == Result.InsideEdgeBowled)
            result = Result.Outfield_catch_1;
        return Shot(finder.AtCatcher(), result);
    }

    ChosenShot? CanPlay6() => Shot(Gap(FieldType.OutField, ShotType.Loft, 6), ResultFor(6));

    ChosenShot? CanPlay4() =>
        Shot(Gap(FieldType.All, ShotType.Stroke, 4), finder.InFieldCount > CrowdedInField ? Result.Four_Level_3 : ResultFor(4));

    ChosenShot? CanPlay3() => Shot(Gap(FieldType.All, ShotType.Stroke, 3), ResultFor(3));

    ChosenShot? CanPlay2Direct() => Shot(finder.AtFielder(FieldType.OutField), ResultFor(2));

    ChosenShot? CanPlay2() => Shot(Gap(FieldType.InField, ShotType.Stroke, 2), ResultFor(2));

    ChosenShot? CanPlay1Direct() => Shot(finder.AtFielder(FieldType.OutField), Result.Single_Level_3);

    ChosenShot? CanPlay1() => Shot(Gap(FieldType.InField, ShotType.Stroke, 1), ResultFor(1));

    ChosenShot? CanPlay0() => Shot(finder.AtFielder(FieldType.InField), ResultFor(1));

    ChosenShot? Defend() => Shot(finder.Block(), Result.Defense_Level_1);

    ShotFinder.Way? Gap(FieldType men, ShotType type, int runs) => finder.ThroughGap(men, type, skill.MinPlayableGap(runs));

    Result ResultFor(int runs) => skill.ResultFor(runs, isAttacked);

    static ChosenShot? Shot(ShotFinder.Way? way, Result result) => way == null ? null : new(way.Angle, way.Kinds, result);
}
