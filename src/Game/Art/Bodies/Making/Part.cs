using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>One piece of a dressed body: its shape, the bones that move it, and where its paint lies.</summary>
sealed class Part
{
    /// <summary>Unique among all parts, because the finished surface is kept under it.</summary>
    public required string Name { get; init; }

    /// <summary>The solid, below 0 inside. It also shades its neighbours, unless it is thin.</summary>
    public Func<Vector3, float> Solid { get; init; } = _ => 1;

    /// <summary>A box that holds the solid.</summary>
    public (Vector3 Low, Vector3 High) Box { get; init; }

    /// <summary>How far apart the solid is measured, in metres.</summary>
    public float Cell { get; init; } = 0.01f;

    /// <summary>Cells of uneven size, instead of <see cref="Cell"/>.</summary>
    public Grid? Grid { get; init; }

    /// <summary>Makes the surface by hand, for sheets and wires that are too thin to be measured.</summary>
    public Func<int, Surface>? Handmade { get; init; }

    public required Func<Vector3, Pull> Pull { get; init; }

    /// <summary>From the pose in which the part is modelled to the resting body. For example, it closes the mouth.</summary>
    public Func<Vector3, Vector3>? ToRest { get; init; }

    /// <summary>The brush that colours a part without charts, if it isn't the one of its name.</summary>
    public string? Paint { get; init; }

    /// <summary>
    /// The place in the body's picture that shades a point of a part without charts, by level of detail and the point's number.
    /// </summary>
    public Func<int, int, Vector2> SpotOf { get; init; } = (_, _) => Atlas.Blank;

    public Chart[] Charts { get; init; } = [];

    /// <summary>Which of the charts shows a point, by its number.</summary>
    public Func<Vector3, int> ChartAt { get; init; } = _ => 0;

    /// <summary>Each is below 0 on one side of a seam and above it on the other. The surface is cut there.</summary>
    public Func<Vector3, float>[] Seams { get; init; } = [];

    /// <summary>Light and shade, from −1 to 1, of the folds that a bent limb draws into it.</summary>
    public Func<Vector3, float>? Pulled { get; init; }

    /// <summary>Whether it lies on another part's paint, whose fine relief isn't its own.</summary>
    public bool BorrowsRelief { get; init; }

    /// <summary>0 is cloth, and higher values are varnish. At 1, what isn't skin is polished metal.</summary>
    public Func<Vector3, float> Gloss { get; init; } = _ => 0.12f;

    public bool IsSkin { get; init; }

    /// <summary>
    /// From which direction the surface is lit at a point, given the direction in which it looks; null if both are the same.
    /// </summary>
    public Func<Vector3, Vector3, Vector3>? Facing { get; init; }

    /// <summary>The least sky light that a point may have. Armpits are dark at rest, but open when the arm goes up.</summary>
    public Func<Vector3, float> DarkestAt { get; init; } = _ => 0.30f;

    /// <summary>How much error a level of detail may have here. Faces are kept better than trousers.</summary>
    public float Tolerance { get; init; } = 1;

    /// <summary>The same for the two finest levels alone, if it differs. A hand has fingers there, which must be round.</summary>
    public float? ToleranceFromNear { get; init; }

    /// <summary>How long its edges may be, as a share of the usual length. Lips bend more than cheeks.</summary>
    public Func<Vector3, float> Stiffness { get; init; } = _ => 1;

    /// <summary>The last level of detail that still shows this part.</summary>
    public int LastLevel { get; init; } = 3;

    /// <summary>The part that nobody wears under it, and which therefore keeps no light from it.</summary>
    public Part? InsteadOf { get; init; }

    /// <summary>Whether it keeps sky light from its neighbours.</summary>
    public bool Shades { get; init; } = true;
}
