/*
 * Maps a career team type, such as "CLUB", to texts that hold its teams, its extra matches and its
 * grounds. The tables share their keys, but BSL, PPL and PLC have no extra matches, so an indexer
 * lookup there throws. Teams have ";" only between them, while the other two tables also end with
 * one.
 */
namespace Zorvanta.Game.Foundation;

/// <summary>
/// Career matches: who plays them and where.
/// </summary>
public static partial class GameData
{
    /// <summary>The teams of a type, separated by ";".</summary>
    public static readonly IReadOnlyDictionary<string, string> MYCAREER_TEAMS = new Dictionary<string, string>
    {
        ["STREET"] = "COLK;LOCH;THUB;COOH;ELEA;VIBV",
        ["SCHOOL"] = "NRS;NSS;WCS;CMS;EGS;TPS",
        ["CLUB"] = "FRYK;MAJB;RTIG;RIVG;STCH;VIKI",
        ["U19"] = "IND;AUS;PAK;BAN;RSA;ENG;SL;WI",
        ["STATE"] = "AGRP;FARO;JAMF;KANS;MYSF;NESO",
        ["BSL"] = "CHS;COC;DHT;KHB;RAH;RAW;SYM",
        ["PPL"] = "MUL;LAL;ISK;QUG;PEK;KAB",
        ["PLC"] = "BEB;CHL;DER;HYH;KOG;MUS;PUS;RAG",
        ["TEAMA"] = "IND;AUS;PAK;BAN;RSA;ENG;SL;WI",
        ["ODI"] = "IND;AUS;PAK;BAN;RSA;ENG;SL;WI;NZ;AFG",
    };

    /// <summary>The matches that a type's teams play outside tournaments.</summary>
    public static readonly IReadOnlyDictionary<string, string> MYCAREER_EXTRA_MATCHTYPES = new Dictionary<string, string>
    {
        ["STREET"] = "FM;BM;",
        ["SCHOOL"] = "IS;",
        ["CLUB"] = "WM;CM;",
        ["U19"] = "WM;UFM;UTM;",
        ["STATE"] = "WM;FM;",
        ["TEAMA"] = "TWM;TM;",
        ["ODI"] = "FM;TM;",
    };

    /// <summary>
    /// Stadium ids, with ";" after each: "11;18;" splits into "11", "18" and an empty part, which
    /// must be skipped before the ids are parsed.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> MYCAREER_STADIUMS = new Dictionary<string, string>
    {
        ["STREET"] = "3;",
        ["SCHOOL"] = "12;",
        ["CLUB"] = "13;",
        ["U19"] = "1;2;4;5;6;7;8;9;10;11;",
        ["STATE"] = "5;11;8;10;17;",
        ["BSL"] = "8;",
        ["PPL"] = "11;18;",
        ["PLC"] = "1;2;4;5;7;10;14;",
        ["TEAMA"] = "1;2;4;5;6;7;8;9;10;11;",
        ["ODI"] = "6;9;15;16;17;18;19;20;21;",
    };
}
