namespace Zorvanta.Platform.Motion;

/// <summary>Closes the eyes for a moment every few seconds, each body in its own time.</summary>
sealed class Blink
{
    // How far the upper lid has to go, and how much less for each degree by which the lower one has risen: farther, and one would cover
    // the lashes of the other.
    const float Shut = 36;
    const float Risen = 0.8f;

    // Two pictures: in a longer one somebody would stand there with his eyes half shut.
    const float Duration = 1 / 30f;
    const float Shortest = 8;
    const float Longest = 20;

    readonly Chance chance = new();

    float wait;

    public Blink() => wait = chance.Next() * Longest;

    public void Apply(Pose pose, float seconds)
    {
        wait -= seconds;
        if (wait < -Duration)
            wait = float.Lerp(Shortest, Longest, chance.Next());
        else if (wait < 0)
        {
            var risen = -2 * MathF.Asin(Math.Clamp(pose[Bone.LowerLids].X, -1, 0)) / Angles.Degree;
            var shut = Angles.Pitch(Shut - Risen * risen);
            pose[Bone.Eyelids] = shut;
        }
    }
}
