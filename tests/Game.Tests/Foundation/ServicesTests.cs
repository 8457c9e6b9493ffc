/*
 * Runs the reminders, adverts and rewards of the game on a host whose device services only record
 * or imitate. The constructor brings up a scene with the plugin manager, and most tests then
 * report a finished advert by its placement name and look at who was paid. A reward goes to a
 * screen found in the scenes or, without one, to the stored preferences; Receiver plays such a
 * screen and notes what arrives.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class ServicesTests
{
    readonly Host host = new(new());

    public ServicesTests()
    {
        host.Scenes.Register(new("Test", scene => MyPluginManager.AddTo(scene, new HouseAdverts(), () => WaitingPanel.Show(host))));
        // Loading only asks for the scene; the frame of zero length lets it come up, so that the
        // manager exists before a test uses it.
        host.Scenes.Load("Test");
        host.Frame(0);
    }

    MyPluginManager Bridge => MyPluginManager.instance!;

    [Fact]
    public void Every_start_leaves_exactly_four_reminders()
    {
        var reminders = (SilentNotifications)host.Device.Services.Notifications;
        Assert.Equal(["ZVT Leagues", "My Career mode!", "Level Up!", "Challenges"], reminders.Pending.Select(r => r.Title));
        Assert.Equal("zvt2_localnotification_4", reminders.Pending[3].ChannelId);
        // An hour's margin proves that no reminder goes off while the player has only just
        // started.
        Assert.All(reminders.Pending, reminder => Assert.True(reminder.FireTime > host.Time.Calendar().AddHours(1)));
    }

    [Fact]
    public void A_kit_bag_has_one_reminder_which_can_be_taken_back()
    {
        var pending = ((SilentNotifications)host.Device.Services.Notifications).Pending;
        var reminders = host.Scenes.Find<LocalNotificationManager>()!;
        reminders.ScheduleKitBagNotification("Soon", "", 60, 7);
        // The second reminder has the same id 7 and so replaces the first instead of joining it.
        reminders.ScheduleKitBagNotification("Later", "", 120, 7);
        Assert.Equal("Later", Assert.Single(pending, reminder => reminder.Id == 7).Title);
        reminders.CancelLocalNotificationWithID(7);
        // The four reminders of the start must survive the cancelling of a kit bag.
        Assert.Equal(4, pending.Count);
    }

    [Fact]
    public void The_waiting_page_gives_way_to_the_advert()
    {
        MobileAdManager.Instance!.AdLoadTimer(5, 0);
        host.Advance(1);
        Assert.Null(host.Scenes.Find<WaitingPanel>());
        // Held time shows that the advert is still open; a page that had merely closed would let
        // the game run on.
        Assert.True(host.Time.IsHeld);
    }

    [Fact]
    public void The_services_are_there_from_the_start_and_outlive_its_scenes()
    {
        var started = new Host(new());
        ZorvantaGame.Begin(started);
        // The start passes through other scenes before the title, so the loop steps one second at
        // a time and gives up after 20. The check below then reports where it got stuck.
        for (int i = 0; i < 20 && started.Scenes.Current != SceneNames.Title; i++)
            started.Advance(1);
        Assert.Equal(SceneNames.Title, started.Scenes.Current);
        Assert.True(MyPluginManager.instance!.IsAdLoaded());
    }

    [Fact]
    public void A_watched_advert_pays_even_where_nobody_is_there_to_receive_it()
    {
        Bridge.RewardVideoSucess("RewardCoins");
        // With no home screen the same placement is worth 500, put straight into the wallet;
        // below, a home screen is told to credit 200 instead.
        Assert.Equal(500, PreferenceUtility.GetCurrentCoins());

        var home = AddReceiver("home_manager");
        Bridge.RewardVideoSucess("RewardCoins");
        Bridge.RewardVideoSucess("Reward1000Coins");
        Assert.Equal(["credit 200", "credit 1000"], home.Got);
        // The advert that found no receiver is counted as well, which makes three.
        Assert.Equal(3, host.Preferences.Get(GameData.S_REWARDED_ADS_WATCHED, 0));
    }

    [Fact]
    public void An_energy_advert_never_gives_a_sixth_bar()
    {
        // One bar below the full five, so the first advert fills it and the second meets the
        // limit.
        host.Preferences.Set(GameData.PREFS_TOTAL_ENERGY, 4);
        Bridge.RewardVideoSucess("EnergyReward");
        Bridge.RewardVideoSucess("EnergyReward");
        Assert.Equal(5, host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, 0));
    }

    [Fact]
    public void A_player_without_energy_watches_a_video_for_one_bar()
    {
        host.Preferences.Set(GameData.PREFS_TOTAL_ENERGY, 0);
        host.Scenes.Add("energy").Add<EnergyPanel>(panel => panel.Open());
        host.Advance(0.5f);
        host.Ui.Press("WATCH VIDEO");
        // The video needs game time to run to its end; the bar is paid and the panel gone only
        // after that.
        host.Advance(5.5f);
        Assert.Equal(1, host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, 0));
        Assert.Null(host.Ui.Find("WATCH VIDEO"));
    }

    [Fact]
    public void A_changed_toss_goes_to_the_quick_match_first()
    {
        var tournament = AddReceiver("tournament_match_manager");
        Bridge.RewardVideoSucess("ChangeTossDecision");
        var quickMatch = AddReceiver("quick_match_manager");
        // Both screens are present now, and only the quick match hears of it: the tournament still
        // has its single toss from before.
        Bridge.RewardVideoSucess("ChangeTossDecision");
        Assert.Equal(["toss"], tournament.Got);
        Assert.Equal(["toss"], quickMatch.Got);
    }

    [Fact]
    public void Listeners_hear_of_every_advert_and_unknown_ones_change_nothing()
    {
        var heard = new List<string>();
        void Listen(string placement) => heard.Add(placement);
        MyPluginManager.OnRewardedAdsCompleteEvent += Listen;
        Bridge.RewardVideoSucess(GameData.WATCH_VIDEO_SIX_COUNT);
        Bridge.RewardVideoSucess("SkipRain");
        // The event is static, so a listener left on it would go on hearing adverts from later
        // tests.
        MyPluginManager.OnRewardedAdsCompleteEvent -= Listen;
        Bridge.RewardVideoSucess("SkipRain");
        Assert.Equal([GameData.WATCH_VIDEO_SIX_COUNT, "SkipRain"], heard);
        // Three adverts were reported but two are expected in the count, so not each placement
        // raises it.
        Assert.Equal(2, host.Preferences.Get(GameData.S_REWARDED_ADS_WATCHED, 0));
    }

    [Fact]
    public void Beach_coins_earned_right_after_a_reset_are_kept()
    {
        PreferenceUtility.ResetAllPrefs();
        // One saver writes and another reads, so the coins must have gone through the preferences
        // and not through a field of the object.
        new PrefsStateSaver().AddCoins(1000);
        Assert.Equal(1000, new PrefsStateSaver().GetPrefsTotalCoins());
    }

    Receiver AddReceiver(string tag)
    {
        var receiver = host.Scenes.Add(tag);
        // Screens are looked up by tag, so the name alone would not make this one receive
        // anything.
        receiver.Tag = tag;
        return receiver.Add<Receiver>();
    }
}

/// <summary>A screen that notes which rewards reach it.</summary>
sealed class Receiver : Component, IBeachHome, IBeachSetup
{
    /// <summary>
    /// Entries stay in order of arrival, and those for coins carry the amount, so a test sees both
    /// who was paid and how much.
    /// </summary>
    public List<string> Got { get; } = [];

    public void CreditReward(int coins) => Got.Add($"credit {coins}");

    public void RentCurrentStadium() => Got.Add("stadium");

    public void OnTossChangeVideoWatched() => Got.Add("toss");
}
