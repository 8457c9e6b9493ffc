/*
 * Works out for each frame how far feet and hips must come down, and applies that to pose goals.
 * Sink adds to the stored amounts, and Lower subtracts them from the goals of one frame. The hips
 * get a smoothed amount, so that they don't jerk when the feet do.
 */
namespace Zorvanta.Platform.Motion;

/// <summary>
/// Keeps a runner's lower foot near the ground in every frame, because a higher one seems to hang in the air in a single picture.
/// </summary>
sealed class LowFlight(int frames, float step, bool isLoop)
{
    const float MostSoleHeight = 0.2f;

    const float SmoothingSeconds = 0.1f;

    readonly float[] feet = new float[frames];
    readonly float[] hips = new float[frames];

    public void Sink(Func<int, float> soles)
    {
        var hanging = Enumerable.Range(0, frames).Select(frame => MathF.Max(0, soles(frame) - MostSoleHeight)).ToArray();
        for (var frame = 0; frame < frames; frame++)
        {
            feet[frame] += hanging[frame];
            hips[frame] += Around(hanging, frame);
        }
    }

    public void Lower(PoseGoals goals, int frame)
    {
        frame = Math.Min(frame, frames - 1);
        goals.HeightOfHips -= hips[frame];
        Lower(ref goals.HeightOfFoot(Channel.LeftFoot), feet[frame]);
        Lower(ref goals.HeightOfFoot(Channel.RightFoot), feet[frame]);
    }

    /// <summary>
    /// Stops at 0.2 and never raises a foot: lowered by 0.4, a foot at 0.5 ends at 0.2, and one at
    /// 0.1 stays.
    /// </summary>
    static void Lower(ref float foot, float by) => foot = MathF.Max(foot - by, MathF.Min(foot, MostSoleHeight));

    float Around(float[] values, int frame)
    {
        var reach = (int)MathF.Round(SmoothingSeconds / step);
        var (sum, weights) = (0f, 0f);
        for (var away = -reach; away <= reach; away++)
        {
            // The + 1 keeps the outermost weights above 0.
            var weight = 1 + MathF.Cos(MathF.PI * away / (reach + 1));
            sum += weight * values[Near(frame + away)];
            weights += weight;
        }
        return sum / weights;
    }

    int Near(int frame)
    {
        // A loop's last frame stands for its first: with 31 frames, 30 becomes 0 and -1 becomes
        // 29.
        var last = frames - 1;
        return isLoop ? (frame % last + last) % last : Math.Clamp(frame, 0, last);
    }
}
