using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring;

/// <summary>The line that a ball draws into the air when its way is shown again. It looks like a tube with light on it.</summary>
sealed class TraceLine
{
    // A ribbon is transparent towards its edges. This many on top of each other look solid.
    const int Coats = 3;

    /// <summary>Where a delivery's line ends: at the striker's stumps, facing the bowler.</summary>
    public static readonly Place StumpPlane = new(0, 0, Creases.Bowling, 180);

    readonly Trail ribbon;
    readonly Trail shine;

    public TraceLine(SKColor color, float width)
    {
        ribbon = Ribbon(color, width, new(Trail.MostPoints));
        shine = Ribbon(color.Lighter(0.5f), width * 0.4f, ribbon.Points);
    }

    public void Follow(Ball ball)
    {
        Hide(ball.Host.View);
        ball.Host.View.Trails.AddRange(Enumerable.Repeat(ribbon, Coats).Append(shine));
        ball.Trace.SetTraceRouteRenderer(ribbon);
        ball.Trace.EnableTraceRoute(true);
    }

    public void Hide(View view) => view.Trails.RemoveAll(trail => trail == ribbon || trail == shine);

    static Trail Ribbon(SKColor color, float width, List<Vector3> points) =>
        new()
        {
            Points = points,
            Color = new(color.Red, color.Green, color.Blue),
            Width = width,
            Fades = false,
        };
}
