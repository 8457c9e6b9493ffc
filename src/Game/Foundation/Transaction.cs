using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// Changes that belong together, such as a price and the goods. They reach the disk at once, so a crash can't leave the player with half of
/// them.
/// </summary>
static class Transaction
{
    /// <summary>Sells something for the account's coins. The caller checks the balance first.</summary>
    public static void Buy(int coins, Action goods) =>
        Run(() =>
        {
            PreferenceUtility.DeductCoins(coins);
            goods();
        });

    /// <summary>Makes all changes of an act that costs no coins, such as a reward.</summary>
    public static void Run(Action act) => Host.Current.Preferences.SaveTogether(act);
}
