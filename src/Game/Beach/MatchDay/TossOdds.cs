using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>A toss is two draws from 0 to 9.</summary>
/// <param name="WinLimit">The player wins unless the first is above this.</param>
/// <param name="BatLimit">An opponent who has won bats when the second is above this.</param>
sealed record TossOdds(int WinLimit, int BatLimit)
{
    public static readonly TossOdds QuickMatch = new(1, 1);
    public static readonly TossOdds Tournament = new(4, 5);

    public TossResult Draw() =>
        Utility.Random(0, 10) <= WinLimit ? TossResult.Won
        : Utility.Random(0, 10) > BatLimit ? TossResult.OpponentBats
        : TossResult.OpponentBowls;
}
