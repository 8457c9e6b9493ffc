using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Shapes the line of points that a ball's trail is drawn along, from its oldest point to the ball.</summary>
static class TrailOutline
{
    // Where the direction changes by more than this cosine, the line has a corner.
    const float CornerCosine = 0.985f;

    /// <summary>Drops all before the last corner, such as a bounce.</summary>
    public static void BeginAtCorner(List<Vector3> way)
    {
        for (int i = way.Count - 2; i > 0; i--)
        {
            var (before, after) = (way[i] - way[i - 1], way[i + 1] - way[i]);
            if (Vector3.Dot(before, after) < CornerCosine * before.Length() * after.Length())
            {
                way.RemoveRange(0, i);
                return;
            }
        }
    }

    /// <summary>Leaves out all up to the last point that is nearer to the eye than this.</summary>
    public static void LeaveOutNear(List<Vector3> way, Vector3 eye, float distance)
    {
        int count = way.Count;
        while (count > 0 && Vector3.Distance(eye, way[count - 1]) >= distance)
            count--;
        way.RemoveRange(0, count);
    }

    /// <summary>Keeps only this length of the line, up to the ball.</summary>
    public static void Shorten(List<Vector3> way, float length)
    {
        for (int i = way.Count - 1; i > 0; i--)
        {
            float step = Vector3.Distance(way[i], way[i - 1]);
            if (step > length)
            {
                way[i - 1] = Vector3.Lerp(way[i], way[i - 1], length / step);
                way.RemoveRange(0, i - 1);
                return;
            }
            length -= step;
        }
    }

    /// <summary>Bends the line so that it begins at a point, or a part of the way towards it. The end at the ball stays.</summary>
    public static void BeginAt(List<Vector3> way, Vector3 point, float part)
    {
        var gap = (point - way[0]) * part;
        for (int i = 0; i < way.Count - 1; i++)
            way[i] += gap * (1 - i / (way.Count - 1f));
    }

    /// <summary>Ends the line this far from the middle of the ball, as seen by the camera. Otherwise it might cover the ball.</summary>
    public static void EndAside(List<Vector3> way, Vector3 eye, float distance)
    {
        var ball = way[^1];
        float away = Vector3.Distance(eye, ball);
        var look = (ball - eye) / away;
        float near = 0;
        for (int i = way.Count - 2; i >= 0; i--)
        {
            float far = Vector3.Cross(Vector3.Normalize(way[i] - eye), look).Length() * away;
            if (far > distance)
            {
                way[i + 1] = Vector3.Lerp(way[i + 1], way[i], (distance - near) / (far - near));
                way.RemoveRange(i + 2, way.Count - i - 2);
                return;
            }
            near = far;
        }
        way.Clear();
    }
}
