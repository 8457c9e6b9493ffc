using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Keeps standing feet where they are when a new clip wants them elsewhere, and then steps them over one after the other:
/// without it, feet would slide over the ground during a fade.
/// </summary>
sealed class FootKeeper
{
    readonly Foot left = new(Bone.LeftFoot, Limb.LeftLeg, -1);
    readonly Foot right = new(Bone.RightFoot, Limb.RightLeg, 1);

    public bool Busy => left.Kept || right.Kept;

    public void Free() => left.Kept = right.Kept = false;

    /// <summary>Takes hold of the feet that stand now and also stand in the new clip, but in another place.</summary>
    public void Hold(Pose now, Clip next, float start, Pose nextPose, float fade)
    {
        left.Hold(now, next, start, nextPose, fade);
        right.Hold(now, next, start, nextPose, fade);
    }

    /// <param name="goal">The new clip's pose, without any fade.</param>
    public void Apply(Rig rig, Pose goal, Pose shown, Clip clip, float time, float seconds)
    {
        var first = left.Distance > right.Distance ? left : right;
        var second = first == left ? right : left;
        first.Apply(rig, goal, shown, clip, time, seconds, mayStep: !second.Stepping);
        second.Apply(rig, goal, shown, clip, time, seconds, mayStep: !first.Kept);
    }

    sealed class Foot(Bone bone, Limb leg, int side)
    {
        const float StandingHeight = 1.5f;
        const float Near = 0.4f;
        const float ShortestStep = 0.22f;
        const float LongestStep = 0.36f;

        Vector3 place;
        Quaternion turn;
        float start;
        float waited;
        float step;
        float patience;
        float stepSeconds;

        public bool Kept { get; set; }
        public bool Stepping => Kept && step > 0;
        public float Distance { get; private set; }

        public void Hold(Pose now, Clip next, float time, Pose nextPose, float fade)
        {
            (turn, place) = now.Joint(bone);
            Distance = Vector3.Distance(place, nextPose.Joint(bone).Place);
            Kept = place.Y < StandingHeight && Distance > Near && next.Stands(side, time) && (next.Pace == 0 || next.MovesBody);
            start = time;
            waited = 0;
            step = 0;

            // The hips set off first and the feet go after them.
            patience = fade * 0.3f;
            stepSeconds = Math.Clamp(fade / 2, ShortestStep, LongestStep);
        }

        public void Apply(Rig rig, Pose goal, Pose shown, Clip clip, float time, float seconds, bool mayStep)
        {
            if (!Kept)
                return;
            waited += seconds;
            if (Stepping || (mayStep && waited > patience) || !clip.Stands(side, time))
                step += seconds / stepSeconds;
            if (step >= 1)
            {
                Kept = false;
                return;
            }

            var back = clip.BodyAt(time).Seen(clip.BodyAt(start));
            var (goalTurn, goalPlace) = goal.Joint(bone);
            var over = Angles.Smooth(0.1f, 0.9f, step);
            var ankle = Vector3.Lerp(back.Carry(place), goalPlace, over);
            ankle.Y += MathF.Sin(step * MathF.PI) * MathF.Min(1.2f, Distance * 0.3f);

            var thigh = bone - 2;
            leg.Reach(rig, ankle, leg.HingeWay(rig));
            rig.Turn(bone) = Quaternion.Slerp(back.Turn * turn, goalTurn, over);
            rig.Write(shown, thigh, bone);
        }
    }
}
