using System.Collections.Immutable;
using SkiaSharp;
using Zorvanta.Platform.Storage;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Foundation;

/// <summary>A league, a cup or a series: its name, its scenes and its look. Its rules are in the tournaments' own table.</summary>
/// <param name="Format">The match format under which the home screen lists it.</param>
/// <param name="KeyName">Its name in keys.</param>
/// <param name="SceneKind">Its name in the names of its scenes, and the type of its own teams if it is a league.</param>
/// <param name="Root">The root element of its file.</param>
/// <param name="Main">Dark enough for white letters.</param>
/// <param name="Accent">A bright colour for stripes and the sign itself.</param>
/// <param name="Trophy">The name of its cup among the trophies.</param>
sealed record Competition(
    int Format,
    string KeyName,
    string SceneKind,
    string Root,
    SKColor Main,
    SKColor Accent,
    string Sign,
    string Trophy
)
{
    // The score of the series: the number of its next match, the player's wins and the opponent's.
    public const string PREFS_ODIS_CMN = nameof(PREFS_ODIS_CMN);
    public const string PREFS_ODIS_PW = nameof(PREFS_ODIS_PW);
    public const string PREFS_ODIS_OW = nameof(PREFS_ODIS_OW);

    // csharpier-ignore
    public static readonly ImmutableArray<Competition> All =
    [
        new(PLC, "IPL", "PLC", "ipl_tournament_state", 0xFF1C3FCB, 0xFFFFB627, "Elephant", CUP_PLC)
            { ShortName = "PLC", PlayoffsKey = "PREFS_PLAYOFFS_SET", BoughtKey = S_PREFS_PLC_UNLOCKED, HomeFaces = "IND_" },
        new(PPL, "PPL", "PPL", "ppl_tournament_state", 0xFF087A4A, 0xFFC8F54A, "Flame", CUP_PPL)
            { ShortName = "PPL", BoughtKey = S_PREFS_PPL_UNLOCKED, HomeFaces = "PAK_", UmpireDress = "odi_1" },
        new(BSL, "BSL", "BSL", "bsl_tournament_state", 0xFFB81432, 0xFF4DE6A8, "Waves", CUP_BSL)
            { ShortName = "BSL", BoughtKey = S_PREFS_BSL_UNLOCKED, UmpireDress = "bsl" },
        new(APL, "APL", "APL", "apl_tournament_state", 0xFFC8440C, 0xFFFFE27A, "Bolt", CUP_APL)
            { ShortName = "APL", UmpireDress = "apl" },
        new(COF, "COF", "COF", "cof_tournament_state", 0xFF0A7490, 0xFFFFD0A0, "Compass", CUP_COF)
            { ShortName = "COF", OpensAtLevel = COF_UNLOCK_LEVEL, UmpireDress = "apl" },
        new(ASIA_CUP, "ASIA_CUP", "ASIA_CUP", "asia_cup_tournament_state", 0xFF9C1766, 0xFFFFC43D, "Sun", CUP_ASIA)
            { MatchFormat = BEACH_CUP },
        new(WORLD_CUP_50, "WORLD_CUP_50", "WORLD_CUP_50", "wc50_tournament_state", 0xFF34208F, 0xFFFFD35C, "Crown", CUP_WC)
            { PlayoffsKey = "PREFS_WORLD_CUP_50STAGES_SET", BoughtKey = S_PREFS_WORLD_CUP_50_UNLOCKED },
        new(WORLD_CUP_20, "WORLD_CUP_20", "WORLD_CUP_20", "wc20_tournament_state", 0xFF7A1FD1, 0xFF45E8FF, "Star", CUP_WCT20)
            { PlayoffsKey = "PREFS_WORLD_CUP_20STAGES_SET", OpensAtLevel = WORLD_CUP_20_UNLOCK_LEVEL },
        new(ODI_SERIES, "ODIS", "ODISeries", "odis_tournament_state", 0xFF1668B0, 0xFFE6F1FF, "BatAndBall", CUP_SCHOOL),
    ];

    /// <summary>Competitions that are only announced so far.</summary>
    public static readonly ImmutableArray<Competition> ComingSoon =
    [
        new(CHAMPIONS_LEAGUE, "", "", "", 0xFF14306B, 0xFF7FC4FF, "Hawk", CUP_CHAMPIONS_LEAGUE),
        new(KNOCKOUT_CUP, "", "", "", 0xFF4A4458, 0xFFFF6A4D, "Swords", CUP_KNOCKOUT),
    ];

    static readonly ImmutableArray<Competition> listed = [.. All, .. ComingSoon];

    public string Name { get; } = MATCH_FORMAT_NAMES[Format - 1];

    /// <summary>Stands on the emblem of a league, because its name differs from page to page. Cups have none.</summary>
    public string ShortName { get; private init; } = "";

    /// <summary>The experience level that opens it to the player.</summary>
    public int? OpensAtLevel { get; private init; }

    /// <summary>
    /// The account's own mark for having bought it. A competition that neither a level nor coins open is open from the start.
    /// </summary>
    public string? BoughtKey { get; private init; }

    public string UmpireDress { get; private init; } = "plc";

    /// <summary>How the face ids of home cricketers begin, in a league that limits the number of foreign ones.</summary>
    public string? HomeFaces { get; private init; }

    public int MatchFormat { get; private init; } = Format;

    public string SetUpScene { get; } = $"SceneTeamSel_{SceneKind}";
    public string FixturesScene { get; } = $"SceneFixtures_{SceneKind}";

    public string File { get; } = $"{Root}.xml";

    public string StartedKey { get; } = $"PREFS_NEW_{KeyName}_STARTED";
    public string PlayoffsKey { get; private init; } = $"PREFS_{KeyName}_PLAYOFFS_SET";
    public string WinnerKey { get; } = $"PREFS_{KeyName}_WINNER";
    public string RunnerKey { get; } = $"PREFS_{KeyName}_RUNNER";

    // Which of the player's matches is being played.
    public string MatchTypeKey { get; } = $"PREFS_{KeyName}_MATCH_TYPE";
    public string MatchNumberKey { get; } = $"PREFS_{KeyName}_CURRENT_MATCH_NUM";

    /// <summary>The competition that is listed or played under a format; null for formats of other modes.</summary>
    public static Competition? Of(int format) => All.FirstOrDefault(one => one.Format == format || one.MatchFormat == format);

    /// <summary>The competition that the home screen lists under a format, even if it is only announced.</summary>
    public static Competition Listed(int format) => listed.First(one => one.Format == format);

    /// <summary>
    /// The competition to which a cup belongs. Cups that only the career has take the colours of the league of champions.
    /// </summary>
    public static Competition OfTrophy(string trophy) => listed.FirstOrDefault(one => one.Trophy == trophy, ComingSoon[0]);

    public static void NoteSeriesScore(PreferenceStore preferences, int nextMatch, int wins, int losses)
    {
        preferences.Set(PREFS_ODIS_CMN, nextMatch);
        preferences.Set(PREFS_ODIS_PW, wins);
        preferences.Set(PREFS_ODIS_OW, losses);
    }

    public void NoteFinalists(PreferenceStore preferences, string winner, string runnerUp)
    {
        preferences.Set(WinnerKey, winner);
        preferences.Set(RunnerKey, runnerUp);
    }

    /// <summary>Notes that no tournament of this kind is running any more.</summary>
    public void ResetKeys(PreferenceStore preferences)
    {
        preferences.Switch(StartedKey, false);
        preferences.Switch(PlayoffsKey, false);
        NoteFinalists(preferences, "", "");
    }
}
