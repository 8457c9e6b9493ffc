using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>A batsman's motions, and where his limbs and his bat are while a stroke is fitted to the ball.</summary>
public sealed class BatsmanBody
{
    const float SweetSpotAboveMiddle = 2;

    // The time that the follow-through needs after the hit, and in which the bat comes down if he sets off then.
    const float FollowThroughSeconds = 0.36f;
    const float BatDownSeconds = 0.12f;

    const float EyesAboveHeadJoint = 1.2f;

    /// <summary>In the space of the bat's model.</summary>
    public static readonly Vector3 BatToe = new(0, -8.5f, 0);

    public static readonly Vector3 BatMiddle = new(0, -6.9f, 0.45f);

    readonly Batsman batsman;
    readonly Actor actor;
    readonly BodyHitDetector[] bodyHitDetectors;
    readonly BatsmanGaze gaze;
    readonly ShotFit fit = new();
    readonly Pose contactPose = new();
    readonly Pose firmPose = new();

    DelayedCall? swing;
    string? shotMotion;
    (string Motion, float Time) fitted;

    public BatsmanBody(Batsman batsman)
    {
        this.batsman = batsman;
        actor = batsman.Object.Require<Actor>();
        gaze = new BatsmanGaze(batsman, actor);
        actor.Motion.TurnsNeck = false; // he looks about only where there is a window, and that mustn't change where the ball strikes him
        bodyHitDetectors = [.. batsman.Object.Components.OfType<BodyHitDetector>()];
        Library = Motions.Of(batsman.Host);
        Manners = new BatsmanMovement(batsman.Host);
    }

    public Vector3 BatHitPoint => OnBat(BatMiddle, DrawnPose);

    public Vector3 BatTip => OnBat(BatToe, Pose);

    public bool IsMirrored
    {
        get => actor.IsLeftHanded;
        set => actor.IsLeftHanded = value;
    }

    /// <summary>The mood that his face shows in every motion. A calm face follows the motion instead.</summary>
    internal Mood Mood
    {
        get => actor.Mood;
        set => actor.Mood = value;
    }

    internal float UntilFinish =>
        shotMotion == Motion.Current
            ? Math.Clamp(ContactOf(shotMotion).Time + FollowThroughSeconds - Motion.Time, 0, FollowThroughSeconds)
            : 0;

    internal bool IsSwinging => fit.IsOn && shotMotion == Motion.Current;

    internal MotionPlayer Motion => actor.Motion;
    internal MotionLibrary Library { get; }
    internal BatsmanMovement Manners { get; }

    Pose Pose
    {
        get
        {
            // the motion keeps one pose for each moment, and it must not be fitted twice
            var pose = Motion.Pose;
            var moment = (Motion.Current, Motion.Time);
            if (fitted != moment)
                fit.Apply(pose, moment.Time, leftFirst: !batsman.IsLeftHand);
            fitted = moment;
            return pose;
        }
    }

    // The same pose as it is drawn, with both hands on the handle.
    Pose DrawnPose
    {
        get
        {
            if (actor.Body == null || !IsSwinging)
                return Pose;
            firmPose.CopyFrom(Pose);
            FirmGrip.Apply(firmPose);
            return firmPose;
        }
    }

    public Vector3 Joint(Bone bone) => InWorld(Pose.Joint(bone).Place);

    public void EnableHitDetectors(bool enable)
    {
        foreach (var detector in bodyHitDetectors)
            detector.Enable(enable);
    }

    /// <summary>Plays a motion that the batsmen's page in the assets lists under this word.</summary>
    public void Play(string what, float fade = 0) => PlayMotion(Manners.Motion(what), fade);

    /// <param name="leansIn">After a stroke, chest and bat change to the new motion before the feet do.</param>
    internal void PlayMotion(string motion, float fade, bool leansIn = false, float start = 0)
    {
        // what the fitting changed in his pose fades away with the stroke's motion
        _ = Pose;
        EndShot();
        Motion.Play(motion, fade, start, leansIn && Motion.Current == shotMotion ? BatDownSeconds : null);
    }

    internal void SwingAfter(float seconds, Action begin) => swing = batsman.Host.Calls.After(batsman, seconds, begin);

    /// <summary>Plays a stroke whose bat meets the ball this far from where the motion has it.</summary>
    /// <param name="connects">Whether it will hit the ball, which then can't strike his arms.</param>
    internal void Swing(string motion, float speed, Vector3 shift, bool connects)
    {
        const float fade = 0.08f;
        PlayMotion(motion, fade / speed);
        Motion.Speed = speed;
        shotMotion = motion;
        var ownShift = Vector3.Transform(shift, Quaternion.Inverse(batsman.Object.Rotation));
        float contactTime = ContactOf(motion).Time;
        var swings = FootSwing.Of(Library[motion], contactTime, contactPose);
        Library[motion].PoseAt(contactTime, contactPose);
        if (batsman.IsLeftHand)
            contactPose.Mirror();
        var higher = new Vector3(0, HigherOnBlade(ownShift), 0);
        var rest = ownShift - Vector3.Transform(higher, contactPose[Bone.Prop]);
        var lift = connects ? BladeLift.To(contactPose, BatMiddle + higher, rest.Y) : default;
        fit.Begin(rest - lift.Raised, lift, contactTime, swings, BodyRoom.Of(contactPose));
    }

    /// <inheritdoc cref="BatsmanGaze.Follow"/>
    internal void Watch(Vector3? ball, bool openly)
    {
        if (actor.Body != null)
            gaze.Follow(ball, openly);
    }

    internal void EndShot()
    {
        swing?.Cancel();
        fit.End();
        Motion.Speed = 1;
    }

    internal ClipEvent ContactOf(string motion) => Library[motion].Event("contact")!;

    internal void StepToBall()
    {
        if (!fit.IsOn)
            return;
        if (shotMotion != Motion.Current)
            fit.End();
        else
            batsman.Object.Position += Vector3.Transform(fit.Walk(Motion.Time), batsman.Object.Rotation);
    }

    internal void FitForDrawing()
    {
        if (actor.Body == null)
            return;
        gaze.EyeHeight = Pose.Joint(Bone.Head).Place.Y + EyesAboveHeadJoint;
        actor.PoseInstead = IsSwinging ? DrawnPose : null;
    }

    /// <summary>How much higher on the blade a high ball may be hit. The hands needn't rise that far.</summary>
    float HigherOnBlade(Vector3 shift) =>
        Math.Clamp(Vector3.Dot(shift, Vector3.Transform(Vector3.UnitY, contactPose[Bone.Prop])), 0, SweetSpotAboveMiddle);

    Vector3 OnBat(Vector3 rest, Pose pose) => InWorld(Vector3.Transform(rest, pose.Carry(Bone.Prop)));

    Vector3 InWorld(Vector3 place) => batsman.Object.Position + Vector3.Transform(place, batsman.Object.Rotation);
}
