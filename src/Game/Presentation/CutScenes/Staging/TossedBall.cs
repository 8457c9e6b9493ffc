using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>A ball that somebody tosses up: his motion tells when it leaves the hand that bowls, and when it comes back.</summary>
static class TossedBall
{
    const string Toss = "toss";
    const string Catch = "catch";
    const float Gravity = 98;

    /// <summary>The hand that has the ball or threw it, and where the ball is while it is in the air.</summary>
    public static (Bone Hand, Vector3? InAir) Of(Actor man, Clip motion)
    {
        var hand = man.IsLeftHanded ? Bone.LeftHand : Bone.RightHand;
        float now = man.Motion.Time;
        float? tossed = null;
        foreach (var moment in motion.Events)
            if (moment.Name == Toss && moment.Time <= now)
                tossed = moment.Time;
            else if (moment.Name == Catch && tossed is { } since)
            {
                if (moment.Time > now)
                    return (hand, man.BallIn(hand) + Vector3.UnitY * (Gravity / 2 * (now - since) * (moment.Time - now)));
                tossed = null;
            }
        return (hand, null);
    }
}
