/*
 * Darkens the vertex colours of a head by where each vertex lies under the headgear, and reuses
 * the triangles as they are.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>The shade of a helmet, a cap or a hat on brow and temples. Without it, a face would look flat.</summary>
static class BrimShade
{
    /// <summary>
    /// What is left of red, green and blue in full shade. Blue loses the most, which keeps the
    /// shade warm.
    /// </summary>
    static readonly Vector3 deepest = new(0.86f, 0.79f, 0.76f);

    public static PartMesh On(PartMesh head, Headgear headgear) =>
        headgear == Headgear.None ? head : new(Array.ConvertAll(head.Vertices, vertex => Dim(vertex, headgear)), head.Indices);

    static Vertex Dim(Vertex vertex, Headgear headgear)
    {
        var left = Vector3.Lerp(Vector3.One, deepest, Of(headgear, BodySide.ToRight(Head.ToHead(vertex.Position))));
        var colour = vertex.Color;
        // Fractions are cut off. Under a cap, full shade on the brow leaves 0.916 of red, so 200
        // becomes 183.
        vertex.Color = new((byte)(colour.R * left.X), (byte)(colour.G * left.Y), (byte)(colour.B * left.Z), colour.A);
        return vertex;
    }

    static float Of(Headgear headgear, Vector3 m)
    {
        var brow = SoftStep.Between(0.014f, 0.044f, m.Y);
        var temple = SoftStep.Between(0.044f, 0.068f, m.X) * SoftStep.Between(-0.100f, -0.040f, m.Y);
        // The larger shade counts, not the sum, so brow and temple together never go past full
        // shade. The sun hat's is weaker but starts lower on the face.
        return headgear switch
        {
            Headgear.Helmet or Headgear.KeeperHelmet => MathF.Max(brow, temple),
            Headgear.SunHat => 0.7f * MathF.Max(brow, 0.5f * SoftStep.Between(-0.03f, 0.03f, m.Y)),
            _ => 0.6f * brow,
        };
    }
}
