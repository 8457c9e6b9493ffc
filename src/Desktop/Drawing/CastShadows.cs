using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Where shadows of the strongest light may lie, as boxes on the ground. No two overlap, because the ground would be darkened twice.
/// </summary>
sealed class CastShadows
{
    // The shader has room for as many.
    const int Most = 48;

    // From the hips to raised hands, and to the tip of a raised bat.
    const float Reach = 13;
    const float ReachWithBat = 17;

    readonly Vector4[] boxes = new Vector4[Most];
    Vector2 slope;
    int count;

    public int Count => count;

    /// <summary>Each from (x, y) to (z, w), measured along the shadows and across them.</summary>
    public ReadOnlySpan<Vector4> Boxes => boxes;

    /// <summary>The way in which they fall over the ground. Its length is 1.</summary>
    public Vector2 Direction { get; private set; }

    public void Gather(in Shot shot)
    {
        count = 0;
        var key = shot.View.Light.Key;
        slope = new Vector2(-key.X, -key.Z) / MathF.Max(key.Y, 0.05f);
        Direction = slope.LengthSquared() > 0.0001f ? Vector2.Normalize(slope) : Vector2.UnitY;
        foreach (var figure in shot.View.Figures)
            if (figure.Visible)
                Add(figure.Joint(Bone.Pelvis), figure.Held == null ? Reach : ReachWithBat, shot.Lens);
        foreach (var prop in shot.View.Props)
            if (prop.Visible && ThingShape.Of(prop.Body) is { IsFlat: false } shape)
            {
                var high = Vector3.Transform(new(0, shape.High, 0), prop.Place);
                var low = Vector3.Transform(new(0, shape.Low, 0), prop.Place);
                Add((low + high) / 2, Vector3.Distance(low, high) / 2 + shape.Width, shot.Lens);
            }
    }

    // A sphere around the body casts an oval shadow, and the box holds that.
    void Add(Vector3 middle, float radius, in Lens lens)
    {
        var spot = new Vector2(middle.X, middle.Z) + slope * middle.Y;
        float half = radius * MathF.Sqrt(1 + slope.LengthSquared());
        if (!lens.Sees(new Vector3(spot.X, 0, spot.Y), half))
            return;
        float along = Vector2.Dot(spot, Direction);
        float across = Vector2.Dot(spot, new Vector2(Direction.Y, -Direction.X));
        Vector4 box = new(along - half, across - radius, along + half, across + radius);
        for (int i = 0; i < count; i++)
            if (Overlap(boxes[i], box) || count == Most) // without room for another box, any two become one
            {
                box = Both(boxes[i], box);
                boxes[i] = boxes[--count];
                i = -1; // the larger one may reach others, so the search begins again
            }
        boxes[count++] = box;
    }

    static bool Overlap(Vector4 a, Vector4 b) => a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;

    static Vector4 Both(Vector4 a, Vector4 b) => new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.Z, b.Z), MathF.Max(a.W, b.W));
}
