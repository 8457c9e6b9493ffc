using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>
/// The bridge from the game to the services around it: adverts, analytics, reminders and the games service. It lives for the whole run
/// under the tag "plug". A scene that doesn't find it goes on without it.
/// </summary>
sealed class MyPluginManager : Component
{
    public delegate void OnRewardedAdsCompleteDelegate(string placementName);

    public const string Tag = "plug";

    static readonly (string Header, string Text, int Hours)[] reminders =
    [
        ("ZVT Leagues", "Unlock & Play Exciting Tournaments like PLC, PPL & BSL", 24),
        ("My Career mode!", "Grow your Career faster than your buddies!", 3 * 24),
        ("Level Up!", "Try playing Hard Mode to Level Up Faster!", 7 * 24),
        ("Challenges", "Did you check Challenges Mode?", 14 * 24),
    ];

    OnRewardedAdsCompleteDelegate? listeners;
    bool isInternetAvail;

    /// <summary>Raised when an advert was watched to its end.</summary>
    public static event OnRewardedAdsCompleteDelegate? OnRewardedAdsCompleteEvent
    {
        add
        {
            if (instance is { } bridge)
                bridge.listeners += value;
        }
        remove
        {
            if (instance is { } bridge)
                bridge.listeners -= value;
        }
    }

    public static MyPluginManager? instance => Host.Current.Scenes.FindTag(Tag)?.Get<MyPluginManager>();

    DeviceServices Services => Host.Device.Services;

    public static void AddTo(SceneDirector scene, IAdverts network, Func<Screen>? openAdLoadingPage = null)
    {
        var bridge = scene.Add("services");
        bridge.Tag = Tag;
        bridge.Add<LocalNotificationManager>();
        bridge.Add<MobileAdManager>(adverts => (adverts.Network, adverts.OpenAdLoadingPage) = (network, openAdLoadingPage));
        bridge.Add<MyPluginManager>();
    }

    protected override void OnCreate()
    {
        Object.SurvivesLoads = true;
        Services.Social.Initialize();
        PreferenceUtility.EnsureBeachRecord();
        Services.Games.SignIn(_ => { });
        Analytics_SendCustomEvent("Rewarded_Video_Watched"); // Counts the starts of the game, whatever its name says.
    }

    protected override void OnStart() => ScheduleDefaultNotification();

    public void ScheduleDefaultNotification()
    {
        foreach (var (header, text, hours) in reminders)
            Object.Get<LocalNotificationManager>()?.SendNotification(header, text, hours * 3600);
    }

    /// <summary>Shows an advert that the player asked for. The reward comes when he has watched it to its end.</summary>
    public void ShowIronsourceRewardedVideo(string placementName) => MobileAdManager.Instance?.ShowRewardVideo(placementName);

    public bool IsAdLoaded() => MobileAdManager.Instance?.IsRewardedADLoaded() ?? false;

    public void ShowIronsourceInterstitialAd() => MobileAdManager.Instance?.ShowInterstitalAd();

    /// <summary>Shows an advert on the way home, but not to a newcomer.</summary>
    public void ShowInterstitialOnWayHome()
    {
        if (GetMatchesPlayedCount() > GameData.ADS_TOLERANCE_MATCHCOUNT)
            ShowIronsourceInterstitialAd();
    }

    public void InterstitialAdClosedEvent()
    {
        Analytics_SendCustomEvent("Interstitial_Ad_Watched");
        HandleOnInterstitialClosed();
    }

    public void HandleOnInterstitialClosed() => PreferenceUtility.IncrementInterstiialAdCount();

    /// <summary>Gives the player the reward, and then tells the listeners.</summary>
    public void RewardVideoSucess(string placementName)
    {
        if (AdvertReward.ByPlacement.TryGetValue(placementName, out var reward))
        {
            Transaction.Run(() =>
            {
                PreferenceUtility.IncrementRewardVideoCount();
                reward.Give();
            });
        }
        listeners?.Invoke(placementName);
    }

    public void Analytics_SendCustomEvent(string eventName) => Services.Analytics.Custom(eventName);

    public void Analytics_GameStart() => Services.Analytics.GameStart();

    public void Analytics_Submit_MyCareerStageCompletion(string stageId) => Services.Analytics.LevelComplete(stageId);

    public void Analytics_StoreOpened(int type) => Services.Analytics.StoreOpened(type);

    public void Analytics_StoreItemClick(int type, string itemId) => Services.Analytics.StoreItemClick(type, itemId);

    public void CheckInternet() => isInternetAvail = Host.Device.HasNetwork;

    /// <summary>As of the last <see cref="CheckInternet"/>.</summary>
    public bool IsInternetAvailable() => isInternetAvail;

    /// <summary>Fetches a page, because a network may be there and still lead nowhere.</summary>
    public void checkInternetConnection(Action<bool> callback) => Require<IConnectionProbe>().IsInternetConnected(callback, this);

    public void SubmitAchievement(string achId) => Host.Scenes.Find<IGamesServiceScreens>()?.UnlockAcheivement(achId);

    public void ShowLeaderboards() => Host.Scenes.Find<IGamesServiceScreens>()?.showLeaderboardUI();

    public void ShowAchievements() => Host.Scenes.Find<IGamesServiceScreens>()?.ShowAchievementUI();

    /// <summary>Tells newcomers, who see fewer adverts, from other players.</summary>
    public int GetMatchesPlayedCount() => Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0);

    // Screens mark where a banner, a second network's advert, a rating prompt or a leaderboard entry would belong. The game has none.

    public void ShowBanner() { }

    public void HideBanner() { }

    public void LoadIronsourceInterstitialAd() { }

    public bool IsZEDOAdAvailable() => false;

    public void ShowZEDOAd() { }

    public void ShowNativeRatePopup(string msg) { }

    public void SubmitLeaderboardScore(string lbId, int score) { }
}
