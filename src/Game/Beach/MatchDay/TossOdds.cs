using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>The chances of a toss. They are compared with random numbers from 0 to 9.</summary>
/// <param name="WinLimit">The player wins if the first number is no higher than this.</param>
/// <param name="BatLimit">An opponent who has won bats if the second number is higher than this.</param>
sealed record TossOdds(int WinLimit, int BatLimit)
{
    public static readonly TossOdds QuickMatch = new(1, 1);
    public static readonly TossOdds Tournament = new(4, 5);

    public TossResult Draw() =>
        Utility.Random(0, 10) <= WinLimit ? TossResult.Won
        : Utility.Random(0, 10) > BatLimit ? TossResult.OpponentBats
        : TossResult.OpponentBowls;
}
