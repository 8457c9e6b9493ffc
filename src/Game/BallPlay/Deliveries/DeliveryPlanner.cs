using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Plans a delivery, by the computer or with the player's marker and meter, and sends the bowler off to bowl it.</summary>
public sealed class DeliveryPlanner : Component
{
    const int StumpAttacksOf100 = 31;

    readonly BowlingDirectionPointer pointer = new();

    Ball ball = null!;
    Bowler bowler = null!;
    PitchIndicator marker = null!;
    BowlingSpeedIndicator meter = null!;
    IReferee referee = null!;
    IDeliveryCamera camera = null!;
    IBattingController batting = null!;
    IField field = null!;
    BowlingSide side;

    public BowlingHabits Habits { get; set; } = BowlingHabits.Match;

    /// <summary>How the bowler of the present or last delivery bowls.</summary>
    public Bowling LastBowling { get; internal set; } = null!;

    public Vector3 Pitch { get; private set; }

    /// <summary>Where the ball passes the striker's stumps.</summary>
    public Vector3 Target { get; private set; }
    public BallLength BallLength { get; private set; }

    /// <summary>0 is the bowler's slowest ball, 1 his fastest.</summary>
    public float SpeedRatio { get; private set; }

    /// <summary>What the delivery is meant to do.</summary>
    public BowlingDifficultyType Plan { get; private set; } = BowlingDifficultyType.ToughBall;

    /// <summary>How long a ball is that pitches here, where it passes the stumps, and which part of its time it takes from the pitch to there.</summary>
    public (BallLength Length, Vector3 Target, float SpeedRatio) Foresee(Vector3 pitch, PitchIndicator.Direction direction)
    {
        var length = BallLengthIndicator.GetBallLength(pitch, bowler.IsSpinBowler);
        pointer.SetPitch(pitch);
        pointer.SetBallLength(length);
        return (length, pointer.GetTarget(direction), pointer.PitchTargetSpeedRatio);
    }

    internal void SetBowling(Bowling bowling)
    {
        pointer.SetTargetWideRange(bowling.TargetsWideRange);
        marker.SetManualBowlingDirections(bowling.GetDirections());
    }

    internal void SetSide(BowlingSideController controller)
    {
        side = controller.Side;
        pointer.SetBallReleasePoint(controller.BallReleasePoint);
    }

    /// <summary>Drops whatever was planned for the last ball.</summary>
    internal void Ready()
    {
        CancelCalls();
        meter.Show(false);
        marker.Enable(false);
    }

    internal void Start(bool byPlayer)
    {
        camera.EnableBowlerCamera();
        LastBowling = bowler.GetBowling();
        SetPlan(BowlingDifficultyType.ToughBall);
        referee.EnableAttackBallButton(byPlayer);
        marker.Enable(true);
        marker.AutoSelectLocation(!byPlayer);
        if (byPlayer)
            StartManualBowling();
        else
            AutoBowl();
    }

    /// <summary>An attack ball goes for the stumps, or for a catch where the field is strong.</summary>
    internal void Attack() =>
        SetPlan(Utility.Random(0, 100) < StumpAttacksOf100 ? BowlingDifficultyType.WicketBall_Bowled : CatchFor(field.FieldStrength));

    protected override void OnCreate()
    {
        (ball, bowler) = (Require<Ball>(), Require<Bowler>());
        (marker, meter) = (Require<PitchIndicator>(), Require<BowlingSpeedIndicator>());
        (referee, camera) = (Require<IReferee>(), Require<IDeliveryCamera>());
        (batting, field) = (Require<IBattingController>(), Require<IField>());
        marker.SetPitchSelectedCallback(ManualBowlingPitchAndDirectionSelected);
    }

    static BowlingDifficultyType CatchFor(ProfileStrength strength) =>
        strength switch
        {
            ProfileStrength.OF_OffSide or ProfileStrength.OF_Balanced => BowlingDifficultyType.WicketBall_OF_OffsideCatch,
            ProfileStrength.OF_LegSide => BowlingDifficultyType.WicketBall_OF_LegsideCatch,
            _ => BowlingDifficultyType.WicketBall_OF_StraightCatch,
        };

    void SetPlan(BowlingDifficultyType plan)
    {
        Plan = plan;
        marker.SetPitchIndicatorColor(plan);
    }

    void AutoBowl()
    {
        const float noBallValue = BowlingSpeedIndicator.NoBallValue;
        var aim = Utility.Random(0, 100) < Habits.BouncersOf100 ? LastBowling.GetBouncerPitchTarget() : LastBowling.GetRandomPitchTarget();
        Aim(
            Habits.MindsLeftHanders && batting.GetStriker().IsLeftHand ? aim.Pitch with { X = -aim.Pitch.X } : aim.Pitch,
            aim.GetRandomDirection()
        );
        marker.SetLocation(Pitch);

        bool noBall = LastBowling.NoBall && Utility.Probablity(0, LastBowling.NoBallProbablity);
        float stop = noBall ? Utility.Random(noBallValue, 1f) : Utility.Random(0f, noBallValue);
        SetSpeed(noBall ? 1 : stop / noBallValue);
        meter.Show(true);
        meter.SetAutoMeter(stop);
        After(Habits.WaitAtMark, () =>
        {
            RunIn(noBall);
            FollowRunUp();
        });
    }

    void StartManualBowling()
    {
        meter.Show(false);
        camera.FocusPitchTargetSelection();
    }

    void ManualBowlingPitchAndDirectionSelected(Vector3 pitch, PitchIndicator.Direction direction)
    {
        referee.EnableAttackBallButton(false);
        referee.PlayerSelectedPitchAndDirection();
        Aim(pitch, direction);
        meter.Show(true);
        meter.StartManualMeter(BowlingSpeed);
    }

    void BowlingSpeed(float speedRatio, bool noBall)
    {
        referee.PlayerSelectedBowlingSpeed();
        SetSpeed(speedRatio);
        RunIn(noBall);
        After(0.5f, FollowRunUp);
    }

    void Aim(Vector3 pitch, PitchIndicator.Direction direction)
    {
        Pitch = pitch;
        (BallLength, Target, float speedRatio) = Foresee(pitch, direction);
        LastBowling.SetPitchTargetSpeedRatio(speedRatio);
    }

    void SetSpeed(float ratio)
    {
        SpeedRatio = ratio;
        LastBowling.SetSpeedRatio(ratio);
    }

    void RunIn(bool noBall)
    {
        bowler.Bowl(ball, Pitch, Target, noBall);
        referee.BowlerStartedBowling();
    }

    void FollowRunUp() => camera.PlayBowlingAnimation(LastBowling.GetBowlingType(), side, bowler.Object.Require<Actor>());
}
