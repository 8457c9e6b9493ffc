/*
 * Takes a delivery from its plan to the run-up. StartBowling picks the path: AutoBowl chooses
 * pitch, line and speed at once, while manual bowling waits for the marker's callback and then the
 * meter's. Both paths go through Aim and SetSpeed, which store their results here and in
 * lastBowling, and end in RunIn. The ball leaves the hand later, during the bowler's motion, and
 * only then are the speed and its split read. Match and cameras may be absent.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.BallPlay.Deliveries;

// How a delivery is planned: by the computer, or with the player's marker and meter.
public sealed partial class BowlingController
{
    const int BouncersOf100 = 30,
        StumpAttacksOf100 = 30;

    Bowling lastBowling = null!;

    public void StartBowling()
    {
        cameras?.EnableBowlerCamera();
        // Has to come before either path starts, as Aim and SetSpeed write to this Bowling.
        lastBowling = bowler.GetBowling();
        Plan(BowlingDifficultyType.ToughBall);
        match?.EnableAttackBallButton(controlType == ControlType.Manual);
        if (controlType == ControlType.Manual)
            StartManualBowling();
        else
            AutoBowl();
        // Under manual control this is raised before the player has chosen a pitch or speed.
        DeliveryPlanned?.Invoke();
    }

    /// <summary>The player spends an attack ball on this delivery: it goes for the stumps, or for a catch where the field is strong.</summary>
    public void SetBowlingDiffType() =>
        Plan(
            Utility.ProbablityPercent(StumpAttacksOf100)
                ? BowlingDifficultyType.WicketBall_Bowled
                : (fielding?.FieldStrength ?? ProfileStrength.OF_Balanced) switch
                {
                    ProfileStrength.OF_OffSide or ProfileStrength.OF_Balanced => BowlingDifficultyType.WicketBall_OF_OffsideCatch,
                    ProfileStrength.OF_LegSide => BowlingDifficultyType.WicketBall_OF_LegsideCatch,
                    _ => BowlingDifficultyType.WicketBall_OF_StraightCatch,
                }
        );

    void Plan(BowlingDifficultyType plan)
    {
        bowlingDiffType = plan;
        marker.SetPitchIndicatorColor(plan);
    }

    void AutoBowl()
    {
        marker.Enable(true);
        marker.AutoSelectLocation(true);
        var aim = Utility.Random(0, 100) < BouncersOf100 ? lastBowling.GetBouncerPitchTarget() : lastBowling.GetRandomPitchTarget();
        // The points are mirrored across the middle of the pitch for a left-hander: X 3 becomes
        // -3.
        Aim(batting.GetStriker().IsLeftHand ? aim.Pitch with { X = -aim.Pitch.X } : aim.Pitch, aim.GetRandomDirection());
        marker.SetLocation(Pitch);

        // Types that bowl no no-balls have 0 as their odds, so NoBall is checked first.
        bool noBall = lastBowling.NoBall && Utility.Probablity(0, lastBowling.NoBallProbablity);
        // The meter's stop follows from the no-ball decision, not the other way round. Below
        // NoBallValue the stop is scaled to a full ratio: if that value were 0.8, a stop at 0.4
        // would give 0.5. A no-ball goes at full speed.
        float stop = noBall ? Utility.Random(meter.NoBallValue, 1f) : Utility.Random(0f, meter.NoBallValue);
        SetSpeed(noBall ? 1 : stop / meter.NoBallValue);
        meter.Show(true);
        meter.SetAutoMeter(stop);
        After(1, () =>
        {
            RunIn(noBall);
            FollowRunUp();
        });
    }

    void StartManualBowling()
    {
        meter.Show(false);
        cameras?.FocusPitchTargetSelection();
        marker.Enable(true);
        marker.SetPitchSelectedCallback(ManualBowlingPitchAndDirectionSelected);
        marker.AutoSelectLocation(false);
    }

    void ManualBowlingPitchAndDirectionSelected(Vector3 pitch, PitchIndicator.Direction direction)
    {
        // Once the pitch is chosen, an attack ball can no longer be spent through the button.
        match?.EnableAttackBallButton(false);
        match?.PlayerSelectedPitchAndDirection();
        Aim(pitch, direction);
        meter.Show(true);
        meter.StartManualMeter(SpeedSelected);
    }

    void SpeedSelected(float speedRatio, bool noBall)
    {
        match?.PlayerSelectedBowlingSpeed();
        SetSpeed(speedRatio);
        RunIn(noBall);
        After(0.5f, FollowRunUp);
    }

    /// <summary>How long a ball is that pitches here, where it passes the stumps, and which part of its time it takes from the pitch to there.</summary>
    public (BallLength Length, Vector3 Target, float SpeedRatio) Foresee(Vector3 pitch, PitchIndicator.Direction direction)
    {
        // The pointer is given pitch and length before it is asked for target and ratio. It keeps
        // them, so a mere look ahead changes its state too.
        var length = BallLengthIndicator.GetBallLength(pitch, bowler.IsSpinBowler);
        pointer.SetPitch(pitch);
        pointer.SetBallLength(length);
        return (length, pointer.GetTarget(direction), pointer.PitchTargetSpeedRatio);
    }

    void Aim(Vector3 pitch, PitchIndicator.Direction direction)
    {
        Pitch = pitch;
        (BallLength, Target, float speedRatio) = Foresee(pitch, direction);
        // This share of the flight time falls after the bounce: with a Speed of 1 second and a
        // ratio of 0.3, the ball takes 0.7 to the pitch and 0.3 to the stumps.
        lastBowling.SetPitchTargetSpeedRatio(speedRatio);
    }

    void SetSpeed(float ratio)
    {
        SpeedRatio = ratio;
        lastBowling.SetSpeedRatio(ratio);
    }

    void RunIn(bool noBall)
    {
        // Pitch and Target are handed over here, so Aim must have run before.
        bowler.Bowl(ball, Pitch, Target, noBall);
        match?.BowlerStartedBowling();
    }

    void FollowRunUp() => cameras?.PlayBowlingAnimation(GetBowlingType(), BowlingSide, bowler.Object.Get<Actor>()!);
}
