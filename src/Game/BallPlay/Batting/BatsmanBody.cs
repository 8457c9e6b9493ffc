using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>A batsman's motions, and where his limbs and his bat are while a stroke is fitted to the ball.</summary>
public sealed class BatsmanBody
{
    const float SweetSpotAboveMiddle = 2;

    // From the joint of the jaw down to the collar, and the width of a glove more.
    const float CollarBelowJaw = 3.75f;

    const float RaisedToesHeight = 0.8f;

    const float KneelingKneeHeight = 1;

    // The time that the follow-through needs after the hit, and in which the bat comes down if he sets off then.
    const float FollowThroughSeconds = 0.36f;
    const float BatDownSeconds = 0.12f;

    // The ball passes the striker in a blink, and slow motion shows how his head follows it.
    const float StrikerHeadSpeed = 3;

    // A camera that moves this far in one frame has cut. His head is then turned at once.
    const float DistanceOfCut = 20;

    const float EyesAboveHeadJoint = 1.2f;

    // For each unit of distance, he looks down no farther than this: at a near ball, and at a far one.
    const float MostDownAtBall = 1.2f;
    const float MostDownAfterBall = 0.16f;
    const float NearBall = 16;
    const float FarBall = 60;

    // When a ball comes from the camera, he looks at a point at least this far before the camera.
    const float LeastBeforeCamera = 24;

    /// <summary>In the space of the bat's model.</summary>
    public static readonly Vector3 BatToe = new(0, -8.5f, 0);

    public static readonly Vector3 BatMiddle = new(0, -6.9f, 0.45f);

    readonly Batsman batsman;
    readonly Actor actor;
    readonly BodyHitDetector[] bodyHitDetectors;
    readonly ShotFit fit = new();
    readonly Pose contactPose = new();
    readonly Pose firmPose = new();

    float eyeHeight = 14;
    Vector3 seenFrom;
    DelayedCall? swing;
    string? shotMotion;
    (string Motion, float Time) fitted;

    public BatsmanBody(Batsman batsman)
    {
        this.batsman = batsman;
        actor = batsman.Object.Require<Actor>();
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
        float legRoom = MathF.Min(LimbShift.RoomToRise(contactPose, Bone.LeftThigh), LimbShift.RoomToRise(contactPose, Bone.RightThigh));
        float toeRoom = MathF.Min(ToeRoom(contactPose, Bone.LeftFoot), ToeRoom(contactPose, Bone.RightFoot));
        float kneeRoom = MathF.Min(KneeRoom(contactPose, Bone.LeftShin), KneeRoom(contactPose, Bone.RightShin));
        var higher = new Vector3(0, HigherOnBlade(ownShift), 0);
        var rest = ownShift - Vector3.Transform(higher, contactPose[Bone.Prop]);
        var lift = connects ? BladeLift.To(contactPose, BatMiddle + higher, rest.Y) : default;
        fit.Begin(rest - lift.Raised, lift, contactTime, swings, legRoom, toeRoom, kneeRoom, FaceRoom(contactPose));
    }

    /// <param name="openly">Whether the stroke is over, so that he can keep his head up and his face in the picture.</param>
    internal void Watch(Vector3? point, bool openly)
    {
        if (actor.Body == null)
            return;
        var eye = batsman.Host.View.Camera.Position;
        bool isCut = Vector3.Distance(eye, seenFrom) > DistanceOfCut;
        seenFrom = eye;
        actor.ShowFaceTo(openly ? eye : null);
        actor.LookAt(
            point is { } seen ? OverGround(openly ? seen : InPicture(seen), openly) : null,
            isCut ? Actor.SpeedOfOneFrame
                : batsman.IsStriker ? StrikerHeadSpeed
                : 1
        );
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
        eyeHeight = Pose.Joint(Bone.Head).Place.Y + EyesAboveHeadJoint;
        actor.PoseInstead = IsSwinging ? DrawnPose : null;
    }

    /// <summary>How far the hands can rise before they hide the chin.</summary>
    static float FaceRoom(Pose pose) =>
        pose.Joint(Bone.Jaw).Place.Y - CollarBelowJaw - MathF.Max(pose.Joint(Bone.LeftHand).Place.Y, pose.Joint(Bone.RightHand).Place.Y);

    static float KneeRoom(Pose pose, Bone shin) => MathF.Max(0, pose.Joint(shin).Place.Y - KneelingKneeHeight);

    // A foot that is in the air anyway rises with the body.
    static float ToeRoom(Pose pose, Bone foot) =>
        pose.Joint(foot + 1).Place.Y > RaisedToesHeight ? float.MaxValue : LimbShift.RoomOnToes(pose, foot);

    /// <summary>How much higher on the blade a high ball may be hit. The hands needn't rise that far.</summary>
    float HigherOnBlade(Vector3 shift) =>
        Math.Clamp(Vector3.Dot(shift, Vector3.Transform(Vector3.UnitY, contactPose[Bone.Prop])), 0, SweetSpotAboveMiddle);

    /// <summary>Raises a low point in front of him, so that he doesn't bow his head until the peak of his cap hides his eyes.</summary>
    Vector3 OverGround(Vector3 point, bool openly)
    {
        var eyes = batsman.Object.Position + eyeHeight * Vector3.UnitY;
        float away = Vector3.Distance(point with { Y = eyes.Y }, eyes);
        float lowest =
            eyes.Y
            - away
                * (
                    openly
                        ? float.Lerp(MostDownAtBall, MostDownAfterBall, Math.Clamp((away - NearBall) / (FarBall - NearBall), 0, 1))
                        : MostDownAtBall
                );
        return point with { Y = MathF.Max(point.Y, lowest) };
    }

    /// <summary>A ball that comes from the camera lies before him in the picture, and he would seem to look at the viewer.</summary>
    Vector3 InPicture(Vector3 ball)
    {
        var camera = batsman.Host.View.Camera.Position;
        var eyes = batsman.Object.Position + eyeHeight * Vector3.UnitY;
        float nearest = Vector3.Distance(camera, eyes) - LeastBeforeCamera;
        float away = Vector3.Distance(camera, ball);
        bool isBetween = Vector3.Dot(ball - camera, eyes - camera) > 0;
        return isBetween && away < nearest ? Vector3.Lerp(camera, ball, nearest / away) : ball;
    }

    Vector3 OnBat(Vector3 rest, Pose pose) => InWorld(Vector3.Transform(rest, pose.Carry(Bone.Prop)));

    Vector3 InWorld(Vector3 place) => batsman.Object.Position + Vector3.Transform(place, batsman.Object.Rotation);
}
