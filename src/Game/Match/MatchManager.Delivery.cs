using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match;

// From one ball to the next release.
public sealed partial class MatchManager
{
    /// <summary>Prepares everybody for the next delivery, and lets it begin.</summary>
    public void Ready()
    {
        ball?.Enable(true);
        SetMatchLighting(weather.IsDark);
        if (gameStatus == GameStatus.GameEnded || (IsMultiplayerMode() && duel.IsResultShown()))
            return;
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        gameStatus = GameStatus.GameStarted;
        if (ballType == BallType.GoodBall)
            FreeHit = false;
        ballType = BallType.None;
        states.Clear();
        CurrentState = State.Ready;
        fieldersInvolved.Clear();
        (runsRun, runsSinceWicketBroke) = (0, 0);
        hasHitBatsman = isHeld = isAppealed = isExtraCounted = isDecided = false;
        isBallOn = true;
        EnableGameUI(true);
        tutorial.Reset();
        pauseMenu.EnableAutoPlay(false);

        bowling.Ready();
        batting.Ready();
        fielding.Ready();
        stumps.Ready();
        stadium.EnableAudienceAnim(false);
        var striker = batting.GetStriker();
        confidence.SetBatsman(striker);
        confidence.SetBowler(bowling.GetBowler());
        stumps.BatsmanSide(striker.IsLeftHand ? 0 : 1);
        umpire.Ready();
        umpire.SetLegUmpire(striker.IsLeftHand);
        scoreController.Reset();

        bool overBegins = scoreController.BallsCompletePerOver == 0;
        if (overBegins && (matchFormat is GameData.QUICK_MATCH or GameData.MULTIPLAYER_SCORE || GetPlayerTeamType() == "ODI"))
            umpire.SwapUmpires();
        ReadyAttackBall(overBegins);
        batting.PlayStrikerIdleAnim();
        if (IsMultiplayerMode())
            PublishScore();
        else if (IsPlayerTeamBatting() && scoreController.GetBatsmanScore(scoreController.StrikerId).balls == 0)
            store.OpenKitsPanel();
        StartPlay();
    }

    /// <summary>Lets the bowler run in, unless the player has hit enough sixes for a reward: then he gets that first.</summary>
    public void StartPlay()
    {
        if (!IsCareerMatch && !IsMultiplayerMode())
            StartTutorial();
        replays.Stop();
        bowling.SetBowlerInitPos();
        if (Host.Preferences.Get(SixCountKey, 0) >= SixesForReward)
        {
            Host.Preferences.Set(SixCountKey, 0);
            ShowSixerCountClaimReward();
        }
        else
            ResumeGamePlayAfterRewardClaim();
    }

    public void PlayerSelectedPitchAndDirection() => tutorial.PlayerSelectedPitchAndDirection();

    public void PlayerSelectedBowlingSpeed() => tutorial.PlayerSelectedBowlingSpeed();

    public void BowlerStartedBowling()
    {
        replays.Record();
        fielding.BowlerStartedBowling();
        tutorial.BowlerStartedBowling();
    }

    public void BowlerSideChanged(BowlingSide side)
    {
        batting.BowlerSideChanged(side);
        umpire.BowlingSideChanged(side);
    }

    public void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType
    ) => batting.BowlerDecidedBallPitchAndDirection(ball, pitch, target, ballLength, bowlingType, FreeHit);

    /// <summary>The bowler lets the ball go. It counts as bowled; a wide or no-ball is taken back when the ball is over.</summary>
    public void BallDelivered(IBall ball, bool noball)
    {
        tutorial.BallDelivered(ball);
        ballType = noball ? BallType.NoBallFreeHit : BallType.GoodBall;
        FreeHit |= noball;
        CurrentState = State.BallDelivered;
        AddRuns(0);
        scoreController.AddBalls(1);
        stumps.BallDelivered(ball);
        batting.BallDelivered(ball, noball);
        fielding.BallDelivered(ball);
        replays.BallDelivered();
        WatchBall();
        Run(WatchRest());
    }

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => tutorial.CanBatsmanPlayShot(playType, swipeAngle);

    // The lessons for a side come back in every match until the player has finished them or switched them off.
    void StartTutorial()
    {
        string lesson = IsPlayerTeamBatting() ? GameData.PREFS_TUTORIALS_BATTING : GameData.PREFS_TUTORIALS_BOWLING;
        if (Host.Preferences.Get(lesson, 0) == 0)
            Host.Preferences.Set(GameData.PREFS_TUTORIALS, 1);
        tutorial.Inititalize(playerTeam);
        tutorial.StartPlay();
    }

    void PublishScore()
    {
        duel.UpdateScoreData(
            scoreController.RunsTaken,
            scoreController.Wickets,
            scoreController.BallsComplete,
            scoreController.RunsPerOver
        );
        duel.RPC_Score();
    }
}
