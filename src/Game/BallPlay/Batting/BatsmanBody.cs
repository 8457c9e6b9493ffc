using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>A batsman's motions, and where his limbs and his bat really are while a shot is fitted to the ball.</summary>
public sealed class BatsmanBody
{
    // How far above the middle of the blade a hit is still as good.
    const float SweetSpot = 2;

    // From the jaw's joint down to the collar, and a good glove's breadth more.
    const float Chin = 3.75f;

    // The toes of a foot that doesn't stand are higher than this.
    const float Raised = 0.8f;

    // How high the joint of a knee that rests on the ground is.
    const float KneelingKnee = 1;

    // Seconds after the hit in which a stroke comes to its finish, and those in which the bat then comes down as he sets off.
    const float FollowThrough = 0.36f;
    const float BatDown = 0.12f;

    // The ball passes the striker within a blink, and a replay shows every part of it.
    const float StrikersHaste = 3;

    // If the eye that sees him moves so far from frame to frame, the picture has cut: his head is there at once, and nobody sees it turn.
    const float Cut = 20;

    // From the head's joint up to the eyes, and how far down his face goes at most for every unit before him: at the ball that he hits,
    // and later, when it has gone from the first distance to the second.
    const float Eyes = 1.2f;
    const float Bowed = 1.2f;
    const float HeadUp = 0.16f;
    const float OffTheBat = 16;
    const float Gone = 60;

    // He looks no farther than this at a ball that comes from the camera.
    const float BeforeHim = 24;

    /// <summary>On the resting bat, as its model has it.</summary>
    public static readonly Vector3 BatToe = new(0, -8.5f, 0);

    /// <summary>The middle of the blade, on the same.</summary>
    public static readonly Vector3 BatMiddle = new(0, -6.9f, 0.45f);

    readonly Batsman batsman;
    readonly Actor actor;
    readonly BodyHitDetector[] bodyHitDetectors;
    readonly ShotFit fit = new();
    readonly Pose contactPose = new();
    readonly Pose firm = new();

    float eyeHeight = 14;
    Vector3 seenFrom;
    DelayedCall? swing;
    string? shotMotion;
    (string Motion, float Time) fitted;

    public BatsmanBody(Batsman batsman)
    {
        this.batsman = batsman;
        actor = batsman.Object.Require<Actor>();
        actor.Motion.TurnsNeck = false; // the ball may strike his head, and mustn't miss it because somebody looks on
        bodyHitDetectors = [.. batsman.Object.Components.OfType<BodyHitDetector>()];
        Library = Motions.Of(batsman.Host);
        Manners = new BatsmanMovement(batsman.Host);
    }

    /// <summary>The middle of the blade.</summary>
    public Vector3 BatHitPoint => OnBat(BatMiddle, Seen);

    /// <summary>The end of the bat that is slid over the crease.</summary>
    public Vector3 BatTip => OnBat(BatToe, Pose);

    /// <summary>He moves as a left-hander.</summary>
    public bool IsMirrored
    {
        get => actor.IsLeftHanded;
        set => actor.IsLeftHanded = value;
    }

    /// <summary>What his face tells, whatever he does. A calm one goes with his motions.</summary>
    internal Mood Mood
    {
        get => actor.Mood;
        set => actor.Mood = value;
    }

    /// <summary>Seconds in which his stroke still needs his feet on the ground.</summary>
    internal float UntilFinish =>
        shotMotion == Motion.Current ? Math.Clamp(ContactOf(shotMotion).Time + FollowThrough - Motion.Time, 0, FollowThrough) : 0;

    /// <summary>He has begun a stroke that goes to where the ball comes.</summary>
    internal bool IsSwinging => fit.IsOn && shotMotion == Motion.Current;

    internal MotionPlayer Motion => actor.Motion;
    internal MotionLibrary Library { get; }
    internal BatsmanMovement Manners { get; }

    /// <summary>How he stands now, with the shot fitted to the ball.</summary>
    Pose Pose
    {
        get
        {
            // The motion works a pose out only once for every moment, and so it is fitted only once.
            var pose = Motion.Pose;
            var moment = (Motion.Current, Motion.Time);
            if (fitted != moment)
                fit.Apply(pose, moment.Time, leftFirst: !batsman.IsLeftHand);
            fitted = moment;
            return pose;
        }
    }

    // The same as it is drawn: with both hands on the handle, wherever play needs the bat.
    Pose Seen
    {
        get
        {
            if (actor.Body == null || !IsSwinging)
                return Pose;
            firm.CopyFrom(Pose);
            FirmGrip.Apply(firm);
            return firm;
        }
    }

    public Vector3 Joint(Bone bone) => InWorld(Pose.Joint(bone).Place);

    /// <summary>Whether the ball can strike him.</summary>
    public void EnableHitDetectors(bool enable)
    {
        foreach (var detector in bodyHitDetectors)
            detector.Enable(enable);
    }

    /// <summary>Starts one of the motions that the batsmen's page lists under this word.</summary>
    public void Play(string what, float fade = 0) => PlayMotion(Manners.Motion(what), fade);

    /// <param name="leansIn">After a shot that he has just played, chest and bat are in the new motion before his feet are.</param>
    /// <param name="start">The second of the motion to begin with.</param>
    internal void PlayMotion(string motion, float fade, bool leansIn = false, float start = 0)
    {
        // The changes that the shot has made to his pose fade with its motion.
        _ = Pose;
        EndShot();
        Motion.Play(motion, fade, start, leansIn && Motion.Current == shotMotion ? BatDown : null);
    }

    /// <summary>Begins a swing later, unless he does something else before.</summary>
    internal void SwingAfter(float seconds, Action begin) => swing = batsman.Host.Calls.After(batsman, seconds, begin);

    /// <summary>Plays a shot so that the bat meets the ball this far from where the motion has it.</summary>
    /// <param name="connects">It will meet the ball, which then can't strike his arms.</param>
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

    /// <summary>His eyes follow something, as far as his neck turns.</summary>
    /// <param name="openly">He no longer has to hit it: whatever it does, he keeps his head up and his face in the picture.</param>
    internal void Watch(Vector3? point, bool openly)
    {
        if (actor.Body == null)
            return;
        var eye = batsman.Host.View.Camera.Position;
        bool isCut = Vector3.Distance(eye, seenFrom) > Cut;
        seenFrom = eye;
        actor.ShowFaceTo(openly ? eye : null);
        actor.LookAt(
            point is { } seen ? OverGround(openly ? seen : InPicture(seen), openly) : null,
            isCut ? Actor.SpeedOfOneFrame
                : batsman.IsStriker ? StrikersHaste
                : 1
        );
    }

    internal void EndShot()
    {
        swing?.Cancel();
        fit.End();
        Motion.Speed = 1;
    }

    /// <summary>When and where a shot's motion meets the ball.</summary>
    internal ClipEvent ContactOf(string motion) => Library[motion].Event("contact")!;

    /// <summary>Carries him one step of physics towards the line of the ball that he swings at.</summary>
    internal void StepToBall()
    {
        if (!fit.IsOn)
            return;
        if (shotMotion != Motion.Current)
            fit.End();
        else
            batsman.Object.Position += Vector3.Transform(fit.Walk(Motion.Time), batsman.Object.Rotation);
    }

    /// <summary>The body is drawn at the end of the frame, and has to be fitted to the ball before.</summary>
    internal void FitForDrawing()
    {
        if (actor.Body == null)
            return;
        eyeHeight = Pose.Joint(Bone.Head).Place.Y + Eyes;
        actor.Shown = IsSwinging ? Seen : null;
    }

    /// <summary>How far the hands can still go up until they are before the chin.</summary>
    static float FaceRoom(Pose pose) =>
        pose.Joint(Bone.Jaw).Place.Y - Chin - MathF.Max(pose.Joint(Bone.LeftHand).Place.Y, pose.Joint(Bone.RightHand).Place.Y);

    static float KneeRoom(Pose pose, Bone shin) => MathF.Max(0, pose.Joint(shin).Place.Y - KneelingKnee);

    // A raised foot goes up with the body.
    static float ToeRoom(Pose pose, Bone foot) => pose.Joint(foot + 1).Place.Y > Raised ? float.MaxValue : LimbShift.RoomOnToes(pose, foot);

    /// <summary>A ball above the motion's middle of the bat may take it higher on the blade: the hands needn't rise so far.</summary>
    float HigherOnBlade(Vector3 shift) =>
        Math.Clamp(Vector3.Dot(shift, Vector3.Transform(Vector3.UnitY, contactPose[Bone.Prop])), 0, SweetSpot);

    /// <summary>A point above what is low before him, so that the peak of his cap doesn't hide his eyes.</summary>
    Vector3 OverGround(Vector3 point, bool openly)
    {
        var eyes = batsman.Object.Position + eyeHeight * Vector3.UnitY;
        float away = Vector3.Distance(point with { Y = eyes.Y }, eyes);
        float lowest =
            eyes.Y - away * (openly ? float.Lerp(Bowed, HeadUp, Math.Clamp((away - OffTheBat) / (Gone - OffTheBat), 0, 1)) : Bowed);
        return point with { Y = MathF.Max(point.Y, lowest) };
    }

    /// <summary>A ball that flies at him from the camera is seen beside him: he looks there, or he would seem to look at who watches.</summary>
    Vector3 InPicture(Vector3 ball)
    {
        var camera = batsman.Host.View.Camera.Position;
        var eyes = batsman.Object.Position + eyeHeight * Vector3.UnitY;
        float nearest = Vector3.Distance(camera, eyes) - BeforeHim;
        float away = Vector3.Distance(camera, ball);
        bool isBetween = Vector3.Dot(ball - camera, eyes - camera) > 0;
        return isBetween && away < nearest ? Vector3.Lerp(camera, ball, nearest / away) : ball;
    }

    Vector3 OnBat(Vector3 rest, Pose pose) => InWorld(Vector3.Transform(rest, pose.Carry(Bone.Prop)));

    Vector3 InWorld(Vector3 place) => batsman.Object.Position + Vector3.Transform(place, batsman.Object.Rotation);
}
