using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The bowler. He runs in with the ball and lets it go. Between deliveries he fields like everybody else.</summary>
sealed class Bowler : Component, IPlayer
{
    // The batsman learns where the ball will pitch when this part of the run-up is over, in percent.
    const float BOWLER_DECIDE_BALL_WAIT_TIME_PERCENTAGE = 10;

    // How much farther a no-ball's front foot lands.
    const float SpinOverstep = 10.5f;
    const float PaceOverstep = 5.75f;

    // These are the names for a right arm. A left arm has its own.
    const string ComesIn = "bowl_come_in";
    const string Idle = "bowl_wait";
    const string Celebration = "joy_bowled";

    static readonly Dictionary<BowlingType, string> actions = new()
    {
        [BowlingType.RightArmFast] = "g_bwl_right_arm_fast",
        [BowlingType.RightArmMediumFast] = "g_bwl_right_arm_medium_fast",
        [BowlingType.LeftArmFast] = "g_bwl_left_arm_fast",
        [BowlingType.LeftArmMediumFast] = "g_bwl_left_arm_medium_fast",
        [BowlingType.RightArmOffSpin] = "g_bwl_right_arm_off_spin",
        [BowlingType.RightArmLegSpin] = "g_bwl_right_arm_leg_spin",
        [BowlingType.LeftArmOffSpin] = "g_bwl_left_arm_off_spin",
        [BowlingType.LeftArmLegSpin] = "g_bwl_left_arm_leg_spin",
    };

    readonly record struct Delivery(Vector3 Pitch, Vector3 Target, bool IsNoBall, Vector3 Start);

    BowlingController controller = null!;
    Actor actor = null!;
    Bowling bowling = null!;
    BowlingSideController side = null!;
    XMLGamePlayers.Player profile;
    Delivery? planned;
    Ball? ballInFlight;
    (string Motion, float Release)? runUpUnderWay;

    Ball? Held
    {
        get;
        set
        {
            if (field != value)
                actor.Motion.BallHand = value == null ? null : Hand;
            field = value;
        }
    }

    /// <summary>Where the last ball left his hand.</summary>
    public Vector3 BallReleasePoint { get; private set; }

    /// <summary>Seconds from the first step of the run-up until the ball leaves the hand.</summary>
    public float BallReleaseTime => RunUp.Event("release")!.Time;

    /// <summary>The seconds until the ball leaves his hand. Negative once it has.</summary>
    public float SecondsToRelease =>
        runUpUnderWay is var (motion, release) && actor.Motion.Current == motion ? release - actor.Motion.Time
        : Held != null ? float.PositiveInfinity
        : float.NegativeInfinity;

    /// <summary>On which side of the stumps he lets the ball go. His run-up may begin on the other side.</summary>
    public BowlingSide Side => side.Side;

    /// <summary>Where his run-up begins.</summary>
    public Vector3 Mark => side.RunUp(RunUp).Position;

    public bool IsLeftArm => Bowling.IsLeftArm(bowling.GetBowlingType());
    public bool IsSpinBowler => Bowling.IsSpin(bowling.GetBowlingType());
    public bool IsCaptain => profile.isCaptain;
    public bool IsAllRounder => profile is { battingSkill: > 70, bowlingSkill: > 70 };
    public bool IsPartTimeBowler => profile is { battingSkill: > 70, bowlingSkill: > 50 and < 60 };

    Clip RunUp => Motions.Of(Host)[RunUpName(bowling.GetBowlingType(), side.Side)];

    public Bowling GetBowling() => bowling;

    public XMLGamePlayers.Player GetProfile() => profile;

    public void SetProfile(XMLGamePlayers.Player player) => profile = player;

    public void UpdateProfile(XMLGamePlayers.Player player)
    {
        profile = player;
        controller.UpdateBowlerProfile(player);
        foreach (var component in Object.Components)
            if (component != this && component is IPlayer fielder)
                fielder.UpdateProfile(player);
    }

    /// <summary>Makes him bowl this type, from its usual side.</summary>
    public void SetBowling(Bowling type)
    {
        bowling = type;
        controller.BowlingSideChanged(type.GetDefaultBowlingSide());
    }

    public void UpdatePosition(BowlingSideController newSide)
    {
        side = newSide;
        if (Held != null && planned == null)
            TakeMark();
    }

    /// <summary>Walks to the start of his run-up, so that his last stride leads into it.</summary>
    public void TakeMark()
    {
        var (mark, way) = (side.RunUp(RunUp), Motions.Of(Host)[ForHisArm(ComesIn)]);
        Object.Place = mark with { Position = mark.Carry(-way.BodyAt(way.Length).Point) };
        actor.Act(way.Name, 0);
    }

    public void Ready(Ball ball)
    {
        Reset();
        Take(ball);
        TakeMark();
        ball.Follow(actor.BallIn(Hand)); // at once: where the last ball lies, it might touch stumps or pads that are being readied
    }

    public void Bowl(Ball ball, Vector3 pitch, Vector3 target, bool noBall)
    {
        Take(ball);
        Object.Place = side.RunUp(RunUp); // in the nets he may not have reached his mark yet
        planned = new(pitch, target, noBall, Object.Position);
        Run(RunIn(ball, pitch, target));
    }

    public void Reset()
    {
        StopRoutines();
        planned = null;
        Held = null;
        Play(ForHisArm(Idle));
    }

    /// <summary>The bowler has hit the stumps, and celebrates.</summary>
    public void Bowled() => Play(Celebration);

    public static string RunUpName(BowlingType type, BowlingSide side) =>
        $"{actions[type]}_{(side == BowlingSide.Left ? "left" : "right")}{(Bowling.IsSpin(type) ? "" : "_v1")}";

    protected override void OnCreate()
    {
        controller = Require<BowlingController>();
        actor = Object.Require<Actor>();
        actor.Motion.Happened += MotionHappened;
    }

    protected override void OnPhysicsStep()
    {
        // A no-ball's longer stride is spread over the whole run-up, so that he doesn't jump.
        if (planned is not { IsNoBall: true } || actor.Motion.Current != RunUp.Name)
            return;
        Object.Position += Vector3.UnitZ * (Overstep * Time.Step / BallReleaseTime);
    }

    protected override void OnFrame()
    {
        Held?.Follow(actor.BallIn(Hand));
        ballInFlight?.BowlingHand = actor.BallIn(Hand);
    }

    IEnumerator<Wait> RunIn(Ball ball, Vector3 pitch, Vector3 target)
    {
        yield return Wait.EndOfFrame;
        Object.Place = side.RunUp(RunUp);
        runUpUnderWay = (RunUp.Name, BallReleaseTime);
        actor.Act(RunUp.Name, 0.2f);
        yield return Wait.Seconds(BallReleaseTime * BOWLER_DECIDE_BALL_WAIT_TIME_PERCENTAGE / 100);
        controller.BowlerDecidedBallPitchAndDirection(ball, pitch, target, bowling.GetBowlingType());
    }

    void MotionHappened(ClipEvent moment)
    {
        if (moment.Name != "release" || Held is not { } ball || planned is not { } delivery)
            return;
        BallReleasePoint = delivery.Start + moment.Place + Vector3.UnitZ * (delivery.IsNoBall ? Overstep : 0);
        Held = null;
        planned = null;
        ballInFlight = ball;
        ball.SetPosition(BallReleasePoint);
        ball.EnableTrail(true);
        ball.EnableBallIndicator(true);
        bowling.Bowl(ball, delivery.Pitch, delivery.Target);
        controller.BallDelivered(ball, delivery.IsNoBall);
    }

    void Play(string motion) => actor.Act(motion, 0.2f);

    void Take(Ball ball)
    {
        ball.Stop();
        ball.RemoveAllDestinations();
        ball.EnableTrail(false);
        ball.EnableBallIndicator(false);
        ballInFlight = null;
        Held = ball;
    }

    float Overstep => IsSpinBowler ? SpinOverstep : PaceOverstep;

    string ForHisArm(string motion) => IsLeftArm ? $"{motion}_left" : motion;

    Bone Hand => IsLeftArm ? Bone.LeftHand : Bone.RightHand;
}
