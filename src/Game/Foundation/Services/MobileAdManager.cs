using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Keeps one advert of each kind loaded, shows them when asked, and tells the bridge what the player has earned.</summary>
sealed class MobileAdManager : Component
{
    IAdvert? rewardedAd;
    IAdvert? interstitial;
    bool initilized;
    bool rewarded;

    Screen? AdLoadingPage;

    string placementId = "";

    public static MobileAdManager? Instance => Host.Current.Scenes.Find<MobileAdManager>();

    /// <summary>Where the adverts come from. It is set before the component is created.</summary>
    public IAdverts Network { get; set; } = null!;

    /// <summary>Opens the page on which the player waits for an advert.</summary>
    public Func<Screen>? OpenAdLoadingPage { get; set; }

    // No screen of this game sets this preference.
    float Volume => Host.Preferences.Get("audio", 1);

    protected override void OnCreate()
    {
        if (Instance != this)
        {
            Object.Destroy();
            return;
        }
        Object.SurvivesLoads = true;
        Initialize();
    }

    /// <summary>If no advert is loaded, none is shown. One is asked for, and the player can try again.</summary>
    public void ShowRewardVideo(string placementName)
    {
        if (rewardedAd is { IsLoaded: true })
        {
            placementId = placementName;
            rewardedAd.Show(Volume);
        }
        else if (InternetStatus())
            RequestRewardVideoAd();
    }

    public bool IsRewardedADLoaded()
    {
        if (rewardedAd is { IsLoaded: true })
            return true;
        RequestRewardVideoAd();
        return false;
    }

    /// <summary>Shows the advert between two screens, if one is ready.</summary>
    public void ShowInterstitalAd()
    {
        if (interstitial is { IsLoaded: true })
            interstitial.Show(Volume);
        else
            RequestInterstitial();
    }

    public bool InternetStatus() => Host.Device.HasNetwork;

    /// <summary>Waits for an advert, up to a number of seconds, and shows it as soon as it is loaded.</summary>
    /// <param name="type">Above 0 for an interstitial, and otherwise a rewarded one.</param>
    public void AdLoadTimer(float timer, int type)
    {
        if (AdLoadingPage is { IsOpen: true } || OpenAdLoadingPage == null)
            return;
        if (!initilized)
            Initialize();
        AdLoadingPage = OpenAdLoadingPage();
        Run(AwaitAdvert(AdLoadingPage, MathF.Floor(timer) + 1, isInterstitial: type > 0));
    }

    public void AdNotLoaded() => AdLoadingPage?.Close();

    public void RequestRewardVideoAd()
    {
        if (!initilized)
            Initialize();
        else if (rewardedAd == null)
        {
            rewardedAd = Create(AdvertKind.Rewarded);
            rewardedAd.Failed += () => rewardedAd = null;
            rewardedAd.Earned += () => rewarded = true;
            rewardedAd.Closed += () => Run(GiveReward());
            rewardedAd.Load();
        }
    }

    public void RequestInterstitial()
    {
        if (!initilized)
            Initialize();
        else if (interstitial == null)
        {
            interstitial = Create(AdvertKind.Interstitial);
            interstitial.Failed += () => interstitial = null;
            interstitial.Closed += () =>
            {
                interstitial = null;
                RequestInterstitial();
            };
            interstitial.Load();
        }
    }

    void Initialize() =>
        Network.Initialize(() =>
        {
            initilized = true;
            RequestRewardVideoAd();
            RequestInterstitial();
        });

    IEnumerator<Wait> AwaitAdvert(Screen page, float seconds, bool isInterstitial)
    {
        for (double end = Time.Wall + seconds; page.IsOpen && Time.Wall < end; )
        {
            if ((isInterstitial ? interstitial : rewardedAd) is { IsLoaded: true } advert)
            {
                advert.Show(Volume);
                break;
            }
            yield return Wait.Frame;
        }
        page.Close();
    }

    /// <summary>Waits for the end of the frame, because some networks report the reward only after the advert has closed.</summary>
    IEnumerator<Wait> GiveReward()
    {
        yield return Wait.EndOfFrame;
        string earned = rewarded ? placementId : "";
        rewarded = false;
        placementId = "";
        rewardedAd = null;
        RequestRewardVideoAd();
        if (earned != "")
            MyPluginManager.instance?.RewardVideoSucess(earned);
    }

    IAdvert Create(AdvertKind kind)
    {
        string system = Host.Device.Platform switch
        {
            PlatformKind.Android => "Android",
            PlatformKind.IPhone => "Ios",
            _ => "",
        };
        string unit = kind == AdvertKind.Rewarded ? "rewardAdId" : "interstitialAdId";
        return Network.Create(kind, Host.Settings.Text($"{unit}_{system}"));
    }
}
