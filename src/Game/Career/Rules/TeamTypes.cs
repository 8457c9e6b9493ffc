using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Rules;

/// <summary>The levels of the game through which a career leads, from "STREET" to "ODI".</summary>
static class TeamTypes
{
    public static bool IsNationalTeamType(string teamType) => teamType is "U19" or "TEAMA" or "ODI";

    /// <summary>Whether a franchise picks him for each season.</summary>
    public static bool IsFranchise(string teamType) => teamType is "BSL" or "PPL" or "PLC";

    public static string[] Teams(string teamType) => Items(GameData.MYCAREER_TEAMS[teamType]);

    public static bool IsTeamTypeContainsTeamId(string teamId, string teamType) => Teams(teamType).Contains(teamId);

    public static string[] Stadiums(string teamType) => Items(GameData.MYCAREER_STADIUMS[teamType]);

    /// <summary>The matches after a stage's tournament, while its objectives haven't been reached.</summary>
    public static string[] ExtraMatchTypes(string teamType) => Items(GameData.MYCAREER_EXTRA_MATCHTYPES[teamType]);

    /// <summary>The short name of a side. A country's second team has an "A".</summary>
    public static string ShortName(string teamType, string teamId) => teamType == "TEAMA" ? $"{teamId} A" : teamId;

    internal static string[] Items(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries);
}
