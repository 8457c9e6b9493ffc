using System.Collections.Immutable;
using static Zorvanta.Game.Tournaments.Rules.BracketEntry;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>The brackets from the points tables to the cup, in the order in which matches are played.</summary>
static class Brackets
{
    /// <summary>Four teams, of which the best two get a second chance.</summary>
    public static readonly ImmutableArray<BracketSlot> PlayOffs =
    [
        new("Qualifier 1", 0, new Seed(1), new Seed(2)),
        new("Eliminator", 0, new Seed(3), new Seed(4)),
        new("Qualifier 2", 1, new LoserOf(1), new WinnerOf(2)),
        new("Final", 2, new WinnerOf(1), new WinnerOf(3)),
    ];

    public static readonly ImmutableArray<BracketSlot> Final = [new("Final", 0, new Seed(1), new Seed(2))];

    /// <summary>The best four teams of two groups, seeded across.</summary>
    public static readonly ImmutableArray<BracketSlot> LastEight =
    [
        new("Quarter-final 1", 0, new Seed(1), new Seed(4, Group: 1)),
        new("Quarter-final 2", 0, new Seed(2), new Seed(3, Group: 1)),
        new("Quarter-final 3", 0, new Seed(3), new Seed(2, Group: 1)),
        new("Quarter-final 4", 0, new Seed(4), new Seed(1, Group: 1)),
        new("Semi-final 1", 1, new WinnerOf(1), new WinnerOf(2)),
        new("Semi-final 2", 1, new WinnerOf(3), new WinnerOf(4)),
        new("Final", 2, new WinnerOf(5), new WinnerOf(6)),
    ];
}
