using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Presentation.Cameras;
using ReplayType = Zorvanta.Game.Umpiring.ReplayController.ReplayType;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match;

// The ball comes to the striker, and the batsmen run.
public sealed partial class MatchManager
{
    // Runs that the batsmen have run on this ball since the last over-throw, how they were credited, and how many of them came
    // after the wicket was broken: those don't count if somebody is run out.
    int runsRun,
        runsSinceWicketBroke;
    RunType runsRunAs;
    bool hasHitBatsman;

    /// <summary>The bat has met the ball.</summary>
    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, Shot strikeResult)
    {
        CurrentState = State.BallPlayed;
        tutorial.BallPlayed();
        CommentOnShot(strikeResult);
        if (strikeResult is not (<= Shot.Unconnected or Shot.Nick or Shot.Close))
            sounds?.PlaySound(isLoft ? SoundManager.SoundType.BatsmanLoft : SoundManager.SoundType.BatsmanStroke);
        stumps.BallPlayed();
        fielding.BallPlayed(ball, isLoft, shotAngle, strikeResult);
        replays.BallPlayed();
        cameras.DelayEnableFielderCamera(
            IsPlayerTeamBowling() || cameras.AfterShotCamera == FielderCameraController.CameraType.FollowSpiderCamera ? 0.01f
            : isLoft ? 0.6f
            : 0.2f
        );
        BallFaced(ball);
    }

    /// <summary>The ball is past the striker, however that came.</summary>
    public void BallFaced(IBall ball)
    {
        pauseMenu.EnableAutoPlay(true);
        if (CurrentState is not (State.StumpHit or State.LBW_BodyHit))
            fielding.BallFaced(ball);
        batting.BallFaced();
        bowling.BallFaced();
        if (CurrentState is not (State.BallPlayed or State.StumpHit))
            cameras.EnableFielderCamera();
        WatchBall();
    }

    public void BallLeftByBatsman() => commentary.Play(Comment.WellLeft);

    public void BallMissedByBatsman() => confidence.BallMissed();

    /// <summary>The ball has hit the striker's head or body: it is dead.</summary>
    public void BatsmanHurt(IBall ball, BodyPart bodyPart)
    {
        if (IsDead)
            return;
        confidence.BatsmanHurted();
        hasHitBatsman = true;
        CurrentState = State.LBW_BodyHit;
        BallFaced(ball);
        var result = bodyPart == BodyPart.Head ? BallResult.BatsmanHurt_Head : BallResult.BatsmanHurt_Body;
        if (IsNoBall)
            Decide(
                new AfterBallSequence(NoBallSignal)
                {
                    Delay = 5,
                    BowlerReacts = true,
                    Replay = ReplayType.LBW,
                },
                2,
                result,
                BallResult.NoBall
            );
        else
            Decide(new AfterBallSequence { Delay = 3 }, 2, result);
    }

    /// <summary>The ball has gone by where no shot could reach it: a good ball becomes a wide.</summary>
    public void BallOutOfPitch(IBall ball)
    {
        BallFaced(ball);
        if (CurrentState == State.LBW_BodyHit || ballType != BallType.GoodBall)
            return;
        ballType = BallType.Wide;
        batting.EnableRun(true);
        confidence.WideOrNoBall();
    }

    /// <summary>The ball comes to the keeper unplayed: byes can be run.</summary>
    public void BallReached(IBall ball)
    {
        if (CurrentState == State.LBW_BodyHit)
            return;
        batting.EnableRun(true);
        if (ballType == BallType.GoodBall)
            confidence.BallMissed();
        BallFaced(ball);
    }

    public void BatsmenRunning()
    {
        umpire.BatsmanRunning();
        WatchBall();
    }

    public void BatsmanReachedCrease()
    {
        umpire.BatsmanReachedCrease();
        WatchBall();
    }

    /// <summary>The batsmen have completed a run. Off the bat it belongs to the striker, off his pads or past him it is an extra.</summary>
    public void AddRuns(int runs)
    {
        if (CurrentState is State.Out or State.Boundary or State.Sixer || gameStatus == GameStatus.GameEnded)
            return;
        confidence.BatsmanSecuredRuns(1);
        if (runs == 0 || WasPlayed)
            runsRunAs = RunType.Secured;
        else
            runsRunAs = hasHitBatsman ? RunType.LegByes : RunType.Byes;
        runsRun += runs;
        if (states.Contains(State.StumpHit))
            runsSinceWicketBroke += runs;
        scoreController.AddRuns(runs, runsRunAs);
    }

    public void SetStriker(int id) => scoreController.SetStriker(id);

    public void SetNonStriker(int id) => scoreController.SetNonStriker(id);

    /// <summary>A throw has run past the stumps: the runs so far are safe, and the batsmen may run again.</summary>
    public void OverThrow(IBall ball)
    {
        if (IsDead || gameStatus == GameStatus.GameEnded)
        {
            fielding.CancelRetrieve();
            return;
        }
        commentary.Play(Comment.OverThrow);
        runsRun = 0;
        isHeld = false;
        batting.OverThrow();
        fielding.OverThrow(ball);
        WatchBall();
    }

    void TakeBackRuns(int runs)
    {
        if (runs > 0)
            scoreController.AddRuns(-runs, runsRunAs);
        runsRun -= runs;
    }

    void CommentOnShot(Shot shot)
    {
        if (shot == Shot.Nick)
            commentary.Play(Comment.NickToKeeper);
        if (shot == Shot.Close)
            commentary.Play(Comment.BatsmanMissedAndSafe);
        if (shot is (>= Shot.Six_Level_1 and <= Shot.Six_Level_4) or Shot.Outfield_catch_1)
            commentary.Play(Comment.InTheAir);
        // A block is worth a word at once; the ball stays in play until somebody returns it.
        if (shot == Shot.Defense_Level_1)
            SetBallResult(() => { }, 0, BallResult.BatsmanDefended);
    }
}
