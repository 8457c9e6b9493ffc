/*
 * Draws a piecewise cubic through one channel's keys. The constructor gives each key a slope for
 * each of its numbers, and At blends the two keys around a time with them. There must be at least
 * one key, and times must rise without repeats, since the search needs the order and the slopes
 * divide by the gaps.
 */
namespace Zorvanta.Platform.Motion;

/// <summary>A smooth line through the keys of a channel. It never overshoots them, so what is held stays still.</summary>
sealed class ChannelCurve
{
    readonly float[] times;
    readonly float[][] values;
    readonly float[][] slopes;

    public ChannelCurve(IReadOnlyList<PoseKey> keys)
    {
        times = [.. keys.Select(key => key.Time)];
        values = [.. keys.Select(key => key.Values)];
        slopes = [.. keys.Select(key => new float[key.Values.Length])];
        for (var i = 1; i < times.Length - 1; i++)
        {
            var (before, after) = (times[i] - times[i - 1], times[i + 1] - times[i]);
            for (var c = 0; c < slopes[i].Length; c++)
            {
                var (rise, next) = ((values[i][c] - values[i - 1][c]) / before, (values[i + 1][c] - values[i][c]) / after);
                // At a peak, a dip or the edge of a level stretch the slope stays 0, or the line
                // would overshoot the key.
                if (rise * next <= 0)
                    continue;
                var (a, b) = (2 * after + before, after + 2 * before);
                // This weighted harmonic mean leans to the gentler side: with equal gaps, rises of
                // 1 and 3 give 1.5, not 2.
                slopes[i][c] = (a + b) / (a / rise + b / next);
            }
        }
    }

    public void At(float time, Span<float> result)
    {
        var i = Array.BinarySearch(times, time);
        // A miss returns the complement of the next later key's index, so this is the key before,
        // or -1 ahead of the first.
        if (i < 0)
            i = ~i - 1;
        if (i < 0 || i >= times.Length - 1)
        {
            values[Math.Clamp(i, 0, times.Length - 1)].CopyTo(result);
            return;
        }
        var span = times[i + 1] - times[i];
        var t = (time - times[i]) / span;
        for (var c = 0; c < result.Length; c++)
        {
            var (from, to) = (values[i][c], values[i + 1][c]);
            var (leave, arrive) = (slopes[i][c] * span, slopes[i + 1][c] * span);
            result[c] = from + t * (leave + t * (3 * (to - from) - 2 * leave - arrive + t * (2 * (from - to) + leave + arrive)));
        }
    }
}
