using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using static Zorvanta.Game.Career.Rules.TeamTypes;

namespace Zorvanta.Game.Career.Rules;

/// <summary>One stage of the career's ladder, counted from 1.</summary>
readonly record struct CareerStage(int Number)
{
    const float YearsPerLateStage = 0.5f;

    public string Id => GetStageId(Number);

    public string Name => GameData.MY_CAREER_STAGES[Id];

    public bool IsTournamentStage => IsCaptainStage || Id.EndsWith("_TP", StringComparison.Ordinal);

    public bool IsCaptainStage => Id.EndsWith("_TC", StringComparison.Ordinal);

    /// <summary>Whether it is a tournament of league matches only, all against one opponent.</summary>
    public bool IsSeriesStage => Id is "ODIS_TP" or "ODIS_TC" or "T20S_TP" or "T20S_TC";

    /// <summary>The kind of side that plays the stage's own matches.</summary>
    public string TeamType => AllTeamTypes[0];

    /// <summary>The kind of side for which he plays on after the stage's tournament.</summary>
    public string ExtraTeamType => AllTeamTypes[^1];

    /// <summary>The fixtures of a tournament in order, or the types from which a single match is chosen.</summary>
    public string[] AllMatchTypes => Items(GameData.MY_CAREER_STAGE_MATCHTYPES[Id]);

    public int LeagueMatchesCount => AllMatchTypes.Count(static type => !MatchTypes.IsKnockout(type));

    public int[] Overs => Numbers(GameData.MY_CAREER_STAGE_OVERS[Id]);

    public int Difficulty => GameData.MY_CAREER_STAGE_DIFFICULTIES[Id];

    public ObjectiveCounts Objectives
    {
        get
        {
            int[] goals = Numbers(GameData.MY_CAREER_STAGE_OBJECTIVES[Id]);
            return new(Runs: goals[0], Sixes: goals[1], Fours: goals[2], Awards: goals[3]);
        }
    }

    public ObjectiveCounts CumulativeObjectives =>
        Enumerable.Range(1, Number).Aggregate(default(ObjectiveCounts), static (sum, number) => sum + new CareerStage(number).Objectives);

    public int Age => GetMyCareerAge(Number);

    /// <summary>The age of his face, from the boy's "A" to the grown man's "D".</summary>
    public string FaceAge =>
        Number switch
        {
            < 6 => "A",
            <= 10 => "B",
            <= 13 => "C",
            _ => "D",
        };

    /// <summary>How good the career batsman is. His skill comes from the stage alone, not from his runs.</summary>
    public int BattingSkill =>
        Number switch
        {
            <= 5 => GameData.MYCAREER_INIT_BATTING_SKILL,
            <= 10 => 65,
            <= 15 => 70,
            <= 22 => 75,
            <= 30 => 80,
            <= 40 => 90,
            _ => 97,
        };

    string[] AllTeamTypes => Items(GameData.MY_CAREER_STAGE_TEAMTYPES[Id]);

    public static CareerStage Of(MyCareerState career) => new(Math.Max(career.stage, 1));

    /// <summary>The stages of the first run, and then the repeating ones again and again.</summary>
    public static string GetStageId(int stageNum)
    {
        var first = GameData.MYCAREER_STAGE_BASIC_CYCLE;
        var again = GameData.MYCAREER_STAGE_REPEATING_CYCLE;
        return stageNum <= first.Length ? first[stageNum - 1] : again[(stageNum - first.Length - 1) % again.Length];
    }

    /// <summary>After the first run, two stages make a year. Half years are rounded to the even year.</summary>
    static int GetMyCareerAge(int stage)
    {
        var ages = GameData.MYCAREER_AGES;
        return stage <= ages.Length ? ages[stage - 1] : (int)MathF.Round(ages[^1] + (stage - ages.Length) * YearsPerLateStage);
    }

    static int[] Numbers(string list) => Array.ConvertAll(Items(list), StoredNumber.Parse);
}
