/*
 * Each detector owns one capsule between two joints of the batsman and lets the physics report
 * when something enters it. Enable states whether hits are wanted, and the physics step decides
 * from the ball's distance whether the capsule is really on. A touch goes first to the ball, which
 * sounds and rebounds, and then to the batsman with the part that was struck.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>A part of a batsman's body that the ball can strike. It moves with his limbs.</summary>
sealed class BodyHitDetector : Component
{
    // Only for a ball that is this near does the detector follow his limbs.
    const float FollowDistance = 60;

    // The ball bounces back off him with a tenth of its speed.
    const float ReboundFactor = -0.1f;

    /// <summary>
    /// Each row becomes one detector on each batsman. Arms and hands have no row, so a touch there
    /// isn't reported from here.
    /// </summary>
    static readonly (BodyPart Part, Bone From, Bone To, float Radius)[] parts =
    [
        (BodyPart.Head, Bone.Neck, Bone.Head, 1.3f),
        (BodyPart.Body, Bone.Pelvis, Bone.Chest, 1.9f),
        (BodyPart.Leg, Bone.LeftThigh, Bone.LeftShin, 1),
        (BodyPart.Leg, Bone.RightThigh, Bone.RightShin, 1),
        (BodyPart.Leg, Bone.LeftShin, Bone.LeftFoot, 1),
        (BodyPart.Leg, Bone.RightShin, Bone.RightFoot, 1),
    ];

    CapsuleVolume volume = null!;
    Batsman batsman = null!;
    Ball ball = null!;
    Bone from;
    Bone to;
    float radius;
    bool isOn;
    BodyPart bodyPart;

    /// <summary>
    /// The fields must be set before OnCreate, which builds the capsule from the radius.
    /// </summary>
    public static void AddTo(SceneObject batsman)
    {
        foreach (var part in parts)
            batsman.Add<BodyHitDetector>(detector => (detector.bodyPart, detector.from, detector.to, detector.radius) = part);
    }

    /// <summary>
    /// Switching off works at once. Switching on waits for the next physics step, which checks the
    /// distance and places the capsule on the limb.
    /// </summary>
    public void Enable(bool enable)
    {
        isOn = enable;
        if (!enable)
            volume.IsOn = false;
    }

    protected override void OnCreate()
    {
        batsman = Object.Require<Batsman>();
        ball = Require<Ball>();
        volume = new CapsuleVolume(radius) { IsOn = false };
        volume.Entered += Touched;
        Host.Physics.Add(volume);
    }

    protected override void OnDestroy() => Host.Physics.Remove(volume);

    protected override void OnPhysicsStep()
    {
        volume.IsOn = isOn && Vector3.DistanceSquared(ball.Position, Object.Position) < FollowDistance * FollowDistance;
        if (volume.IsOn)
            (volume.Start, volume.End) = (batsman.Body.Joint(from), batsman.Body.Joint(to));
    }

    void Touched(Vector3 point)
    {
        ball.Object.Require<BallSounds>().HitBatsman();
        ball.BallHitObstacle();
        ball.Damp(ReboundFactor);
        batsman.BodyHit(bodyPart, point);
    }
}
