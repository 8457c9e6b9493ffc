/*
 * Clears the screens that would wait for a player, so that a match can run without one. OnStart
 * looks up the components once, so they must be in the scene by then; OnFrame then confirms,
 * closes or skips what is open. It chooses no batsman or bowler itself but accepts what the
 * selectors hold.
 */
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Simulation;

/// <summary>Sits at the controls and agrees to everything: with him the computer plays both sides.</summary>
public sealed class Bystander : Component
{
    BatsmanSelector batsmen = null!;
    BowlerSelector bowlers = null!;
    ScoreBoard scoreBoard = null!;
    SessionScreen recess = null!;
    GameSceneStoreManager store = null!;
    SixCountReward reward = null!;
    MatchManager match = null!;

    protected override void OnStart()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        batsmen = Host.Scenes.Find<BatsmanSelector>()!;
        bowlers = Host.Scenes.Find<BowlerSelector>()!;
        scoreBoard = Host.Scenes.Find<ScoreBoard>()!;
        recess = Host.Scenes.Find<SessionScreen>()!;
        store = Host.Scenes.Find<GameSceneStoreManager>()!;
        reward = Host.Scenes.Find<SixCountReward>()!;
    }

    protected override void OnFrame()
    {
        match.PlayerAutoPlay(true);
        // OnOK does nothing while the batsmen's choice is incomplete, so it is simply tried again
        // on the next frame.
        if (batsmen.IsShown) batsmen.OnOK();
        if (bowlers.IsShown) bowlers.OnOK();
        if (scoreBoard.IsShown) scoreBoard.OnOK();
        if (store.IsPanelKitsActive()) store.CloseKitsPanel();
        if (reward.IsShown) match.CloseSixerCountClaimReward();
        recess.Skip();
    }
}
