using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Keeps the elbow of an arm that holds nothing out of the body, as near as possible to where it hangs by itself.</summary>
sealed class FreeElbow(Limb arm, BodyBulk bulk)
{
    // How many degrees the elbow may leave its hanging place, and what it costs to leave that place or the last frame's.
    const float MostDegrees = 130;
    const float CostPerSquareDegree = 1 / 3600f;
    const float CostOfChange = 8;

    Vector3 now;
    Vector3 before;
    bool hasBefore;

    public void Keep()
    {
        before = now;
        hasBefore = true;
    }

    public Vector3 Find(Vector3 shoulder, Vector3 wrist, Vector3 hanging)
    {
        var axis = Vector3.Normalize(wrist - shoulder);
        now = Angles.Across(hanging, axis);
        var (down, best, least) = (now, 0f, StrainAt(now));
        if (least == 0)
            return now;
        least = float.MaxValue;
        for (var angle = -MostDegrees; angle <= MostDegrees; angle += 26)
            Try(angle);
        for (var step = 13f; step > 0.4f; step /= 2)
        {
            Try(best + step);
            Try(best - step);
        }
        return now;

        void Try(float angle)
        {
            var direction = Vector3.Transform(down, Quaternion.CreateFromAxisAngle(axis, angle * Angles.RadiansPerDegree));
            var strain =
                StrainAt(direction)
                + angle * angle * CostPerSquareDegree
                + (hasBefore ? Vector3.DistanceSquared(direction, before) * CostOfChange : 0);
            if (strain < least)
            {
                least = strain;
                best = angle;
                now = direction;
            }
        }

        float StrainAt(Vector3 direction) => bulk.Strain(shoulder, arm.HingeAt(shoulder, wrist, direction).Place, wrist, helmeted: false);
    }
}
