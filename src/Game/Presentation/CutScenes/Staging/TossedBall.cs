using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>A ball that somebody tosses up: his motion tells when it leaves a hand, and when it reaches the other, or comes back.</summary>
static class TossedBall
{
    const string Toss = "toss";
    const string Catch = "catch";
    const string CatchAgain = "catch_again";
    const float Gravity = 98;

    /// <summary>The hand that has the ball or threw it last, and where the ball is while neither has it.</summary>
    public static (Bone Hand, Vector3? InAir) Of(Actor man, Clip motion)
    {
        float now = man.Motion.Time;
        bool isLeft = man.IsLeftHanded;
        float? tossed = null;
        foreach (var moment in motion.Events)
            if (tossed is { } since && (moment.Name is Catch or CatchAgain) && moment.Time > now)
                return (
                    Hand(isLeft),
                    Between(man, Hand(isLeft), Hand(isLeft == (moment.Name == CatchAgain)), now - since, moment.Time - since)
                );
            else if (moment.Time > now)
                break;
            else if (moment.Name == Toss)
                tossed = moment.Time;
            else if (moment.Name == Catch)
                (isLeft, tossed) = (!isLeft, null);
            else if (moment.Name == CatchAgain)
                tossed = null;
        return (Hand(isLeft), null);
    }

    static Bone Hand(bool isLeft) => isLeft ? Bone.LeftHand : Bone.RightHand;

    static Vector3 Between(Actor man, Bone from, Bone to, float time, float flight) =>
        Vector3.Lerp(man.BallIn(from), man.BallIn(to), time / flight) + Vector3.UnitY * (Gravity / 2 * time * (flight - time));
}
