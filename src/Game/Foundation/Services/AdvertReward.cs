using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>The reward for watching an advert to its end. One part comes at once, and another through an object of the scene.</summary>
sealed record AdvertReward(Action? Grant, Action<SceneObject>? Tell = null, params string[] Tags)
{
    /// <summary>By the name under which screens ask for the advert.</summary>
    public static readonly IReadOnlyDictionary<string, AdvertReward> ByPlacement = new Dictionary<string, AdvertReward>
    {
        ["RewardCoins"] = new(GiveCoins, o => o.Get<IBeachHome>()?.CreditReward(200), "home_manager"),
        ["Reward1000Coins"] = new(GiveCoins, o => o.Get<IBeachHome>()?.CreditReward(1000), "home_manager"),
        ["RentStadium"] = new(null, o => o.Get<IBeachSetup>()?.RentCurrentStadium(), "quick_match_manager"),
        ["RentTournamentStadium"] = new(null, o => o.Get<IBeachSetup>()?.RentCurrentStadium(), "tournament_match_manager"),
        ["ChangeTossDecision"] = new(
            null,
            o => o.Get<IBeachSetup>()?.OnTossChangeVideoWatched(),
            "quick_match_manager",
            "tournament_match_manager"
        ),
        ["RewardToken"] = new(() => new MyXMLPrefs().AddTokens(1), RefreshTopbar, "topbar_manager"),
        ["EnergyReward"] = new(GiveEnergy, RefreshTopbar, "topbar_manager"),
        ["QuickMatchFee"] = new(PayQuickMatch, o => o.Get<IFeePayer>()?.OpenMatchSettings(), "quick_match_manager", "series_manager"),
        ["InGameRewardCoins"] = FromStore(store => store.OnFreeCoinsVideoCompleted()),
        ["EnergyDrink"] = FromStore(store => store.Drink()),
        ["Cap"] = FromStore(store => store.WearCap()),
        ["Hat"] = FromStore(store => store.WearHat()),
        ["Helmet"] = FromStore(store => store.WearHelmet()),
        ["RewardBat"] = FromStore(store => store.SetChosenBat()),
        ["RewardAttackBall"] = FromStore(store => store.OnAttackBallVideoWatched()),
        ["SkipRain"] = new(null, o => o.Get<IRainWait>()?.AdShownSuccessfull(), "skip_rain"),
        ["MYCChangeOppo"] = new(null, o => o.Get<ICareerPage>()?.SetRandomOpponent(), "myc_manager"),
        ["AutoScore"] = new(null, o => o.Get<MiscManager>()?.PerformAutoScore(), "misc_manager"),
    };

    /// <summary>Gives the reward. Of several tags, the first that the scene knows counts. If it knows none, that part is lost.</summary>
    public void Give()
    {
        Grant?.Invoke();
        var receiver = Tags.Select(Host.Current.Scenes.FindTag).FirstOrDefault(found => found != null);
        if (receiver != null)
            Tell?.Invoke(receiver);
    }

    static AdvertReward FromStore(Action<IGameStore> give) =>
        new(
            null,
            o =>
            {
                if (o.Get<IGameStore>() is { } store)
                    give(store);
            },
            "game_store"
        );

    static void RefreshTopbar(SceneObject o) => o.Get<ITopbar>()?.UpdateTopBar();

    static void GiveCoins() => PreferenceUtility.AddCoins(GameData.WATCH_VIDEO_REWARD_COINS);

    static void GiveEnergy()
    {
        var store = Host.Current.Preferences;
        int energy = store.Get(GameData.PREFS_TOTAL_ENERGY, GameData.TOTAL_ENERGY_BARS);
        if (energy < GameData.TOTAL_ENERGY_BARS)
            store.Set(GameData.PREFS_TOTAL_ENERGY, energy + 1);
    }

    static void PayQuickMatch() => Host.Current.Preferences.Set(GameData.PREFS_QUCIKMATCH_FEE, 1);
}
