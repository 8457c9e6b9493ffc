using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Stands one leg on its foot: the ball of the foot is pinned, and the heel rises when the leg is too short.</summary>
sealed class LegPoser(int side)
{
    const float Longest = 0.995f;
    const float HighestHeel = 62;

    readonly Bone thigh = side > 0 ? Bone.RightThigh : Bone.LeftThigh;
    readonly Limb limb = side > 0 ? Limb.RightLeg : Limb.LeftLeg;
    readonly Channel foot = side > 0 ? Channel.RightFoot : Channel.LeftFoot;
    readonly Channel knee = side > 0 ? Channel.RightKnee : Channel.LeftKnee;

    Vector3 Ankle => Skeleton.Joint(thigh + 2);

    public void Pose(Rig rig, PoseGoals goals)
    {
        var goal = goals[foot];
        var (ball, yaw, lift, tilt) = (new Vector3(goal[0], goal[3], goal[1]), Angles.Yaw(goal[2]), goal[3], goal[4]);
        rig.Hang(thigh, rig.Turn(Bone.Pelvis));

        if (tilt >= 0 && TooFar(rig, AnkleOver(ball, yaw, tilt)))
        {
            var (low, high) = (tilt, MathF.Max(tilt, HighestHeel));
            for (var halving = 0; halving < 10; halving++)
            {
                var middle = (low + high) / 2;
                if (TooFar(rig, AnkleOver(ball, yaw, middle)))
                    low = middle;
                else
                    high = middle;
            }
            tilt = high;
        }

        var forward = Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(rig.Turn(Bone.Pelvis), yaw, 0.55f));
        limb.Reach(rig, AnkleOver(ball, yaw, tilt), Vector3.Transform(forward, Angles.Yaw(goals.Number(knee) * side)));
        var turn = yaw * Angles.Pitch(tilt);
        rig.Turn(thigh + 2) = turn;
        rig.Hang(thigh + 3, tilt > 0 ? Quaternion.Slerp(turn, yaw, float.Lerp(0.9f, 0.25f, Angles.Smooth(0.15f, 0.45f, lift))) : turn);
    }

    // A foot tips over its ball when the heel rises, and over its heel when the toes rise.
    Vector3 AnkleOver(Vector3 ball, Quaternion yaw, float tilt)
    {
        var restBall = Skeleton.Joint(thigh + 3) with { Y = 0 };
        var turn = yaw * Angles.Pitch(tilt);
        if (tilt >= 0)
            return ball + Vector3.Transform(Ankle - restBall, turn);
        var restHeel = new Vector3(Ankle.X, 0, Ankle.Z - 0.5f);
        return ball + Vector3.Transform(restHeel - restBall, yaw) + Vector3.Transform(Ankle - restHeel, turn);
    }

    bool TooFar(Rig rig, Vector3 ankle) => Vector3.Distance(ankle, rig.Place(thigh)) > limb.Length * Longest;
}
