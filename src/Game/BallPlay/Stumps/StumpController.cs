using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Both wickets and the detector behind the striker's.</summary>
sealed class StumpController : Component, IStumpController
{
    // A throw from farther away than this, squared, can go wrong.
    const float THROWER_MEDIUM_TO_STUMP_SQR_RANGE = 50000;

    IPlayer? upperStumpGaurd;
    IPlayer? lowerStumpGaurd;

    public Stump UpperStump { get; private set; } = null!;
    public Stump LowerStump { get; private set; } = null!;

    public LBWDetector LBW { get; } = new();

    public bool IsStumpHit { get; private set; }

    public Vector3 BallStumpHitPosition { get; private set; }

    /// <summary>The wicket that was hit last.</summary>
    public StumpLocation HittedStump { get; private set; }

    /// <summary>Whether the ball was at negative x when a fielder last asked where to stand to break the wicket.</summary>
    public bool BallHitDirectionLeft { get; private set; }

    public Vector3 UpperStumpBallHitTargetPosition => UpperStump.BallHitTargetPosition;
    public Vector3 LowerStumpBallHitTargetPosition => LowerStump.BallHitTargetPosition;

    BallDetector BallDetector => field ??= Object.Require<BallDetector>();
    BowlingController BowlingController => field ??= Require<BowlingController>();
    IBattingController BattingController => field ??= Require<IBattingController>();
    IBallReferee Referee => field ??= Require<IBallReferee>();

    public void Ready()
    {
        IsStumpHit = false;
        BallDetector.Reset();
        BallDetector.Enable(false);
        SetUp(UpperStump);
        SetUp(LowerStump);
    }

    public void Rebuild()
    {
        UpperStump.Rebuild();
        LowerStump.Rebuild();
    }

    public void BatsmanSide(BallDetector.Side side) => BallDetector.Turn(side);

    public void BallDelivered(IBall ball, bool noball) => BallDetector.Enable(true);

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) => BallDetector.Enable(false);

    public void StumpHitType(IStump stump, StumpHitType kind) =>
        (stump.Location == StumpLocation.Upper ? UpperStump : LowerStump).PlayStumpHitType(kind);

    public void Enable(bool enable) => Object.IsOn = enable;

    public void EnableStump(StumpLocation location, bool enable, bool enableCollider)
    {
        var stump = location == StumpLocation.Upper ? UpperStump : LowerStump;
        stump.Enable(enable);
        stump.EnableCollider(enableCollider);
    }

    /// <summary>
    /// For every view that draws balls again, not only for LBW: the striker's stumps stand alone, and no ball breaks them. Afterwards both
    /// wickets are back.
    /// </summary>
    public void LBWReplay(bool enable)
    {
        if (enable)
            Rebuild();
        bool isInPlay = !enable;
        EnableStump(StumpLocation.Upper, enable: true, enableCollider: isInPlay);
        EnableStump(StumpLocation.Lower, enable: isInPlay, enableCollider: isInPlay);
        BallDetector.Enable(false); // The next delivery switches it on.
    }

    /// <summary>Tells who stands at the striker's wicket and can take a throw there.</summary>
    public void SetUpperStumpGaurd(IPlayer? player) => upperStumpGaurd = player;

    /// <summary>Tells who stands at the bowler's wicket and can take a throw there.</summary>
    public void SetLowerStumpGaurd(IPlayer? player) => lowerStumpGaurd = player;

    public Vector3 GetUpperStumpTarget(IFielder thrower, bool enableOverthrow) =>
        TargetOf(UpperStump, upperStumpGaurd, thrower, enableOverthrow);

    public Vector3 GetLowerStumpTarget(IFielder thrower, bool enableOverthrow) =>
        TargetOf(LowerStump, lowerStumpGaurd, thrower, enableOverthrow);

    public Vector3 GetUpperStumpHitPosition(Vector3 ball) => HitPositionOf(UpperStump, ball);

    public Vector3 GetLowerStumpHitPosition(Vector3 ball) => HitPositionOf(LowerStump, ball);

    public bool IsPosibilyLBW(IBall ball, bool isUmpire) =>
        LBW.IsOut(
            BowlingController.Pitch,
            BattingController.BallImpactPoint,
            LBW.IsBallWithinStumpRange((Ball)ball, isUmpire),
            BattingController.GetStriker().IsLeftHand
        );

    public bool IsPositionInLine(Vector3 position) => LBW.IsPositionInLine(position);

    public bool IsPositionWithinLegStump(Vector3 position, bool isLeftHandBatsman) =>
        LBW.IsPositionWithinLegStump(isLeftHandBatsman, position);

    /// <summary>Whether the striker can reach a ball that flies from its pitch point to this target.</summary>
    public bool IsRightBall(Vector3 pitch, Vector3 target) => BallDetector.IsRightBall(pitch, target);

    /// <summary>Whether the computer's batsmen expect this ball to hit the stumps.</summary>
    public bool IsStumpBall(Vector3 target, Vector3 midStump) =>
        !BowlingController.IsBouncerBall && MathF.Abs(target.X - midStump.X) < 3.5f && target.Y < 8.5f;

    /// <summary>
    /// Whether the ball is just outside the off stump, where it can take the edge. For a left-hander that strip is a little narrower.
    /// </summary>
    public bool IsNickBall(Vector3 target, bool isLeftHandBatsman) =>
        isLeftHandBatsman ? target.X is > 2 and < 5 : target.X is > -5 and < -1.5f;

    protected override void OnCreate()
    {
        foreach (var stump in Object.Children.Select(static child => child.Get<Stump>()).OfType<Stump>())
        {
            if (stump.Location == StumpLocation.Upper)
                UpperStump = stump;
            else
                LowerStump = stump;
            stump.Broken += StumpHit;
        }
        BallDetector.PassedWithinReach += BallDetected;
        BallDetector.PassedOutsideReach += BallPassed;
    }

    void StumpHit(Stump stump, Ball ball)
    {
        IsStumpHit = true;
        HittedStump = stump.Location;
        BallStumpHitPosition = ball.Position;
        BallDetector.Enable(false);
        BowlingController.BallFaced();
        Referee.StumpHit(stump, ball);
    }

    void BallDetected(Ball ball)
    {
        BallDetector.Enable(false);
        Referee.BallReached(ball);
    }

    void BallPassed(Ball ball)
    {
        BallDetector.Enable(false);
        Referee.BallOutOfPitch(ball);
        BowlingController.BallPassed(ball.Position.X, BallDetector.LeftLimit, BallDetector.RightLimit);
    }

    static void SetUp(Stump stump)
    {
        stump.Enable(true);
        stump.Reset();
    }

    static Vector3 TargetOf(Stump stump, IPlayer? guard, IFielder thrower, bool enableOverthrow)
    {
        bool isFar = Vector3.DistanceSquared(thrower.Position, stump.BallHitTargetPosition) > THROWER_MEDIUM_TO_STUMP_SQR_RANGE;
        return enableOverthrow && isFar ? stump.RandomTarget() : guard?.GetBallThrowTarget() ?? stump.BallHitTargetPosition;
    }

    // On the far side from the ball, which so comes to him past the stumps.
    Vector3 HitPositionOf(Stump stump, Vector3 ball)
    {
        BallHitDirectionLeft = ball.X < 0;
        return BallHitDirectionLeft ? stump.StumpRightHitPosition : stump.StumpLeftHitPosition;
    }
}
