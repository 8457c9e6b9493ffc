using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>One piece of a dressed body: what shape it has, what moves it and where its paint lies.</summary>
sealed class Part
{
    /// <summary>Unique among all parts: the finished surface is kept under it.</summary>
    public required string Name { get; init; }

    /// <summary>The solid, below zero inside. Also shades its neighbours, unless it is thin.</summary>
    public Func<Vector3, float> Solid { get; init; } = _ => 1;

    /// <summary>Where the solid lies.</summary>
    public (Vector3 Low, Vector3 High) Box { get; init; }

    /// <summary>How finely it is measured, in metres.</summary>
    public float Cell { get; init; } = 0.01f;

    /// <summary>Cells of uneven size, instead of <see cref="Cell"/>.</summary>
    public Grid? Grid { get; init; }

    /// <summary>Made by hand for a level of detail, instead of measured: sheets and wires thinner than a cell.</summary>
    public Func<int, Surface>? Handmade { get; init; }

    public required Func<Vector3, Pull> Pull { get; init; }

    /// <summary>From the pose in which the part is modelled to the resting body: closes the mouth.</summary>
    public Func<Vector3, Vector3>? ToRest { get; init; }

    /// <summary>The brush that colours a part without charts, where that isn't the one of its name.</summary>
    public string? Paint { get; init; }

    /// <summary>Which spot of the body's picture shades a point of a part without charts: by level of detail, and the point's number.</summary>
    public Func<int, int, Vector2> SpotOf { get; init; } = (_, _) => Atlas.Blank;

    public Chart[] Charts { get; init; } = [];

    /// <summary>Which chart shows the surface around a point.</summary>
    public Func<Vector3, int> ChartAt { get; init; } = _ => 0;

    /// <summary>Each is below zero on one side of a seam, above it on the other: the surface is cut there.</summary>
    public Func<Vector3, float>[] Seams { get; init; } = [];

    /// <summary>Light and shade, from −1 to 1, of the folds that a raised arm, a raised thigh or a bent knee pulls into it.</summary>
    public Func<Vector3, float>? Pulled { get; init; }

    /// <summary>It lies on another part's paint, whose fine relief is not its own.</summary>
    public bool BorrowsRelief { get; init; }

    /// <summary>From cloth (0) to varnish; at 1, what is not skin is polished metal.</summary>
    public Func<Vector3, float> Gloss { get; init; } = _ => 0.12f;

    public bool IsSkin { get; init; }

    /// <summary>Which way the surface takes light at a point, from the way it looks; null where both are the same.</summary>
    public Func<Vector3, Vector3, Vector3>? Facing { get; init; }

    /// <summary>How little sky light a spot may have. Armpits are dark at rest but open when the arm goes up.</summary>
    public Func<Vector3, float> DarkestAt { get; init; } = _ => 0.30f;

    /// <summary>How much error a level of detail may have here; faces are kept better than trousers.</summary>
    public float Tolerance { get; init; } = 1;

    /// <summary>The error alone in the two finest levels, where it differs: a hand has fingers there, which must be round.</summary>
    public float? ToleranceFromNear { get; init; }

    /// <summary>How long its edges may be, up to 1 times the usual: lips bend more than cheeks.</summary>
    public Func<Vector3, float> Stiffness { get; init; } = _ => 1;

    /// <summary>The last level of detail that still shows this part.</summary>
    public int LastLevel { get; init; } = 3;

    /// <summary>What nobody wears under it, and which so keeps no light from it.</summary>
    public Part? InsteadOf { get; init; }

    /// <summary>Whether it keeps sky light from its neighbours.</summary>
    public bool Shades { get; init; } = true;
}
