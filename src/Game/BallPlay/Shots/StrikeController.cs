using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Decides the outcome of a shot when the bat meets the ball, and sends the ball there.</summary>
public sealed partial class StrikeController : Component, IStrikeRules
{
    const string SafeLoftShot = "s_straight_drive_1";

    // A player's shot goes to the nearest of these directions, in degrees, so that it can find the gaps between fielders.
    const float FirstDirection = 5;
    const float DirectionStep = 10;

    const int MAX_ULTRAEDGE_USECOUNT = 3;

    // Out of ten lofts that fail because the side scores too fast, so many pass close to the bat. The others are plain misses.
    const int CloseMissesOf10 = 5;

    // Luck changes so many of ten shots: fours along the ground go over the field, and sixes only just clear the rope.
    const int LiftedFoursOf10 = 5;
    const int CutLongSixesOf10 = 5;
    const int CutShortSixesOf10 = 3;

    // Pushes and slogs that can take the edge of a good ball.
    static readonly HashSet<string> edgyShots =
    [
        "s_bf_defense_1",
        "s_ff_defence_1_v2",
        "s_mid_wicket_push_1",
        "s_slip_edge_1",
        "l_on_side_slog_1",
        "l_hook_shot_1_v2",
        "l_lofted_Straight_drive_rc_1",
    ];

    int edges;
    (int From, int To) tooFastRunRates;

    BattingConseqenceParcer table = null!;
    ResultTargets targets = null!;

    public StrikeHistory History { get; } = new();

    public Result LastBallResult { get; private set; }
    public float LastBallStrikerConfidence { get; private set; }
    public float LastShotAngle { get; private set; }
    public string LastShotAnimName { get; private set; } = "";

    public bool HasNarrowTiming { get; private set; }

    /// <summary>
    /// Whether the side scores so fast that lofts may fail, however well they are timed. The faster it scores, the more often they do.
    /// </summary>
    public bool AreLoftsRisky => Score.CurrentRunRate > tooFastRunRates.From;

    BattingController Batting => field ??= Require<BattingController>();
    IConfidenceMeter Confidence => field ??= Require<IConfidenceMeter>();
    ICommentator Commentary => field ??= Require<ICommentator>();
    IMatchConditions Match => field ??= Require<IMatchConditions>();
    IScorecard Score => field ??= Require<IScorecard>();

    public bool IsLoftDrive(PlayType playType) => Batting.Book.IsLoftDrive(playType);

    public Result Foresee(Batsman batsman, SelectedShot shot, BowlingType bowlingType, BallLength ballLength) =>
        batsman.AI is { IsAutoPlay: true } computer
            ? computer.StrikeResult
            : table.GetStrikeResult(bowlingType, shot, IsLoftDrive(shot.PlayType), ballLength);

    public Result HandleBall(
        Batsman batsman,
        Ball ball,
        Vector3 strikePosition,
        SelectedShot shot,
        BowlingType bowlingType,
        BallLength ballLength
    ) =>
        batsman.AI is { IsAutoPlay: true } computer
            ? HandleBotStrike(ball, strikePosition, shot.shotAngle, computer.StrikeResult, shot.animation)
            : HandlePlayerStrike(ball, strikePosition, shot, bowlingType, ballLength, IsLoftDrive(shot.PlayType));

    protected override void OnCreate()
    {
        targets = new ResultTargets(Host, "targets");
        HasNarrowTiming = MatchSetup.Read(Host.Preferences).Difficulty == GameData.DIFF_HARD;
        ReadLimits();
        table = new BattingConseqenceParcer(Host);
        table.Initialize();
    }

    /// <summary>The player's shot. His swipe and his timing decide, with a little luck.</summary>
    public Result HandlePlayerStrike(
        Ball ball,
        Vector3 strikePosition,
        SelectedShot shot,
        BowlingType bowlingType,
        BallLength ballLength,
        bool isLoftDrive
    )
    {
        var (animationName, _, shotAngle, actionTime) = shot;
        if (actionTime == ActionTime.TooLate)
            return Result.None;
        LastShotAnimName = animationName;
        var result = WithLuck(table.GetStrikeResult(bowlingType, shot, isLoftDrive, ballLength), animationName);
        if (IsForcedEdge(ball, ballLength, animationName))
            result = Result.Nick;
        if (isLoftDrive && IsTooFast())
            result = Utility.Random(0, 10) < CloseMissesOf10 ? Result.Close : Result.None;
        return Play(ball, strikePosition, GetInfluencedShotAngle(shotAngle), result);
    }

    /// <summary>The computer's shot has the outcome that its batsman had in mind. Only some shots can take the edge.</summary>
    public Result HandleBotStrike(Ball ball, Vector3 strikePosition, float shotAngle, Result result, string animationName)
    {
        LastShotAnimName = animationName;
        if (result == Result.Nick)
        {
            if (!edgyShots.Contains(animationName) || Match.IsBeachMode())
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
            Commentary.Play(comment);
        if (targets.GetTarget(result) is { } target && !ball.IsHolded)
            ThrowBall(ball, strikePosition, shotAngle, target);
        return result;
    }

    void ThrowBall(Ball ball, Vector3 strikePosition, float shotAngle, ResultTargets.Target target)
    {
        LastShotAngle = shotAngle;
        LastBallStrikerConfidence = Confidence.GetCurrentConfidence();
        var landing = target.placeOf(strikePosition, shotAngle, Batting.GetStriker().IsLeftHand);
        ball.Hit(strikePosition, landing, Confidence.CalculateBallReachTime(target.reachTime));
        History.BallStruck(ball);
    }

    void ReadLimits()
    {
        string level = MatchSetup.Read(Host.Preferences).DifficultyName;
        string[] limits = DesignPage.Lines(Host, "batsman").First(words => words[0] == $"too_fast_{level.ToLowerInvariant()}");
        tooFastRunRates = (int.Parse(limits[1]), int.Parse(limits[2]));
    }

    bool IsTooFast() => Score.CurrentRunRate > Utility.Random(tooFastRunRates.From, tooFastRunRates.To);

    /// <summary>A few times in a match, a ball outside the off stump takes the edge of a push. On the beach this never happens.</summary>
    bool IsForcedEdge(Ball ball, BallLength ballLength, string animationName)
    {
        if (Match.IsMultiplayerMode() || Match.IsBeachMode() || Match.PlayerTeam != Team.Batting)
            return false;
        if (edges >= MAX_ULTRAEDGE_USECOUNT || ballLength < BallLength.Full || !edgyShots.Contains(animationName))
            return false;
        var striker = Batting.Running.GetBatsman(StumpLocation.Upper);
        float stance = striker.Object.Position.X;
        float line = ball.Position.X;
        bool isEdge = striker.IsLeftHand
            ? stance is >= 0.5f and <= 4.5f && line is > 2.5f and < 6
            : stance is >= -4.5f and <= 1 && line is > -6 and < -1.5f;
        if (isEdge)
            edges++;
        return isEdge;
    }

    static float GetInfluencedShotAngle(float shotAngle) =>
        Math.Clamp(MathF.Ceiling((shotAngle - FirstDirection) / DirectionStep - 0.5f), 0, 360 / DirectionStep - 1) * DirectionStep
        + FirstDirection;

    // A block may be swiped towards the wicket, but no batsman pushes the ball on to his own stumps.
    static float BackDownThePitch(float shotAngle) => shotAngle is > 90 and < 270 ? shotAngle : (540 - shotAngle) % 360;

    // The same shot doesn't always end at the same place.
    static Result WithLuck(Result result, string animationName) =>
        result switch
        {
            Result.Four_Level_4 => Result.Four_Level_2,
            Result.Four_Level_1
            or Result.Four_Level_2
            or Result.Four_Level_3 when animationName == SafeLoftShot && Utility.Random(0, 10) < LiftedFoursOf10 => Result.Four_Level_5,
            Result.Six_Level_3 or Result.Six_Level_4 or Result.Six_Level_5 when Utility.Random(0, 10) < CutLongSixesOf10 =>
                Result.Six_Level_1,
            Result.Six_Level_2 when Utility.Random(0, 10) < CutShortSixesOf10 => Result.Six_Level_1,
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
