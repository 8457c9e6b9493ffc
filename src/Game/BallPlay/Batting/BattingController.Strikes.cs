using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

// From the swipe to the stroke.
public sealed partial class BattingController
{
    BallLength ballLength;
    BowlingType bowlingType;

    public IReadOnlyList<Shot> GetShotsList() => Book.Shots;

    public IReadOnlyList<PlayType> LoftPlayTypes => Book.LoftPlayTypes;
    public IReadOnlyList<PlayType> StrokePlayTypes => Book.StrokePlayTypes;

    public bool IsLoftDrive(PlayType playType) => Book.LoftPlayTypes.Contains(playType);

    public bool IsDefence(PlayType playType) => ShotBook.IsDefence(playType);

    /// <summary>The last shot left the ball to the keeper.</summary>
    public bool IsBallCaughtOut => LastStrikeResult == StrikeController.Result.Nick;

    /// <summary>It took the edge, or went by so close that one may think so.</summary>
    public bool IsBallTooClose => LastStrikeResult is StrikeController.Result.Nick or StrikeController.Result.Close;

    public void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType,
        bool freeHit
    )
    {
        (this.ballLength, this.bowlingType) = (ballLength, bowlingType);
        batsman1.BowlerDecidedBallPitchAndDirection(pitch, target, ballLength, freeHit);
        batsman2.BowlerDecidedBallPitchAndDirection(pitch, target, ballLength, freeHit);
    }

    /// <summary>The player swipes: 0 is up the screen, behind the striker; 90 to the right.</summary>
    public void PlayShot(float swipeAngle)
    {
        if (!isBallDelivered || isBallFaced || striker.AI.IsAutoPlay)
            return;
        swipeAngle = Circle(swipeAngle);
        var playType = GetPlayType(swipeAngle, LoftToggle || IsLoftKeyDown, striker.IsLeftHand);
        if (match?.CanBatsmanPlayShot(playType, swipeAngle) != false)
            striker.PlayShot(playType, swipeAngle);
    }

    /// <summary>The shot for a swipe off the ball in play. A left-hander's shots lie the other way round.</summary>
    public PlayType GetPlayType(float swipeAngle, bool isLoft, bool isLeftHandBatsman)
    {
        float angle = Circle(isLeftHandBatsman ? 360 - swipeAngle : swipeAngle);
        foreach (var shot in Book.Shots)
        {
            if (angle < shot.fromAngle || angle >= shot.toAngle)
                continue;
            foreach (var cell in shot.shotProperties)
                if (cell.ballLength == ballLength)
                    return isLoft ? cell.loftType : cell.strokeType;
        }
        return PlayType.None;
    }

    /// <summary>The stroke and the loft of exactly this band off a ball of this length, or null.</summary>
    public List<PlayType>? GetShotsForAngles(BallLength ballLength, float fromAngle, float toAngle) =>
        Kinds(ballLength, shot => shot.fromAngle == fromAngle && shot.toAngle == toAngle);

    /// <summary>The stroke and the loft at an angle off a ball of this length, or null.</summary>
    public List<PlayType>? GetShotsForAngles(BallLength ballLength, float shotAngle) =>
        Kinds(ballLength, shot => shot.fromAngle <= shotAngle && shotAngle <= shot.toAngle);

    /// <summary>The bat has met the ball.</summary>
    public void Strike(
        Batsman batsman,
        Ball ball,
        Vector3 hitPosition,
        ActionTime actionTime,
        PlayType playType,
        float shotAngle,
        string animationName
    )
    {
        if (isHit)
            return;
        isBallFaced = true;
        bool isLoft = IsLoftDrive(playType);
        BallStrikePoint = ball.Position;
        ball.GroundPitchCount = 0;
        if (IsDefence(playType))
            confidence.BatsmanDefended();
        EnableRun(true);
        LastStrikeResult = batsman.AI.IsAutoPlay
            ? strikes.HandleBotStrike(ball, hitPosition, shotAngle, batsman.AI.StrikeResult, animationName)
            : strikes.HandlePlayerStrike(ball, hitPosition, shotAngle, bowlingType, ballLength, isLoft, actionTime, animationName);
        match?.BallPlayed(ball, isLoft, shotAngle, LastStrikeResult);
    }

    List<PlayType>? Kinds(BallLength ballLength, Predicate<Shot> isWanted)
    {
        foreach (var shot in Book.Shots)
            if (isWanted(shot))
                foreach (var cell in shot.shotProperties)
                    if (cell.ballLength == ballLength)
                        return [cell.strokeType, cell.loftType];
        return null;
    }

    /// <summary>Brings any angle into the circle from 0 up to 360.</summary>
    static float Circle(float angle)
    {
        angle %= 360;
        if (angle < 0)
            angle += 360;
        return angle >= 360 ? 0 : angle;
    }
}
