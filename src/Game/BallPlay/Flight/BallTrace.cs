using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Draws the way of a ball into the air, for views that show a delivery again.</summary>
public sealed class BallTrace(Ball ball)
{
    const float MIN_TRACE_POINT_SQR_DISTANCE = 1;

    Trail? line;
    Place? endPlane;
    Action? endReached;
    bool isTracing;

    float leastSqrStep;

    public void SetTraceRouteRenderer(Trail trail) => line = trail;

    /// <summary>Ends the trace where the ball passes a plane, which faces it. Without a plane the trace has no end.</summary>
    public void SetTraceRouteEndPoint(Place? plane, Action? callback)
    {
        endPlane = plane;
        endReached = callback;
    }

    public void EnableTraceRoute(bool enable)
    {
        if (line == null)
        {
            ball.Host.Log.Warn("Error. First set the TraceRoute renderer, then enable TraceRoute");
            return;
        }
        isTracing = enable;
        leastSqrStep = MIN_TRACE_POINT_SQR_DISTANCE;
        if (!enable)
            return;
        line.Points.Clear();
        line.Points.Add(ball.Position);
    }

    internal void Step()
    {
        if (!isTracing || line?.Points is not { } points || Vector3.DistanceSquared(ball.Position, points[^1]) <= leastSqrStep)
            return;
        if (endPlane is { } plane)
        {
            float before = Vector3.Dot(plane.Forward, ball.Position - plane.Position);
            if (before <= 0)
            {
                ball.Stop();
                ball.SetPosition(ball.Position - plane.Forward * before);
                isTracing = false;
            }
        }
        Add(points, ball.Position);
        if (!isTracing)
            endReached?.Invoke();
    }

    /// <summary>A full line drops every second point, and takes new ones at twice the distance.</summary>
    void Add(List<Vector3> points, Vector3 point)
    {
        if (points.Count == Trail.MostPoints)
        {
            for (int i = points.Count - 1; i > 0; i -= 2)
                points.RemoveAt(i);
            leastSqrStep *= 4;
        }
        points.Add(point);
    }
}
