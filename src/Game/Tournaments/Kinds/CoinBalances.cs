namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>The coin balances to which a prize can go.</summary>
[Flags]
enum CoinBalances
{
    Account = 1,
    Beach = 2,
}
