using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Decides what a shot comes to when the bat meets the ball, and sends the ball there.</summary>
public sealed partial class StrikeController : Component
{
    const string SafeLoftShot = "s_straight_drive_1";

    readonly BattingConseqenceParcer table = new();
    BattingController batting = null!;
    IConfidenceMeter confidence = null!;
    ICommentryManager commentary = null!;
    IReferee? match;
    IScorecard? score;

    public Result LastBallResult { get; private set; }
    public float LastBallStrikerConfidence { get; private set; }
    public float LastShotAngle { get; private set; }
    public string LastShotAnimName { get; private set; } = "";

    protected override void OnCreate()
    {
        batting = Object.Get<BattingController>()!;
        confidence = Host.Scenes.Find<IConfidenceMeter>() ?? new IConfidenceMeter.Silent();
        commentary = Host.Scenes.Find<ICommentryManager>() ?? new ICommentryManager.Silent();
        match = Host.Scenes.Find<IReferee>();
        score = Host.Scenes.Find<IScorecard>();
        ReadTargets();
        ReadLimits();
        table.Initialize();
    }

    /// <summary>The player's shot: his swipe and his timing decide, with a little luck.</summary>
    public Result HandlePlayerStrike(
        Ball ball,
        Vector3 strikePosition,
        float shotAngle,
        BowlingType bowlingType,
        BallLength ballLength,
        bool isLoftDrive,
        ActionTime actionTime,
        string animationName
    )
    {
        if (actionTime == ActionTime.TooLate)
            return Result.None;
        if (actionTime == ActionTime.TooEarly)
            actionTime = ActionTime.Early;
        LastShotAnimName = animationName;
        var result = WithLuck(table.GetStrikeResult(bowlingType, shotAngle, isLoftDrive, ballLength, actionTime), animationName);
        if (IsForcedEdge(ball, ballLength, animationName))
            result = Result.Nick;
        if (isLoftDrive && IsTooFast())
            result = Utility.Random(0, 10) < 5 ? Result.Close : Result.None;
        return Play(ball, strikePosition, GetInfluencedShotAngle(shotAngle), result);
    }

    /// <summary>The computer's shot comes to what its batsman had in mind. Only some shots can be edged.</summary>
    public Result HandleBotStrike(Ball ball, Vector3 strikePosition, float shotAngle, Result result, string animationName)
    {
        LastShotAnimName = animationName;
        if (result == Result.Nick)
        {
            if (!edgyShots.Contains(animationName) || match?.IsBeachMode() == true)
                result = Result.Defense_Level_1;
            else
                edges++;
        }
        return Play(ball, strikePosition, shotAngle, result);
    }

    Result Play(Ball ball, Vector3 strikePosition, float shotAngle, Result result)
    {
        LastBallResult = result;
        if (result == Result.Defense_Level_1)
            shotAngle = BackDownThePitch(shotAngle);
        if (CommentOn(result) is { } comment)
            commentary.Play(comment);
        if (GetTarget(result) is { } target && !ball.IsHolded)
            ThrowBall(ball, strikePosition, shotAngle, target);
        return result;
    }

    void ThrowBall(Ball ball, Vector3 strikePosition, float shotAngle, Target target)
    {
        LastShotAngle = shotAngle;
        LastBallStrikerConfidence = confidence.GetCurrentConfidence();
        ball.Stop();
        ball.EnableTrail(true);
        ball.SetPosition(strikePosition);
        ball.SetDestination(PlaceOf(target, strikePosition, shotAngle), confidence.CalculateBallReachTime(target.ReachTime));
        ball.Reset();
        ball.Throw(PlayerType.Batsman);
        RecordThrow(strikePosition, ball.GetAllDestinations[0]);
    }

    /// <summary>The same shot doesn't always end in the same place of the stands.</summary>
    static Result WithLuck(Result result, string animationName) =>
        result switch
        {
            Result.Four_Level_4 => Result.Four_Level_2,
            Result.Four_Level_1
            or Result.Four_Level_2
            or Result.Four_Level_3 when animationName == SafeLoftShot && Utility.Random(0, 10) < 5 => Result.Four_Level_5,
            Result.Six_Level_3 or Result.Six_Level_4 or Result.Six_Level_5 when Utility.Random(0, 10) < 5 => Result.Six_Level_1,
            Result.Six_Level_2 when Utility.Random(0, 10) < 3 => Result.Six_Level_1,
            _ => result,
        };

    Comment? CommentOn(Result result) =>
        (result, LastShotAnimName) switch
        {
            (>= Result.Six_Level_1 and <= Result.Six_Level_5, "l_helicopter_shot_1") => Comment.LoftHelicopter,
            (>= Result.Six_Level_1 and <= Result.Six_Level_5, "l_hook_shot_1_v2") => Comment.LoftHook,
            (>= Result.Four_Level_1 and <= Result.Four_Level_5, "s_cover_drive_1") => Comment.StrokeCoverDrive,
            (>= Result.Four_Level_1 and <= Result.Four_Level_5, _) => Comment.StrokeOnDrive,
            _ => null,
        };
}
