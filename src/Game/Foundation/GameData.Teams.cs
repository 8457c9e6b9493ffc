/*
 * Ties team types together by short text codes, which are the keys of the three tables and the
 * entries of the lists. A code taken from a list leads through TeamTypes to its enum value,
 * through TeamsInTeamType to a count and through TEAMTYPE_NAMES to a title. Lookups are
 * case-sensitive, and indexing with an unknown code throws, as "TEST" does in TEAMTYPE_NAMES. A
 * new type therefore needs its code spelled alike in each table that will be asked for it.
 */
using System.Collections.Immutable;

namespace Zorvanta.Game.Foundation;

/// <summary>Types of team, and which of them each screen offers.</summary>
public static partial class GameData
{
    /// <summary>
    /// Values count up from 0 in this order, so a member inserted in the middle shifts the numbers
    /// of those after it. Member names aren't the codes: Test has the code "TEST".
    /// </summary>
    public enum TeamType
    {
        ODI,
        Test,
        PLC,
        PPL,
        BSL,
        APL,
        COF,
        DXI,
        STREET,
        SCHOOL,
        CLUB,
        STATE,
        U19,
        TEAMA,
    }

    /// <summary>The codes by which screens and stored records refer to types.</summary>
    public static readonly IReadOnlyDictionary<string, TeamType> TeamTypes = new Dictionary<string, TeamType>
    {
        ["ODI"] = TeamType.ODI,
        ["TEST"] = TeamType.Test,
        ["PLC"] = TeamType.PLC,
        ["PPL"] = TeamType.PPL,
        ["BSL"] = TeamType.BSL,
        ["APL"] = TeamType.APL,
        ["COF"] = TeamType.COF,
        ["DXI"] = TeamType.DXI,
        ["STREET"] = TeamType.STREET,
        ["SCHOOL"] = TeamType.SCHOOL,
        ["CLUB"] = TeamType.CLUB,
        ["STATE"] = TeamType.STATE,
        ["U19"] = TeamType.U19,
        ["TEAMA"] = TeamType.TEAMA,
    };

    /// <summary>
    /// These counts are literals with the same keys as TeamTypes, so they have to be changed by
    /// hand when a type gains or loses a team.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, int> TeamsInTeamType = new Dictionary<string, int>
    {
        ["ODI"] = 20,
        ["TEST"] = 10,
        ["PLC"] = 8,
        ["PPL"] = 6,
        ["BSL"] = 7,
        ["APL"] = 8,
        ["COF"] = 8,
        ["DXI"] = 7,
        ["STREET"] = 3,
        ["SCHOOL"] = 3,
        ["CLUB"] = 6,
        ["STATE"] = 6,
        ["U19"] = 8,
        ["TEAMA"] = 8,
    };

    /// <summary>The names of types that the player reads. Test teams are never shown by their type.</summary>
    public static readonly IReadOnlyDictionary<string, string> TEAMTYPE_NAMES = new Dictionary<string, string>
    {
        ["ODI"] = "One Day International",
        ["PLC"] = "Rezazaz Izuvod Edo",
        ["PPL"] = "Pakistan Premier League",
        ["BSL"] = "Rozivovudi Zozeviz Uzoziz",
        ["APL"] = "Radidi Zaruzar Evizaz",
        ["COF"] = "Zover Oz Izid",
        ["DXI"] = "Dream XI",
        ["STREET"] = "Street Teams",
        ["SCHOOL"] = "School Teams",
        ["CLUB"] = "Club Teams",
        ["STATE"] = "State Teams",
        ["U19"] = "U19 Teams",
        ["TEAMA"] = "Internation Team A",
    };

    public static readonly ImmutableArray<string> QuickMatchTeamTypes = ["ODI", "DXI", "PLC", "PPL", "BSL", "APL"];
    public static readonly ImmutableArray<string> PLCMatchTeamTypes = ["PLC"];
    public static readonly ImmutableArray<string> PPLMatchTeamTypes = ["PPL"];
    public static readonly ImmutableArray<string> BSLMatchTeamTypes = ["BSL"];
    public static readonly ImmutableArray<string> APLMatchTeamTypes = ["APL"];
    public static readonly ImmutableArray<string> COFMatchTeamTypes = ["COF"];
    /// <summary>
    /// Both world cups and this cup draw on the "ODI" teams, whatever the length of their matches.
    /// </summary>
    public static readonly ImmutableArray<string> ASIA_CUPMatchTeamTypes = ["ODI"];
    public static readonly ImmutableArray<string> WORLD_CUP_50MatchTeamTypes = ["ODI"];
    public static readonly ImmutableArray<string> WORLD_CUP_20MatchTeamTypes = ["ODI"];
    public static readonly ImmutableArray<string> TestSeriesTeamTypes = ["TEST"];
    /// <summary>
    /// The quick match types plus "COF", which comes before "APL" here.
    /// </summary>
    public static readonly ImmutableArray<string> DressingRoomTeamTypes = ["ODI", "DXI", "PLC", "PPL", "BSL", "COF", "APL"];
}
