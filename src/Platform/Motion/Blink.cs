using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Closes the eyes for a moment every few seconds, each body in its own time.</summary>
sealed class Blink
{
    const float Shut = 35;
    const float Duration = 0.1f;
    const float Shortest = 8;
    const float Longest = 20;

    // Whoever watches something closely forgets to blink: it comes so many times as late.
    const float Spellbound = 5;

    readonly Chance chance = new();

    float wait;

    public Blink() => wait = chance.Next() * Longest;

    public void Apply(Pose pose, float seconds, bool isWatching)
    {
        wait -= isWatching && wait > 0 ? seconds / Spellbound : seconds;
        if (wait < -Duration)
            wait = float.Lerp(Shortest, Longest, chance.Next());
        else if (wait < 0)
            pose[Bone.Eyelids] = Quaternion.Slerp(pose[Bone.Eyelids], Angles.Pitch(Shut), MathF.Sin(-wait / Duration * MathF.PI));
    }
}
