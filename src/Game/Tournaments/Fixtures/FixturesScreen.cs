/*
 * Opens the tournament of its Kind and offers its tabs, the next match or the exit. OnStart gets
 * the manager, and Refresh derives the tabs and the play text from it; DrawContent shows these
 * stored values each frame. Whatever changes the tournament must therefore be followed by Refresh.
 * When there is a winner to show, Refresh fills the winner's panel and switches to it.
 */
using SkiaSharp;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Views;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>The screen of a tournament between its matches.</summary>
sealed class FixturesScreen : MenuPage
{
    const float TabWidth = 264;
    const float HomeWidth = 232;
    const float PlayWidth = 520;

    ITournamentTab[] tabs = [];
    string[] tabNames = [];
    int openTab;
    string playText = "";
    DeveloperEntry? developerEntry;

    public TournamentKind Kind { get; set; } = null!;

    /// <summary>Null if the running tournament's file can't be read.</summary>
    public FixtureManager? Manager { get; private set; }

    /// <summary>
    /// Worked out at the first read and kept, so Kind must be set before that.
    /// </summary>
    protected override string Title => field ??= Kind.Name.ToUpperInvariant();

    protected override SKColor GroundColor => Kind.Competition.Main;

    public override void GoBack() => HomeNavigation.GoBackFrom(Host, Kind.Format);

    protected override void OnStart()
    {
        // Open has already played the tournament up to the player's next match, so Refresh can
        // read a settled state.
        Manager = FixtureManager.Open(Kind);
        if (Manager == null)
        {
            MessageBox.Warn(Host, "TOURNAMENT NOT FOUND", "Its saved file is missing or can't be read.\nYou can begin a new one.", () =>
                TeamLoading.Enter(Host, Kind.Format)
            );
            return;
        }
        if (DeveloperEntry.IsWanted(Host))
            developerEntry = new(Manager);
        Refresh(Manager);
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        // Without a manager Refresh never ran and the tabs are empty, so indexing them below would
        // throw.
        if (Manager == null)
            return;
        if (tabs.Length > 1)
            SwitchTab(ui.Tabs(tabNames, openTab, Layout.Title.AtRight(tabs.Length * TabWidth).CenteredDown(Space.Control)));
        using (Enter(order: 1))
            tabs[openTab].Show(ui, content);

        // Each cut takes its part off the foot: first the back button's width is left free, then
        // come HOME and the play button, and the developer's entry gets the rest. Changing the
        // order moves the buttons.
        var foot = Layout.Foot;
        foot.CutLeft(Layout.Back.Width, 0);
        if (ui.Button("HOME", foot.CutLeft(HomeWidth), icon: Icon.Home))
            Host.Scenes.Load(SceneNames.LoadingHome);
        ShowPlayOrExit(ui, Manager, foot.CutRight(PlayWidth));
        if (developerEntry?.Show(ui, foot) == true)
            Refresh(Manager);
    }

    /// <summary>
    /// An empty playText means that no match is left for the player, and the button then ends the
    /// tournament. OnPlayOffsExitClicked itself does nothing while there is no outcome.
    /// </summary>
    void ShowPlayOrExit(Ui ui, FixtureManager manager, Box box)
    {
        if (playText != "")
        {
            if (ui.Button(playText, box, Weight.Primary, Icon.Next, name: "play"))
                manager.LoadMatch();
        }
        else if (ui.Button(WinnerPanel.ExitText(manager), box, Weight.Primary, Icon.Next, name: "exit"))
            manager.OnPlayOffsExitClicked();
    }

    /// <summary>
    /// Makes new tabs, because the first one changes when the knockout is set, and goes back to
    /// that first tab.
    /// </summary>
    void Refresh(FixtureManager manager)
    {
        var viewData = new TournamentViewData(Host, manager);
        tabs = [.. TabsOf(viewData)];
        tabNames = [.. tabs.Select(tab => tab.Name)];
        openTab = 0;
        tabs[openTab].InitData();
        playText = PlayTextOf(manager);
        // This can be null even when the tournament is over; the exit button on this screen then
        // serves instead.
        if (manager.WinnerToShow is { } outcome)
        {
            var winnerPanel = Host.Scenes.Require<WinnerPanel>();
            winnerPanel.Fill(viewData, outcome);
            SwitchTo(winnerPanel);
        }
    }

    void SwitchTab(int chosen)
    {
        // A tab's data is prepared when it is switched to, not on each frame; Refresh does so for
        // the first one.
        if (chosen != openTab)
            tabs[chosen].InitData();
        openTab = chosen;
    }

    static IEnumerable<ITournamentTab> TabsOf(TournamentViewData viewData)
    {
        var tournament = viewData.Tournament;
        yield return tournament.Knockout.IsSet ? new BracketTab(viewData) : new MyMatchesTab(viewData);
        if (!tournament.Rules.IsSeries)
            yield return new FixturesTab(viewData);
        // One table for each group, and none if there are no tables.
        for (int group = 0; group < tournament.Tables.Count; group++)
            yield return new PointsTableTab(viewData, group);
    }

    static string PlayTextOf(FixtureManager manager)
    {
        if (manager.Tournament is not { CurrentMatch: { } match, Knockout: var knockout })
            return "";
        // Match numbers count from 1 and slots from 0, so knockout match 1 takes its name from
        // Slots[0]. Outside the knockout, match 3 gives "PLAY MATCH 3", or "RESUME MATCH 3" if it
        // was left midway.
        string name = knockout.IsSet ? knockout.Slots[match.matchNum - 1].Name.ToUpperInvariant() : $"MATCH {match.matchNum}";
        return $"{(manager.IsMatchInProgress ? "RESUME" : "PLAY")} {name}";
    }
}
