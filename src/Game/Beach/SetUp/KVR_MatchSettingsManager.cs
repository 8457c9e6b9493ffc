/*
 * Runs the set-up for a quick match and for the beach league, and then the shared steps of beach,
 * toss and squads. OnStart fills both team carousels before it looks for a saved game, because the
 * pages that may open next draw them and store their teams. Without a saved match to resume,
 * OpenSetUp picks the first page from the match format. The pages call back here to store teams,
 * ask for a video or change the scene.
 */
using Zorvanta.Game.Beach.MatchDay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Game.Tournaments.SetUp;

namespace Zorvanta.Game.Beach.SetUp;

/// <summary>The set-up of a quick match on the beach, or of the beach league.</summary>
sealed class KVR_MatchSettingsManager() : MatchDayManager(ReceiverTags.QuickMatch, TossOdds.QuickMatch)
{
    const string TEAM_TYPE = "ODI";
    /// <summary>
    /// The two starting numbers differ, so that a quick match doesn't open with a team against
    /// itself.
    /// </summary>
    const int FirstPlayerTeam = 6;
    const int FirstOppoTeam = 1;

    public override string Occasion => "Quick Match";

    public TeamCarousel Player { get; private set; } = null!;
    public TeamCarousel Opponent { get; private set; } = null!;

    public void WriteTeams() =>
        MatchSetup.Choose(
            Host.Preferences,
            playerTeamType: TEAM_TYPE,
            playerTeamId: Player.Team.id,
            opponentTeamType: TEAM_TYPE,
            opponentTeamId: Opponent.Team.id
        );

    /// <summary>If there is no video because the player is offline, he is told so.</summary>
    public void ShowRewardedVideoForPlaying(string placement)
    {
        // Without a bridge or a loaded advert the method goes on to the network check, and a
        // missing connection opens the pop-up.
        if (MyPluginManager.instance is { } bridge && bridge.IsAdLoaded())
        {
            bridge.ShowIronsourceRewardedVideo(placement);
            return;
        }
        var network = Require<NetworkConnectionHandler>();
        if (!network.IsInternetAvailable())
            network.ShowPopUp();
    }

    public void LoadFixtures() => Host.Scenes.Load(TournamentKinds.Plc.Competition.FixturesScene);

    public void LoadHome() => Host.Scenes.Load(SceneNames.Home);

    public override void CloseStadiumsPanel() => OpenPage<QuickMatchPage>();

    public override void OnWatchVideoChangeDecisionClicked() => ShowRewardedVideoForPlaying(ChangeTossDecision);

    public override void LoadMatch()
    {
        WriteTeams();
        base.LoadMatch();
    }

    protected override void OpenTossPanel()
    {
        // The counters are reset before the toss page opens, each time a beach has been chosen.
        // The attack count begins at 1, the other two at 0.
        Host.Preferences.Set(GameData.QM_SIX_COUNT, 0);
        Host.Preferences.Set(GameData.TOURNAMEN_SIX_COUNT, 0);
        Host.Preferences.Set(GameData.ATTACK_BALL_COUNT, 1);
        base.OpenTossPanel();
    }

    protected override void OnStart()
    {
        // Both carousels get the same sorted list, so equal indexes mean the same team, and the
        // quick match page relies on that. Ordinal order compares the ids as text, in which "10"
        // comes before "2".
        var teams = Require<XMLGamePlayers>()
            .GetTeamsFromTeamType(TEAM_TYPE)
            .OrderBy(static team => team.id, StringComparer.Ordinal)
            .ToList();
        Player = new(Host, "team");
        Opponent = new(Host, "opponent");
        Player.SetTeams(teams, FirstPlayerTeam);
        Opponent.SetTeams(teams, FirstOppoTeam);

        // A saved match keeps its own teams, so it is loaded without writing those of the carousels.
        Require<SavedGameChecker>().CheckSavedGames(base.LoadMatch, OpenSetUp);
    }

    void OpenSetUp()
    {
        if (MatchFormat == GameData.QUICK_MATCH)
        {
            // InitQuickMatch stores the teams of the carousels, so it has to run after SetTeams.
            Require<QuickMatchPage>().InitQuickMatch();
            OpenPage<QuickMatchPage>();
        }
        else if (MatchFormat != GameData.PLC)
            TeamLoading.Enter(Host, Competition.Of(MatchFormat)?.Format ?? MatchFormat); // This format has a set-up of its own.
        else if (new SavedTournament(TournamentKinds.Plc).IsStarted)
            SavedTournamentQuestion.Ask(Host, TournamentKinds.Plc, LoadHome, OpenPage<LeaguePage>, LoadFixtures);
        else
            OpenPage<LeaguePage>();
    }
}
