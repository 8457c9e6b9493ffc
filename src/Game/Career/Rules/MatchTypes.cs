using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Rules;

/// <summary>
/// Reads the code of a career match: "FM" is a friendly, "ST_L2" a league match of the street tournament, and "ST_F" its final.
/// </summary>
static class MatchTypes
{
    public static string Name(string matchType) => GameData.MYCAREER_MATCHTYPES_NAMES.GetValueOrDefault(matchType, "");

    public static bool IsTournamentFixture(string matchType) => Round(matchType) != "";

    public static bool IsFinal(string matchType) => Round(matchType) == "F";

    public static bool IsKnockout(string matchType) => Round(matchType) is "QF" or "SF" or "E" or "Q2" or "F";

    /// <summary>A team that loses a final or the second qualifier has come far. One that loses an earlier knockout match is out.</summary>
    public static bool IsEarlyKnockout(string matchType) => Round(matchType) is "QF" or "SF" or "E";

    /// <summary>For example "L2" or "SF". It is empty outside tournaments.</summary>
    public static string Round(string matchType) => matchType.Split('_') is [_, var round] ? round : "";
}
