using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Presentation.Cameras;
using static Zorvanta.Game.Match.Rules.MatchManager;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>The ball comes to the striker: he plays it, leaves it, misses it or is hit by it.</summary>
sealed class ShotRules(MatchEngine engine) : EnginePart(engine)
{
    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, Shot strikeResult)
    {
        InPlay.Enter(State.BallPlayed);
        InPlay.WasHit = ball.Thrower == PlayerType.Batsman || strikeResult == Shot.Nick;
        CommentOn(strikeResult);
        if (strikeResult is not (<= Shot.Unconnected or Shot.Nick or Shot.Close))
            Participants.Sounds.PlaySound(isLoft ? SoundManager.SoundType.BatsmanLoft : SoundManager.SoundType.BatsmanStroke);
        TellAll(listener => listener.BallPlayed(ball, isLoft, shotAngle, strikeResult));
        Cameras.DelayEnableFielderCamera(CameraDelay(isLoft));
        BallFaced();
    }

    public void BallFaced()
    {
        InPlay.IsFaced = true;
        TellAll(static listener => listener.BallFaced());
        if (InPlay.State is not (State.BallPlayed or State.StumpHit))
            Cameras.EnableFielderCamera();
        Engine.DeadBalls.Watch();
    }

    /// <summary>A ball that has hit the striker's head or body is dead.</summary>
    public void BatsmanHurt(BodyPart bodyPart)
    {
        if (InPlay.IsDead)
            return;
        Confidence.BatsmanHurted();
        InPlay.HasHitBatsman = true;
        InPlay.Enter(State.LBW_BodyHit);
        BallFaced();
        var result = bodyPart == BodyPart.Head ? BallResult.BatsmanHurt_Head : BallResult.BatsmanHurt_Body;
        var after = InPlay.IsNoBall
            ? new OutcomeSequence(InPlay.NoBallSignal)
            {
                Delay = 5,
                BowlerReacts = true,
                Replay = ReplayType.LBW,
            }
            : new OutcomeSequence { Delay = 3 };
        BallOutcomes.Decide(after, 2, InPlay.IsNoBall ? [result, BallResult.NoBall] : [result]);
    }

    /// <summary>
    /// The ball has passed out of the striker's reach, as <see cref="BallPlay.Stumps.BallDetector"/> measures it. Unless it is a no-ball,
    /// it is a wide.
    /// </summary>
    public void BallOutOfPitch()
    {
        BallFaced();
        if (InPlay.State == State.LBW_BodyHit || InPlay.Type != BallType.GoodBall)
            return;
        InPlay.Type = BallType.Wide;
        Batting.EnableRun(true);
        Confidence.WideOrNoBall();
    }

    /// <summary>The ball has passed the striker unplayed, so byes can be run.</summary>
    public void BallReached()
    {
        if (InPlay.State == State.LBW_BodyHit)
            return;
        Batting.EnableRun(true);
        if (InPlay.Type == BallType.GoodBall)
            Confidence.BallMissed();
        BallFaced();
    }

    // A player who bats gets a moment to see his shot.
    float CameraDelay(bool isLoft)
    {
        if (!Progress.PlayerBats || Cameras.AfterShotCamera == FielderCameraController.CameraType.FollowSpiderCamera)
            return 0.01f;
        return isLoft ? 0.6f : 0.2f;
    }

    void CommentOn(Shot shot)
    {
        switch (shot)
        {
            case Shot.Nick:
                Commentary.Play(Comment.NickToKeeper);
                break;
            case Shot.Close:
                Commentary.Play(Comment.BatsmanMissedAndSafe);
                break;
            case (>= Shot.Six_Level_1 and <= Shot.Six_Level_4) or Shot.Outfield_catch_1:
                Commentary.Play(Comment.InTheAir);
                break;
            case Shot.Defense_Level_1:
                // A block gets its line of commentary at once, although the ball is still in play.
                BallOutcomes.SetBallResult(static () => { }, 0, BallResult.BatsmanDefended);
                break;
        }
    }
}
