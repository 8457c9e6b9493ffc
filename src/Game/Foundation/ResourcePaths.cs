namespace Zorvanta.Game.Foundation;

public static class ResourcePaths
{
    // Teams that look the same from both sides have one costume. The others have one for each hand.
    static readonly Dictionary<string, (string Folder, bool HasCostumePerHand)> wardrobes = new()
    {
        ["ODI"] = (GameData.DIR_ODI, true),
        ["TEST"] = (GameData.DIR_TEST, false),
        ["PLC"] = (GameData.DIR_IPL, true),
        ["PPL"] = (GameData.DIR_PPL, true),
        ["BSL"] = (GameData.DIR_BSL, true),
        ["APL"] = (GameData.DIR_APL, true),
        ["COF"] = (GameData.DIR_COF, true),
        ["DXI"] = (GameData.DIR_DXI, true),
        ["STREET"] = (GameData.DIR_STREET, false),
        ["SCHOOL"] = (GameData.DIR_SCHOOL, false),
        ["CLUB"] = (GameData.DIR_CLUB, false),
        ["STATE"] = (GameData.DIR_STATE, false),
        ["U19"] = (GameData.DIR_ODI, true),
        ["TEAMA"] = (GameData.DIR_ODI, true),
        ["BEACH"] = (GameData.DIR_ODI, true),
    };

    static readonly Dictionary<string, string> careerTrophies = new()
    {
        ["PLC_F"] = GameData.CUP_PLC,
        ["PPL_F"] = GameData.CUP_PPL,
        ["BSL_F"] = GameData.CUP_BSL,
        ["WC_F"] = GameData.CUP_WC,
        ["WT20_F"] = GameData.CUP_WCT20,
        ["AC_F"] = GameData.CUP_CHAMPIONS_LEAGUE,
        ["ST_F"] = GameData.CUP_STREET,
        ["DT_F"] = GameData.CUP_SCHOOL,
        ["CT_F"] = GameData.CUP_CLUB,
        ["U19T_F"] = GameData.CUP_U19WC,
        ["NT_F"] = GameData.CUP_NATIONAL,
        ["TAT_F"] = GameData.CUP_TEAMA,
    };

    public static string Flag(string teamType, string teamId) => $"sprites/teamtypes/{teamType.ToLowerInvariant()}/{teamId}";

    /// <summary>Where a team's costume is, together with its gloves and pads.</summary>
    public static string CostumeFolder(string teamType, string teamId) => $"{GameData.DIR_COSTUMES}{wardrobes[teamType].Folder}{teamId}/";

    /// <param name="leftHanded">For a left-handed batsman at the crease. Everybody else wears the other costume.</param>
    public static string Costume(string teamType, string teamId, bool leftHanded = false) =>
        CostumeFolder(teamType, teamId)
        + (
            !wardrobes[teamType].HasCostumePerHand ? GameData.COSTUME
            : leftHanded ? GameData.COSTUME_L
            : GameData.COSTUME_R
        );

    public static string Trophy(int matchFormat, string careerMatchType) =>
        GameData.DIR_TROPHIES
        + (
            matchFormat == GameData.MY_CAREER_MATCH
                ? careerTrophies.GetValueOrDefault(careerMatchType, GameData.CUP_KNOCKOUT)
                : Competition.Of(matchFormat)?.Trophy ?? GameData.CUP_SCHOOL
        );

    public static string Stadium(string stadiumId) => "stadiums/" + Nearest(GameData.intl_stadiumsdata, stadiumId);

    /// <summary>The sky over a stadium at a time of day; null if there is no such time.</summary>
    public static string? Sky(int matchTime, string stadiumId) =>
        matchTime switch
        {
            GameData.TIME_DAY => "skyboxes/day/" + Nearest(GameData.intl_stadiums_day_skyboxdata, stadiumId),
            GameData.TIME_NIGHT => "skyboxes/night/" + Nearest(GameData.intl_stadiums_night_skyboxdata, stadiumId),
            GameData.TIME_DAY_OVERCAST => "skyboxes/overcast/day_overcast",
            GameData.TIME_NIGHT_OVERCAST => "skyboxes/overcast/night_overcast",
            GameData.TIME_AFTERNOON => "skyboxes/afternoon/" + Nearest(GameData.intl_stadiums_afternoon_skyboxdata, stadiumId),
            GameData.TIME_EVENING => "skyboxes/evening/" + Nearest(GameData.intl_stadiums_evening_skyboxdata, stadiumId),
            GameData.TIME_DUSK => "skyboxes/dusk/" + Nearest(GameData.intl_stadiums_dusk_skyboxdata, stadiumId),
            _ => null,
        };

    /// <summary>Careers lead to more grounds than there are stadiums. The later ones share what the first ones have.</summary>
    static string Nearest(IReadOnlyDictionary<string, string> byStadium, string stadiumId)
    {
        if (byStadium.TryGetValue(stadiumId, out string? own))
            return own;
        int number = int.TryParse(stadiumId, out int id) && id > 0 ? id - 1 : 0;
        return byStadium.Values.ElementAt(number % byStadium.Count);
    }
}
