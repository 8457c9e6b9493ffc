using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>Measures a resting body in its clothes, at the places that hands touch.</summary>
static class GirthMeter
{
    // What lies farther out than this share of the usual girth belongs to another part of the body.
    const float MostShareOfUsual = 1.45f;

    // From the middle of a palm to its edge, in world units.
    const float HalfPalm = 0.35f;

    public static BodyGirth Measure(MeshData mesh)
    {
        var (vertices, indices) = mesh.Arrays;
        var reach = new float[TouchSpot.All.Length];
        for (var i = 0; i < reach.Length; i++)
        {
            var spot = TouchSpot.All[i];
            reach[i] = UnderHand(vertices, indices, spot) ?? spot.Reach;
        }
        var (inside, outwards) = HandRest.PalmAtRest;
        return new BodyGirth(reach, Farthest(vertices, indices, inside, outwards, 0.5f) ?? BodyGirth.BarePalm);
    }

    // A flat hand lies on whatever stands out most below it.
    static float? UnderHand(Vertex[] vertices, ushort[] indices, TouchSpot spot)
    {
        var direction = Vector3.Normalize(spot.Out);
        var aside = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Y) < 0.8f ? Vector3.UnitY : Vector3.UnitZ)) * HalfPalm;
        var along = Vector3.Cross(direction, aside);
        float? farthest = null;
        foreach (var off in (ReadOnlySpan<Vector3>)[default, aside, -aside, along, -along])
        {
            var distance = Farthest(vertices, indices, spot.Inside + off, direction, spot.Reach * MostShareOfUsual);
            if (farthest is null || distance > farthest)
                farthest = distance;
        }
        return farthest;
    }

    static float? Farthest(Vertex[] vertices, ushort[] indices, Vector3 from, Vector3 direction, float limit)
    {
        float? farthest = null;
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position);
            if (Hit(from, direction, a, b - a, c - a) is { } distance && distance > (farthest ?? 0) && distance < limit)
                farthest = distance;
        }
        return farthest;
    }

    // How far away the triangle lies in this direction; null if it isn't there.
    static float? Hit(Vector3 from, Vector3 direction, Vector3 corner, Vector3 one, Vector3 other)
    {
        var across = Vector3.Cross(direction, other);
        var steep = Vector3.Dot(one, across);
        if (MathF.Abs(steep) < 1e-7f)
            return null;
        var off = from - corner;
        var u = Vector3.Dot(off, across) / steep;
        var turned = Vector3.Cross(off, one);
        var v = Vector3.Dot(direction, turned) / steep;
        return u < 0 || v < 0 || u + v > 1 ? null : Vector3.Dot(other, turned) / steep;
    }
}
