/*
 * Leads the player through two steps, first the teams and then the match settings, with
 * showsSettings telling which is on screen. OnStart goes to Init for a new tournament, or first
 * asks about the one in progress. NEXT opens the settings, in a series by way of the match fee,
 * and from there saves the choices and loads the fixtures scene. The prize takes its own path: it
 * is written to the preferences by Init and again whenever a card changes it.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Game.Tournaments.Views;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.SetUp;

/// <summary>The set-up of any tournament. The player can also go on with the one in progress.</summary>
sealed class TournamentSetUp : MenuPage, IFeePayer
{
    const float PosterWidth = 780;
    const float Seam = 12;

    // How far from their places both halves of the page enter.
    const float SlideIn = 900;

    // Null while the question about a running tournament is open.
    TournamentChoices? choices;
    /// <summary>
    /// Filled by Init for kinds with groups. A series keeps the default and never draws it.
    /// </summary>
    CupPosterLook poster;
    string pairing = "";
    bool showsSettings;

    /// <summary>
    /// Has to be set before the page starts, as OnStart reads it at once. Title keeps the first
    /// name it was made from.
    /// </summary>
    public TournamentKind Kind { get; set; } = null!;

    protected override string Title => field ??= Kind.Name.ToUpperInvariant();

    protected override SKColor GroundColor => Kind.Competition.Main;

    /// <summary>
    /// Made on first use, with OpenMatchSettings as the way on once the fee is settled.
    /// </summary>
    MatchFee Fee => field ??= new(Host, "a series", OpenMatchSettings);

    /// <summary>
    /// From the settings this returns to the teams with all choices kept, and from the teams it
    /// leaves the page.
    /// </summary>
    public override void GoBack()
    {
        if (showsSettings)
            ShowPage(settings: false);
        else
            HomeNavigation.GoBackFrom(Host, Kind.Format);
    }

    protected override void OnCreate() => Object.Tag = ReceiverTags.TournamentSetUp;

    protected override void OnStart()
    {
        MyPluginManager.instance?.HideBanner();
        MatchSetup.Choose(Host.Preferences, format: Kind.Format);
        var saved = new SavedTournament(Kind);
        // Done before the question, because CONTINUE goes straight to the fixtures scene. Without
        // a half-played match of this kind it writes nothing.
        saved.WriteMatchSetUp();
        // This comes from the preferences and not from the file, so the question also appears when
        // the file is lost, and NEW can then clear the rest.
        if (saved.IsStarted)
            SavedTournamentQuestion.Ask(Host, Kind, GoBack, Init, LoadFixtures);
        else
            Init();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (choices == null)
            return;
        if (showsSettings)
            DrawSettings(ui, content, choices);
        else
            DrawTeams(ui, content, choices);

        // While both sides have the same team, the warning takes the place of NEXT, so neither the
        // fee nor the settings can be reached.
        if (!choices.IsDiffOpponents)
            ui.Write("A team can't play against itself", Layout.Foot, Face.Row, Tone.Coin, Align.Right);
        else if (ui.NextButton())
            OnNextClicked(choices);
    }

    void Init()
    {
        choices = new(Host, Kind);
        if (!Kind.Rules.IsSeries)
            poster = CupPosterLook.Of(Kind);
        // Written at once, since DrawSettings writes the prize only after a change. A player who
        // keeps the first values would otherwise leave an old prize in the preferences.
        UpdateRewardCoins(choices);
        ShowPage(settings: false);
    }

    void OnNextClicked(TournamentChoices chosen)
    {
        // The preferences must be complete before the scene changes, because the fixtures screen
        // reads the choices from there.
        if (showsSettings)
        {
            chosen.SavePrefsForGameScene();
            LoadFixtures();
        }
        else if (chosen.Opponent is { } opponent)
            Fee.Settle(chosen.Player, opponent);
        else
            OpenMatchSettings();
    }

    /// <summary>Also called when a video for the fee was watched.</summary>
    public void OpenMatchSettings()
    {
        Fee.CloseMatchFeePopup();
        // Init has run by now, as NEXT is drawn only when there are choices. The names are taken
        // here because the teams can't change while the settings are shown.
        string mine = choices!.Player.Team.name;
        pairing = choices.Opponent is { } opponent ? $"{mine} v {opponent.Team.name}" : mine;
        ShowPage(settings: true);
    }

    void LoadFixtures() => Host.Scenes.Load(Kind.Competition.FixturesScene);

    void ShowPage(bool settings)
    {
        // The flag is set before the entrance is replayed, for going forward and back alike.
        showsSettings = settings;
        EnterAgain();
    }

    // The fixtures screen reads the prize from the preferences.
    void UpdateRewardCoins(TournamentChoices chosen) => Host.Preferences.Set(Kind.PrizeKey, chosen.Prize);

    void DrawTeams(Ui ui, Box content, TournamentChoices chosen)
    {
        if (chosen.Opponent is { } opponent)
            DrawSeriesTeams(ui, content, chosen.Player, opponent);
        else
            DrawTeamAndPoster(ui, content, chosen.Player);
    }

    void DrawSeriesTeams(Ui ui, Box content, TeamSide player, TeamSide opponent)
    {
        using (Enter(from: -SlideIn))
            player.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Left), CarouselSide.Left);
        using (Enter(from: SlideIn))
        {
            opponent.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Right), CarouselSide.Right);
            TeamCarousel.ShowVersus(ui, content);
        }
    }

    void DrawTeamAndPoster(Ui ui, Box content, TeamSide player)
    {
        // The left half gets what the poster and the seam leave, plus the lean of the slanted
        // edge. In a content 1800 wide that is 1800 - 780 - 12 = 1008 plus the lean.
        using (Enter(from: -SlideIn))
            player.Show(ui, content.AtLeft(content.Width - PosterWidth - Seam + content.Height * Space.Lean), CarouselSide.Left);
        using (Enter(from: SlideIn))
            ui.Show(poster, content.AtRight(PosterWidth));
    }

    void DrawSettings(Ui ui, Box content, TournamentChoices chosen)
    {
        // Kept from before the cards are shown, because showing them can change their values. The
        // comparison at the end then finds a change and writes the new prize, which the banner
        // shows at the next drawing.
        int shownPrize = chosen.Prize;
        // These terms have to agree with TournamentOutcome.ShareOf, which pays half, rounded down,
        // to a runner-up and for a shared series: 250 of 501.
        string terms = Kind.Rules.IsSeries ? "A series that is lost or level pays half" : "The runner-up takes half";
        using (Enter())
            ui.Show(
                new BannerLook(Kind.Competition, pairing, terms, shownPrize, Kind.PrizeBalances),
                content.CutTop(BannerLook.Height, Space.Gap)
            );
        // The banner enters first and the cards follow from left to right, with orders 1, 2, 3.
        for (int i = 0; i < chosen.Cards.Count; i++)
            using (Enter(order: i + 1))
                chosen.Cards[i].Show(ui, content.Column(i, chosen.Cards.Count, Space.Gap));
        if (chosen.Prize != shownPrize)
            UpdateRewardCoins(chosen);
    }
}
