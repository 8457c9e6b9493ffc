using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A place to play: turf, what is built around it, and the seats of the crowd. It doesn't change with the hour.</summary>
public sealed record Ground
{
    public required Turf Turf { get; init; }

    public Footing Footing { get; init; }

    /// <summary>The water beside a beach, or none. The x of a vertex's texture tells how many metres offshore it lies.</summary>
    public MeshData? Sea { get; init; }

    /// <summary>Stands, boards, trees and houses, in parts that can be left out when the eye doesn't see them.</summary>
    public required Scenery[] Scenery { get; init; }

    /// <summary>The paint of all scenery.</summary>
    public required PictureData Paint { get; init; }

    /// <summary>Surfaces that show the view's big screen, each from corner (0, 0) at the top left to (1, 1).</summary>
    public required MeshData Screens { get; init; }

    public required SeatBlock[] Seats { get; init; }

    /// <summary>People in many poses, from which the crowd is drawn.</summary>
    public required PictureData People { get; init; }

    /// <summary>
    /// Small lights that come on with the floodlights, four vertices each, in parts like the scenery. The normal tells the way a light
    /// shines, the texture which corner it is, and the material its size in metres, its rhythm, and whether it comes and goes.
    /// </summary>
    public required Scenery[] Glints { get; init; }

    /// <summary>
    /// Strips from the feet of the stands to the edges of their roofs, which keep the sun off the field; alpha tells how much of it.
    /// </summary>
    public required MeshData Shade { get; init; }

    /// <summary>The heads of the floodlight towers. Everybody on the field has a soft shadow for each.</summary>
    public required Vector3[] Towers { get; init; }
}

/// <summary>The field and the pitch in its middle.</summary>
/// <param name="Field">The grass, with a hole where the pitch lies.</param>
/// <param name="Strip">The pitch.</param>
/// <param name="Lines">
/// White lines, as strips. Normals lead from the middle of a line to its edge; x of the texture is −1 or 1 for its sides, and y how worn
/// it is.
/// </param>
/// <param name="Grass">Colour, as the square root of light, and as alpha which way the grass was mown. Covers the field.</param>
/// <param name="Soil">The colour of the pitch. Covers the strip.</param>
/// <param name="Detail">Blades, clumps and dust to look at from near by; repeats.</param>
/// <param name="Span">How many world units the picture of the grass covers, around the middle of the pitch.</param>
public sealed record Turf(
    MeshData Field,
    MeshData Strip,
    MeshData Lines,
    PictureData Grass,
    PictureData Soil,
    PictureData Detail,
    float Span
)
{
    /// <summary>What is painted on the grass, or nothing.</summary>
    public TurfWords? Words { get; init; }
}

/// <summary>Words on the grass: where they lie, and their colour, with alpha for how much of the grass it covers.</summary>
public sealed record TurfWords(MeshData Mesh, PictureData Picture);

/// <summary>
/// A part of what stands around the field, and a box that holds it. Cut-out parts have holes where their paint has none.
/// </summary>
/// <param name="HiddenBelow">How high the eye must be to see any of it over what stands in front.</param>
/// <param name="IsAtRope">It stands at the edge of the field, before all stands.</param>
public sealed record Scenery(MeshData Mesh, Bounds Bounds, bool Cutout = false, float HiddenBelow = 0, bool IsAtRope = false)
{
    /// <summary>People play beside it: where they are sharp, so is it.</summary>
    public bool IsOnGrass { get; init; }

    /// <summary>It is drawn only for a camera that looks over the rope into the field.</summary>
    public bool IsBack { get; init; }
}

/// <summary>Spectators who sit near each other, every other one in the first half, and a box that holds them, with raised arms.</summary>
public sealed record SeatBlock(Spectator[] People, Bounds Bounds);
