/*
 * Turns a choice of pitch, line and speed into a delivery and starts the bowler's run-up. Start
 * takes over the present bowler's bowling and then follows one of two paths. For the computer,
 * AutoBowl draws everything at once and runs in after a short wait. For the player, the marker
 * answers with pitch and direction, which starts the meter, and the meter's answer sends the
 * bowler in. Both paths go through Aim, SetSpeed and RunIn, in that order, and Ready breaks off
 * whatever is still waiting.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// Plans each delivery, and sends the bowler in. The player chooses with his marker and his meter. The computer draws pitch, line and speed
/// at random, whatever the score is.
/// </summary>
sealed class DeliveryPlanner : Component
{
    // So many of 100 attack balls are meant to bowl the batsman. With the others he should be caught.
    const int StumpAttacksOf100 = 31;

    /// <summary>
    /// It remembers the last pitch and length it was given, so Foresee sets both before it asks for
    /// a target.
    /// </summary>
    readonly BowlingDirectionPointer pointer = new();

    BowlingSide side;

    public BowlingHabits Habits { get; set; } = BowlingHabits.Match;

    /// <summary>
    /// Start sets it anew for each delivery. Aim and SetSpeed write into this object, so they must
    /// come after that.
    /// </summary>
    public Bowling LastBowling { get; internal set; } = null!;

    public Vector3 Pitch { get; private set; }

    public Vector3 Target { get; private set; }
    public BallLength BallLength { get; private set; }

    public float SpeedRatio { get; private set; }

    public BowlingDifficultyType Plan { get; private set; } = BowlingDifficultyType.ToughBall;

    /// <summary>
    /// The length of a ball that pitches here, where it passes the stumps, and which share of its time it takes from the pitch to there.
    /// </summary>
    public (BallLength Length, Vector3 Target, float TimeShare) Foresee(Vector3 pitch, PitchIndicator.Direction direction)
    {
        // The limits between the lengths depend on whether the bowler is a spinner, so one pitch
        // point can count as two lengths.
        var length = BallLengthIndicator.GetBallLength(pitch, Bowler.IsSpinBowler);
        pointer.SetPitch(pitch);
        pointer.SetBallLength(length);
        return (length, pointer.GetTarget(direction), pointer.PitchTargetSpeedRatio);
    }

    Ball Ball => field ??= Require<Ball>();
    Bowler Bowler => field ??= Require<Bowler>();
    PitchIndicator Marker => field ??= Require<PitchIndicator>();
    BowlingSpeedIndicator Meter => field ??= Require<BowlingSpeedIndicator>();
    IReferee Referee => field ??= Require<IReferee>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();
    IBattingController Batting => field ??= Require<IBattingController>();
    IField Field => field ??= Require<IField>();

    internal void SetBowling(Bowling bowling)
    {
        pointer.SetTargetWideRange(bowling.TargetsWideRange);
        Marker.SetManualBowlingDirections(bowling.GetDirections());
    }

    internal void SetSide(BowlingSideController controller)
    {
        side = controller.Side;
        pointer.SetBallReleasePoint(controller.BallReleasePoint);
    }

    internal void Ready()
    {
        // A run-in that AutoBowl has planned but not begun would otherwise start during the next
        // ball.
        CancelCalls();
        Meter.Show(false);
        Marker.Enable(false);
    }

    internal void Start(bool byPlayer)
    {
        Camera.EnableBowlerCamera();
        LastBowling = Bowler.GetBowling();
        // An attack holds for one ball only, so each delivery starts from the ordinary plan.
        SetPlan(BowlingDifficultyType.ToughBall);
        Referee.EnableAttackBallButton(byPlayer);
        Marker.Enable(true);
        Marker.AutoSelectLocation(!byPlayer);
        if (byPlayer)
            StartManualBowling();
        else
            AutoBowl();
    }

    /// <summary>
    /// Makes this ball an attack ball. It flies like any other, but the computer's batsman plays it worse, and is bowled or caught where
    /// most fielders stand.
    /// </summary>
    internal void Attack() =>
        SetPlan(Utility.Random(0, 100) < StumpAttacksOf100 ? BowlingDifficultyType.WicketBall_Bowled : CatchFor(Field.FieldStrength));

    protected override void OnCreate()
    {
        // The marker calls back once the player has chosen, and the manual path goes on from
        // there.
        Marker.SetPitchSelectedCallback(ManualBowlingPitchAndDirectionSelected);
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
        Marker.SetPitchIndicatorColor(plan);
    }

    void AutoBowl()
    {
        const float noBallValue = BowlingSpeedIndicator.NoBallValue;
        // In a match, a draw below 30 of 100 asks for a bouncer. In practice the share is 0, so
        // the random pitch target is used.
        var aim = Utility.Random(0, 100) < Habits.BouncersOf100 ? LastBowling.GetBouncerPitchTarget() : LastBowling.GetRandomPitchTarget();
        // Pitch points are mirrored across the middle line for a left-hander: an X of 2 becomes
        // -2. The direction is drawn without regard to his hand.
        Aim(
            Habits.MindsLeftHanders && Batting.GetStriker().IsLeftHand ? aim.Pitch with { X = -aim.Pitch.X } : aim.Pitch,
            aim.GetRandomDirection()
        );
        Marker.SetLocation(Pitch);

        // The chance is drawn only if this bowling allows no-balls at all.
        bool noBall = LastBowling.NoBall && Utility.Probablity(0, LastBowling.NoBallProbablity);
        // The meter has to stop where the ball belongs: above the 0.9 mark for a no-ball, below it
        // for a good one.
        float stop = noBall ? Utility.Random(noBallValue, 1f) : Utility.Random(0f, noBallValue);
        // A stop at 0.45 gives a ratio of 0.45 / 0.9 = 0.5. A no-ball counts as full speed. It is
        // set here because the automatic meter, unlike the manual one, doesn't call back when it
        // is full.
        SetSpeed(noBall ? 1 : stop / noBallValue);
        Meter.Show(true);
        Meter.SetAutoMeter(stop);
        After(Habits.WaitAtMark, () =>
        {
            RunIn(noBall);
            FollowRunUp();
        });
    }

    void StartManualBowling()
    {
        Meter.Show(false);
        Camera.FocusPitchTargetSelection();
    }

    void ManualBowlingPitchAndDirectionSelected(Vector3 pitch, PitchIndicator.Direction direction)
    {
        // The plan is settled once the pitch is chosen, so the attack button goes off before the
        // meter starts.
        Referee.EnableAttackBallButton(false);
        Referee.PlayerSelectedPitchAndDirection();
        Aim(pitch, direction);
        Meter.Show(true);
        Meter.StartManualMeter(BowlingSpeed);
    }

    void BowlingSpeed(float speedRatio, bool noBall)
    {
        // The meter has already scaled its value: a stop at 0.45 arrives as 0.5, and one above 0.9
        // arrives as 1 with noBall set.
        Referee.PlayerSelectedBowlingSpeed();
        SetSpeed(speedRatio);
        RunIn(noBall);
        After(0.5f, FollowRunUp);
    }

    void Aim(Vector3 pitch, PitchIndicator.Direction direction)
    {
        Pitch = pitch;
        (BallLength, Target, float timeShare) = Foresee(pitch, direction);
        // The share of time after the pitch depends on the length, so it can only be passed on
        // once Foresee has judged the pitch.
        LastBowling.SetPitchTargetSpeedRatio(timeShare);
    }

    void SetSpeed(float ratio)
    {
        // Kept here as well as in the bowling, because the speed label asks for it after the
        // release.
        SpeedRatio = ratio;
        LastBowling.SetSpeedRatio(ratio);
    }

    void RunIn(bool noBall)
    {
        Bowler.Bowl(Ball, Pitch, Target, noBall);
        Referee.BowlerStartedBowling();
    }

    void FollowRunUp() => Camera.PlayBowlingAnimation(LastBowling.GetBowlingType(), side, Bowler.Object.Require<Actor>());
}
