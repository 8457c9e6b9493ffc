namespace Zorvanta.Game.Foundation;

/// <summary>
/// Career matches: what they are called, who plays them and where. "_F" marks a final, "_SF" and "_QF" the rounds before it.
/// </summary>
public static partial class GameData
{
    static readonly (string Codes, string Name)[] careerMatches =
    [
        ("FM", "Friendly Match"),
        ("BM", "Bat Match"),
        ("ST_L1 ST_L2 ST_L3 ST_L4", "Street Tournament Match"),
        ("ST_SF", "Street Tournament Semi-Finals"),
        ("ST_F", "Street Tournament Finals"),
        ("IS", "Inter-School Match"),
        ("DT_L1 DT_L2 DT_L3 DT_L4", "District Tournament Match"),
        ("DT_SF", "District Tournament Semi-Finals"),
        ("DT_F", "District Tournament Finals"),
        ("WM", "Warm-Up Match"),
        ("CM", "Club Match"),
        ("CT_L1 CT_L2 CT_L3 CT_L4", "Inter-Club Tournament Match"),
        ("CT_SF", "Inter-Club Tournament Semi-Finals"),
        ("CT_F", "Inter-Club Tournament Finals"),
        ("UFM", "U19 Friendly Match"),
        ("UTM", "U19 Tour Match"),
        ("U19T_L1 U19T_L2 U19T_L3 U19T_L4 U19T_L5 U19T_L6 U19T_L7", "U19 World Cup League Match"),
        ("U19T_SF", "U19 World Cup Semi-Finals"),
        ("U19T_F", "U19 World Cup Finals"),
        ("BSL_L1 BSL_L2 BSL_L3 BSL_L4 BSL_L5 BSL_L6", "BSL League Match"),
        ("BSL_E", "BSL Playoffs Eliminator"),
        ("BSL_Q2", "BSL Playoffs Qualifier-2"),
        ("BSL_F", "BSL Finals"),
        ("PPL_L1 PPL_L2 PPL_L3 PPL_L4 PPL_L5", "PPL League Match"),
        ("PPL_E", "PPL Playoffs Eliminator"),
        ("PPL_Q2", "PPL Playoffs Qualifier-2"),
        ("PPL_F", "PPL Finals"),
        ("PLC_L1 PLC_L2 PLC_L3 PLC_L4 PLC_L5 PLC_L6 PLC_L7", "PLC League Match"),
        ("PLC_E", "PLC Playoffs League Eliminator"),
        ("PLC_Q2", "PLC Playoffs League Qualifier-2"),
        ("PLC_F", "PLC League Finals"),
        ("NT_L1 NT_L2 NT_L3 NT_L4", "National Trophy Match"),
        ("NT_SF", "National Trophy Semi-Finals"),
        ("NT_F", "National Trophy Finals"),
        ("TWM", "Tour Warm-Up Match"),
        ("TM", "Tour Match"),
        ("TAT_L1 TAT_L2 TAT_L3 TAT_L4", "Team A Tournament Match"),
        ("TAT_SF", "Team A Tournament Semi-Finals"),
        ("TAT_F", "Team A Tournament Finals"),
        ("ODI_L1", "ODI Series 1st Match"),
        ("ODI_L2", "ODI Series 2nd Match"),
        ("ODI_L3", "ODI Series 3rd Match"),
        ("ODI_L4", "ODI Series 4th Match"),
        ("ODI_L5", "ODI Series Final Match"),
        ("T20_L1", "Series 1st Match"),
        ("T20_L2", "Series 2nd Match"),
        ("T20_L3", "Series Final Match"),
        ("AC_L1 AC_L2 AC_L3 AC_L4", "Champions Cup League Match"),
        ("AC_QF", "Champions Cup Quater-Finals"),
        ("AC_SF", "Champions Cup Semi-Finals"),
        ("AC_F", "Champions Cup Finals"),
        ("WT20_L1 WT20_L2 WT20_L3 WT20_L4 WT20_L5 WT20_L6 WT20_L7", "World Cup Match"),
        ("WT20_SF", "World Cup Semi-Finals"),
        ("WT20_F", "World Cup Finals"),
        ("WC_L1 WC_L2 WC_L3 WC_L4 WC_L5 WC_L6 WC_L7", "World Cup Match"),
        ("WC_QF", "World Cup Quarter-Finals"),
        ("WC_SF", "World Cup Semi-Finals"),
        ("WC_F", "World Cup Finals"),
    ];

    public static readonly IReadOnlyDictionary<string, string> MYCAREER_MATCHTYPES_NAMES = careerMatches
        .SelectMany(match => match.Codes.Split(' '), (match, code) => (code, match.Name))
        .ToDictionary();

    /// <summary>The teams of a type, with ";" only between them.</summary>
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

    /// <summary>What a type's teams play outside tournaments.</summary>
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
