using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Game.Match.Toss;
using Zorvanta.Game.Presentation.CutScenes.Intro;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Sits at the controls and agrees to everything: with him the computer plays both sides.</summary>
public sealed class AutoPilot : Component
{
    BatsmanSelector batsmen = null!;
    BowlerSelector bowlers = null!;
    ScoreBoard scoreBoard = null!;
    SessionScreen recess = null!;
    GameSceneStoreManager store = null!;
    SixCountReward reward = null!;
    MatchManager match = null!;
    MatchIntroScene? intro;
    NewTossScene? toss;

    protected override void OnStart()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        batsmen = Host.Scenes.Find<BatsmanSelector>()!;
        bowlers = Host.Scenes.Find<BowlerSelector>()!;
        scoreBoard = Host.Scenes.Find<ScoreBoard>()!;
        recess = Host.Scenes.Find<SessionScreen>()!;
        store = Host.Scenes.Find<GameSceneStoreManager>()!;
        reward = Host.Scenes.Find<SixCountReward>()!;
        intro = Host.Scenes.Find<MatchIntroScene>();
        toss = Host.Scenes.Find<NewTossScene>();
    }

    protected override void OnFrame()
    {
        match.PlayerAutoPlay(true);
        if (batsmen.IsOpen)
            batsmen.OnOK();
        if (bowlers.IsOpen)
            bowlers.OnOK();
        if (scoreBoard.IsOpen)
            scoreBoard.OnOK();
        if (store.IsPanelKitsActive())
            store.CloseKitsPanel();
        if (reward.IsOpen)
            match.CloseSixerCountClaimReward();
        recess.Skip();
        if (intro is { Object.IsOn: true } && !Host.HasWindow)
            intro.SkipIntro();
        if (toss is { Object.IsOn: true })
            Settle(toss);
    }

    static void Settle(NewTossScene toss)
    {
        if (toss.Shown == NewTossScene.Panel.ChoosePlay)
            toss.Heads();
        else if (toss.Shown == NewTossScene.Panel.TossWon)
            toss.Bat();
        else
            toss.Skip();
    }
}
