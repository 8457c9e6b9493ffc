using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>When a foot is in the air before the bat meets the ball, in seconds of the stroke's motion.</summary>
/// <param name="IsExtra">Whether the motion leaves the foot on the ground, so that it must be lifted for an extra step.</param>
readonly record struct FootSwing(float From, float To, bool IsExtra)
{
    // The motion is looked at in this many moments. A foot is in the air when its toes are this much higher than at rest.
    const int Moments = 32;
    const float LeastToesRise = 0.25f;

    const float LeastShareForExtra = 0.3f;

    /// <summary>The swings of both feet. An extra step never happens while the other foot is in the air.</summary>
    public static (FootSwing Front, FootSwing Back) Of(Clip stroke, float contact, Pose pose)
    {
        var front = SwingInMotion(stroke, Bone.LeftToes, contact, pose);
        var back = SwingInMotion(stroke, Bone.RightToes, contact, pose);
        return (front ?? ExtraStepBeside(back, contact), back ?? ExtraStepBeside(front, contact));
    }

    static FootSwing? SwingInMotion(Clip stroke, Bone toes, float contact, Pose pose)
    {
        float? to = null;
        for (int i = Moments; i >= 0; i--)
        {
            float time = contact * i / Moments;
            stroke.PoseAt(time, pose);
            bool isRaised = pose.Joint(toes).Place.Y > Skeleton.Joint(toes).Y + LeastToesRise;
            if (isRaised)
                to ??= time;
            else if (to is { } end)
                return new(time, end, IsExtra: false);
        }
        return to is { } until ? new(0, until, IsExtra: false) : null;
    }

    static FootSwing ExtraStepBeside(FootSwing? other, float contact) =>
        other is not { } busy ? new(0, contact / 2, IsExtra: true)
        : busy.From > LeastShareForExtra * contact ? new(0, busy.From, IsExtra: true)
        : new(MathF.Min(busy.To, (1 - LeastShareForExtra) * contact), contact, IsExtra: true);
}
