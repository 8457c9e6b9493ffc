using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Takes the player's place and accepts every screen, so that the computer plays both sides.</summary>
sealed class AutoPilot : Component
{
    DRSUI? review;

    /// <summary>Whether somebody else closes the scoreboard.</summary>
    public bool WaitsAtScoreBoard { get; set; }

    /// <summary>False if somebody else bats and bowls, and only the screens are accepted for him.</summary>
    public bool PlaysToo { get; set; } = true;

    MatchManager Match => field ??= Require<MatchManager>();
    BatsmanSelector Batsmen => field ??= Require<BatsmanSelector>();

    protected override void OnStart()
    {
        Host.Scenes.Find<CutSceneRunner>()?.ShowsScenes = Host.HasWindow;
        if (Host.HasWindow)
            Host.Scenes.Find<SkipPrompt>()?.Rest();
        review = Host.Scenes.Find<DRSUI>();
    }

    protected override void OnFrame()
    {
        var (bowlers, board, store) = (Require<BowlerSelector>(), Require<ScoreBoard>(), Require<GameSceneStoreManager>());
        if (PlaysToo)
            Match.PlayerAutoPlay(true);
        if (Batsmen.IsOpen)
            Batsmen.OnOK();
        if (bowlers.IsOpen)
            bowlers.OnOK();
        if (board.IsOpen && !WaitsAtScoreBoard)
            board.OnOK();
        if (store.IsPanelKitsActive())
            store.CloseKitsPanel();
        if (Match.Engine.Screens.SixReward.IsOpen)
            Match.CloseSixerCountClaimReward();
        if (PlaysToo && review is { IsOffered: true })
            Require<DRSController>().LBWAppealDRS();
        Require<SessionScreen>().Skip();
        if (Require<TossView>() is not { Object.IsOn: true } toss)
            return;
        if (PlaysToo)
            PlayToss(toss);
        else
            SkipToss(toss);
    }

    // Without a toss, the player's side does first what was chosen before the match.
    void SkipToss(TossView toss)
    {
        toss.Enable(false);
        Match.TossComplete(Match.Engine.Setup.PlayerBatsFirst ? Team.Batting : Team.Bowling);
    }

    static void PlayToss(TossView toss)
    {
        if (toss.Shown == TossView.Panel.ChoosePlay)
            toss.Heads();
        else if (toss.Shown == TossView.Panel.TossWon)
            toss.Bat();
        else
            toss.Skip();
    }
}
