namespace Zorvanta.Platform.Motion;

/// <summary>Closes the eyes for a moment every few seconds, each body in its own time.</summary>
sealed class Blink
{
    // A risen lower lid meets the upper one earlier. If both went the whole way, their lashes would cover each other.
    const float ShutLidDegrees = 36;
    const float LessPerRisenDegree = 0.8f;

    // Two frames at 60 a second. In a longer blink, somebody could stand there with his eyes half shut.
    const float BlinkSeconds = 1 / 30f;

    const float LeastPauseSeconds = 8;
    const float MostPauseSeconds = 20;

    readonly Chance chance = new();

    float untilNextBlink;

    public Blink() => untilNextBlink = chance.Next() * MostPauseSeconds;

    public void Apply(Pose pose, float seconds)
    {
        untilNextBlink -= seconds;
        if (untilNextBlink < -BlinkSeconds)
            untilNextBlink = float.Lerp(LeastPauseSeconds, MostPauseSeconds, chance.Next());
        else if (untilNextBlink < 0)
        {
            var risen = -2 * MathF.Asin(Math.Clamp(pose[Bone.LowerLids].X, -1, 0)) / Angles.RadiansPerDegree;
            var shut = Angles.Pitch(ShutLidDegrees - LessPerRisenDegree * risen);
            pose[Bone.Eyelids] = shut;
        }
    }
}
