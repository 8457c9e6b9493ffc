/*
 * Lists the team codes of each type of competition as one string, separated by spaces, for tests
 * that go through them.
 */
namespace Zorvanta.Game.Tests;

/// <summary>Every team that somebody can play for or against.</summary>
static class TeamList
{
    /// <summary>
    /// A code names a team only together with its type: IND, for example, stands under ODI, TEST,
    /// U19, TEAMA and BEACH. Whoever reads an entry has to split it at the spaces.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> ByType = new Dictionary<string, string>
    {
        ["ODI"] = "AFG AUS BAN CAN ENG HK IND IRE KEN NED NEP NZ PAK RSA SCO SL UAE USA WI ZIM",
        ["TEST"] = "AUS BAN ENG IND NZ PAK RSA SL WI ZIM",
        ["PLC"] = "BEB CHL DER HYH KOG MUS PUS RAG",
        ["PPL"] = "PEK QUG KAB ISK LAL MUL",
        ["BSL"] = "COC DHT KHB RAW SYM RAH CHS",
        ["APL"] = "PES ADC HOS BRB MER SYS SYT MES",
        ["COF"] = "ATS BLM MIL REP DES FIB WIP RUD",
        ["DXI"] = "OXI TXI LXI AXI GAXI AKXI POXI",
        ["STREET"] = "COLK LOCH THUB COOH ELEA VIBV",
        ["SCHOOL"] = "NRS NSS WCS CMS EGS TPS",
        ["CLUB"] = "FRYK MAJB RTIG RIVG STCH VIKI",
        ["STATE"] = "AGRP FARO JAMF KANS MYSF NESO",
        ["U19"] = "IND AUS PAK BAN RSA ENG SL WI",
        ["TEAMA"] = "IND AUS PAK BAN RSA ENG SL WI",
        ["BEACH"] = "IND PAK SL BAN AFG NEP UAE",
    };
}
