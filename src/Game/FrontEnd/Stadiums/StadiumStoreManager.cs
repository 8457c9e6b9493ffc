/*
 * Offers a locked ground for good or for one match, and takes coins only after a YES. Both kinds
 * of sale go through Offer, which sends a player with too few coins towards the coins panel and
 * otherwise asks him. Pay then buys the goods, refreshes the top bar and runs the follow-up, if
 * there is one.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>Sells a locked stadium, or rents it for one match.</summary>
sealed class StadiumStoreManager(Host host)
{
    public const int RENT_COINS = 2500;

    public void CheckIfCoinsAvailable(Stadium stadium) =>
        Offer("UNLOCK", GameData.STADIUM_COINS_COST, "for good", () => PreferenceUtility.StoreUnlockedStadium(stadium.Id));

    /// <summary>The rent lasts until a match begins there.</summary>
    public bool IsRented(Stadium stadium) => host.Preferences.Get(GameData.PREFS_RENTED_STADIUM, "") == stadium.Id;

    /// <summary>
    /// The rented action runs only after payment; a NO or too few coins leaves it uncalled.
    /// </summary>
    public void RentStadium(Stadium stadium, Action rented) =>
        Offer("RENT", RENT_COINS, "for this match", () => host.Preferences.Set(GameData.PREFS_RENTED_STADIUM, stadium.Id), rented);

    void Offer(string verb, int cost, string howLong, Action goods, Action? then = null)
    {
        // A balance equal to the cost is enough: 2500 coins pay the rent, 2499 don't.
        if (PreferenceUtility.GetCurrentCoins() < cost)
        {
            string text = $"NOT ENOUGH COINS TO {verb} THIS STADIUM ! VISIT STORE TO BUY SOME COINS...";
            Show("", text, new Answer("CLOSE"), new Answer("STORE", OpenCoinsPanel));
            return;
        }
        Show(
            $"{verb} THE STADIUM?",
            $"It is yours {howLong} for {cost} coins.",
            new Answer("NO"),
            new Answer("YES", () => Pay(cost, goods, then)) { Costs = true }
        );
    }

    void Pay(int cost, Action goods, Action? then)
    {
        Transaction.Buy(cost, goods);
        // Comes before the follow-up, which may load another scene, while the top bar is looked up
        // in the present one.
        host.Scenes.Require<TopbarManager>().UpdateTopBar();
        then?.Invoke();
    }

    void OpenCoinsPanel() =>
        Show(
            "FREE COINS",
            $"Watch a video, and {GameData.WATCH_VIDEO_REWARD_COINS} coins are yours.",
            new Answer("CLOSE"),
            new Answer("WATCH VIDEO", static () => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardCoins")) { Costs = true }
        );

    void Show(string title, string text, params Answer[] answers) => MessageBox.Show(host, title, text, Tone.Coin, Icon.Coin, answers);
}
