using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>A person or a thing, ready to draw: one mesh for each level of detail, and two pictures that all levels share.</summary>
/// <remarks>
/// <para>Every vertex hangs on up to four bones; its palette has <see cref="Motion.Skeleton.Count"/> bones. Things such as a bat
/// or a ball hang on <see cref="Motion.Bone.Prop"/> alone, so they can be drawn with their holder's palette.</para>
/// <para>Colour: (albedo picture × <see cref="Vertex.Color"/>)², because both hold the square root of light. Sky light on the
/// spot: the colour's alpha, squared, times the relief picture's alpha (creases).</para>
/// <para>Relief: red, green, blue × 2 − 1 is the normal of the resting body, finer than the mesh. Turn it by the blended bone
/// matrix like the vertex's own normal. <see cref="Vertex.Material"/> says how:
/// red = gloss, from cloth (0) to varnish (1); green = skin, which light shines through (with full gloss, an eye);
/// blue above one half = the picture was made for the other side, so negate the relief's x first;
/// alpha = how far the relief replaces the vertex's own normal.</para>
/// </remarks>
/// <param name="Levels">From a close-up (up to 65,000 vertices) over about 9,400 and 3,600 to 1,600.</param>
/// <param name="Albedo">The surface's colours, square root of light.</param>
/// <param name="Relief">Normals of the resting body, and creases in the alpha.</param>
/// <param name="Scale">How tall the person is against the skeleton: scale the whole body by it, about the point between the feet.</param>
public sealed record BodyModel(MeshData[] Levels, PictureData Albedo, PictureData Relief, float Scale = 1)
{
    /// <summary>From its origin to its top, at rest. It is measured anew each time.</summary>
    public float Height => Levels[^1].Vertices.Max(vertex => vertex.Position.Y);

    /// <summary>Whether a part of it is bare metal, which mirrors its surroundings and costs more to draw.</summary>
    public bool HasMetal =>
        hasMetal ??= Levels is [.., var coarsest] && coarsest.Vertices.Any(vertex => vertex.Material is { R: 255, G: 0 });

    bool? hasMetal;

    /// <summary>How stout it is where hands touch it. The coarsest level isn't measured: its cloth is too far off.</summary>
    public BodyGirth Girth => field ??= Levels is [.., var coarse, _] ? GirthMeter.Measure(coarse) : BodyGirth.Average;
}
