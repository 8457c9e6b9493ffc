namespace Zorvanta.Game.Foundation;

/// <summary>
/// Where costumes, faces, trophies, stadiums and skies are among the game's resources. Folders end in "/", and names don't.
/// </summary>
public static partial class GameData
{
    public const string DIR_COSTUMES = "costumes/";
    public const string DIR_ODI = "odi/";
    public const string DIR_TEST = "test/";
    public const string DIR_IPL = "plc/";
    public const string DIR_PPL = "ppl/";
    public const string DIR_BSL = "bsl/";
    public const string DIR_APL = "apl/";
    public const string DIR_COF = "cof/";
    public const string DIR_DXI = "dxi/";
    public const string DIR_STREET = "street/";
    public const string DIR_SCHOOL = "school/";
    public const string DIR_CLUB = "club/";
    public const string DIR_STATE = "state/";

    /// <summary>The only costume of teams that look the same from both sides.</summary>
    public const string COSTUME = "gencostume";

    public const string COSTUME_L = "gencostume_lh";
    public const string COSTUME_R = "gencostume_rh";
    public const string COSTUME_BATSMAN_KEEPER_PROPS = "batkeeper_props";

    public const string DIR_FACES = "faces/";
    public const string DIR_UMPIRE_COSTUMES = "umpirecostumes/";
    public const string DIR_COMMENTARY_COSTUMES_ENGLISH = "commentarycostumes/english/";
    public const string DIR_COMMENTARY_COSTUMES_HINDI = "commentarycostumes/hindi/";
    public const string DIR_TOSS_PC_COSTUMES = "tosspresentationcostumes/";
    public const string DIR_DRESSING_ROOM_THEME = "dressingroom/";

    public const string DIR_TROPHIES = "trophies/";
    public const string CUP_PLC = "plc_cup";
    public const string CUP_PPL = "ppl_cup";
    public const string CUP_BSL = "bsl_cup";
    public const string CUP_APL = "apl_cup";
    public const string CUP_WC = "wc_cup";
    public const string CUP_WCT20 = "wct20_cup";
    public const string CUP_ASIA = "asia_cup";
    public const string CUP_COF = "cof_cup";
    public const string CUP_CHAMPIONS_LEAGUE = "champleague_cup";
    public const string CUP_STREET = "street_cup";
    public const string CUP_SCHOOL = "school_cup";
    public const string CUP_CLUB = "club_cup";
    public const string CUP_U19WC = "u19wc_cup";
    public const string CUP_NATIONAL = "national_cup";
    public const string CUP_TEAMA = "knockout_cup";
    public const string CUP_KNOCKOUT = "knockout_cup";

    /// <summary>
    /// The stadium that nobody has to unlock. This edition has no such ground, but accounts keep its id in their first slot.
    /// </summary>
    public const string FREE_STADIUM_ID = "4";

    /// <summary>The names of the stadium models by stadium id, in the order of the unlock slots.</summary>
    public static readonly IReadOnlyDictionary<string, string> intl_stadiumsdata = new OrderedDictionary<string, string>
    {
        ["1"] = "a",
        ["2"] = "b",
        ["3"] = "c",
    };

    // Skies by stadium id, with a map for each time of a match. Overcast skies are the same everywhere.
    public static readonly IReadOnlyDictionary<string, string> intl_stadiums_day_skyboxdata = Skies(3, "bangalore_day");
    public static readonly IReadOnlyDictionary<string, string> intl_stadiums_night_skyboxdata = Skies(3, "columbo_night");
    public static readonly IReadOnlyDictionary<string, string> intl_stadiums_afternoon_skyboxdata = Skies(
        22,
        "g1_afternoon",
        "dharmashala_afternoon"
    );
    public static readonly IReadOnlyDictionary<string, string> intl_stadiums_evening_skyboxdata = Skies(
        22,
        "g1_evening",
        "dharmashala_evening"
    );
    public static readonly IReadOnlyDictionary<string, string> intl_stadiums_dusk_skyboxdata = Skies(22, "g1_dusk", "dharmashala_dusk");

    /// <summary>The same sky over all stadiums except the ninth, which lies in the mountains.</summary>
    static Dictionary<string, string> Skies(int stadiums, string sky, string? ninth = null) =>
        Enumerable.Range(1, stadiums).ToDictionary(id => $"{id}", id => id == 9 && ninth != null ? ninth : sky);
}
