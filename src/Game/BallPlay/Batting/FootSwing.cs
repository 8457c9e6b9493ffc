using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// When a foot is in the air on its way to where it stands as the bat meets the ball, in seconds of the stroke's motion. A longer step
/// belongs into the same moment.
/// </summary>
/// <param name="IsExtra">The motion leaves the foot on the ground: a step of its own has to lift it.</param>
readonly record struct FootSwing(float From, float To, bool IsExtra)
{
    const int Moments = 32;
    const float Raised = 0.25f;

    // The part of the stroke that a step needs which the motion doesn't have.
    const float ShortestExtra = 0.3f;

    /// <summary>Both feet's. The two are never in the air together, unless the motion has them there.</summary>
    public static (FootSwing Front, FootSwing Back) Of(Clip stroke, float contact, Pose pose)
    {
        var front = Seen(stroke, Bone.LeftToes, contact, pose);
        var back = Seen(stroke, Bone.RightToes, contact, pose);
        return (front ?? Beside(back, contact), back ?? Beside(front, contact));
    }

    static FootSwing? Seen(Clip stroke, Bone toes, float contact, Pose pose)
    {
        float? to = null;
        for (int i = Moments; i >= 0; i--)
        {
            float time = contact * i / Moments;
            stroke.PoseAt(time, pose);
            bool isRaised = pose.Joint(toes).Place.Y > Skeleton.Joint(toes).Y + Raised;
            if (isRaised)
                to ??= time;
            else if (to is { } end)
                return new(time, end, IsExtra: false);
        }
        return to is { } until ? new(0, until, IsExtra: false) : null;
    }

    static FootSwing Beside(FootSwing? other, float contact) =>
        other is not { } busy ? new(0, contact / 2, IsExtra: true)
        : busy.From > ShortestExtra * contact ? new(0, busy.From, IsExtra: true)
        : new(MathF.Min(busy.To, (1 - ShortestExtra) * contact), contact, IsExtra: true);
}
