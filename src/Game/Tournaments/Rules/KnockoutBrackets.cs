using System.Collections.Immutable;
using static Zorvanta.Game.Tournaments.Rules.BracketEntry;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>Who meets whom in the knockouts, in the order in which the matches are played.</summary>
static class KnockoutBrackets
{
    /// <summary>The best four of a league, of whom the first two get a second chance.</summary>
    public static readonly ImmutableArray<BracketSlot> PlayOffs =
    [
        new("Qualifier 1", Round: 1, InLeague(1), InLeague(2)),
        new("Eliminator", Round: 1, InLeague(3), InLeague(4)),
        new("Qualifier 2", Round: 2, new LoserOf(1), new WinnerOf(2)),
        new("Final", Round: 3, new WinnerOf(1), new WinnerOf(3)),
    ];

    public static readonly ImmutableArray<BracketSlot> Final = [new("Final", Round: 1, InLeague(1), InLeague(2))];

    /// <summary>The best four of each group. The first of one group meets the fourth of the other.</summary>
    public static readonly ImmutableArray<BracketSlot> LastEight =
    [
        new("Quarter-final 1", Round: 1, InGroupA(1), InGroupB(4)),
        new("Quarter-final 2", Round: 1, InGroupA(2), InGroupB(3)),
        new("Quarter-final 3", Round: 1, InGroupA(3), InGroupB(2)),
        new("Quarter-final 4", Round: 1, InGroupA(4), InGroupB(1)),
        new("Semi-final 1", Round: 2, new WinnerOf(1), new WinnerOf(2)),
        new("Semi-final 2", Round: 2, new WinnerOf(3), new WinnerOf(4)),
        new("Final", Round: 3, new WinnerOf(5), new WinnerOf(6)),
    ];
}
