using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The bowler: runs in with the ball, and lets it go. Between deliveries he fields like everybody else.</summary>
sealed class Bowler : Component, IPlayer
{
    // This part of the run-up, in percent, is over when the batsman reads the ball.
    const float BOWLER_DECIDE_BALL_WAIT_TIME_PERCENTAGE = 10;

    // How much farther a no-ball's front foot lands.
    const float SpinOverstep = 10.5f;
    const float PaceOverstep = 5.75f;

    // For a right arm; left arms have them in mirror image.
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
    Delivery? coming;
    Ball? bowled;
    (string Motion, float Release)? runsIn;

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

    /// <summary>Seconds until the ball leaves his hand; below zero when it has.</summary>
    public float SecondsToRelease =>
        runsIn is var (motion, release) && actor.Motion.Current == motion ? release - actor.Motion.Time
        : Held != null ? float.PositiveInfinity
        : float.NegativeInfinity;

    /// <summary>The side of the stumps on which he comes past them. He may set off on the other one.</summary>
    public BowlingSide Side => side.Side;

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

    /// <summary>Takes the type of a new bowler, and its usual side.</summary>
    public void SetBowling(Bowling type)
    {
        bowling = type;
        controller.BowlingSideChanged(type.GetDefaultBowlingSide());
    }

    public void UpdatePosition(BowlingSideController newSide)
    {
        side = newSide;
        if (Held != null && coming == null)
            TakeMark();
    }

    /// <summary>Comes in to the top of his run-up with the stride that he begins it with.</summary>
    public void TakeMark()
    {
        var (mark, way) = (side.RunUp(RunUp), Motions.Of(Host)[ForHisArm(ComesIn)]);
        Object.Place = mark with { Position = mark.Carry(-way.BodyAt(way.Length).Point) };
        actor.Act(way.Name, 0);
    }

    /// <summary>Takes the ball for the next delivery.</summary>
    public void Ready(Ball ball)
    {
        Reset();
        Take(ball);
        TakeMark();
        ball.Follow(actor.BallIn(Hand)); // At once: where it lies, it may touch the stumps or the pads that are being readied.
    }

    /// <summary>Runs in and bowls.</summary>
    public void Bowl(Ball ball, Vector3 pitch, Vector3 target, bool noBall)
    {
        Take(ball);
        Object.Place = side.RunUp(RunUp); // In the nets he is sent off before he has come there.
        coming = new(pitch, target, noBall, Object.Position);
        Run(RunIn(ball, pitch, target));
    }

    /// <summary>The ball is over: whatever he was about to do, he doesn't.</summary>
    public void Reset()
    {
        StopRoutines();
        coming = null;
        Held = null;
        Play(ForHisArm(Idle));
    }

    /// <summary>He has hit the stumps.</summary>
    public void Bowled() => Play(Celebration);

    /// <summary>The run-up of a type from a side. Pace bowlers have theirs in variants.</summary>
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
        // A no-ball's longer stride is spread over the run-up, so that nothing jumps.
        if (coming is not { IsNoBall: true } || actor.Motion.Current != RunUp.Name)
            return;
        Object.Position += Vector3.UnitZ * (Overstep * Time.Step / BallReleaseTime);
    }

    protected override void OnFrame()
    {
        Held?.Follow(actor.BallIn(Hand));
        bowled?.BowlingHand = actor.BallIn(Hand);
    }

    IEnumerator<Wait> RunIn(Ball ball, Vector3 pitch, Vector3 target)
    {
        yield return Wait.EndOfFrame;
        Object.Place = side.RunUp(RunUp);
        runsIn = (RunUp.Name, BallReleaseTime);
        actor.Act(RunUp.Name, 0.2f);
        yield return Wait.Seconds(BallReleaseTime * BOWLER_DECIDE_BALL_WAIT_TIME_PERCENTAGE / 100);
        controller.BowlerDecidedBallPitchAndDirection(ball, pitch, target, bowling.GetBowlingType());
    }

    void MotionHappened(ClipEvent moment)
    {
        if (moment.Name != "release" || Held is not { } ball || coming is not { } delivery)
            return;
        BallReleasePoint = delivery.Start + moment.Place + Vector3.UnitZ * (delivery.IsNoBall ? Overstep : 0);
        Held = null;
        coming = null;
        bowled = ball;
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
        bowled = null;
        Held = ball;
    }

    float Overstep => IsSpinBowler ? SpinOverstep : PaceOverstep;

    string ForHisArm(string motion) => IsLeftArm ? $"{motion}_left" : motion;

    Bone Hand => IsLeftArm ? Bone.LeftHand : Bone.RightHand;
}
