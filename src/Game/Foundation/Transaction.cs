using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// Every purchase, fee and reward. Price and goods reach the disk together, so that the player always has one or the other.
/// </summary>
static class Transaction
{
    /// <summary>Sells something for the account's coins. The caller checks the balance first.</summary>
    public static void Buy(int coins, Action goods) =>
        Settle(() =>
        {
            PreferenceUtility.DeductCoins(coins);
            goods();
        });

    /// <summary>Does any other exchange, such as a reward or a bar of energy. The act makes all its changes.</summary>
    public static void Settle(Action exchange) => Host.Current.Preferences.SaveTogether(exchange);
}
