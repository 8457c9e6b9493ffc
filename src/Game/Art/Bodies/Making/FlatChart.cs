using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>A surface seen straight from one side, like a photograph: palms, bat faces and eyes.</summary>
sealed class FlatChart : Chart
{
    /// <summary>Maps space to the plane of the picture: x and y lie on it, and z points towards the viewer.</summary>
    public required Func<Vector3, Vector3> ToView { get; init; }

    public required Func<Vector3, Vector3> FromView { get; init; }

    /// <summary>Where on the plane the upper left corner of the picture lies.</summary>
    public required Vector2 Low { get; init; }

    /// <summary>Where its lower right corner lies.</summary>
    public required Vector2 High { get; init; }

    /// <summary>Between which distances from the plane the surface is looked for. Near is towards the viewer.</summary>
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
