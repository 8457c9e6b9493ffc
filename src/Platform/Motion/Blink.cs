using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Closes the eyes for a moment every few seconds, each body in its own time.</summary>
sealed class Blink
{
    const float Shut = 33;
    const float Duration = 0.16f;
    const float Shortest = 1.6f;
    const float Longest = 5;

    // Steps of this part of 1 never fall into a rhythm.
    const float GoldenPart = 0.618034f;

    static int bodies;

    float chance;
    float wait;

    public Blink()
    {
        chance = Interlocked.Increment(ref bodies) * GoldenPart % 1;
        wait = chance * Longest;
    }

    public void Apply(Pose pose, float seconds)
    {
        wait -= seconds;
        if (wait < -Duration)
        {
            chance = (chance + GoldenPart) % 1;
            wait = float.Lerp(Shortest, Longest, chance);
        }
        else if (wait < 0)
            pose[Bone.Eyelids] = Quaternion.Slerp(pose[Bone.Eyelids], Angles.Pitch(Shut), MathF.Sin(-wait / Duration * MathF.PI));
    }
}
