namespace Zorvanta.Game.Foundation;

/// <summary>
/// The stages of a career. He is a player in those that end in "_P", plays a tournament in "_TP", and leads his side through one in "_TC".
/// </summary>
public static partial class GameData
{
    // Objectives are runs, sixes, boundaries and awards for the man of the match.
    static readonly (
        string Stage,
        string Name,
        string TeamTypes,
        string Overs,
        string Objectives,
        string MatchTypes,
        int Difficulty
    )[] stages =
    [
        ("STREET_P", "Street Player", "STREET;", "10;", "350;20;25;2;", "FM;BM;", 2),
        ("STREET_TC", "Street Tournament Captain", "STREET;STREET;", "10;", "200;20;30;2;", "ST_L1;ST_L2;ST_L3;ST_L4;ST_SF;ST_F;", 2),
        ("SCHOOL_P", "School Player", "SCHOOL;", "10;", "350;25;30;3;", "IS;", 2),
        ("DISRICT_TC", "District Tournament Captain", "SCHOOL;SCHOOL;", "10;", "200;25;30;2;", "DT_L1;DT_L2;DT_L3;DT_L4;DT_SF;DT_F;", 2),
        ("CLUB_P", "Club Player", "CLUB;", "10;", "500;35;40;4;", "WM;CM;", 2),
        ("CLUB_TC", "Club Tournament Captain", "CLUB;CLUB;", "20;", "300;30;35;2;", "CT_L1;CT_L2;CT_L3;CT_L4;CT_SF;CT_F;", 2),
        ("U19_P", "U19 Player", "U19;", "20;50;", "700;40;45;5;", "WM;UFM;UTM;", 2),
        ("U19WC_TC", "U19 World Cup Captain", "U19;U19;", "50;", "600;50;60;4;", "U19T_L1;U19T_L2;U19T_L3;U19T_L4;U19T_SF;U19T_F;", 2),
        ("STATE_P", "State Player", "STATE;", "20;50;", "600;50;60;5;", "WM;FM;", 2),
        (
            "BSL_TP",
            "BSL League Player",
            "BSL;STATE;",
            "20;",
            "650;35;50;4;",
            "BSL_L1;BSL_L2;BSL_L3;BSL_L4;BSL_L5;BSL_L6;BSL_E;BSL_Q2;BSL_F;",
            2
        ),
        ("PPL_TP", "PPL League Player", "PPL;STATE;", "20;", "700;50;50;3;", "PPL_L1;PPL_L2;PPL_L3;PPL_L4;PPL_L5;PPL_E;PPL_Q2;PPL_F;", 2),
        ("NATIONAL_TC", "National Trophy Captain", "STATE;STATE;", "50;", "650;60;80;3;", "NT_L1;NT_L2;NT_L3;NT_L4;NT_SF;NT_F;", 2),
        (
            "PLC_TP",
            "PLC League Player",
            "PLC;STATE;",
            "20;",
            "800;60;70;5;",
            "PLC_L1;PLC_L2;PLC_L3;PLC_L4;PLC_L5;PLC_L6;PLC_L7;PLC_E;PLC_Q2;PLC_F;",
            2
        ),
        ("TEAMA_P", "Team A Player", "TEAMA;", "20;50;", "450;35;40;4;", "TWM;TM;", 2),
        ("TEAMA_TP", "Team A Tournament Player", "TEAMA;TEAMA;", "50;", "450;35;40;4;", "TAT_L1;TAT_L2;TAT_L3;TAT_L4;TAT_SF;TAT_F;", 2),
        ("ODIS_TP", "ODI Series Player", "ODI;ODI;", "50;", "500;40;45;4;", "ODI_L1;ODI_L2;ODI_L3;ODI_L4;ODI_L5;", 2),
        ("T20S_TP", "T20 Series Player", "ODI;ODI;", "20;", "300;30;30;2;", "T20_L1;T20_L2;T20_L3;", 2),
        ("ODIS_TC", "ODI Series Captain", "ODI;ODI;", "50;", "500;40;45;4;", "ODI_L1;ODI_L2;ODI_L3;ODI_L4;ODI_L5;", 2),
        ("T20S_TC", "T20 Series Captain", "ODI;ODI;", "20;", "300;30;30;2;", "T20_L1;T20_L2;T20_L3;", 2),
        ("BSL_TC", "BSL Captain", "BSL;ODI", "20;", "650;35;50;4;", "BSL_L1;BSL_L2;BSL_L3;BSL_L4;BSL_L5;BSL_L6;BSL_E;BSL_Q2;BSL_F;", 2),
        ("PPL_TC", "PPL Captain", "PPL;ODI", "20;", "700;50;50;3;", "PPL_L1;PPL_L2;PPL_L3;PPL_L4;PPL_L5;PPL_E;PPL_Q2;PPL_F;", 2),
        (
            "PLC_TC",
            "PLC Captain",
            "PLC;ODI",
            "20;",
            "800;60;70;6;",
            "PLC_L1;PLC_L2;PLC_L3;PLC_L4;PLC_L5;PLC_L6;PLC_L7;PLC_E;PLC_Q2;PLC_F;",
            2
        ),
        ("ASIAC_TC", "Champions Cup Captain", "ODI;ODI;", "50;", "800;60;70;5;", "AC_L1;AC_L2;AC_L3;AC_L4;AC_QF;AC_SF;AC_F;", 3),
        (
            "WT20_TC",
            "World T20 Cup Captain",
            "ODI;ODI;",
            "20;",
            "900;70;80;7;",
            "WT20_L1;WT20_L2;WT20_L3;WT20_L4;WT20_L5;WT20_L6;WT20_SF;WT20_F;",
            3
        ),
        (
            "WC_TC",
            "World Cup Captain",
            "ODI;ODI;",
            "50;",
            "1000;80;80;8;",
            "WC_L1;WC_L2;WC_L3;WC_L4;WC_L5;WC_L6;WC_L7;WC_QF;WC_SF;WC_F;",
            3
        ),
    ];

    public static readonly IReadOnlyDictionary<string, string> MY_CAREER_STAGES = stages.ToDictionary(s => s.Stage, s => s.Name);

    /// <summary>The types of team that belong to a stage.</summary>
    public static readonly IReadOnlyDictionary<string, string> MY_CAREER_STAGE_TEAMTYPES = stages.ToDictionary(
        s => s.Stage,
        s => s.TeamTypes
    );

    /// <summary>What the overs of a match are drawn from.</summary>
    public static readonly IReadOnlyDictionary<string, string> MY_CAREER_STAGE_OVERS = stages.ToDictionary(s => s.Stage, s => s.Overs);

    public static readonly IReadOnlyDictionary<string, string> MY_CAREER_STAGE_OBJECTIVES = stages.ToDictionary(
        s => s.Stage,
        s => s.Objectives
    );

    /// <summary>For a player what his matches are drawn from, for a tournament its fixtures in order.</summary>
    public static readonly IReadOnlyDictionary<string, string> MY_CAREER_STAGE_MATCHTYPES = stages.ToDictionary(
        s => s.Stage,
        s => s.MatchTypes
    );

    public static readonly IReadOnlyDictionary<string, int> MY_CAREER_STAGE_DIFFICULTIES = stages.ToDictionary(
        s => s.Stage,
        s => s.Difficulty
    );
}
