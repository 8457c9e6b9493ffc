/*
 * Grows the box by the ball's radius, so that the ball counts as a point, then narrows its path to
 * the part between the faces of all three axes.
 */
using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>A box along the world's axes.</summary>
public sealed class BoxVolume(Vector3 centre, Vector3 size) : Volume
{
    public Vector3 Centre { get; set; } = centre;
    public Vector3 Size { get; set; } = size;

    protected override float? Meeting(Vector3 from, Vector3 to, float radius)
    {
        var half = Size / 2 + new Vector3(radius);
        Vector3 low = Centre - half;
        Vector3 high = Centre + half;
        Vector3 path = to - from;
        float first = 0;
        float last = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            // Too short to divide by, as when Follow asks about a single point: it lies between
            // these faces all the way or not at all.
            if (MathF.Abs(path[axis]) < 1e-6f)
            {
                if (from[axis] < low[axis] || from[axis] > high[axis])
                    return null;
                continue;
            }
            float atLow = (low[axis] - from[axis]) / path[axis];
            float atHigh = (high[axis] - from[axis]) / path[axis];
            first = MathF.Max(first, MathF.Min(atLow, atHigh));
            last = MathF.Min(last, MathF.Max(atLow, atHigh));
        }
        // From -10 to 10 with faces at -2 and 2, `first` is 0.4 and `last` 0.6.
        return first <= last ? first : null;
    }
}
