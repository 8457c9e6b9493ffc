using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Where the eyes look: at what the head follows, even before the head gets there. With nothing to follow, they wander a little.
/// </summary>
sealed class Gaze
{
    const float TurnsASecond = 22;

    // Eyes that turned farther would show little but white from the side. The head does the rest.
    const float MostAsideDegrees = 13;

    // An iris that leaves the lower lid looks rolled up, so the head does the rest here, too.
    const float MostUpDegrees = 6;

    const float MostDownDegrees = 20;
    const float WanderAsideDegrees = 9;
    const float WanderUpDegrees = 3;
    const float LidShare = 0.34f;

    // The lower lids make way for eyes that look down; otherwise they would hide the pupils.
    const float LowerLidShare = 0.35f;

    // Eyes that smile or look down seem to be shut under lids that hang lower than this.
    const float LowestLidDegrees = 8.5f;

    readonly Chance chance = new();

    Vector2 wander;
    Vector2 shown;
    float untilNextLook;

    /// <param name="direction">The direction of what the eyes look at, as the head sees it.</param>
    /// <param name="lids">How the motion itself holds the lids: it may shut them.</param>
    public void Apply(Pose pose, Vector3? direction, float seconds, Quaternion lids)
    {
        untilNextLook -= seconds;
        if (untilNextLook < 0)
        {
            var (side, height) = (chance.Next(), chance.Next());
            wander = new Vector2((2 * side - 1) * WanderAsideDegrees, (2 * height - 1) * WanderUpDegrees);
            untilNextLook = float.Lerp(0.5f, 2.4f, height);
        }
        var wanted = direction is { Z: > 0 } ahead ? Aimed(ahead) : wander;
        shown = Vector2.Lerp(shown, wanted, 1 - MathF.Exp(-TurnsASecond * seconds));
        pose[Bone.LeftEye] = direction is null ? pose[Bone.LeftEye] * Turned(shown) : Turned(shown);
        pose[Bone.RightEye] = pose[Bone.LeftEye];
        pose[Bone.LowerLids] *= Angles.Pitch(MathF.Max(0, shown.Y) * LowerLidShare);
        var (lowered, lowest) = (pose[Bone.Eyelids] * Angles.Pitch(shown.Y * LidShare), Angles.Pitch(LowestLidDegrees));
        if (lids.X > lowest.X)
            lowest = lids;
        pose[Bone.Eyelids] = lowered.X > lowest.X ? lowest : lowered;
    }

    public static Quaternion Towards(Vector3 ahead) => Turned(Aimed(ahead));

    static Vector2 Aimed(Vector3 ahead) =>
        new(
            Math.Clamp(MathF.Atan2(ahead.X, ahead.Z) / Angles.RadiansPerDegree, -MostAsideDegrees, MostAsideDegrees),
            Math.Clamp(MathF.Atan2(-ahead.Y, ahead.Z) / Angles.RadiansPerDegree, -MostUpDegrees, MostDownDegrees)
        );

    static Quaternion Turned(Vector2 direction) => Angles.Yaw(direction.X) * Angles.Pitch(direction.Y);
}
