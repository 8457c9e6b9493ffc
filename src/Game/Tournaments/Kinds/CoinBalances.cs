namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>The coin balances that a prize can go to.</summary>
[Flags]
enum CoinBalances
{
    Account = 1,
    Beach = 2,
}
