using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A place to play: turf, what is built around it, and the seats of the crowd. It is the same at any hour.</summary>
public sealed record Ground
{
    public required Turf Turf { get; init; }

    public required Arena Arena { get; init; }

    public Footing Footing { get; init; }

    /// <summary>The water beside a beach, if any. The x of a vertex's texture tells how many metres offshore it lies.</summary>
    public MeshData? Sea { get; init; }

    /// <summary>Stands, boards, trees and houses, in parts, so that those out of sight needn't be drawn.</summary>
    public required Scenery[] Scenery { get; init; }

    public required PictureData Paint { get; init; }

    /// <summary>The surfaces of the big screens. On each, the texture runs from (0, 0) at the top left to (1, 1).</summary>
    public required MeshData Screens { get; init; }

    public required SeatBlock[] Seats { get; init; }

    public required PictureData People { get; init; }

    /// <summary>
    /// Small lights that come on with the floodlights, four vertices each. The normal tells which way a light shines, the texture which
    /// corner it is, and the material its size in metres, its rhythm, and whether it comes and goes.
    /// </summary>
    public required Scenery[] Glints { get; init; }

    /// <summary>Strips under the roofs of the stands, which keep the sun off the field; alpha tells how much of it.</summary>
    public required MeshData Shade { get; init; }

    /// <summary>The heads of the floodlight towers. Each of them gives everybody on the field a soft shadow.</summary>
    public required Vector3[] Towers { get; init; }
}

/// <summary>The grass and the bare strip in its middle.</summary>
/// <param name="Field">The grass, with a hole for the strip.</param>
/// <param name="Lines">
/// White lines, as strips. Normals lead from the middle of a line to its edge; x of the texture is −1 or 1 for its sides, and y how worn
/// it is.
/// </param>
/// <param name="Grass">Colour, as the square root of light, and as alpha which way the grass was mown. Covers the field.</param>
/// <param name="Soil">The colour of the strip.</param>
/// <param name="Detail">Blades, clumps and dust to look at from near by; repeats.</param>
/// <param name="Span">How many world units the picture of the grass covers, around the origin.</param>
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
    public TurfWords? Words { get; init; }
}

/// <summary>The alpha of the colour tells how much of the grass it covers.</summary>
public sealed record TurfWords(MeshData Mesh, PictureData Picture);

/// <summary>
/// A part of what stands around the field, and a box that holds it.
/// </summary>
/// <param name="HasHoles">Whether its paint is transparent in places, as leaves are.</param>
/// <param name="HiddenBelow">The eye must be higher than this to see any of it over what stands in front.</param>
/// <param name="IsAtEdge">Whether it stands at the edge of the arena, in front of all stands.</param>
public sealed record Scenery(MeshData Mesh, Bounds Bounds, bool HasHoles = false, float HiddenBelow = 0, bool IsAtEdge = false)
{
    /// <summary>Whether people play beside it. It is then as sharp as they are.</summary>
    public bool IsOnGrass { get; init; }
}

/// <summary>
/// Spectators who sit near each other, and a box that holds them with raised arms. Every second one is in the first half of the list.
/// </summary>
public sealed record SeatBlock(Spectator[] People, Bounds Bounds);
