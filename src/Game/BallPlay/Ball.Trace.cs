using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

// Draws its own way into the air, for views that show a delivery again.
public sealed partial class Ball
{
    /// <summary>The traced ball has reached the end of its trace.</summary>
    public delegate void TRACE_ROUTE_ENDPOINT_REACH_CALLBACK();

    const float MIN_TRACE_POINT_SQR_DISTANCE = 1;

    Trail? traceRoute;
    bool isTracing;
    float traceGap;
    Place? traceRouteEndPoint;
    TRACE_ROUTE_ENDPOINT_REACH_CALLBACK? traceRouteEndPointCallback;

    /// <summary>Sets the line that takes the points. Whoever shows it adds it to the view.</summary>
    public void SetTraceRouteRenderer(Trail line) => traceRoute = line;

    /// <summary>Ends the trace where the ball passes a plane that looks towards it, or lets it go on for ever.</summary>
    public void SetTraceRouteEndPoint(Place? plane, TRACE_ROUTE_ENDPOINT_REACH_CALLBACK? callback) =>
        (traceRouteEndPoint, traceRouteEndPointCallback) = (plane, callback);

    public void EnableTraceRoute(bool enable)
    {
        isTracing = enable && traceRoute != null;
        if (traceRoute == null)
            Host.Log.Warn("Error. First set the TraceRoute renderer, then enable TraceRoute");
        if (!isTracing)
            return;
        traceGap = MIN_TRACE_POINT_SQR_DISTANCE;
        traceRoute!.Points.Clear();
        traceRoute.Points.Add(Position);
    }

    void Trace()
    {
        if (!isTracing || Vector3.DistanceSquared(Position, traceRoute!.Points[^1]) <= traceGap)
            return;
        if (traceRouteEndPoint is { } plane && Vector3.Dot(plane.Forward, Position - plane.Position) <= 0)
        {
            body.MoveTo(Position - plane.Forward * Vector3.Dot(plane.Forward, Position - plane.Position));
            AddTracePoint();
            Stop();
            isTracing = false;
            traceRouteEndPointCallback?.Invoke();
        }
        else
            AddTracePoint();
    }

    /// <summary>A line that is full keeps every second point, and takes the next ones farther apart.</summary>
    void AddTracePoint()
    {
        var points = traceRoute!.Points;
        if (points.Count == Trail.MostPoints)
        {
            for (int i = points.Count - 1; i > 0; i -= 2)
                points.RemoveAt(i);
            traceGap *= 4;
        }
        points.Add(Position);
    }
}
