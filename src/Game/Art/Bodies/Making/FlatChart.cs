using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>A surface seen straight from one side, like a photograph: palms, bat faces and eyes.</summary>
sealed class FlatChart : Chart
{
    /// <summary>Maps space to the plane of the picture: x and y lie on it, and z points towards the viewer.</summary>
    public required Func<Vector3, Vector3> ToView { get; init; }

    public required Func<Vector3, Vector3> FromView { get; init; }

    public required Vector2 Low { get; init; }

    public required Vector2 High { get; init; }

    public required (float Near, float Far) Depth { get; init; }

    public override Vector2 Flatten(Vector3 p)
    {
        p = ToView(p);
        return (new Vector2(p.X, p.Y) - Low) / (High - Low);
    }

    public override Vector3 Facing(Vector3 p) => Vector3.Normalize(FromView(Vector3.UnitZ) - FromView(Vector3.Zero));

    public override Vector3 Find(Vector2 at, Func<Vector3, float> solid)
    {
        var plane = Low + (High - Low) * at;
        var from = FromView(new Vector3(plane, Depth.Near));
        var to = FromView(new Vector3(plane, Depth.Far));
        return March(from, Vector3.Normalize(to - from), solid, Vector3.Distance(from, to));
    }
}
