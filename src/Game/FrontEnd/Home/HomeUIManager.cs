/*
 * Runs the stadium's home screen: it supplies the doors, links and top line that the base class
 * asks for, and decides where a press on each leads. OnStart looks up the neighbouring screens,
 * reads the team and then opens the list in which the player chose his last format, if one is
 * remembered. Doors that need an account come from OnlineDoor and pass through OnlineAccess, which
 * checks account and connection before a match is entered. WithNewTag wraps some doors so that a
 * press is written to the preferences, where the next call of Doors finds it.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Rankings;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The stadium's home screen, from which every mode can be reached.</summary>
sealed class HomeUIManager : HomeScreen
{
    const float ToolWidth = 80;
    /// <summary>
    /// Goes into the analytics call alone: OpenStorePanel opens the same store whatever its value.
    /// </summary>
    const int PremiumStore = 1;
    /// <summary>
    /// Preference key of a list of door names. A door whose name changes no longer matches the list
    /// and counts as unvisited again.
    /// </summary>
    const string VisitedKey = "PREFS_VISITED_MODES";

    Link[] tools = [];
    OnlineAccess online = null!;
    TopbarManager topBar = null!;
    UserManagerHome user = null!;
    SettingsUIManager settings = null!;
    TeamBadge team;

    /// <summary>
    /// Depends on team, which holds its default value until OnStart has read it.
    /// </summary>
    protected override TeamColors CardColors => new(team.Dusk.Darker(0.15f), team.Second);

    /// <summary>
    /// Without a connection the calling screen stays as it is. CameFrom is set before Open so that
    /// the store's BACK leads to the screen that asked for it.
    /// </summary>
    public void OpenStorePanel(Screen from) =>
        online.WhenConnected(() =>
        {
            MyPluginManager.instance?.Analytics_SendCustomEvent("STORE_OPENED");
            MyPluginManager.instance?.Analytics_StoreOpened(PremiumStore);
            var store = Require<StoreManager>();
            store.CameFrom = from;
            store.Open();
            from.Close();
        });

    /// <summary>Offers to delete all saved matches. No button opens this: the settings ask a question of their own.</summary>
    public void ShowClearXMLPopup() =>
        MessageBox.Show(
            Host,
            "CLEAR SAVED MATCHES?",
            SettingsUIManager.ClearWarning,
            Tone.Danger,
            Icon.Close,
            new Answer("CLOSE"),
            new Answer("DON'T SHOW AGAIN", () => Host.Preferences.Switch("CLEAR_SAVED_XML_WARNING", true)),
            new Answer("CLEAR", PreferenceUtility.ClearAllXMLStates) { Loses = true }
        );

    protected override void OnStart()
    {
        online = new OnlineAccess(this);
        topBar = Require<TopbarManager>();
        user = Require<UserManagerHome>();
        settings = Require<SettingsUIManager>();
        team = WaitingBatsman.TeamOf(Host);
        // Taking settings.Open as a delegate reads the field at once, so settings must be looked
        // up before this array is built.
        tools =
        [
            new("settings", Icon.Gear, settings.Open),
            new("profile", Icon.Person, Visit<ProfilePage>),
            new("store", Icon.Store, () => OpenStorePanel(this)),
        ];
        // Follows the assignments above, because Doors, DrawTopLine and CardColors need those
        // fields as soon as the base class calls them.
        base.OnStart();
        OpenListOf(HomeNavigation.TakeRememberedFormat(Host));
    }

    /// <summary>When the player comes back from a cup or a mode, he finds the list in which he chose it.</summary>
    void OpenListOf(int format)
    {
        // A format in neither array leaves the player on the home screen.
        if (GameData.ZVT_TOURNAMENT_FORMAT_IDS.Contains(format))
            Visit<TournamentsManager>();
        else if (GameData.ZVT_MODES.Contains(format))
            Visit<ModesManager>();
    }

    /// <summary>
    /// Locks, notes and tags are worked out while this array is built, so a change of account or
    /// preferences shows only when Doors runs again.
    /// </summary>
    protected override Door[] Doors() =>
        [
            new("QUICK MATCH", "2 to 50 overs", "quick_match", () => TeamLoading.Enter(Host, GameData.QUICK_MATCH))
            {
                Formats = [GameData.QUICK_MATCH],
            },
            WithNewTag(
                new("TOURNAMENTS", "Win a cup", "tournaments", Visit<TournamentsManager>, Require<TournamentsManager>().HasEntries)
                {
                    Formats = GameData.ZVT_TOURNAMENT_FORMAT_IDS.Select(static format => Competition.Listed(format).MatchFormat),
                }
            ),
            WithNewTag(
                OnlineDoor(
                    "MY CAREER",
                    "From the street to the World Cup",
                    "career",
                    GameData.MY_CAREER_MATCH,
                    "YOU NEED TO BE SINGED IN TO ENTER MY CAREER!"
                )
            ),
            WithNewTag(
                OnlineDoor(
                    "PLAYER VS\nPLAYER",
                    "Two overs against a friend",
                    "duel",
                    GameData.MULTIPLAYER_SCORE,
                    "YOU NEED TO BE SINGED IN TO ENTER MULTIPLAYER!"
                )
            ),
            new("MODES", "Series, challenges, nets", "modes", Visit<ModesManager>) { IsSmall = true, Formats = GameData.ZVT_MODES },
            OnlineDoor(
                "LIVE EVENTS",
                "Today's fixtures",
                "events",
                GameData.LIVE_EVENTS,
                "YOU NEED TO BE SINGED IN TO PLAY LIVE EVENTS!"
            ) with
            {
                IsSmall = true,
            },
            new("DRESSING ROOM", "Names and shirts", "dressing_room", () => Host.Scenes.Load(SceneNames.LoadingDressingRoom))
            {
                IsSmall = true,
            },
            new("BEACH", "Cricket by the sea", "beach", () => HomeNavigation.GoToBeach(Host), Host.Scenes.Knows(SceneNames.BeachHome))
            {
                IsSmall = true,
            },
        ];

    /// <summary>After his first match, a newcomer sees "NEW" on the modes that he hasn't visited yet.</summary>
    Door WithNewTag(Door door)
    {
        string[] seen = Host.Preferences.GetList(VisitedKey);
        // A visited door goes back unwrapped: it gets no tag, and a press has nothing left to
        // record.
        if (seen.Contains(door.Name))
            return door;
        // The count decides the text alone. With 0 matches played the tag is empty, yet the door
        // is still wrapped, so a mode entered before the first match isn't marked "NEW" after it.
        bool hasPlayed = Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0) > 0;
        return door with { Tag = hasPlayed ? "NEW" : "", Open = Visit };

        void Visit()
        {
            // Pressing a locked door doesn't count as a visit, so its tag survives until the door
            // is pressed unlocked.
            if (!door.HasLock)
                Host.Preferences.SetList(VisitedKey, [.. seen, door.Name]);
            // The door that was passed in, not the copy returned above, so its own action runs and
            // Visit doesn't call itself.
            door.Open();
        }
    }

    /// <summary>
    /// A guest's door has another note and no formats, but its action is the same: EnterOnline asks
    /// for the account again at the press and then shows signInMessage with the offer to log in.
    /// </summary>
    Door OnlineDoor(string title, string note, string picture, int format, string signInMessage) =>
        new(
            title,
            Account.IsGuest ? "With a free account" : note,
            picture,
            () => online.EnterOnline(format, signInMessage),
            TeamLoading.CanEnter(Host, format),
            Account.IsGuest
        )
        {
            Formats = Account.IsGuest ? [] : [format],
        };

    protected override Link[] Links() =>
        [
            new("RANKINGS", Icon.Signal, () => online.WhenSignedIn(Require<ServerLeaderboard>().Open)),
            new("HELP", Icon.Info, Visit<HelpPage>),
            new("CREDITS", Icon.Star, Visit<CreditsLoop>),
            new("FREE COINS", Icon.Film, WatchVideo, MyPluginManager.instance != null),
            Outward("OUR PAGE", Icon.Person, "socialPageAddress", "Facebook_Page_Clicked"),
            Outward("VIDEOS", Icon.Play, "videoChannelAddress", "Youtube_Channel_Clicked"),
        ];

    Link Outward(string title, Icon icon, string setting, string analyticsEvent)
    {
        // Read once, when the link is built: the same text decides whether the link has somewhere
        // to go and is what OpenUrl opens.
        string address = Host.Settings.Text(setting);
        return new(title, icon, OpenUrl, address != "");

        void OpenUrl()
        {
            MyPluginManager.instance?.Analytics_SendCustomEvent(analyticsEvent);
            Host.Device.OpenAddress(address);
        }
    }

    protected override void DrawTopLine(Ui ui, Box line)
    {
        using var enter = Enter(from: 0);
        // Each cut takes its piece off the line, so the order of calls is the layout: user box and
        // log-in button from the left, tools from the right, and the purse in what remains.
        ui.Show(new UserBoxLook(team, user.UserName, topBar.Level), line.CutLeft(560, gap: 0));
        user.ShowLogInOrOut(ui, line.CutLeft(220).CenteredDown(LinkHeight));
        foreach (var tool in tools)
        {
            // Turns "settings" into "Settings". Title[0] is read, so a tool needs a title that
            // isn't empty.
            string meaning = $"{char.ToUpperInvariant(tool.Title[0])}{tool.Title[1..]}";
            // Cutting from the right puts the first tool, settings, at the edge and the store
            // innermost.
            var box = line.CutRight(ToolWidth, gap: 0).CenteredDown(TopbarManager.Height);
            if (ui.IconButton(tool.Title, tool.Icon, box, meaning: meaning))
                tool.Open();
        }
        line.CutRight(Space.Tight, gap: 0);
        topBar.ShowPurse(ui, ref line);
    }

    /// <summary>
    /// Only hands over the name of the reward; no coins are added here. Without the plug-in both
    /// calls are skipped.
    /// </summary>
    static void WatchVideo()
    {
        MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardCoins");
        MyPluginManager.instance?.Analytics_SendCustomEvent("Home_Watch_Video");
    }
}
