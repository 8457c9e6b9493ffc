/*
 * Describes each tournament as data: its teams and bracket, the set-up options, the default team
 * and the prize. Tournament plays by a row's rules, and Of finds the row for a match format.
 * League and TwoGroups build the rules that several rows share, while the Asia Cup and the series
 * bring their own. Static fields are initialised from top to bottom, so topTeams has to stand
 * above the cups that read it, and All below the kinds that it lists.
 */
using System.Collections.Immutable;
using Zorvanta.Game.Tournaments.Rules;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>The table of all tournaments. A new one needs a row here and a row of Competition.</summary>
static class TournamentKinds
{
    /// <summary>
    /// In matches without the player, AutoResults puts these above any roll, so they lose only to
    /// each other. Each World Cup group holds four of them, as many as LastEight takes from a
    /// group.
    /// </summary>
    static readonly ImmutableArray<string> topTeams = ["AUS", "IND", "PAK", "RSA", "ENG", "SL", "NZ", "BAN"];

    /// <summary>A league of clubs. On the beach it is a league of nations.</summary>
    public static readonly TournamentKind Plc = new(PLC)
    {
        Rules = League(
            TeamSet.Of("PLC", "BEB CHL DER HYH KOG MUS PUS RAG"),
            TeamSet.Of("ODI", "AUS BAN ENG IND NZ PAK RSA SL") with
            {
                AdmitsGuest = true,
            }
        ),
        Options = new(PLCMatchTeamTypes, PLC_OVERS, PLC_DIFFICULTIES, PLC_REWARD_COINS),
        DefaultTeam = "IND",
        MatchSetUpScene = SceneNames.TournamentSettings,
        PrizeKey = PREFS_IPL_PRIZE_MONEY,
        PrizeBalances = CoinBalances.Account | CoinBalances.Beach,
    };

    /// <summary>
    /// The settings scene makes IsOnBeach true, yet the prize goes to the account alone, because
    /// PrizeBalances keeps its default.
    /// </summary>
    public static readonly TournamentKind Ppl = new(PPL)
    {
        Rules = League(TeamSet.Of("PPL", "PEK QUG KAB ISK LAL MUL")),
        Options = new(PPLMatchTeamTypes, PPL_OVERS, PPL_DIFFICULTIES, PPL_REWARD_COINS),
        DefaultTeam = "PEK",
        MatchSetUpScene = SceneNames.TournamentSettings,
        PrizeKey = PREFS_PPL_PRIZE_MONEY,
    };

    /// <summary>
    /// Shuffled lists each pair once, so seven teams make 7 * 6 / 2 = 21 league matches.
    /// </summary>
    public static readonly TournamentKind Bsl = new(BSL)
    {
        Rules = League(TeamSet.Of("BSL", "COC DHT KHB RAW SYM RAH CHS")) with { ListMatches = Schedule.Shuffled },
        Options = new(BSLMatchTeamTypes, BSL_OVERS, BSL_DIFFICULTIES, BSL_REWARD_COINS),
        DefaultTeam = "COC",
        PrizeKey = PREFS_BSL_PRIZE_MONEY,
    };

    /// <summary>
    /// Sets only what is required, so it starts at the stadium selection, has weather and auto
    /// score, and pays into the account.
    /// </summary>
    public static readonly TournamentKind Apl = new(APL)
    {
        Rules = League(TeamSet.Of("APL", "PES ADC HOS BRB MER SYS SYT MES")),
        Options = new(APLMatchTeamTypes, APL_OVERS, APL_DIFFICULTIES, APL_REWARD_COINS),
        DefaultTeam = "PES",
        PrizeKey = PREFS_APL_PRIZE_MONEY,
    };

    public static readonly TournamentKind Cof = new(COF)
    {
        Rules = League(TeamSet.Of("COF", "ATS BLM MIL REP DES FIB WIP RUD")),
        Options = new(COFMatchTeamTypes, COF_OVERS, COF_DIFFICULTIES, COF_REWARD_COINS),
        DefaultTeam = "ATS",
        AllowsAutoScore = false,
        PrizeKey = PREFS_COF_PRIZE_MONEY,
    };

    /// <summary>Played on the beach, and for the beach's coins.</summary>
    public static readonly TournamentKind AsiaCup = new(ASIA_CUP)
    {
        Rules = new()
        {
            TeamSets = [TeamSet.Of("ODI", "IND PAK SL BAN AFG NEP UAE")],
            ListMatches = Schedule.Shuffled,
            StrongInGroups = ["IND", "PAK", "BAN"],
            Bracket = KnockoutBrackets.Final,
        },
        Options = new(ASIA_CUPMatchTeamTypes, ASIA_CUP_OVERS, ASIA_CUP_DIFFICULTIES, ASIA_CUP_REWARD_COINS),
        DefaultTeam = "IND",
        MatchTeamType = "BEACH",
        HasWeather = false,
        MatchSetUpScene = SceneNames.TournamentSettings,
        PrizeKey = PREFS_ASIA_CUP_PRIZE_MONEY,
        PrizeBalances = CoinBalances.Beach,
    };

    public static readonly TournamentKind WorldCup50 = new(WORLD_CUP_50)
    {
        Rules = TwoGroups(topTeams, "BAN IND IRE KEN NED PAK RSA ZIM", "AFG AUS ENG NZ SCO UAE WI SL"),
        Options = new(WORLD_CUP_50MatchTeamTypes, WORLD_CUP_50_OVERS, WORLD_CUP_50_DIFFICULTIES, WORLD_CUP_50_REWARD_COINS)
        {
            FirstOvers = 50,
        },
        DefaultTeam = "IND",
        PrizeKey = PREFS_WORLD_CUP_50_PRIZE_MONEY,
        NotesSimulatedWinner = true,
    };

    /// <summary>
    /// Ten teams in a group form 45 pairs, against 28 for the eight of WorldCup50.
    /// </summary>
    public static readonly TournamentKind WorldCup20 = new(WORLD_CUP_20)
    {
        Rules = TwoGroups(topTeams, "BAN IND IRE KEN NED PAK RSA ZIM NEP CAN", "AFG AUS ENG NZ SCO UAE WI SL HK USA"),
        Options = new(WORLD_CUP_20MatchTeamTypes, WORLD_CUP_20_OVERS, WORLD_CUP_20_DIFFICULTIES, WORLD_CUP_20_REWARD_COINS),
        DefaultTeam = "IND",
        PrizeKey = PREFS_WORLD_CUP_20_PRIZE_MONEY,
        NotesSimulatedWinner = true,
    };

    /// <summary>
    /// Has no tables or knockout: GenerateFixtures repeats one pairing for all matches, and
    /// SeriesScore decides the outcome. The set-up screen hands over the quick match format instead
    /// of its own.
    /// </summary>
    public static readonly TournamentKind OdiSeries = new(ODI_SERIES)
    {
        Rules = TournamentRules.Series,
        Options = new(QuickMatchTeamTypes, ODI_SERIES_OVERS, ODI_SERIES_DIFFICULTIES, ODI_SERIES_REWARD_COINS)
        {
            Matches = ODI_SERIES_MATCHES,
            FirstOvers = 50,
            FirstDifficulty = DIFF_MEDIUM,
        },
        DefaultTeam = "IND",
        HandOverFormat = QUICK_MATCH,
        PrizeKey = PREFS_ODIS_PRIZE_MONEY,
    };

    /// <summary>The developer's cup. It consists of rules alone, with no file, match or prize.</summary>
    public static readonly TournamentRules Prototype = TwoGroups([], "BAN IND IRE KEN NED PAK RSA ZIM", "AFG AUS ENG NZ SCO UAE WI SRL");

    /// <summary>
    /// Of takes the first hit, so the order decides if two kinds share a format. A kind that is
    /// missing here can't be found by its format.
    /// </summary>
    public static readonly ImmutableArray<TournamentKind> All = [Plc, Ppl, Bsl, Apl, Cof, AsiaCup, WorldCup50, WorldCup20, OdiSeries];

    /// <summary>The kind that is listed or played under a match format; null for formats of other modes.</summary>
    public static TournamentKind? Of(int format) =>
        All.FirstOrDefault(kind => kind.Format == format || kind.Competition.MatchFormat == format);

    /// <summary>
    /// PlayOffs reads places 1 to 4 of a single table, so each team set needs one group of at least
    /// four teams.
    /// </summary>
    static TournamentRules League(params ImmutableArray<TeamSet> teamSets) =>
        new() { TeamSets = teamSets, Bracket = KnockoutBrackets.PlayOffs };

    /// <summary>
    /// Both groups need the same size, because CombineMatchFixtures counts by the first: a shorter
    /// second group would throw, and a longer one would lose matches. With no strong teams, rolls
    /// alone decide.
    /// </summary>
    static TournamentRules TwoGroups(ImmutableArray<string> strongTeams, string groupA, string groupB) =>
        new()
        {
            TeamSets = [TeamSet.Of("ODI", groupA, groupB)],
            StrongInGroups = strongTeams,
            StrongInKnockouts = strongTeams,
            Bracket = KnockoutBrackets.LastEight,
        };
}
