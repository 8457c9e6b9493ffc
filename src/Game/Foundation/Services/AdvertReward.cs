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
        // The beach has a purse of its own. Its home adds the second amount to that.
        ["RewardCoins"] = new(GiveCoins, o => o.Get<IBeachHome>()?.CreditReward(200), ReceiverTags.BeachHome),
        ["Reward1000Coins"] = new(GiveCoins, o => o.Get<IBeachHome>()?.CreditReward(1000), ReceiverTags.BeachHome),
        ["RentStadium"] = new(null, o => o.Get<IBeachSetup>()?.RentCurrentStadium(), ReceiverTags.QuickMatch),
        ["RentTournamentStadium"] = new(null, o => o.Get<IBeachSetup>()?.RentCurrentStadium(), ReceiverTags.BeachTournament),
        ["ChangeTossDecision"] = new(
            null,
            o => o.Get<IBeachSetup>()?.OnTossChangeVideoWatched(),
            ReceiverTags.QuickMatch,
            ReceiverTags.BeachTournament
        ),
        ["RewardToken"] = new(() => new MyXMLPrefs().AddTokens(1), RefreshTopbar, ReceiverTags.TopBar),
        ["EnergyReward"] = new(GiveEnergy, RefreshTopbar, ReceiverTags.TopBar),
        ["QuickMatchFee"] = new(
            PayQuickMatch,
            o => o.Get<IFeePayer>()?.OpenMatchSettings(),
            ReceiverTags.QuickMatch,
            ReceiverTags.TournamentSetUp
        ),
        ["InGameRewardCoins"] = FromStore(store => store.OnFreeCoinsVideoCompleted()),
        ["EnergyDrink"] = FromStore(store => store.Drink()),
        ["Cap"] = FromStore(store => store.WearCap()),
        ["Hat"] = FromStore(store => store.WearHat()),
        ["Helmet"] = FromStore(store => store.WearHelmet()),
        ["RewardBat"] = FromStore(store => store.SetChosenBat()),
        ["RewardAttackBall"] = FromStore(store => store.OnAttackBallVideoWatched()),
        ["SkipRain"] = new(null, o => o.Get<IRainWait>()?.AdShownSuccessfull(), ReceiverTags.RainWait),
        ["MYCChangeOppo"] = new(null, o => o.Get<ICareerPage>()?.SetRandomOpponent(), ReceiverTags.Career),
        ["AutoScore"] = new(null, o => o.Get<MiscManager>()?.PerformAutoScore(), ReceiverTags.MatchServices),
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
            ReceiverTags.GameStore
        );

    static void RefreshTopbar(SceneObject o) => o.Get<ITopbar>()?.UpdateTopBar();

    static void GiveCoins() => PreferenceUtility.AddCoins(GameData.WATCH_VIDEO_REWARD_COINS);

    static void GiveEnergy() => Energy.Add(Host.Current.Preferences, 1);

    static void PayQuickMatch() => Host.Current.Preferences.Switch(GameData.PREFS_QUCIKMATCH_FEE, true);
}
