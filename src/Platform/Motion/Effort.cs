/*
 * Finds the strenuous moments of a clip once, when it is made, and then answers how much effort
 * shows at a given time. Contacts count by the speed of the blade, throws, leaps and catches by
 * fixed strengths, and other events not at all. At lets each moment grow, last and fade, and takes
 * the strongest.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>How much strength a clip costs at each moment, which the face shows.</summary>
sealed class Effort
{
    const float GrowingSeconds = 0.4f;
    const float LastingSeconds = 0.35f;
    const float FadingSeconds = 0.3f;

    // A bat that is no faster than this, in units a second, only blocks the ball. From the second speed on it hits with full strength.
    const float BlockSpeed = 30;
    const float FullBlowSpeed = 50;

    const float ThrowEffort = 0.9f;
    const float CatchEffort = 0.5f;

    static readonly Vector3 blade = new(0, -7, 0);

    readonly (float Time, float Strength)[] moments = [];

    public Effort(Clip clip)
    {
        // The moments stay empty, so At gives 0 throughout.
        if (clip.Mood is Mood.Glad or Mood.Alert or Mood.Downcast)
            return;
        var found = clip.Events.Select(moment => (moment.Time, Strength: StrengthOf(clip, moment)));
        moments = [.. found.Where(static moment => moment.Strength > 0)];
    }

    public float At(float time)
    {
        var most = 0f;
        foreach (var (moment, strength) in moments)
        {
            var since = time - moment;
            // Effort starts 0.4 s before the moment, is full from 0.2 s before to 0.35 s after it,
            // and is gone at 0.65 s.
            var part =
                since < 0
                    ? SoftStep.Between(-GrowingSeconds, -GrowingSeconds / 2, since)
                    : 1 - SoftStep.Between(LastingSeconds, LastingSeconds + FadingSeconds, since);
            // Overlapping moments don't add up: 0.9 and 0.5 give 0.9.
            most = MathF.Max(most, part * strength);
        }
        return most;
    }

    static float StrengthOf(Clip clip, ClipEvent moment) =>
        moment.Name switch
        {
            "contact" => SoftStep.Between(BlockSpeed, FullBlowSpeed, BladeSpeed(clip, moment.Time)),
            "leap" or "release" => ThrowEffort,
            "catch" => CatchEffort,
            _ => 0,
        };

    static float BladeSpeed(Clip clip, float time)
    {
        const float step = 0.02f;
        var pose = new Pose();
        // The average speed over 0.04 s around the moment. Both calls refill the same pose, which
        // works because the first has returned its point by then.
        return Vector3.Distance(BladeAt(time - step), BladeAt(time + step)) / (2 * step);

        Vector3 BladeAt(float when)
        {
            clip.PoseAt(when, pose);
            return Vector3.Transform(blade, pose.Carry(Bone.Prop));
        }
    }
}
