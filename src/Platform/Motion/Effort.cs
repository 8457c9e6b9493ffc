using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// When a clip costs strength: around a hit, a bowler's leap, a throw or a catch. The face shows it, unless it is all joy or grief, or all
/// eyes for the ball.
/// </summary>
sealed class Effort
{
    // Seconds in which it grows before the moment, lasts after it, and fades.
    const float Growing = 0.4f;
    const float Lasting = 0.35f;
    const float Fading = 0.3f;

    // A bat that goes no faster than this, in units a second, only blocks the ball; from the second speed on it hits with all might.
    const float Block = 30;
    const float Blow = 50;

    const float Throw = 0.9f;
    const float Catch = 0.5f;

    static readonly Vector3 blade = new(0, -7, 0);

    readonly (float Time, float Strength)[] moments = [];

    public Effort(Clip clip)
    {
        if (clip.Mood is Mood.Glad or Mood.Alert or Mood.Downcast)
            return;
        var found = clip.Events.Select(moment => (moment.Time, Strength: StrengthOf(clip, moment)));
        moments = [.. found.Where(static moment => moment.Strength > 0)];
    }

    /// <summary>Between 0 and 1.</summary>
    public float At(float time)
    {
        var most = 0f;
        foreach (var (moment, strength) in moments)
        {
            var since = time - moment;
            var part = since < 0 ? Angles.Smooth(-Growing, -Growing / 2, since) : 1 - Angles.Smooth(Lasting, Lasting + Fading, since);
            most = MathF.Max(most, part * strength);
        }
        return most;
    }

    static float StrengthOf(Clip clip, ClipEvent moment) =>
        moment.Name switch
        {
            "contact" => Angles.Smooth(Block, Blow, BladeSpeed(clip, moment.Time)),
            "leap" or "release" => Throw,
            "catch" => Catch,
            _ => 0,
        };

    static float BladeSpeed(Clip clip, float time)
    {
        const float step = 0.02f;
        var pose = new Pose();
        return Vector3.Distance(BladeAt(time - step), BladeAt(time + step)) / (2 * step);

        Vector3 BladeAt(float when)
        {
            clip.PoseAt(when, pose);
            return Vector3.Transform(blade, pose.Carry(Bone.Prop));
        }
    }
}
