using System.Collections.Immutable;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>What the player can choose on the set-up screen of a kind, and the prize that follows from it.</summary>
/// <param name="RewardCoins">The prize at the hardest difficulty, by the overs, or by the length of a series.</param>
sealed record SetUpOptions(
    ImmutableArray<string> TeamTypes,
    ImmutableArray<int> Overs,
    ImmutableArray<int> Difficulties,
    ImmutableArray<int> RewardCoins
)
{
    public ImmutableArray<int> Matches { get; init; } = [];

    public int FirstOvers { get; init; } = 20;
    public int FirstDifficulty { get; init; } = GameData.DIFF_HARD;

    public int PrizeFor(int overs, int difficulty, int matches)
    {
        int full = RewardCoins[Matches.IsEmpty ? Overs.IndexOf(overs) : Matches.IndexOf(matches)];
        return difficulty switch
        {
            GameData.DIFF_EASY => full / 3,
            GameData.DIFF_MEDIUM => full / 2,
            _ => full,
        };
    }
}
