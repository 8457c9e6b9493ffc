using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

// Where his body and his bat really are.
public sealed partial class Batsman
{
    // On the resting bat, as its maker has it.
    static readonly Vector3 batMiddle = new(0, -6.9f, 0.45f),
        batToe = new(0, -8.5f, 0);

    // So far above the middle the blade is still as good.
    const float SweetSpot = 1.8f;

    readonly ShotFit fit = new();
    readonly Pose contactPose = new();
    (string Motion, float Time) fitted;

    /// <summary>The middle of the blade.</summary>
    public Vector3 BatHitPoint => OnBat(batMiddle);

    /// <summary>The end of the bat that is slid over the crease.</summary>
    public Vector3 BatTip => OnBat(batToe);

    /// <summary>How he stands now, with the shot fitted to the ball.</summary>
    Pose Pose
    {
        get
        {
            var pose = actor.Motion.Pose;
            // The motion works a pose out only once for every moment, and so it is fitted only once.
            var moment = (actor.Motion.Current, actor.Motion.Time);
            if (fitted != moment)
                fit.Apply(pose, moment.Time, leftFirst: !IsLeftHand);
            fitted = moment;
            return pose;
        }
    }

    /// <summary>Where one of his joints is: a foot, a knee.</summary>
    public Vector3 Joint(Bone bone) => InWorld(Pose.Joint(bone).Place);

    /// <summary>A ball that comes higher than the motion's middle of the bat may take it higher on the blade: the hands needn't rise so far.</summary>
    Vector3 OntoBlade(Vector3 shift, string motion)
    {
        motions[motion].PoseAt(ContactOf(motion).Time, contactPose);
        if (IsLeftHand)
            contactPose.Mirror();
        var handle = Vector3.Transform(Vector3.UnitY, contactPose[Bone.Prop]);
        return shift - handle * Math.Clamp(Vector3.Dot(shift, handle), 0, SweetSpot);
    }

    Vector3 OnBat(Vector3 rest) => InWorld(Vector3.Transform(rest, Pose.Carry(Bone.Prop)));

    Vector3 InWorld(Vector3 place) => Object.Position + Vector3.Transform(place, Object.Rotation);
}
