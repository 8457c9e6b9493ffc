/*
 * Passes requests from the match on to the advert bridge and the sound managers, and receives one
 * reward back. The static methods look up the current manager at each call, while the others work
 * on the menu and panel set on this component. For an automatic score, WatchVideoToAutoScore asks
 * for the advert, and once it is earned, AdvertReward finds this component by its tag and calls
 * PerformAutoScore.
 */
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>The match's short way to adverts, sounds and music. Calls for parts that a scene lacks do nothing.</summary>
sealed class MiscManager : Component
{
    public IAutoScoreOffer? autoScoreMenu { get; set; }
    public Screen? PanelEnergy { get; set; }

    public static void ShowRandomAd() => MyPluginManager.instance?.ShowIronsourceInterstitialAd();

    /// <summary>
    /// The placement name must be a key of AdvertReward.ByPlacement, or a watched advert is neither
    /// counted nor rewarded.
    /// </summary>
    public static void ShowIronSourceVideoAd() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("SkipRain");

    public static void WatchVideoToAutoScore() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("AutoScore");

    /// <summary>For what is used without a control, such as a marker that is dragged. Controls click by themselves.</summary>
    public static void PlayButtonClickSound() => SFXManager.instance?.PlayButton();

    public static void PlayCheerLeadersMusic() => BGMManager.instance?.PlayCheerLeadersMusic();

    public static void StartBGM(float fadeIn = 0) => BGMManager.instance?.PlayGameIntroLoop(fadeIn);

    public static void StopBGM() => BGMManager.instance?.StopMusic();

    public static void ShowBannerAd() => MyPluginManager.instance?.ShowBanner();

    public static void HideBannerAd() => MyPluginManager.instance?.HideBanner();

    public static void ShowNativeRating(string msg) => MyPluginManager.instance?.ShowNativeRatePopup(msg);

    public static void SubmitLeaderboardScore(string lbId, int val) => MyPluginManager.instance?.SubmitLeaderboardScore(lbId, val);

    /// <summary>The game can't know where its player lives.</summary>
    public static bool IsIndianUser() => false;

    public void CloseEnergyPanel() => PanelEnergy?.Close();

    public void OnWatchVideoClicked()
    {
        MyPluginManager.instance?.ShowIronsourceRewardedVideo("EnergyReward");
        // Closes without waiting for the advert. The energy doesn't depend on this panel:
        // AdvertReward adds one and refreshes the top bar.
        CloseEnergyPanel();
    }

    public void PerformAutoScore() => autoScoreMenu?.PerformFreeAutoScore();

    /// <summary>
    /// Reports the match format once, as this component starts. A format without its own case, such
    /// as a tournament, counts as PLAYING_OTHER_MATCH.
    /// </summary>
    protected override void OnStart() =>
        MyPluginManager.instance?.Analytics_SendCustomEvent(
            MatchSetup.FormatIn(Host.Preferences) switch
            {
                GameData.MY_CAREER_MATCH => "PLAYING_CAREER_MATCH",
                GameData.LIVE_EVENTS => "PLAYING_LIVE_EVENTS",
                GameData.QUICK_MATCH => "PLAYING_QUICKMATCH",
                _ => "PLAYING_OTHER_MATCH",
            }
        );
}
