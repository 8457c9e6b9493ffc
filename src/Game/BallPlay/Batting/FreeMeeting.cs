using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Play lets a ball go off as soon as the bat is beside it, which often is beside his pad. Somebody who sees the stroke slowly sees them meet a
/// little later, where arms and blade have gone out to the ball.
/// </summary>
static class FreeMeeting
{
    /// <summary>Seconds until then at the most.</summary>
    public const float Latest = 0.06f;

    const float Step = 0.01f;

    // So far should the ball be from his legs. Then every unit from his hips counts, so much.
    const float FromLegs = 5;
    const float FarthestOut = 9;
    const float Outwards = 0.4f;

    static readonly Bone[] bones =
    [
        Bone.LeftThigh,
        Bone.LeftShin,
        Bone.LeftFoot,
        Bone.RightThigh,
        Bone.RightShin,
        Bone.RightFoot,
        Bone.Pelvis,
        Bone.Prop,
    ];

    public static float Of(BatsmanBody body)
    {
        var (best, latest) = (float.MinValue, 0f);
        for (float after = 0; after <= Latest; after += Step)
            if (FreedomAt(body.JointsOfStroke(after, bones)) - after is var free && free > best)
                (best, latest) = (free, after);
        return latest;
    }

    static float FreedomAt(Place[] joints)
    {
        var ball = joints[^1].Carry(BatsmanBody.BatMiddle);
        float free = FromLegs;
        foreach (int leg in (ReadOnlySpan<int>)[0, 1, 3, 4])
            free = MathF.Min(free, Segment.Distance(ball, joints[leg].Position, joints[leg + 1].Position));
        return free + Outwards * MathF.Min(((ball - joints[^2].Position) with { Y = 0 }).Length(), FarthestOut);
    }
}
