using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Keeps the elbow of an arm that holds nothing beside the body instead of in it, as near as it can to where it hangs by itself.
/// </summary>
sealed class FreeElbow(Limb arm, BodyBulk bulk)
{
    // Degrees from where it hangs, and what leaving that place or the last one costs.
    const float Widest = 130;
    const float Lifted = 1 / 3600f;
    const float Moved = 8;

    Vector3 now;
    Vector3 before;
    bool begun;

    /// <summary>Keeps what was found for this frame as the start for the next.</summary>
    public void Keep()
    {
        before = now;
        begun = true;
    }

    /// <returns>The way the elbow points.</returns>
    public Vector3 Find(Vector3 shoulder, Vector3 wrist, Vector3 hanging)
    {
        var axis = Vector3.Normalize(wrist - shoulder);
        now = Angles.Across(hanging, axis);
        var (down, best, least) = (now, 0f, Crowded(now));
        if (least == 0)
            return now;
        least = float.MaxValue;
        for (var angle = -Widest; angle <= Widest; angle += 26)
            Try(angle);
        for (var step = 13f; step > 0.4f; step /= 2)
        {
            Try(best + step);
            Try(best - step);
        }
        return now;

        void Try(float angle)
        {
            var way = Vector3.Transform(down, Quaternion.CreateFromAxisAngle(axis, angle * Angles.Degree));
            var strain = Crowded(way) + angle * angle * Lifted + (begun ? Vector3.DistanceSquared(way, before) * Moved : 0);
            if (strain < least)
            {
                least = strain;
                best = angle;
                now = way;
            }
        }

        float Crowded(Vector3 way) => bulk.Strain(shoulder, arm.HingeAt(shoulder, wrist, way).Place, wrist, helmeted: false);
    }
}
