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
        var first = left.Stepping || (!right.Stepping && left.Distance > right.Distance) ? left : right;
        var second = first == left ? right : left;
        first.Apply(rig, goal, shown, clip, time, seconds, mayStep: !second.Stepping);
        second.Apply(rig, goal, shown, clip, time, seconds, mayStep: first.HasLanded);
    }

    sealed class Foot(Bone bone, Limb leg, int side)
    {
        // The toes of a foot that doesn't stand are higher than this.
        const float Raised = 0.6f;
        const float Near = 0.4f;
        const float ShortestStep = 0.22f;
        const float LongestStep = 0.36f;

        // Who breaks off a stride for something sudden steps as fast as this, and puts a raised foot straight down: nobody hangs in the air
        // above the ball, or topples over it before his feet are there.
        const float Sudden = 0.12f;
        const float HighestHeel = 50;

        // Who only shifts his feet hardly lifts them: a higher one would seem to hover.
        const float Highest = 0.8f;
        const float Steepest = 0.2f;

        readonly Vector3 toes = Skeleton.Joint(bone + 1) - Skeleton.Joint(bone);

        Vector3 place;
        Quaternion turn;
        float start;
        float waited;
        float step;
        float fade;
        bool isSudden;
        bool isLanding;

        public bool Kept { get; set; }
        public bool Stepping => Kept && step is > 0 and < 1;
        public bool HasLanded => !Kept || step >= 1;
        public float Distance { get; private set; }

        public void Hold(Pose now, Clip next, float time, Pose nextPose, float seconds)
        {
            (turn, place) = now.Joint(bone);
            Distance = Vector3.Distance(place, nextPose.Joint(bone).Place);
            Kept = Distance > Near && next.Stands(side, time) && (next.Pace == 0 || next.MovesBody);
            start = time;
            fade = seconds;
            waited = 0;

            // One that is in the air already comes down first.
            bool isRaised = now.Joint(bone + 1).Place.Y > Raised;
            step = isRaised ? float.Epsilon : 0;
            isSudden = seconds <= Sudden;
            isLanding = isRaised && isSudden;
        }

        public void Apply(Rig rig, Pose goal, Pose shown, Clip clip, float time, float seconds, bool mayStep)
        {
            if (!Kept)
                return;
            waited += seconds;

            // The hips set off first and the feet go after them.
            if (Stepping || (mayStep && waited > fade * 0.15f) || !clip.Stands(side, time))
                step = MathF.Min(1, step + seconds / (isSudden ? Sudden : Math.Clamp(fade * 0.42f, ShortestStep, LongestStep)));
            if (step >= 1 && waited >= fade)
            {
                Kept = false;
                return;
            }

            var back = clip.BodyAt(time).Seen(clip.BodyAt(start));
            var (goalTurn, goalPlace) = goal.Joint(bone);
            var over = Angles.Smooth(0.1f, 0.9f, step);
            var ankle = Vector3.Lerp(back.Carry(place), goalPlace, over);
            if (!isLanding)
                ankle.Y += MathF.Sin(step * MathF.PI) * MathF.Min(Highest, Distance * Steepest);
            var sole = Quaternion.Slerp(back.Turn * turn, goalTurn, over);

            var thigh = bone - 2;
            var heel = Heel(rig.Place(thigh), ankle, sole);
            var raised = sole * Angles.Pitch(heel);
            leg.Reach(rig, ankle + Vector3.Transform(toes, sole) - Vector3.Transform(toes, raised), leg.HingeWay(rig));
            rig.Turn(bone) = raised;
            rig.Write(shown, thigh, bone);
            shown[bone + 1] *= Angles.Pitch(-heel);
        }

        /// <summary>How far the heel has to rise so that the leg is long enough for a foot whose toes stay.</summary>
        float Heel(Vector3 hip, Vector3 ankle, Quaternion sole)
        {
            var ball = ankle + Vector3.Transform(toes, sole);
            var (low, high) = (0f, HighestHeel);
            if (!IsTooFar(low))
                return low;
            for (var halving = 0; halving < 8; halving++)
            {
                var middle = (low + high) / 2;
                if (IsTooFar(middle))
                    low = middle;
                else
                    high = middle;
            }
            return high;

            bool IsTooFar(float heel) => Vector3.Distance(hip, ball - Vector3.Transform(toes, sole * Angles.Pitch(heel))) > leg.Length;
        }
    }
}
