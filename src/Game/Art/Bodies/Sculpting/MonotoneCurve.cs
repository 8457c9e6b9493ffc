/*
 * Interpolates between points with cubic pieces that stay within the range of their two ends; x
 * must rise strictly, because its gaps are divisors.
 */
namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>A smooth curve through points that never overshoots them, so that a waist stays a waist.</summary>
sealed class MonotoneCurve(float[] x, float[] y)
{
    public float At(float t)
    {
        var last = x.Length - 1;
        if (last == 0 || t <= x[0])
            return y[0];
        if (t >= x[last])
            return y[last];
        var i = 0;
        while (t > x[i + 1])
            i++;

        var width = x[i + 1] - x[i];
        var s = (t - x[i]) / width;
        var (s2, s3) = (s * s, s * s * s);
        return (2 * s3 - 3 * s2 + 1) * y[i]
            + (s3 - 2 * s2 + s) * width * Slope(i)
            + (3 * s2 - 2 * s3) * y[i + 1]
            + (s3 - s2) * width * Slope(i + 1);
    }

    /// <summary>
    /// A weighted harmonic mean of the neighbouring rises, which leans to the flatter: 1 and 3 over
    /// equal widths give 1.5, not 2.
    /// </summary>
    float Slope(int i)
    {
        if (i == 0)
            return Rise(0);
        if (i == x.Length - 1)
            return Rise(i - 1);
        var (before, after) = (Rise(i - 1), Rise(i));
        // At a peak, a valley or beside a level stretch the curve must run flat, or it would
        // overshoot.
        if (before * after <= 0)
            return 0;
        var (left, right) = (x[i] - x[i - 1], x[i + 1] - x[i]);
        return 3 * (left + right) / ((2 * right + left) / before + (right + 2 * left) / after);
    }

    float Rise(int i) => (y[i + 1] - y[i]) / (x[i + 1] - x[i]);
}
