using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>A part of a batsman's body that the ball can strike. It moves with his limbs.</summary>
public sealed partial class BodyHitDetector : Component
{
    // What is left of the ball's speed, back the way it came.
    const float Rebound = -0.1f;

    static readonly (BodyPart Part, Bone From, Bone To, float Radius)[] parts =
    [
        (BodyPart.Head, Bone.Neck, Bone.Head, 1.3f),
        (BodyPart.Body, Bone.Pelvis, Bone.Chest, 1.9f),
        (BodyPart.Leg, Bone.LeftShin, Bone.LeftFoot, 1),
        (BodyPart.Leg, Bone.RightShin, Bone.RightFoot, 1),
    ];

    CapsuleVolume volume = null!;
    Actor actor = null!;
    Ball ball = null!;
    Bone from, to;
    float radius;
    BodyPart bodyPart;

    /// <summary>The ball has struck this part, at this point.</summary>
    public event Action<BodyPart, Vector3>? Hit;

    /// <summary>Gives a person all the parts that count.</summary>
    public static void AddTo(SceneObject person)
    {
        foreach (var part in parts)
            person.Add<BodyHitDetector>(detector => (detector.bodyPart, detector.from, detector.to, detector.radius) = part);
    }

    public void Enable(bool enable) => volume.IsOn = enable;

    protected override void OnCreate()
    {
        actor = Object.Get<Actor>()!;
        ball = Host.Scenes.Find<Ball>()!;
        volume = new CapsuleVolume(radius) { IsOn = false };
        volume.Entered += Touched;
        Host.Physics.Add(volume);
    }

    protected override void OnDestroy() => Host.Physics.Remove(volume);

    protected override void OnPhysicsStep()
    {
        if (volume.IsOn) (volume.Start, volume.End) = (actor.Joint(from), actor.Joint(to));
    }

    void Touched(Vector3 point)
    {
        ball.BallHitObstacle();
        ball.Damp(Rebound);
        Hit?.Invoke(bodyPart, point);
    }
}
