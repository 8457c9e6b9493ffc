using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Headwear;

/// <summary>Locks of hair, as a sculptor lays them on. Each is a flat, pointed strand that follows the comb over the haircut.</summary>
static class Locks
{
    // The number of points across a lock that has only an upper side.
    const int Flat = 3;

    static readonly Vector3 middle = new(0, 0.026f, -0.008f);

    public static Surface Of(Haircut cut, int level)
    {
        var (sides, steps) = Fineness(cut, level);
        var paths = Roots(cut)
            .Select((root, i) => (Root: root, Whim: Noise.At(i * 7, 3, 1)))
            .Select(one => (Path: Path(cut, one.Root, one.Whim, steps), one.Whim));
        return Surface.Of([.. paths.Where(one => !one.Path.Any(q => IsBare(cut, q))).Select(one => Lock(cut, one.Path, one.Whim, sides))]);
    }

    /// <summary>Which strands a point of the locks shows. Both faces of a lock have the same.</summary>
    public static Vector2 SpotOf(Haircut cut, int level, int point)
    {
        var (sides, steps) = Fineness(cut, level);
        var (side, step) = (point % sides, point / sides % (steps + 1));
        var at = new Vector2(0.5f + 0.42f * MathF.Cos(Around(side, sides)), 0.06f + 0.88f * step / steps);
        return new Vector2(Atlas.Strands.X, Atlas.Strands.Y) + at * Atlas.Strands.Width;
    }

    static (int Sides, int Steps) Fineness(Haircut cut, int level) =>
        level == 0 ? (cut.Wind > 0 ? Flat : 6, cut.LockLength > 0.1f ? 11 : 7) : (cut.IsRoped ? 4 : Flat, 4);

    // From afar, a lock has no underside, which would flicker as streaks between its neighbours.
    static float Around(int side, int sides) => sides == Flat ? MathF.PI * (1 - side / (Flat - 1f)) : -side * MathF.Tau / sides;

    /// <summary>The roots of the locks. Most are spread like the seeds of a sunflower.</summary>
    static IEnumerable<Vector3> Roots(Haircut cut)
    {
        var count = cut.IsRoped ? 110 : (int)(0.16f / (cut.LockWidth * MathF.Min(cut.LockLength, 0.11f)));
        var spread = Enumerable.Range(0, count).Select(i => middle + EvenDirections.Of(i, count) * 0.1f);
        var brow = Enumerable
            .Range(0, 10)
            .Select(i => (i - 4.5f) * 0.19f)
            .Select(angle => new Vector3(
                MathF.Sin(angle) * 0.066f,
                Hairline.Brow(MathF.Sin(angle) * 0.066f) + 0.005f,
                MathF.Cos(angle) * 0.078f
            ));
        var parting = cut.Parting is { } x
            ? Enumerable
                .Range(0, 18)
                .Select(i => new Vector3(x + (i % 2 == 0 ? -0.003f : 0.003f), 0.112f - 4.6f * Along(i) * Along(i), Along(i)))
            : [];
        // Hair that stands up over the brow has more to cover.
        var quiff = Enumerable
            .Range(0, cut.Quiff > 0.01f ? 9 : 0)
            .Select(i => new Vector3(0.034f - 0.016f * (i % 5), 0.104f, i < 5 ? 0.062f : 0.036f));
        return brow.Concat(parting)
            .Concat(quiff)
            .Concat(spread)
            .Select(q => Land(q, point => Head.Smooth(BodySide.ToRight(point))))
            .Where(q => q.Y > cut.LowestRoot && Hairline.Above(cut.Style, BodySide.ToRight(q)) > 0);

        static float Along(int i) => 0.085f - i / 2 * 0.016f;
    }

    /// <param name="whim">Makes each lock a little different, from −1 to 1.</param>
    static Surface Lock(Haircut cut, Vector3[] path, float whim, int sides)
    {
        var steps = path.Length - 1;
        return Surface.Sheet(sides, steps + 1, sides != Flat, (side, step) =>
        {
            var t = (float)step / steps;
            var along = Vector3.Normalize(path[Math.Min(step + 1, steps)] - path[Math.Max(step - 1, 0)]);
            var across = Vector3.Normalize(Vector3.Cross(Solid.Normal(cut.Distance, path[step], 0.006f), along));
            var up = Vector3.Cross(along, across);
            var taper = cut.IsRoped ? (step == 0 || step == steps ? 0.1f : 1) : MathF.Pow(MathF.Sin(MathF.PI * (0.10f + 0.895f * t)), 0.8f);
            var width = cut.LockWidth * (1 + 0.15f * whim) * taper;
            var loose = 1 - MathF.Max(AtTemple(path[step]), cut.Fall is null ? AtEdge(cut, path[step]) : 0);
            // Only the crest of a curl stands out of the hair. Otherwise the sky would show under its edges.
            var lift =
                cut.Wind > 0
                    ? 0.001f * whim - 0.002f
                    : (0.0022f + 0.0016f * whim) * (cut.IsRoped ? 2 : 1) * MathF.Sin(MathF.PI * t)
                        - 0.002f * (1 - t)
                        + cut.Flick * (1 + 0.5f * whim) * t * t;
            var (sin, cos) = MathF.SinCos(Around(side, sides));
            var thick = sin * width * (cut.IsRoped ? 1 : 0.36f);
            return Head.FromHead(path[step] + across * cos * width + up * (lift + thick) * loose);
        });
    }

    // At the temples hair lies flat on the head, or each lock would stand off it in the outline.
    static float AtTemple(Vector3 q) => 0.8f * SoftStep.Between(-0.01f, 0.03f, q.Z) * (1 - SoftStep.Between(0.055f, 0.08f, q.Y));

    // Short hair also lies flat over ears and nape, and above clipped sides. Otherwise it would end in a step, like a wig.
    static float AtEdge(Haircut cut, Vector3 q)
    {
        var edge = MathF.Max(0.015f, cut.LowestTip);
        return 0.85f * SoftStep.Between(edge + 0.045f, edge, q.Y);
    }

    /// <summary>Walks with the comb. A lock that would run far over the hairline is walked again, and made shorter.</summary>
    static Vector3[] Path(Haircut cut, Vector3 root, float whim, int steps)
    {
        var path = new Vector3[steps + 1];
        var length = cut.LockLength * (1 + 0.15f * whim);
        var wind = MathF.CopySign(float.DegreesToRadians(cut.Wind), whim);
        do
        {
            path[0] = Land(root, cut.Distance);
            var heading = Vector3.Zero;
            for (var i = 1; i <= steps; i++)
            {
                var normal = Solid.Normal(cut.Distance, path[i - 1], 0.004f);
                var comb = Vector3.Normalize(cut.Comb!(path[i - 1]));
                // A curl only begins with the comb.
                heading =
                    cut.Wind > 0 && i > 1
                        ? Vector3.Transform(heading, Quaternion.CreateFromAxisAngle(normal, wind / steps))
                        : comb + Vector3.Cross(normal, comb) * whim * 0.16f + heading * 0.8f;
                heading = Vector3.Normalize(heading - normal * Vector3.Dot(heading, normal));
                path[i] = Land(path[i - 1] + heading * length / steps, cut.Distance);
            }
            length *= 0.85f;
        } while (length > cut.LockLength * 0.4f && path.Any(q => IsBare(cut, q)));
        return path;
    }

    static bool IsBare(Haircut cut, Vector3 q) =>
        q.Y < cut.LowestTip
        || Hairline.Above(cut.Style, BodySide.ToRight(q)) < Ramp.Mix(-0.007f, -0.001f, SoftStep.Between(0.020f, 0.050f, q.Z))
            && (cut.Fall?.Invoke(q) ?? 1) > 0.006f;

    static Vector3 Land(Vector3 q, Func<Vector3, float> solid) => Solid.Nearest(solid, q, 0.003f);
}
