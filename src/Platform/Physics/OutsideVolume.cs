/*
 * Finds where the ball's centre leaves the oval, whatever its height, by halving a path that
 * starts within and ends beyond.
 */
using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>Everything outside an oval around the origin.</summary>
public sealed class OutsideVolume(float halfWidth, float halfLength) : Volume
{
    protected override float? Meeting(Vector3 from, Vector3 to, float radius)
    {
        if (Beyond(from))
            return 0;
        // An oval has no dents, so a straight path between two points within it never leaves it.
        if (!Beyond(to))
            return null;
        float inner = 0;
        float outer = 1;
        // `inner` stays within and `outer` beyond, and 12 rounds bring them to 1/4096 of the path
        // apart.
        for (int halving = 0; halving < 12; halving++)
        {
            float middle = (inner + outer) / 2;
            if (Beyond(Vector3.Lerp(from, to, middle)))
                outer = middle;
            else
                inner = middle;
        }
        return outer;
    }

    public bool Beyond(Vector3 point)
    {
        float x = point.X / halfWidth;
        float z = point.Z / halfLength;
        return x * x + z * z >= 1;
    }
}
