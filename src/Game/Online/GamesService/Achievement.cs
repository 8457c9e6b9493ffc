using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>Something to achieve in a number of steps.</summary>
/// <param name="Total">The preference whose lifetime total counts as steps.</param>
sealed record Achievement(string Id, string Title, string Goal, int Steps, string Total, Icon Icon)
{
    // csharpier-ignore
    public static readonly IReadOnlyList<Achievement> All =
    [
        new("debut",       "FIRST CAP",       "Play a match",               1,    S_MATCHES_PLAYED,  Icon.Captain),
        new("first_win",   "OFF THE MARK",    "Win a match",                1,    S_MATCHES_WON,     Icon.Check),
        new("fifty",       "RAISE THE BAT",   "Score a fifty",              1,    S_FIFTIES,         Icon.Bat),
        new("hundred",     "THREE FIGURES",   "Score a hundred",            1,    S_HUNDREDS,        Icon.Bat),
        new("sixes",       "INTO THE NIGHT",  "Hit 50 sixes",               50,   S_SIXERS,          Icon.Loft),
        new("fours",       "ALONG THE CARPET", "Hit 100 fours",             100,  S_FOURS,           Icon.Run),
        new("runs",        "RUN MACHINE",     "Score 5000 runs",            5000, S_TOTAL_RUNS,      Icon.Run),
        new("wickets",     "TIMBER",          "Take 100 wickets",           100,  S_WICKETS_TAKEN,   Icon.Stumps),
        new("maidens",     "ON A STRING",     "Bowl 10 maiden overs",       10,   S_MAIDEN_OVERS,    Icon.Ball),
        new("awards",      "MATCH WINNER",    "Be man of the match 10 times", 10, S_MOM_AWARDS,      Icon.Star),
        new("wins",        "WINNING HABIT",   "Win 50 matches",             50,   S_MATCHES_WON,     Icon.Energy),
        new("tournament",  "SILVERWARE",      "Win a tournament",           1,    S_TOURNAMENTS_WON, Icon.Trophy),
    ];
}
