using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>The corners of things that are built by hand. The prop bone alone moves them, so that they keep their shape.</summary>
static class PropVertex
{
    /// <param name="gloss">0 is cloth, higher values are varnish, and 255 is polished metal.</param>
    public static Vertex At(Vector3 place, Vector3 normal, Rgba color, byte gloss = 0) =>
        new()
        {
            Position = place,
            Normal = normal,
            Color = color,
            Bones = new((byte)Bone.Prop, 0, 0, 0),
            Weights = new(255, 0, 0, 0),
            Material = new(gloss, 0, 0, 0),
        };
}
