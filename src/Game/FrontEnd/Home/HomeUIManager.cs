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

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The home screen: the first thing after the login, the way into every mode, and where every road ends.</summary>
public sealed class HomeUIManager : Screen
{
    const float CardHeight = 368,
        CardLean = CardHeight * Space.Lean,
        LeadCardWidth = 360,
        WordmarkHeight = 104,
        ToolWidth = 80,
        LinkHeight = 56;
    const int PremiumStore = 1;

    /// <summary>A way on from here, as a card or a button.</summary>
    sealed record Door(string Title, string Note, string Picture, Action Enter, bool IsThere = true);

    sealed record Link(string Title, Icon Icon, Action Enter, bool IsThere = true);

    Door[] doors = [];
    Link[] tools = [],
        links = [];
    HomeGates gates = null!;
    TopbarManager topBar = null!;
    UserManagerHome user = null!;
    SettingsUIManager settings = null!;
    TeamBadge team;
    string version = "";
    ControlName lastFocus = "QUICK MATCH";

    /// <summary>The store needs a connection, wherever it is opened from.</summary>
    public void OpenStorePanel(Screen from) =>
        gates.WhenConnected(() =>
        {
            MyPluginManager.instance?.Analytics_SendCustomEvent("STORE_OPENED");
            MyPluginManager.instance?.Analytics_StoreOpened(PremiumStore);
            Require<StoreManager>().Open();
            from.Close();
        });

    /// <summary>Offers to start all over. Nothing on the home screen calls for it; the settings ask their own question.</summary>
    public void ShowClearXMLPopup() =>
        MessageBox.Show(
            Host,
            "CLEAR SAVED MATCHES?",
            SettingsUIManager.ClearWarning,
            Tone.Danger,
            Icon.Close,
            new Answer("CLOSE"),
            new Answer("DON'T SHOW AGAIN", () => Host.Preferences.Set("CLEAR_SAVED_XML_WARNING", 1)),
            new Answer("CLEAR", PreferenceUtility.ClearAllXMLStates)
        );

    public override void GoBack() =>
        MessageBox.Ask(Host, "LEAVE THE GAME?", "Your progress is kept.", Host.Device.Quit, yes: "QUIT", no: "STAY");

    protected override void OnStart()
    {
        Host.Ui.Focus = default; // It still rests on the button that led here.
        gates = new HomeGates(this);
        topBar = Require<TopbarManager>();
        user = Require<UserManagerHome>();
        settings = Require<SettingsUIManager>();
        team = Hero.TeamOf(Host);
        version = $"VERSION {Host.Device.ApplicationVersion}";
        doors = [.. Doors().Where(static door => door.IsThere)];
        links = [.. Links().Where(static link => link.IsThere)];
        tools =
        [
            new("settings", Icon.Gear, settings.Open),
            new("profile", Icon.Person, Visit<ProfilePage>),
            new("store", Icon.Store, () => OpenStorePanel(this)),
        ];
    }

    protected override void Draw(Ui ui)
    {
        if (ui.Focus.IsNone)
            ui.Focus = lastFocus;
        lastFocus = ui.Focus;

        // A taller window gives its room to the stadium.
        var page = new Box(Space.Margin, ui.Window.Top + Space.Wide, Space.Across, ui.Window.Height - Space.Wide - Space.Tight);
        ui.Show(new Veil(0, 0.85f), ui.Window.AtBottom(CardHeight));
        DrawTopLine(ui, page.CutTop(Space.Large));
        ui.Write(version, page.CutBottom(40, Space.Tight), Face.Label, Tone.Muted);
        DrawCards(ui, page.CutBottom(CardHeight, Space.Wide + Space.Near));
        DrawLinks(ui, page.CutBottom(LinkHeight).Moved(CardLean));
        using (Enter(order: 2, from: -120))
            ui.Show(
                new Wordmark(),
                page.CenteredDown(WordmarkHeight).AtLeft(Wordmark.WidthFor(WordmarkHeight)).Moved(CardLean + Space.Wide)
            );
    }

    Door[] Doors() =>
        [
            new("QUICK\nMATCH", "2 to 50 overs", "quick_match", () => TeamLoading.Enter(Host, GameData.QUICK_MATCH)),
            new("TOURNAMENTS", "Cups and leagues", "tournaments", Visit<TournamentsManager>, Require<TournamentsManager>().HasEntries),
            Gated("MY\nCAREER", "Street to stardom", "career", GameData.MY_CAREER_MATCH, "YOU NEED TO BE SINGED IN TO ENTER MY CAREER!"),
            new("MODES", "Series and more", "modes", Visit<ModesManager>),
            Gated("LIVE\nEVENTS", "Today's fixtures", "events", GameData.LIVE_EVENTS, "YOU NEED TO BE SINGED IN TO PLAY LIVE EVENTS!"),
            Gated(
                "PLAYER V\nPLAYER",
                "Two overs, online",
                "duel",
                GameData.MULTIPLAYER_SCORE,
                "YOU NEED TO BE SINGED IN TO ENTER MULTIPLAYER!"
            ),
            new("DRESSING\nROOM", "Names and shirts", "dressing_room", () => Host.Scenes.Load(SceneNames.LoadingDressingRoom)),
            new("BEACH", "Cricket by the sea", "beach", () => Homes.GoToBeach(Host), Host.Scenes.Knows(SceneNames.BeachHome)),
        ];

    Door Gated(string title, string note, string picture, int format, string signInMessage) =>
        new(title, note, picture, () => gates.EnterOnline(format, signInMessage), TeamLoading.CanEnter(Host, format));

    Link[] Links() =>
        [
            new("RANKINGS", Icon.Signal, () => gates.WhenSignedIn(Require<ServerLeaderboard>().Open)),
            new("HELP", Icon.Info, Visit<HelpPage>),
            new("CREDITS", Icon.Star, Visit<CreditsLoop>),
            new("FREE COINS", Icon.Film, WatchVideo, MyPluginManager.instance != null),
            Outward("OUR PAGE", Icon.Person, "socialPageAddress", "Facebook_Page_Clicked"),
            Outward("VIDEOS", Icon.Play, "videoChannelAddress", "Youtube_Channel_Clicked"),
        ];

    Link Outward(string title, Icon icon, string setting, string analyticsEvent)
    {
        string address = Host.Settings.Text(setting);
        return new(title, icon, OpenUrl, address != "");

        void OpenUrl()
        {
            MyPluginManager.instance?.Analytics_SendCustomEvent(analyticsEvent);
            Host.Device.OpenAddress(address);
        }
    }

    void DrawTopLine(Ui ui, Box line)
    {
        using var enter = Enter(from: 0);
        ui.Show(new UserBoxLook(team, user.UserName, topBar.Level), line.CutLeft(560, gap: 0));
        user.ShowDoor(ui, line.CutLeft(220).CenteredDown(LinkHeight));
        foreach (var tool in tools)
            if (ui.IconButton(tool.Title, tool.Icon, line.CutRight(ToolWidth, gap: 0).CenteredDown(TopbarManager.Height)))
                tool.Enter();
        line.CutRight(Space.Tight, gap: 0);
        topBar.ShowPurse(ui, ref line);
    }

    /// <summary>The cards share the row, however many modes there are; the first is the widest.</summary>
    void DrawCards(Ui ui, Box row)
    {
        float step = (row.Width - CardLean + Space.Tight - LeadCardWidth) / (doors.Length - 1);
        step = MathF.Min(step, LeadCardWidth - Space.Margin);
        for (int i = 0; i < doors.Length; i++)
        {
            var door = doors[i];
            var card = row.CutLeft((i == 0 ? LeadCardWidth : step) + CardLean - Space.Tight, Space.Tight - CardLean);
            var (away, seen) = Ease.Enter(Age, i, 160);
            using var rise = ui.Shift(0, away, seen);
            if (
                ui.Card(
                    door.Title,
                    door.Note,
                    Postcard.Of(Host, door.Picture).OnCard,
                    new(team.Dusk.Darker(0.15f), team.Second),
                    card.Left,
                    card.Top,
                    card.Width,
                    card.Height
                )
            )
                door.Enter();
        }
    }

    void DrawLinks(Ui ui, Box row)
    {
        using var enter = Enter(order: 4);
        foreach (var link in links)
            if (ui.Button(link.Title, row.CutLeft(Face.Action.Measure(link.Title) + 96, gap: 0), Weight.Quiet, link.Icon))
                link.Enter();
    }

    void Visit<TPage>()
        where TPage : Screen => SwitchTo(Require<TPage>());

    static void WatchVideo()
    {
        MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardCoins");
        MyPluginManager.instance?.Analytics_SendCustomEvent("Home_Watch_Video");
    }
}
