using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Headless;

/// <summary>
/// Takes the player's place and accepts every screen, so that the computer plays both sides. Where there is a window, it leaves people the
/// time to read what it accepts.
/// </summary>
sealed class AutoPilot : Component
{
    const double ReadingSeconds = 1.2;

    DRSUI? review;
    object? question;
    double askedAt;

    /// <summary>Whether somebody else closes the scoreboard.</summary>
    public bool WaitsAtScoreBoard { get; set; }

    /// <summary>False if somebody else bats and bowls, and only the screens are accepted for him.</summary>
    public bool PlaysToo { get; set; } = true;

    MatchManager Match => field ??= Require<MatchManager>();
    BatsmanSelector Batsmen => field ??= Require<BatsmanSelector>();

    protected override void OnStart()
    {
        Host.Scenes.Find<CutSceneRunner>()?.ShowsScenes = Host.HasWindow;
        review = Host.Scenes.Find<DRSUI>();
    }

    protected override void OnFrame()
    {
        if (PlaysToo)
            Match.PlayerAutoPlay(true);
        Answer();
        var store = Require<GameSceneStoreManager>();
        if (store.IsPanelKitsActive())
            store.CloseKitsPanel();
        if (Match.Engine.Screens.SixReward.IsOpen)
            Match.CloseSixerCountClaimReward();
        if (PlaysToo && review is { IsOffered: true })
            Require<DRSController>().LBWAppealDRS();
        Require<SessionScreen>().Skip();
    }

    void Answer()
    {
        var (toss, bowlers, board) = (Require<TossSequence>(), Require<BowlerSelector>(), Require<ScoreBoard>());
        (object? Asked, Action Answer) next =
            Batsmen.IsOpen ? (Batsmen, Batsmen.OnOK)
            : bowlers.IsOpen ? (bowlers, bowlers.OnOK)
            : board.IsOpen && !WaitsAtScoreBoard ? (board, board.OnOK)
            : toss.Object.IsOn ? ((toss.Shown, toss.TossWon), PlayToss)
            : (null, static () => { });
        if (!Equals(question, next.Asked))
            (question, askedAt) = (next.Asked, Time.Wall);
        if (!Host.HasWindow || Time.Wall - askedAt > ReadingSeconds)
            next.Answer();
    }

    void PlayToss()
    {
        var toss = Require<TossSequence>();
        bool batsFirst = PlaysToo || Match.Engine.Setup.PlayerBatsFirst;
        if (!PlaysToo && (!Host.HasWindow || toss.TossWon == false))
        {
            // Whoever plays does first what was chosen before the match, whatever the opponents would like.
            toss.Enable(false);
            Match.TossComplete(batsFirst ? Team.Batting : Team.Bowling);
        }
        else if (toss.Shown == TossSequence.Panel.ChoosePlay)
            toss.Heads();
        else if (toss.Shown != TossSequence.Panel.TossWon)
            HurryToss(toss);
        else if (batsFirst)
            toss.Bat();
        else
            toss.Bowl();
    }

    void HurryToss(TossSequence toss)
    {
        if (!Host.HasWindow)
            toss.Skip();
    }
}
