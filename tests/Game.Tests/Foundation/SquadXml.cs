/*
 * Builds squad XML by joining strings from the inside out: the results of Player go into Team, and
 * those of Team into File, which puts them into one ODI group. Names are inserted as they are, so
 * callers must pass text that is already valid inside an XML element.
 */
namespace Zorvanta.Game.Tests.Foundation;

/// <summary>Writes small squad files.</summary>
static class SquadXml
{
    public static string File(params string[] teams) => $"<groups><teams type=\"ODI\">{string.Concat(teams)}</teams></groups>";

    public static string Team(string id, string name, IEnumerable<string> players) =>
        $"<team id=\"{id}\"><name>{name}</name><battingrank>80</battingrank><bowlingrank>75</bowlingrank>"
        + $"<players>{string.Concat(players)}</players></team>";

    /// <summary>
    /// The order is written twice, as batting order and as jersey number, so players of one team
    /// need different values.
    /// </summary>
    public static string Player(
        int id,
        int order,
        string name,
        bool isCaptain = false,
        bool isKeeper = false,
        int batting = 60,
        int bowling = 60
    ) =>
        $"<player id=\"{id}\" battingorder=\"{order}\"><name>{name}</name><captain>{YesNo(isCaptain)}</captain>"
        + $"<wicketkeeper>{YesNo(isKeeper)}</wicketkeeper><battingskill>{batting}</battingskill>"
        + $"<bowlingskill>{bowling}</bowlingskill><jerseynum>{order}</jerseynum></player>";

    static string YesNo(bool value) => value ? "Yes" : "No";
}
