using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Keeps standing feet where they are when a new clip wants them elsewhere, and then steps them over one after the other. Otherwise they
/// would slide.
/// </summary>
sealed class FootKeeper
{
    readonly Foot left = new(Bone.LeftFoot, Limb.LeftLeg, -1);
    readonly Foot right = new(Bone.RightFoot, Limb.RightLeg, 1);

    public bool IsBusy => left.IsKept || right.IsKept;

    public void Free() => left.IsKept = right.IsKept = false;

    /// <summary>Holds the feet that stand both now and in the new clip, but in another place.</summary>
    public void Hold(Pose now, Clip next, float start, Pose nextPose, float fade)
    {
        left.Hold(now, next, start, nextPose, fade);
        right.Hold(now, next, start, nextPose, fade);
    }

    /// <param name="goal">The new clip's pose, without any fade.</param>
    public void Apply(Rig rig, Pose goal, Pose shown, Clip clip, float time, float seconds)
    {
        var first = left.IsStepping || (!right.IsStepping && left.Distance > right.Distance) ? left : right;
        var second = first == left ? right : left;
        first.Apply(rig, goal, shown, clip, time, seconds, mayStep: !second.IsStepping);
        second.Apply(rig, goal, shown, clip, time, seconds, mayStep: first.HasLanded);
    }

    sealed class Foot(Bone bone, Limb leg, int side)
    {
        const float RaisedToesHeight = 0.6f;
        const float LeastStepDistance = 0.4f;
        const float LeastStepSeconds = 0.22f;
        const float MostStepSeconds = 0.36f;

        // In a change as quick as this, a raised foot is put straight down, so that nobody hangs in the air above the ball.
        const float SuddenSeconds = 0.12f;

        const float MostHeelDegrees = 50;

        // In a short step the foot is hardly lifted: a higher one would seem to hover.
        const float MostStepHeight = 0.8f;
        const float StepHeightPerDistance = 0.2f;

        readonly Vector3 toes = Skeleton.Joint(bone + 1) - Skeleton.Joint(bone);

        Vector3 place;
        Quaternion turn;
        float start;
        float waited;
        float step; // how much of the step is done, from 0 to 1
        float fade;
        bool isSudden;
        bool isLanding;

        public bool IsKept { get; set; }
        public bool IsStepping => IsKept && step is > 0 and < 1;
        public bool HasLanded => !IsKept || step >= 1;
        public float Distance { get; private set; }

        public void Hold(Pose now, Clip next, float time, Pose nextPose, float seconds)
        {
            (turn, place) = now.Joint(bone);
            Distance = Vector3.Distance(place, nextPose.Joint(bone).Place);
            IsKept = Distance > LeastStepDistance && next.Stands(side, time) && (next.Pace == 0 || next.MovesBody);
            start = time;
            fade = seconds;
            waited = 0;

            bool isRaised = now.Joint(bone + 1).Place.Y > RaisedToesHeight;
            step = isRaised ? float.Epsilon : 0; // a raised foot is on its way already
            isSudden = seconds <= SuddenSeconds;
            isLanding = isRaised && isSudden;
        }

        public void Apply(Rig rig, Pose goal, Pose shown, Clip clip, float time, float seconds, bool mayStep)
        {
            if (!IsKept)
                return;
            waited += seconds;

            // The hips set off first, and the feet follow.
            if (IsStepping || (mayStep && waited > fade * 0.15f) || !clip.Stands(side, time))
                step = MathF.Min(
                    1,
                    step + seconds / (isSudden ? SuddenSeconds : Math.Clamp(fade * 0.42f, LeastStepSeconds, MostStepSeconds))
                );
            if (step >= 1 && waited >= fade)
            {
                IsKept = false;
                return;
            }

            var back = clip.BodyAt(time).Seen(clip.BodyAt(start));
            var (goalTurn, goalPlace) = goal.Joint(bone);
            var over = SoftStep.Between(0.1f, 0.9f, step);
            var ankle = Vector3.Lerp(back.Carry(place), goalPlace, over);
            if (!isLanding)
                ankle.Y += MathF.Sin(step * MathF.PI) * MathF.Min(MostStepHeight, Distance * StepHeightPerDistance);
            var sole = Quaternion.Slerp(back.Turn * turn, goalTurn, over);

            var thigh = bone - 2;
            var heel = Heel(rig.Place(thigh), ankle, sole);
            var raised = sole * Angles.Pitch(heel);
            leg.Reach(rig, ankle + Vector3.Transform(toes, sole) - Vector3.Transform(toes, raised), leg.HingeDirection(rig));
            rig.Turn(bone) = raised;
            rig.Write(shown, thigh, bone);
            shown[bone + 1] *= Angles.Pitch(-heel);
        }

        float Heel(Vector3 hip, Vector3 ankle, Quaternion sole)
        {
            var ball = ankle + Vector3.Transform(toes, sole);
            var (low, high) = (0f, MostHeelDegrees);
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
