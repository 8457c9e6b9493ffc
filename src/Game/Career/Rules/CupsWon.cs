using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Career.Rules;

/// <summary>Reads and writes the record's list of cups: "STREET_TC=2:DISRICT_TC=0:…".</summary>
static class CupsWon
{
    public const string None =
        "STREET_TC=0:DISRICT_TC=0:CLUB_TC=0:U19WC_TC=0:BSL=0:PPL=0:PLC=0:NATIONAL_TC=0:TEAMA_TP=0:ASIAC_TC=0:WT20_TC=0:WC_TC=0";

    public static int GetAwardCount(string stageId, string awardsWon) =>
        awardsWon.Split(':').Where(entry => IsOf(entry, stageId)).Select(Count).FirstOrDefault();

    /// <summary>The list with one more cup of this stage. A league has one cup, whether he was its captain or not.</summary>
    public static string GetTournamentsWonList(string tournamentsList, string stageId)
    {
        string cup = TeamTypes.IsFranchise(stageId[..^3]) ? stageId[..^3] : stageId;
        var entries = tournamentsList.Split(':').Select(entry => IsOf(entry, cup) ? $"{entry.Split('=')[0]}={Count(entry) + 1}" : entry);
        return string.Join(':', entries);
    }

    static bool IsOf(string entry, string cup) => entry.Trim().StartsWith(cup, StringComparison.OrdinalIgnoreCase);

    static int Count(string entry) => StoredNumber.Parse(entry.Split('=')[^1]);
}
