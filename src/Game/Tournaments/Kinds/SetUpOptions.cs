using System.Collections.Immutable;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>What the set-up screen of a kind lets the player choose, and what that makes the cup worth.</summary>
/// <param name="RewardCoins">The prize at the hardest difficulty: by the overs, or by the length of a series.</param>
sealed record SetUpOptions(
    ImmutableArray<string> TeamTypes,
    ImmutableArray<int> Overs,
    ImmutableArray<int> Difficulties,
    ImmutableArray<int> RewardCoins
)
{
    /// <summary>The lengths that a series can have; empty for the other kinds.</summary>
    public ImmutableArray<int> Matches { get; init; } = [];

    // The choices with which the screen opens.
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
