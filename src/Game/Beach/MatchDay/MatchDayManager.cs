using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Stadiums;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>Leads through the last steps before every match on the beach.</summary>
/// <param name="tag">The tag by which the adverts find it.</param>
abstract class MatchDayManager(string tag, TossOdds odds) : Component, IBeachSetup
{
    protected const string ChangeTossDecision = nameof(ChangeTossDecision);

    const int NightBeach = 2;
    const float LoadingSeconds = 0.1f;

    static readonly GroundAndSky[] grounds = [.. Enumerable.Range(1, GroundAndSky.BeachNames.Count).Select(BeachStyle.InTheSun)];

    StadiumTour tour = null!;

    // Shown until the beach itself is made.
    Postcard standIn = null!;

    Screen? shown;
    int curStadiumId = 1;

    public TossOdds Odds => odds;

    /// <summary>The name of the match that the pages show beside their titles.</summary>
    public abstract string Occasion { get; }

    protected int MatchFormat { get; private set; }

    /// <summary>Goes back from the choice of a beach.</summary>
    public abstract void CloseStadiumsPanel();

    public abstract void OnWatchVideoChangeDecisionClicked();

    public virtual void LoadMatch() => Host.Scenes.Load(SceneNames.LoadingMatch);

    public void ShowStadiums() =>
        AfterLoading(() =>
        {
            Require<XMLGamePlayers>().LoadAllPlayers();
            OpenPage<BeachesPage>();
        });

    public void OnStadiumsSelected(int id)
    {
        curStadiumId = id;
        standIn = BeachStyle.PictureOf(Host, id);
        MatchSetup.Choose(Host.Preferences, matchTime: id == NightBeach ? GameData.TIME_NIGHT : GameData.TIME_DAY);
        RentCurrentStadium();
    }

    public void RentCurrentStadium()
    {
        ChosenGround.ChooseBeach(Host.Preferences, curStadiumId);
        OpenTossPanel();
    }

    public void OnTossChangeVideoWatched()
    {
        MatchSetup.Choose(Host.Preferences, playerBatsFirst: !MatchSetup.Read(Host.Preferences).PlayerBatsFirst);
        OpenTeamsPanel();
    }

    public void OpenTeamsPanel() => OpenPage<KVR_SquadManager>();

    public void OpenPage<TPage>()
        where TPage : Screen
    {
        shown?.Close();
        shown = Require<TPage>();
        shown.Open();
    }

    /// <summary>Shows the loading panel before work that takes a moment.</summary>
    public void AfterLoading(Action work)
    {
        var loading = WaitingPanel.Show(Host, "LOADING");
        After(LoadingSeconds, () =>
        {
            loading.Close();
            work();
        });
    }

    protected virtual void OpenTossPanel() => OpenPage<TossPage>();

    protected override void OnCreate()
    {
        Object.Tag = tag;
        tour = Require<StadiumTour>();
        standIn = BeachStyle.PictureOf(Host, curStadiumId);
        MatchFormat = MatchSetup.FormatIn(Host.Preferences);
        MyPluginManager.instance?.ShowBanner();
    }

    // The chosen beach is made here already, while the player tosses.
    protected override void OnShow(Ui ui) => tour.Show(ui, grounds[curStadiumId - 1], standIn);
}
