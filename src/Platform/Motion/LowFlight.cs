namespace Zorvanta.Platform.Motion;

/// <summary>
/// Keeps a runner on the ground: in every frame of his motion the lower foot is on the grass or a finger's breadth above it. In a single
/// picture, whoever is higher seems to hang in the air. His hips follow softly, and his knees make up for the rest.
/// </summary>
/// <param name="frames">How many the motion has.</param>
/// <param name="step">The seconds between two of them.</param>
/// <param name="isLoop">After the last frame comes the first.</param>
sealed class LowFlight(int frames, float step, bool isLoop)
{
    const float Highest = 0.2f;

    // Seconds before and after a moment that the hips take into account.
    const float Softness = 0.1f;

    readonly float[] feet = new float[frames];
    readonly float[] hips = new float[frames];

    /// <summary>Takes him down from where he still hangs.</summary>
    /// <param name="soles">How high the lower foot is in a frame.</param>
    public void Sink(Func<int, float> soles)
    {
        var hanging = Enumerable.Range(0, frames).Select(frame => MathF.Max(0, soles(frame) - Highest)).ToArray();
        for (var frame = 0; frame < frames; frame++)
        {
            feet[frame] += hanging[frame];
            hips[frame] += Around(hanging, frame);
        }
    }

    public void Lower(PoseGoals goals, int frame)
    {
        frame = Math.Min(frame, frames - 1);
        goals[Channel.Hips][1] -= hips[frame];
        Lower(ref goals[Channel.LeftFoot][3], feet[frame]);
        Lower(ref goals[Channel.RightFoot][3], feet[frame]);
    }

    static void Lower(ref float foot, float by) => foot = MathF.Max(foot - by, MathF.Min(foot, Highest));

    float Around(float[] values, int frame)
    {
        var reach = (int)MathF.Round(Softness / step);
        var (sum, weights) = (0f, 0f);
        for (var away = -reach; away <= reach; away++)
        {
            var weight = 1 + MathF.Cos(MathF.PI * away / (reach + 1));
            sum += weight * values[Near(frame + away)];
            weights += weight;
        }
        return sum / weights;
    }

    // A loop's last frame is its first.
    int Near(int frame)
    {
        var last = frames - 1;
        return isLoop ? (frame % last + last) % last : Math.Clamp(frame, 0, last);
    }
}
