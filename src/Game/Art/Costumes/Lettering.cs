using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>
/// Heavy letters, as the distance of a point from their edge. That gives letters and borders of any size at once. A capital is 1 high.
/// </summary>
static class Lettering
{
    const int Weight = 900;
    const int Condensed = 84;
    const float FontSize = 100;
    const int BendSteps = 4;

    static readonly ConcurrentDictionary<string, Word> words = new();

    public static float Width(string text) => words.GetOrAdd(text, Draw).Width;

    /// <summary>How far outside the letters a point lies, and below 0 inside them, for a text that is centred on zero.</summary>
    /// <param name="spot">As seen from the middle of the text.</param>
    /// <param name="reach">How many heights away an edge is looked for. The fewer, the quicker.</param>
    public static float Distance(Vector2 spot, string text, float height, float reach = 1)
    {
        spot /= height;
        if (text.Length == 0 || MathF.Abs(spot.Y) > 0.8f || MathF.Abs(spot.X) > Width(text) / 2 + 0.3f)
            return reach * height;
        var nearest = reach * reach;
        var isInside = false;
        foreach (var outline in words.GetOrAdd(text, Draw).Outlines)
        {
            // A point outside a line's box isn't inside the line.
            var beside = spot - Vector2.Clamp(spot, outline.Low, outline.High);
            if (beside != Vector2.Zero && beside.LengthSquared() >= nearest)
                continue;
            foreach (var (from, to) in outline.Edges)
            {
                var along = to - from;
                var off = spot - from;
                var t = Math.Clamp(Vector2.Dot(off, along) / along.LengthSquared(), 0, 1);
                nearest = MathF.Min(nearest, (off - along * t).LengthSquared());
                if (from.Y <= spot.Y != to.Y <= spot.Y && off.X < along.X * off.Y / along.Y)
                    isInside = !isInside;
            }
        }
        return MathF.Sqrt(nearest) * height * (isInside ? -1 : 1);
    }

    static Word Draw(string text)
    {
        using var font = new SKFont(Face.Cut(Weight, Condensed), FontSize);
        using var drawn = font.GetTextPath(text);
        // The letters of a variable font are made of overlapping pieces. Afterwards, holes may run the same way round as the letter.
        using var outline = drawn.Simplify();
        var high = font.Metrics.CapHeight;
        var middle = new Vector2(outline.TightBounds.MidX, -high / 2);
        var outlines = new List<Outline>();
        var edges = new List<(Vector2, Vector2)>();
        var points = new SKPoint[4];
        using var pen = outline.CreateIterator(forceClose: true);
        for (var verb = pen.Next(points); verb != SKPathVerb.Done; verb = pen.Next(points))
        {
            if (verb is SKPathVerb.Line)
                edges.Add((Place(points[0]), Place(points[1])));
            else if (verb is SKPathVerb.Quad or SKPathVerb.Conic)
                for (var i = 0; i < BendSteps; i++)
                    edges.Add((Bend(i), Bend(i + 1)));
            else if (verb is SKPathVerb.Close)
            {
                edges.RemoveAll(edge => edge.Item1 == edge.Item2);
                outlines.Add(Outline.Of([.. edges]));
                edges.Clear();
            }
        }
        return new Word(outline.TightBounds.Width / high, [.. outlines]);

        Vector2 Place(SKPoint at) => new Vector2(at.X - middle.X, middle.Y - at.Y) / high;

        Vector2 Bend(int step)
        {
            var t = (float)step / BendSteps;
            return Vector2.Lerp(
                Vector2.Lerp(Place(points[0]), Place(points[1]), t),
                Vector2.Lerp(Place(points[1]), Place(points[2]), t),
                t
            );
        }
    }

    sealed record Word(float Width, Outline[] Outlines);

    /// <summary>A closed line around a letter or a hole in it, and the box that holds it.</summary>
    sealed record Outline(Vector2 Low, Vector2 High, (Vector2 From, Vector2 To)[] Edges)
    {
        public static Outline Of((Vector2 From, Vector2 To)[] edges) =>
            new(
                edges.Aggregate(new Vector2(float.MaxValue), (low, edge) => Vector2.Min(low, edge.From)),
                edges.Aggregate(new Vector2(float.MinValue), (high, edge) => Vector2.Max(high, edge.From)),
                edges
            );
    }
}
