using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Where the eyes look: at what the head follows, before the head has got there. With nothing to follow they go with the motion, and wander
/// a little.
/// </summary>
sealed class Gaze
{
    const float Quickness = 22;

    // Eyes that turn farther show little but white to who stands beside them: the head does the rest.
    const float Widest = 13;

    // An iris that leaves the lower lid looks rolled up: for what is higher, the head does the rest as well.
    const float Steepest = 6;

    const float Lowest = 20;
    const float WanderWidest = 9;
    const float WanderSteepest = 3;
    const float LidsFollow = 0.34f;

    // The lower lids give way to eyes that look down, or they would hide the pupils.
    const float LowerLidsFollow = 0.35f;

    // Under lids that hang lower, eyes that smile or look down seem to be shut.
    const float LowestLids = 8.5f;

    readonly Chance chance = new();

    Vector2 wander;
    Vector2 shown;
    float wait;

    /// <param name="pose">The body whose eyes turn.</param>
    /// <param name="way">The direction of what they look at, as the head sees it.</param>
    /// <param name="seconds">The time since the last pose.</param>
    /// <param name="lids">How the motion itself holds them: it may shut them.</param>
    public void Apply(Pose pose, Vector3? way, float seconds, Quaternion lids)
    {
        wait -= seconds;
        if (wait < 0)
        {
            var (side, height) = (chance.Next(), chance.Next());
            wander = new Vector2((2 * side - 1) * WanderWidest, (2 * height - 1) * WanderSteepest);
            wait = float.Lerp(0.5f, 2.4f, height);
        }
        var wanted = way is { Z: > 0 } ahead ? Aimed(ahead) : wander;
        shown = Vector2.Lerp(shown, wanted, 1 - MathF.Exp(-Quickness * seconds));
        pose[Bone.LeftEye] = way is null ? pose[Bone.LeftEye] * Turned(shown) : Turned(shown);
        pose[Bone.RightEye] = pose[Bone.LeftEye];
        pose[Bone.LowerLids] *= Angles.Pitch(MathF.Max(0, shown.Y) * LowerLidsFollow);
        var (lowered, lowest) = (pose[Bone.Eyelids] * Angles.Pitch(shown.Y * LidsFollow), Angles.Pitch(LowestLids));
        if (lids.X > lowest.X)
            lowest = lids;
        pose[Bone.Eyelids] = lowered.X > lowest.X ? lowest : lowered;
    }

    /// <summary>How eyes turn to look along a way before them.</summary>
    public static Quaternion At(Vector3 ahead) => Turned(Aimed(ahead));

    static Vector2 Aimed(Vector3 ahead) =>
        new(
            Math.Clamp(MathF.Atan2(ahead.X, ahead.Z) / Angles.Degree, -Widest, Widest),
            Math.Clamp(MathF.Atan2(-ahead.Y, ahead.Z) / Angles.Degree, -Steepest, Lowest)
        );

    static Quaternion Turned(Vector2 way) => Angles.Yaw(way.X) * Angles.Pitch(way.Y);
}
