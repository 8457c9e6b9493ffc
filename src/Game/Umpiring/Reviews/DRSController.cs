/*
 * Leads a close case from the umpire's decision to the final one. WaitForLBWAppeal lets the side
 * he decided against ask for a review, CheckThirdUmpire looks for an edge at the umpire's own
 * wish, and ShowResult presents a result that is already known. Each goes on through callbacks and
 * timed steps: board, replay, check, verdict. Edge checks and decisions that stand end in
 * CallBack, while leg-before checks and known results end in the referee's DRSResult. The fields
 * describe one case at a time, so a new one must not begin before the last has ended.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews.Edges;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>
/// Decides close cases with pictures. Each side has one review for the whole match, and loses it only if the umpire was right.
/// </summary>
public sealed partial class DRSController : Component, IDRSController
{
    const int DRS_APPEAL_COUNT = 1;

    // If the computer's side has a review left, it takes it so many times in ten.
    const int ReviewsOf10 = 6;

    // How many seconds the computer's side talks it over.
    const float APPEAL_TIME = 8;

    // How many seconds a cricketer makes the sign for a review.
    const float APPEAL_CALLBACK_INVOKE_TIME = 2;

    // How many seconds the big screen is shown before the verdict, and with it.
    const float RESULT_DELAY_TIME = 3;

    // How many seconds the decision is pending, if a side has asked for a review, and if the umpire has.
    const float PendingAfterReview = 5;
    const float PendingAfterReferral = 3.5f;

    readonly Dictionary<Team, int> drsAppealCount = new() { [Team.Batting] = DRS_APPEAL_COUNT, [Team.Bowling] = DRS_APPEAL_COUNT };

    IReferee match = null!;
    IReviewReferee referee = null!;
    IUmpire mainUmpire = null!;
    ICommentator commentary = null!;
    IReviewScenes scenes = null!;
    DecisionBoard board = null!;
    DRSUI drsUI = null!;

    /// <summary>
    /// None if the umpire hasn't decided; then nothing can be overturned.
    /// </summary>
    Result umpireDecision;
    DRSType curDRSType;
    int batsmanId;
    /// <summary>
    /// Run once by CallBack. A leg-before check doesn't use it, as its result goes to the referee.
    /// </summary>
    Action? waitingCallback;

    /// <summary>
    /// The side whose review is at stake. It stays null if no side has asked, so that EndReview
    /// charges nobody.
    /// </summary>
    Team? appealingTeam;

    /// <summary>
    /// Written for edges only: by the edge check, or from the umpire's decision if that stands. A
    /// leg-before case leaves the old value.
    /// </summary>
    public bool IsThirdUmpireGivenOut { get; private set; }

    /// <summary>The kind of wicket that is being checked. Null if nothing is.</summary>
    public WicketType? Question { get; private set; }

    /// <summary>The side against which the umpire has decided.</summary>
    Team ReviewingTeam => umpireDecision == Result.Out ? Team.Batting : Team.Bowling;

    public static void AddTo(SceneDirector scene)
    {
        var reviews = scene.Add("reviews");
        reviews.Add<DRSController>();
        reviews.Add<DRSUI>();
        reviews.Add<DecisionBoard>();
        reviews.Add<LBWController>();
        reviews.Add<UltraEdgeCutScene>();
    }

    public int ReviewsLeft(Team role) => drsAppealCount[role];

    // Whether a side asks for a review.

    public void WaitForLBWAppeal(IBall ball, int batsmanId, Result umpireDecision, DRSType drsType, Action callback)
    {
        this.batsmanId = batsmanId;
        this.umpireDecision = umpireDecision;
        curDRSType = drsType;
        waitingCallback = callback;
        Question = drsType == DRSType.LBW ? WicketType.LBW : WicketType.Caught;
        // Without a decision there is nothing to contest. The computer's side always goes through
        // Deliberate, while the player's side confers only if it has a review left. After that,
        // DRSUI calls LBWAppealDRS or SkipDRSAppeal, by a button or when the time runs out.
        if (umpireDecision is not (Result.Out or Result.NotOut))
            LetDecisionStand();
        else if (match.PlayerTeam != ReviewingTeam)
            Run(Deliberate(IsAIWillingToAppealDRS()));
        else if (ReviewsLeft(ReviewingTeam) > 0)
            Confer(isOffered: true);
        else
            LetDecisionStand();
    }

    public void LBWAppealDRS()
    {
        // Kept until EndReview, which needs to know who pays if the umpire was right.
        appealingTeam = ReviewingTeam;
        // Closing also stops the player's clock, which would otherwise run out and call
        // SkipDRSAppeal in the middle of the review.
        drsUI.Close();
        commentary.Queue(ReviewingTeam == Team.Batting ? Comment.DRSBattingTeamReview : Comment.DRSFieldingTeamReview);
        scenes.AskForReview(ReviewingTeam);
        After(APPEAL_CALLBACK_INVOKE_TIME, () => SignalThirdUmpire(() => board.Show(PendingAfterReview, ShowWaiting, Check)));

        void Check()
        {
            if (curDRSType == DRSType.LBW)
                CheckLBW();
            else
                CheckEdge();
        }
    }

    /// <summary>
    /// Reached from the player's button, from his clock at zero, and from a computer's side that
    /// doesn't want a review.
    /// </summary>
    public void SkipDRSAppeal()
    {
        commentary.Queue(Comment.DRSReviewNotTaken);
        drsUI.Close();
        scenes.StopScene();
        Host.Log.Note("SKIP DRS APPEAL");
        LetDecisionStand();
    }

    // Reviews for which the umpire asks.

    public void CheckThirdUmpire(int batsmanId, Result umpireDecision, Action callback)
    {
        this.batsmanId = batsmanId;
        this.umpireDecision = umpireDecision;
        waitingCallback = callback;
        Question = WicketType.Caught;
        board.Show(PendingAfterReferral, ShowWaiting, CheckEdge);
    }

    /// <summary>
    /// Nothing is checked here: the result is given, and the board and the replay only lead up to
    /// it. No side has asked, so no review is lost.
    /// </summary>
    public void ShowResult(int batsmanId, Result umpireDecision, Result result, WicketType wicketType, ReplayType replayType)
    {
        this.batsmanId = batsmanId;
        this.umpireDecision = umpireDecision;
        Question = wicketType;
        match.EnableGameUI(false);
        SignalThirdUmpire(() =>
            board.Show(PendingAfterReferral, ShowWaiting, ShowReplay, () => commentary.Queue(Comment.DRSReviewInProgress))
        );

        void ShowReplay() => Replay(replayType, () => Run(ShowResult(result, wicketType)));
    }

    protected override void OnCreate()
    {
        match = Require<IReferee>();
        referee = Require<IReviewReferee>();
        mainUmpire = Require<IUmpire>();
        commentary = Require<ICommentator>();
        scenes = Require<IReviewScenes>();
        board = Require<DecisionBoard>();
        drsUI = Require<DRSUI>();
    }

    /// <summary>
    /// Drawn when Deliberate is started, so the answer is settled before the side begins to talk.
    /// </summary>
    bool IsAIWillingToAppealDRS() => ReviewsLeft(ReviewingTeam) > 0 && Utility.Random(0, 10) < ReviewsOf10;

    // The computer's side talks it over even if it has no review left.
    IEnumerator<Wait> Deliberate(bool willAppeal)
    {
        // Not offered means that DRSUI shows the decision without buttons and its clock doesn't
        // run.
        Confer(isOffered: false);
        yield return Wait.Seconds(APPEAL_TIME);
        if (willAppeal)
            LBWAppealDRS();
        else
            SkipDRSAppeal();
    }

    void Confer(bool isOffered)
    {
        match.EnableGameUI(false);
        Require<PitchIndicator>().Enable(false);
        scenes.Confer(ReviewingTeam);
        drsUI.Open(umpireDecision, isOffered);
    }

    void LetDecisionStand()
    {
        // The callback carries no result, so the flag must be set before it is called.
        if (curDRSType == DRSType.NICK)
            IsThirdUmpireGivenOut = umpireDecision == Result.Out;
        CallBack();
    }

    // The checks.

    void SignalThirdUmpire(Action then) => mainUmpire.ShowSignal(then, 2, Signal.Replay);

    void Replay(ReplayType replayType, Action then) => Require<IReplayController>().StartPlayBack(replayType, Curtain.EventType.None, then);

    void ShowWaiting() => scenes.AwaitVerdict(batsmanId);

    void CheckLBW() => Replay(ReplayType.LBW, () => Require<LBWController>().ShowVirtualReplay(umpireDecision, LBWResult));

    void LBWResult(Result result) => Run(ShowResult(result, WicketType.LBW));

    // The third umpire first checks for a no-ball.
    void CheckEdge() => Replay(ReplayType.NoBall, ListenForEdge);

    void ListenForEdge()
    {
        // The verdict is drawn by chance before the scene starts, and the scene is told what it
        // has to show. The computer is batting if the player's team bowls. Its slogger is given
        // out about 92 times in 100, since all three draws must fail to save him: 0.31 × 0.39 ×
        // 0.69 is about 0.08.
        IsThirdUmpireGivenOut = EdgeVerdict.DecideOut(match.PlayerTeam == Team.Bowling, referee.GetStrikerPlayerScoreInfo().strikeRate);
        var (striker, shot) = (Require<BattingController>().GetStriker(), Require<StrikeController>().LastShotAnimName);
        Require<UltraEdgeCutScene>().CheckShot(IsThirdUmpireGivenOut, striker, shot, ReturnThirdUmpireCallBack);
    }

    // The verdicts.

    void ReturnThirdUmpireCallBack()
    {
        var (result, signal) = IsThirdUmpireGivenOut ? (Result.Out, Signal.Out) : (Result.NotOut, Signal.NotOut);
        // If the umpire said out and no edge is found, he first revokes his decision and then
        // signals not out. If he had decided nothing, he gives the one signal.
        bool isOverturned = umpireDecision != Result.None && umpireDecision != result;
        EndReview(result);
        mainUmpire.ShowSignal(CallBack, 0.1f, isOverturned ? [Signal.RevokeDecision, signal] : [signal]);
    }

    /// <summary>
    /// Takes about eight seconds: one with the curtain closed, three with the decision still
    /// pending, one with a blank board and three with the verdict. If the result is None, the board
    /// stays blank to the end.
    /// </summary>
    IEnumerator<Wait> ShowResult(Result result, WicketType wicketType)
    {
        var curtain = Require<ICurtain>();
        curtain.Close();
        board.Focus(ShowWaiting);
        yield return Wait.Seconds(1);
        curtain.Open();
        yield return Wait.Seconds(RESULT_DELAY_TIME);
        board.Sign = BoardSign.Blank;
        yield return Wait.Seconds(1);
        if (result != Result.None)
        {
            board.Sign = result == Result.Out ? BoardSign.Out : BoardSign.NotOut;
            scenes.TakeVerdict(batsmanId, result == Result.Out);
        }
        yield return Wait.Seconds(RESULT_DELAY_TIME);
        // The board is taken down and the review counted before the referee hears the result, so
        // that the match goes on from a finished case.
        EndReview(result);
        Question = null;
        referee.DRSResult(result, umpireDecision, batsmanId, wicketType);
    }

    /// <summary>
    /// Hides the board in each case, but settles a review only if a side has asked. If the umpire
    /// said out and the result is out, the batting side goes from 1 to 0. If the result is not out
    /// or None, it keeps its review.
    /// </summary>
    void EndReview(Result result)
    {
        board.Hide();
        if (appealingTeam is not { } role)
            return;
        appealingTeam = null;
        scenes.StopScene();
        if (result == umpireDecision)
            drsAppealCount[role] = Math.Max(drsAppealCount[role] - 1, 0);
    }

    void CallBack()
    {
        // The fields are cleared before the call, so that a callback which begins another case
        // doesn't have its new values wiped.
        var callback = waitingCallback;
        waitingCallback = null;
        Question = null;
        callback?.Invoke();
    }
}
