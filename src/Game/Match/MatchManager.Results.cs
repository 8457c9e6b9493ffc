using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match;

// Every outcome of a ball passes through here: it is recorded, commented and cheered, and then shown. A dismissal is held back
// while it is shown, and entered on the scorecard when the batsman walks off.
public sealed partial class MatchManager
{
    public delegate void BALL_RESULT_CALLBACK();

    readonly BallResults ballResults = new();
    readonly List<int> fieldersInvolved = [];

    // The outcome of this ball can't change any more; its wide or no-ball is on the scorecard.
    bool isDecided,
        isExtraCounted;

    DelayedCall? ballResultCallback;
    double resultTime;
    Action? pendingAction;
    BatsmanScore? dismissed;

    /// <summary>Records outcomes of the ball and goes on after a delay. The ball's number counts the legal balls so far.</summary>
    public void SetBallResult(BALL_RESULT_CALLBACK callback, float callDelay, params BallResult[] currentBallResults)
    {
        stadium.EnableAudienceAnim(true);
        ballResultCallback?.Cancel();
        resultTime = Time.Now;
        int number = scoreController.BallsComplete;
        ballResults.Add(number, currentBallResults);
        var next = OfThisBall(() => callback());
        var streak = ballResults.Streak(number);
        if (streak == Comment.BowlerHatrickWicket)
        {
            commentary.Play(streak.Value);
            bowlerShowOff.StartBowlerShowOffScene(() => ballResultCallback = After(callDelay, next));
        }
        else
        {
            if (streak is { } line)
                commentary.Play(line);
            else
                Array.ForEach(currentBallResults, React);
            ballResultCallback = After(callDelay, next);
        }
        bowling.SetBallComplete(number, ballType, scoreController.RunsPerBall);
        batting.SetBallComplete(number, ballType, scoreController.RunsPerBall);
    }

    /// <summary>Whoever has seen enough of a ball that is over presses on.</summary>
    protected override void OnShow(Ui ui)
    {
        bool isOver = isBallOn && ballWatch is { IsPending: false } && Time.Now > resultTime + HurryOn.Grace;
        if (isOver && HurryOn.IsWanted(ui, Host.Controls))
            ballResultCallback?.Hurry();
    }

    /// <summary>Enters a dismissal on the scorecard.</summary>
    public BatsmanScore Wicket(int batsmanId, WicketType wicketType)
    {
        if (wicketType == WicketType.RunOut)
        {
            commentary.Play(Comment.RunOut);
            TakeBackRuns(runsSinceWicketBroke);
        }
        if (wicketType == WicketType.Caught)
            TakeBackRuns(runsRun);
        CurrentState = State.Out;
        fielding.WicketCelebrate();
        confidence.Wicket();
        fielding.StopFielding();
        dismissed = scoreController.BatsmanOut(batsmanId, fieldersInvolved, wicketType);
        batting.Wicket(batsmanId);
        return dismissed;
    }

    void React(BallResult result)
    {
        if (result == BallResult.Sixer)
            Host.Preferences.Set(SixCountKey, Host.Preferences.Get(SixCountKey, 0) + 1);
        if (result == BallResult.BatsmanMissed && !Utility.Probablity(0, 10))
            return;
        if (BallResults.CommentOn(result) is { } comment)
            commentary.Queue(comment);
        if (BallResults.IsCheered(result))
            sounds?.PlaySound(SoundManager.SoundType.AudienceCheerup);
    }

    // Holds a dismissal back until it has been shown.
    void Hold(int batsmanId, WicketType wicketType) => pendingAction = () => Wicket(batsmanId, wicketType);

    void ApplyHeldWicket()
    {
        var held = pendingAction;
        pendingAction = null;
        held?.Invoke();
    }

    // A step that is dropped when the ball is over by then: replays and signals can outlive it.
    Action OfThisBall(Action step)
    {
        long ballInPlay = ballsEnded;
        return () =>
        {
            if (ballInPlay == ballsEnded)
                step();
        };
    }

    // The ball's outcome is final: it is recorded, and then shown.
    void Decide(AfterBallSequence after, float callDelay, params BallResult[] results)
    {
        isDecided = true;
        StopWatching();
        SetBallResult(() => Show(after), callDelay, results);
        CountExtra();
    }

    // Takes a wide or no-ball back from the count of balls and gives the batting side its run, once a ball.
    void CountExtra()
    {
        if (isExtraCounted || !(IsNoBall || ballType == BallType.Wide))
            return;
        isExtraCounted = true;
        scoreController.AddBalls(-1);
        scoreController.AddRuns(1, IsNoBall ? RunType.NoBall : RunType.Wide);
        if (IsNoBall)
            confidence.WideOrNoBall();
    }

    void Show(AfterBallSequence after)
    {
        if (after.Signals.Length > 0)
            umpire.ShowSignal(OfThisBall(Comment), after.Delay, after.Signals);
        else if (after.Delay > 0)
            ballResultCallback = After(after.Delay, Comment);
        else
            Comment();

        void Comment()
        {
            if (after.BowlerReacts)
                fielding.GetBowler()?.UmpireDecision(isOut: false);
            if (after.Says is { } comment && after.Interrupts)
                commentary.Play(comment);
            else if (after.Says is { } line)
                commentary.Queue(line);
            if (after.SceneFirst)
                ShowScene(() => ShowReplay(End));
            else
                ShowReplay(() => ShowScene(End));
        }

        void ShowReplay(Action then)
        {
            if (after.Replay is { } replay)
                replays.StartPlayBack(replay, after.Curtain, OfThisBall(then));
            else
                then();
        }

        void ShowScene(Action then)
        {
            if (after.Scene is { } scene)
                betweenBalls.StartScene(scene, OfThisBall(then));
            else
                then();
        }

        void End()
        {
            if (after.IsOut)
                FinishDismissal();
            else
                BeginNextBall();
        }
    }

    // The dismissed batsman walks off, unless the player may and does call him back.
    void FinishDismissal() =>
        AskForRevival(() =>
        {
            ApplyHeldWicket();
            if (dismissed == null)
                BeginNextBall();
            else
                batsmanExit.StartBatsmenExitScene(batting.BattingTeam.flag, dismissed, OfThisBall(() => BeginNextBall()));
        });
}
