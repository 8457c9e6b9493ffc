using System.Globalization;

namespace Zorvanta.Game.Foundation;

/// <summary>The stages of a career.</summary>
public static partial class GameData
{
    public static IReadOnlyDictionary<string, string> MY_CAREER_STAGES => CareerTables.Names;

    public static IReadOnlyDictionary<string, string> MY_CAREER_STAGE_TEAMTYPES => CareerTables.TeamTypes;

    /// <summary>The numbers of overs from which a match's length is chosen at random.</summary>
    public static IReadOnlyDictionary<string, string> MY_CAREER_STAGE_OVERS => CareerTables.Overs;

    public static IReadOnlyDictionary<string, string> MY_CAREER_STAGE_OBJECTIVES => CareerTables.Objectives;
    public static IReadOnlyDictionary<string, int> MY_CAREER_STAGE_DIFFICULTIES => CareerTables.Difficulties;

    /// <summary>For a tournament, its fixtures in order. For any other stage, the types from which its matches are chosen.</summary>
    public static IReadOnlyDictionary<string, string> MY_CAREER_STAGE_MATCHTYPES => CareerTables.MatchTypes;

    public static IReadOnlyDictionary<string, string> MYCAREER_MATCHTYPES_NAMES => CareerTables.MatchNames;

    /// <summary>The pages of assets/career, read when a career first asks for them.</summary>
    static class CareerTables
    {
        static readonly string[][] stages = [.. DesignPage.Table("career/stages", columns: 7)];

        public static readonly Dictionary<string, string> TeamTypes = Column(1);
        public static readonly Dictionary<string, string> Overs = Column(2);
        public static readonly Dictionary<string, string> Objectives = Column(3);
        public static readonly Dictionary<string, string> MatchTypes = Column(5);
        public static readonly Dictionary<string, string> Names = Column(6);

        public static readonly Dictionary<string, int> Difficulties = stages.ToDictionary(
            static stage => stage[0],
            static stage => int.Parse(stage[4], CultureInfo.InvariantCulture)
        );

        public static readonly Dictionary<string, string> MatchNames = DesignPage
            .Table("career/matches", columns: 2)
            .SelectMany(static match => match[0].Split(';'), static (match, code) => (code, match[1]))
            .ToDictionary();

        static Dictionary<string, string> Column(int number) => stages.ToDictionary(static stage => stage[0], stage => stage[number]);
    }
}
