/*
 * Runs the beach's home: doors to the matches and pages, links, the top line with advert and
 * purse, and the messages about coins. OnStart fetches the purse and the advert panel, which the
 * links and drawing use later. Coins arrive in two ways: CreditReward adds those for a video at
 * once, while the welcome bonus waits until a message is collected. The flag in the preferences
 * keeps the bonus from being paid twice.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.Home;

/// <summary>The beach's home screen. It welcomes a newcomer with coins, and pays beach coins for watched videos.</summary>
sealed class KVR_HomeManager : HomeScreen, IBeachHome
{
    public const int WELCOME_BONUS = 1000;

    const float AdvertWidth = 256;
    const float AdvertHeight = 144;

    BeachPurse purse = null!;
    CrossAdPanel crossAd = null!;
    /// <summary>
    /// The last message shown. It is kept so that a new message can close it first, and two never
    /// lie on top of each other.
    /// </summary>
    MessageBox? welcomePanel;

    protected override TeamColors CardColors => new(Tone.Raised, BeachStyle.Sand);

    /// <summary>
    /// The flag reads against its name: it is off for a newcomer and turned on once the bonus is
    /// paid.
    /// </summary>
    bool IsBonusCollected => Host.Preferences.IsOn(GameData.PREFS_IS_FIRSTTIME);

    /// <summary>
    /// The format is stored before the load, so that the set-up scene can find it in the
    /// preferences. TournamentsPage also comes through here.
    /// </summary>
    public void OnMatchFormatSelected(int format)
    {
        MatchSetup.Choose(Host.Preferences, format: format);
        Host.Scenes.Load(SceneNames.MatchSettings);
    }

    /// <summary>
    /// The coins are added before the message appears, so COLLECT doesn't pay them again. If a
    /// newcomer gets 200 coins this way, the balance rises by 200 at once and by another 1000 when
    /// he collects.
    /// </summary>
    public void CreditReward(int coins)
    {
        purse.AddCoins(coins);
        ShowWelcomeBonusPanel("FREE COINS", $"CONGRATS! YOU HAVE WON {coins} COINS FOR WATCHING VIDEO!");
    }

    protected override void OnCreate()
    {
        Object.Tag = ReceiverTags.BeachHome;
        Host.Preferences.Switch(GameData.PREFS_BEACH_HOME, true);
        MyPluginManager.instance?.Analytics_GameStart();
    }

    protected override void OnStart()
    {
        // Both are fetched before base.OnStart, so they are there for whatever the base class does
        // with the links or the drawing.
        purse = Require<BeachPurse>();
        crossAd = Require<CrossAdPanel>();
        base.OnStart();
        // A player whose remembered format is the beach league lands on the tournaments page
        // instead of the doors.
        if (HomeNavigation.TakeRememberedFormat(Host) == GameData.PLC)
            Visit<TournamentsPage>();
        BGMManager.instance?.PlayGameIntroLoop();
        if (!IsBonusCollected)
            ShowWelcomeBonusPanel("WELCOME TO THE BEACH", $"The beach has coins of its own.\nHere are your first {WELCOME_BONUS}.");
        // Checked last, after the welcome message, so the notice of a missing connection comes on
        // top of a screen that is already set up.
        var network = Require<NetworkConnectionHandler>();
        if (!network.IsInternetAvailable())
            network.ShowNoInternetInStart();
    }

    /// <summary>
    /// The formats on a door tie it to the matches it leads to. The doors without them only open a
    /// page or leave for the stadium.
    /// </summary>
    protected override Door[] Doors() =>
        [
            new("QUICK\nMATCH", "2 to 20 overs", "beach_match", () => OnMatchFormatSelected(GameData.QUICK_MATCH))
            {
                Formats = [GameData.QUICK_MATCH],
            },
            new("TOURNAMENTS", "The beach league", "beach_league", Visit<TournamentsPage>) { Formats = [GameData.PLC] },
            new("STATISTICS", "Runs, wins and wickets", "beach_record", Visit<StatsPage>),
            new("STORE", "Free coins", "beach_store", Visit<StorePage>),
            new("STADIUM", "Back to the floodlights", "events", () => HomeNavigation.GoToStadium(Host)),
        ];

    protected override Link[] Links()
    {
        // Read here once and captured by the link. An empty address makes the condition of OUR
        // PAGE false, just as a missing plugin does for BEST SCORES.
        string fbURL = Host.Settings.Text("socialPageAddress");
        return
        [
            new("BEST SCORES", Icon.Signal, static () => MyPluginManager.instance?.ShowLeaderboards(), MyPluginManager.instance != null),
            new("MORE GAMES", Icon.Play, crossAd.Open),
            new("CREDITS", Icon.Star, Visit<CreditsLoop>),
            new("OUR PAGE", Icon.Person, () => AdCampaigns.Follow(Host, fbURL), fbURL != ""),
        ];
    }

    /// <summary>
    /// The advert takes the left of the line and the purse draws at its right, so both can be given
    /// the same line.
    /// </summary>
    protected override void DrawTopLine(Ui ui, Box line)
    {
        using var enter = Enter(from: 0);
        crossAd.ShowButton(ui, line.AtLeft(AdvertWidth).AtTop(AdvertHeight));
        purse.Show(ui, line);
    }

    protected override void DrawName(Ui ui, Box box)
    {
        base.DrawName(ui, box);
        // The subtitle hangs below the name's box, at its right edge, and is 400 wide.
        ui.Show(new SubtitleLook(), box.Moved(0, box.Height + Space.Near).AtTop(Space.Control).AtRight(400));
    }

    protected override void DrawGround(Ui ui, Box underCards)
    {
        // The sky reaches from the window's left edge to a little past the middle of the canvas,
        // whatever the window's width.
        ui.Show(new BlueSkyLook(), ui.Window.AtLeft(Layout.Canvas.MidX + Space.Content - ui.Window.Left));
        ui.Show(new WaveLook(BeachStyle.Shallows, Tone.Raised), underCards);
    }

    /// <summary>Closing the message also pays the welcome bonus, if that wasn't paid yet.</summary>
    void ShowWelcomeBonusPanel(string title, string message)
    {
        welcomePanel?.Close();
        welcomePanel = MessageBox.Show(Host, title, message, Tone.Coin, Icon.Gift, new Answer("COLLECT", OnWelcomeBonusCollectClicked));
    }

    void OnWelcomeBonusCollectClicked()
    {
        // Every message of this screen ends here, also those for videos, so a bonus that was
        // already paid must stop it.
        if (IsBonusCollected)
            return;
        // Payment and flag belong together. Coins without the flag would be paid again at the next
        // message, and the flag without the coins would cost the player his bonus.
        Transaction.Run(() =>
        {
            purse.AddCoins(WELCOME_BONUS);
            Host.Preferences.Switch(GameData.PREFS_IS_FIRSTTIME, true);
        });
    }

    /// <summary>Covers the clouds behind the game's name, so that it can be read.</summary>
    readonly record struct BlueSkyLook : ILook
    {
        /// <summary>
        /// The tint starts to fade at 40% of the width and is gone at the right edge, so the box
        /// has no visible border there.
        /// </summary>
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Box(0, 0, width, height, Brush.Ramp(width * 0.4f, 0, BeachStyle.Sky.Fade(0.62f), width, 0, BeachStyle.Sky.Fade(0)));
    }

    readonly record struct SubtitleLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Ball);
            canvas.Write("BEACH CRICKET", width / 2, height / 2, Face.Head, Tone.Chalk, Align.Center);
        }
    }
}
