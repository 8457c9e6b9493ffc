using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Draws a ball's way into the air, for views that show a delivery again.</summary>
public sealed class BallTrace(Ball ball)
{
    const float MIN_TRACE_POINT_SQR_DISTANCE = 1;

    Trail? line;
    Place? endPlane;
    Action? endReached;
    bool isTracing;

    // Squared, from one point to the next.
    float gap;

    /// <summary>Sets the line that takes the points. The caller adds it to the view.</summary>
    public void SetTraceRouteRenderer(Trail trail) => line = trail;

    /// <summary>Ends the trace where the ball passes a plane that looks towards it, or lets it go on for ever.</summary>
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
        gap = MIN_TRACE_POINT_SQR_DISTANCE;
        if (!enable)
            return;
        line.Points.Clear();
        line.Points.Add(ball.Position);
    }

    internal void Step()
    {
        if (!isTracing || line?.Points is not { } points || Vector3.DistanceSquared(ball.Position, points[^1]) <= gap)
            return;
        if (endPlane is { } plane && Vector3.Dot(plane.Forward, ball.Position - plane.Position) is var before and <= 0)
        {
            ball.Stop();
            ball.SetPosition(ball.Position - plane.Forward * before);
            isTracing = false;
        }
        Add(points, ball.Position);
        if (!isTracing)
            endReached?.Invoke();
    }

    /// <summary>A line that is full keeps every second point, and takes the next ones farther apart.</summary>
    void Add(List<Vector3> points, Vector3 point)
    {
        if (points.Count == Trail.MostPoints)
        {
            for (int i = points.Count - 1; i > 0; i -= 2)
                points.RemoveAt(i);
            gap *= 4;
        }
        points.Add(point);
    }
}
