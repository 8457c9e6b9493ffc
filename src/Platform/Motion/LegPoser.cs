using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Stands one leg on its foot. The ball of the foot is pinned, and the heel rises when the leg is too short. When a man dives, the feet
/// trail in line with the shins.
/// </summary>
sealed class LegPoser(int side)
{
    const float MostStretch = 0.995f;
    const float MostHeelDegrees = 62;

    // The same for a foot in front of the hips. A higher heel would look like a dancer's.
    const float MostHeelDegreesInFront = 22;

    const float MostToeBendDegrees = 36;

    // How far a leg leans before its raised foot turns with it, and how far the foot then turns for each degree.
    const float FreeLeanDegrees = 8;
    const float TurnPerLeanDegree = 1.6f;

    // How far a shin leans aside before the foot tips onto its edge, and how far it tips at most.
    const float FreeSideLeanDegrees = 16;
    const float MostEdgeDegrees = 26;

    // How far the toes of a trailing foot point away, and between which heights it begins to trail.
    const float PointedToesDegrees = 58;
    const float TrailingStartHeight = 0.8f;
    const float TrailingFullHeight = 2;

    const float HalfSoleWidth = 0.4f;

    readonly Bone thigh = side > 0 ? Bone.RightThigh : Bone.LeftThigh;
    readonly Limb limb = side > 0 ? Limb.RightLeg : Limb.LeftLeg;
    readonly Channel foot = side > 0 ? Channel.RightFoot : Channel.LeftFoot;
    readonly Channel knee = side > 0 ? Channel.RightKnee : Channel.LeftKnee;

    Vector3 Ankle => Skeleton.Joint(thigh + 2);

    public void Pose(Rig rig, PoseGoals goals)
    {
        var (ball, goalYaw, tilt) = goals.Foot(foot);
        var lift = ball.Y;
        rig.Hang(thigh, rig.Turn(Bone.Pelvis));
        var yaw = Angles.Yaw(goalYaw + TurnOnBall(rig.Place(thigh) - ball, Angles.Yaw(goalYaw), tilt));

        if (tilt >= 0 && TooFar(rig, AnkleOver(ball, yaw, tilt, 0)))
        {
            var inFront = InFront(rig.Place(thigh) - ball, yaw) * SoftStep.Between(0.5f, 0.1f, lift);
            var (low, high) = (tilt, MathF.Max(tilt, float.Lerp(MostHeelDegrees, MostHeelDegreesInFront, inFront)));
            for (var halving = 0; halving < 10; halving++)
            {
                var middle = (low + high) / 2;
                if (TooFar(rig, AnkleOver(ball, yaw, middle, 0)))
                    low = middle;
                else
                    high = middle;
            }
            tilt = high;
            ball -= Missing(rig, AnkleOver(ball, yaw, tilt, 0)) * inFront;
        }

        // When the toes can't bend any farther, the shoe stands on its tip.
        var flat = float.Lerp(0.9f, 0.25f, SoftStep.Between(0.15f, 0.45f, lift));
        var bent = MathF.Min(flat, MostToeBendDegrees / MathF.Max(tilt, 1));
        if (tilt > 0)
            ball.Y = MathF.Max(ball.Y, Soles.TipBelowBall(tilt * (1 - bent)));

        var forward = Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(rig.Turn(Bone.Pelvis), yaw, 0.55f));
        var towards = Vector3.Transform(forward, Angles.Yaw(goals.Number(knee) * side));
        limb.Reach(rig, AnkleOver(ball, yaw, tilt, 0), towards);
        var edge = OnEdge(rig, yaw * Angles.Pitch(tilt)) * Upright(rig.Place(thigh).Y - ball.Y);
        limb.Reach(rig, AnkleOver(ball, yaw, tilt, edge), towards);
        var turn = yaw * Angles.Pitch(tilt) * Angles.Lean(edge);
        var toes = tilt > 0 ? Quaternion.Slerp(turn, yaw, bent) : turn;
        var hanging = rig.Turn(thigh + 1) * Angles.Pitch(PointedToesDegrees);
        var hangs = Lying(rig.Turn(Bone.Pelvis)) * SoftStep.Between(TrailingStartHeight, TrailingFullHeight, ball.Y);
        rig.Turn(thigh + 2) = Quaternion.Slerp(turn, hanging, hangs);
        rig.Hang(thigh + 3, Quaternion.Slerp(toes, hanging, hangs));
    }

    // A foot with its heel up turns towards where its leg leans.
    static float TurnOnBall(Vector3 hip, Quaternion yaw, float tilt)
    {
        hip = Vector3.Transform(hip, Quaternion.Inverse(yaw));
        var lean = MathF.Atan2(MathF.Abs(hip.X), hip.Y) / Angles.RadiansPerDegree;
        var ahead = SoftStep.Between(-0.9f, 0.2f, hip.Z / MathF.Max(1, MathF.Abs(hip.X)));
        return MathF.CopySign(MathF.Max(0, lean - FreeLeanDegrees) * TurnPerLeanDegree, hip.X)
            * ahead
            * SoftStep.Between(0, 40, tilt)
            * Upright(hip.Y);
    }

    static float Upright(float hips) => SoftStep.Between(1.5f, 4.5f, hips);

    static float Lying(Quaternion pelvis) => SoftStep.Between(0.7f, 0.35f, Vector3.Transform(Vector3.UnitY, pelvis).Y);

    static float InFront(Vector3 hip, Quaternion yaw) =>
        SoftStep.Between(0.1f, -0.3f, Vector3.Dot(hip, Vector3.Transform(Vector3.UnitZ, yaw)) / hip.Length());

    Vector3 Missing(Rig rig, Vector3 ankle)
    {
        var leg = ankle - rig.Place(thigh);
        var longest = limb.Length * MostStretch;
        var across = MathF.Sqrt(leg.X * leg.X + leg.Z * leg.Z);
        var reach = MathF.Sqrt(MathF.Max(0, longest * longest - leg.Y * leg.Y));
        return across <= reach ? default : leg with { Y = 0 } * (1 - reach / across);
    }

    float OnEdge(Rig rig, Quaternion turn)
    {
        var shin = Vector3.Transform(rig.Place(thigh + 1) - rig.Place(thigh + 2), Quaternion.Inverse(turn));
        var lean = MathF.Asin(Math.Clamp(shin.X / shin.Length(), -1, 1)) / Angles.RadiansPerDegree;
        return MathF.CopySign(Math.Clamp(MathF.Abs(lean) - FreeSideLeanDegrees, 0, MostEdgeDegrees), lean);
    }

    // A foot tips over its ball, its heel or its edge.
    Vector3 AnkleOver(Vector3 ball, Quaternion yaw, float tilt, float edge)
    {
        var restBall = Skeleton.Joint(thigh + 3) with { Y = 0 };
        var turn = yaw * Angles.Pitch(tilt) * Angles.Lean(edge);
        ball.Y += HalfSoleWidth * MathF.Sin(MathF.Abs(edge) * Angles.RadiansPerDegree);
        if (tilt >= 0)
            return ball + Vector3.Transform(Ankle - restBall, turn);
        var restHeel = new Vector3(Ankle.X, 0, Ankle.Z - 0.5f);
        return ball + Vector3.Transform(restHeel - restBall, yaw) + Vector3.Transform(Ankle - restHeel, turn);
    }

    bool TooFar(Rig rig, Vector3 ankle) => Vector3.Distance(ankle, rig.Place(thigh)) > limb.Length * MostStretch;
}
