/*
 * Models the upper parts of cups from height 0 to about 1 and leaves the final size to the caller.
 * Each public method returns separate surfaces that may run into each other, such as turned
 * profiles, balls, rings and handles. Pieces start around the upright axis, are bent by a function
 * or shifted and tilted by Moved and Turned, and are repeated about the axis by Around. The number
 * of sides sets the detail, and smaller pieces take a fraction of it.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>What stands on a trophy's plinth, one unit tall.</summary>
static class TrophyShapes
{
    // A profile that ended on its very axis would have no direction there.
    const float Tip = 0.001f;

    // The outlines of what is turned on a lathe.
    // csharpier-ignore-start
    static readonly (float Radius, float Height)[] foot = [(0.15f, 0), (0.15f, 0.025f), (0.07f, 0.05f), (0.04f, 0.10f)];

    /// <summary>
    /// Must stay below foot, and the cups below both. Static fields are set in the order of the
    /// text, and a profile that is not yet set would be null when spread.
    /// </summary>
    static readonly (float Radius, float Height)[] stem =
    [
        .. foot, (0.028f, 0.17f), (0.075f, 0.195f), (0.075f, 0.215f), (0.028f, 0.24f), (0.04f, 0.30f),
    ];

    /// <summary>
    /// Climbs the outside, turns over the lip at 1.005 and comes down the inside to 0.44, which
    /// makes the bowl hollow.
    /// </summary>
    static readonly (float Radius, float Height)[] openCup =
    [
        .. stem, (0.14f, 0.38f), (0.25f, 0.54f), (0.26f, 0.78f), (0.27f, 0.93f), (0.32f, 0.99f), (0.31f, 1.005f), (0.25f, 0.94f),
        (0.22f, 0.56f), (Tip, 0.44f),
    ];

    /// <summary>
    /// Ends at 0.92, inside the ball that LiddedCup sets at 0.95 with a radius of 0.05.
    /// </summary>
    static readonly (float Radius, float Height)[] liddedCup =
    [
        .. stem, (0.12f, 0.34f), (0.22f, 0.44f), (0.22f, 0.58f), (0.20f, 0.70f), (0.245f, 0.735f), (0.245f, 0.755f), (0.19f, 0.765f),
        (0.15f, 0.83f), (0.03f, 0.86f), (0.018f, 0.91f), (Tip, 0.92f),
    ];

    static readonly (float Radius, float Height)[] urn =
    [
        .. foot, (0.05f, 0.14f), (0.13f, 0.24f), (0.25f, 0.52f), (0.24f, 0.68f), (0.09f, 0.74f), (0.075f, 0.88f), (0.16f, 0.985f),
        (0.15f, 1.005f), (0.07f, 0.92f), (Tip, 0.88f),
    ];

    static readonly (float Radius, float Height)[] torch =
    [
        .. foot, (0.035f, 0.14f), (0.06f, 0.40f), (0.10f, 0.54f), (0.19f, 0.60f), (0.19f, 0.635f), (0.14f, 0.62f), (Tip, 0.60f),
    ];

    /// <summary>
    /// One unit tall and up to 1.1 in radius, so those who use it scale it to the width and height
    /// they need.
    /// </summary>
    static readonly (float Radius, float Height)[] spindle =
    [
        (Tip, 0), (0.6f, 0.12f), (1.1f, 0.38f), (0.7f, 0.68f), (0.15f, 0.9f), (Tip, 1),
    ];
    // csharpier-ignore-end

    public static IEnumerable<Surface> OpenCup(int sides) =>
        [Spin(openCup, sides), Ring(0.262f, 0.012f, 0.82f, sides), .. Handles(0.24f, 0.50f, 0.88f, 0.17f, sides)];

    public static IEnumerable<Surface> LiddedCup(int sides) =>
        [
            Spin(liddedCup, sides, p => Fluted(p, 0.30f, 0.60f)),
            Ring(0.212f, 0.012f, 0.62f, sides),
            Sphere(0.05f, 0.95f, sides),
            .. Handles(0.19f, 0.43f, 0.70f, 0.17f, sides),
        ];

    public static IEnumerable<Surface> Urn(int sides) =>
        [Spin(urn, sides, p => Fluted(p, 0.14f, 0.56f)), Ring(0.24f, 0.012f, 0.59f, sides), .. Handles(0.07f, 0.60f, 0.90f, 0.26f, sides)];

    public static IEnumerable<Surface> Torch(int sides)
    {
        // Lean and wave grow with p.Y, so the foot of a flame stays in place while its tip sways.
        // The middle one ends at 0.60 + 0.40 = 1.
        Surface Tongue(float width, float height, float lean) =>
            Spin(spindle, sides / 2, p =>
                new(p.X * width + lean * p.Y + 0.03f * MathF.Sin(p.Y * 8) * p.Y, 0.60f + p.Y * height, p.Z * width)
            );

        return
        [
            Spin(torch, sides, p => Fluted(p, 0.12f, 0.60f)),
            Ring(0.19f, 0.016f, 0.625f, sides),
            Tongue(0.095f, 0.40f, 0),
            .. Around(5, Moved(Tongue(0.05f, 0.27f, 0.09f), Vector3.UnitX * 0.07f)),
        ];
    }

    public static IEnumerable<Surface> Wicket(int sides)
    {
        const float top = 0.76f;
        Surface Stump(int place) =>
            Spin([(0.045f, 0), (0.03f, 0.05f), (0.034f, 0.4f), (0.04f, top - 0.04f), (0.04f, top), (Tip, top)], sides / 2, p =>
                p + Vector3.UnitX * place * (0.10f + 0.08f * p.Y)
            );
        // Lays the spindle on its side, from the middle to 0.19, past the outer stump's top at
        // 0.10 + 0.08 * 0.76 = 0.161. The sign on p.X makes this a turn on both sides, not a
        // mirroring.
        Surface Bail(int place) =>
            Spin(spindle, sides / 4, p => new(place * p.Y * 0.19f, top + 0.015f - place * p.X * 0.024f, p.Z * 0.024f));

        // Tilted while its centre is at the origin and lifted only afterwards. The other way
        // round, it would swing away from the ball.
        var seam = Turned(Ring(0.108f, 0.009f, 0, sides), Matrix4x4.CreateRotationZ(1));
        return [Stump(-1), Stump(0), Stump(1), Bail(-1), Bail(1), Sphere(0.11f, 0.89f, sides), Moved(seam, Vector3.UnitY * 0.89f)];
    }

    public static IEnumerable<Surface> Armillary(int sides)
    {
        const float middle = 0.63f;
        Surface Orbit(float radius, float tilt, float roll) =>
            Moved(
                Turned(Ring(radius, 0.018f, 0, sides), Matrix4x4.CreateRotationX(tilt) * Matrix4x4.CreateRotationZ(roll)),
                Vector3.UnitY * middle
            );

        return
        [
            Spin([.. stem, (0.012f, 0.34f), (0.012f, 0.96f), (Tip, 1)], sides),
            Sphere(0.16f, middle, sides),
            Orbit(0.32f, MathF.PI / 2, 0),
            Orbit(0.30f, 0.35f, 0.5f),
            Orbit(0.27f, -0.45f, -0.7f),
        ];
    }

    public static IEnumerable<Surface> SpiralAndGlobe(int sides)
    {
        var strand = Lathe.Turn([.. Steps(sides / 3).Select(t => (0.024f - 0.008f * t, t * 0.76f))], sides / 6 + 3, p =>
        {
            // Narrowest at 0.3, where 0.055 and the strand's own 0.02 meet the ring of 0.075. At
            // 0.76 it is 0.186, the radius of the ring under the globe.
            float reach = 0.055f + 0.62f * (p.Y - 0.3f) * (p.Y - 0.3f);
            var (sin, cos) = MathF.SinCos(p.Y * 3.6f);
            return p + new Vector3(cos, 0, sin) * reach;
        });
        return
        [
            Spin([.. foot, (Tip, 0.12f)], sides),
            .. Around(7, strand),
            Ring(0.075f, 0.018f, 0.30f, sides),
            Ring(0.186f, 0.02f, 0.76f, sides),
            Sphere(0.18f, 0.82f, sides),
        ];
    }

    public static IEnumerable<Surface> TwistedTower(int sides)
    {
        // The radius shrinks from 0.125 to about 0.069 and widens again to 0.165 at the top. On
        // the way up, the phase of the three lobes moves by 14 * 0.70 = 9.8 radians, which twists
        // the tower by a third of that, some 187 degrees.
        const float top = 0.70f;
        (float Radius, float Height)[] tower = [.. Steps(sides / 2).Select(t => (0.125f - 0.26f * t + 0.30f * t * t, t * top)), (Tip, top)];
        var halo = Turned(Ring(0.155f, 0.016f, 0, sides), Matrix4x4.CreateRotationX(MathF.PI / 2));
        return
        [
            Lathe.Turn(tower, sides, p => Widened(p, 1 + 0.2f * MathF.Cos(3 * MathF.Atan2(p.Z, p.X) + p.Y * 14))),
            Sphere(0.105f, 0.81f, sides),
            Moved(halo, Vector3.UnitY * 0.83f),
        ];
    }

    public static IEnumerable<Surface> Lotus(int sides)
    {
        const float heart = 0.44f;
        // A petal goes outwards first and rises later: at p.Y = 0.5 it has 68% of its reach but
        // only 33% of its height. X is scaled far less than Z, which flattens the round spindle.
        Surface Petal(float reach, float height) =>
            Spin(spindle, sides / 4, p =>
                new(
                    0.02f + reach * MathF.Sin(p.Y * 1.5f) + p.X * 0.02f,
                    heart + height * p.Y * (0.3f + 0.7f * p.Y) - p.X * 0.02f,
                    p.Z * 0.095f
                )
            );

        return
        [
            Spin([.. stem, (0.03f, 0.38f), (0.09f, heart + 0.02f), (Tip, heart + 0.04f)], sides),
            .. Around(9, Petal(0.36f, 0.26f)),
            .. Around(7, Petal(0.22f, 0.44f)),
            Spin(spindle, sides / 2, p => new(p.X * 0.11f, heart + p.Y * (1 - heart), p.Z * 0.11f)),
        ];
    }

    /// <summary>Turns a profile on a lathe, with round bends.</summary>
    /// <param name="lay">Moves or bends the upright thing.</param>
    static Surface Spin((float Radius, float Height)[] profile, int sides, Func<Vector3, Vector3>? lay = null) =>
        Lathe.Turn(Lathe.Round(profile), sides, lay ?? (p => p));

    /// <summary>Draws 16 soft ribs between two heights.</summary>
    static Vector3 Fluted(Vector3 p, float bottom, float top)
    {
        // The sine lets the ribs fade out at both heights, with their full 3.5% halfway, and the
        // clamp keeps the rest of the profile smooth.
        float depth = 0.035f * MathF.Sin(MathF.PI * Math.Clamp((p.Y - bottom) / (top - bottom), 0, 1));
        return Widened(p, 1 + depth * MathF.Cos(16 * MathF.Atan2(p.Z, p.X)));
    }

    static Vector3 Widened(Vector3 p, float by) => new(p.X * by, p.Y, p.Z * by);

    /// <summary>Two bowed handles, which begin and end at a distance from the middle.</summary>
    /// <param name="reach">How far they stand off from there.</param>
    static IEnumerable<Surface> Handles(float from, float bottom, float top, float reach, int sides) =>
        Around(2, WireShape.Along(sides / 2, 10, 0.017f, t =>
            {
                // Runs from the upper end to the lower, both set 0.02 inwards from the given
                // distance. The open cup's handle passes (0.22, 0.88), (0.39, 0.76) and (0.22,
                // 0.50). The cosine bows the upper half farther out.
                var (sin, cos) = MathF.SinCos(MathF.PI * t);
                return new(from - 0.02f + reach * sin * (1 + 0.35f * cos), (top + bottom) / 2 + (top - bottom) / 2 * cos + 0.07f * sin, 0);
            }));

    /// <summary>
    /// The height is that of the centre. Tip keeps both poles off the axis.
    /// </summary>
    static Surface Sphere(float radius, float height, int sides) =>
        Lathe.Turn(
            [.. Steps(sides / 2).Select(t => (Tip + radius * MathF.Sin(MathF.PI * t), height - radius * MathF.Cos(MathF.PI * t)))],
            sides,
            p => p
        );

    /// <summary>
    /// Runs down the inside and up the outside, in the same sense as the other profiles, and its
    /// 13th point meets the first.
    /// </summary>
    static Surface Ring(float radius, float thickness, float height, int sides) =>
        Lathe.Turn(
            [.. Steps(12).Select(t => (radius - thickness * MathF.Cos(MathF.Tau * t), height - thickness * MathF.Sin(MathF.Tau * t)))],
            sides,
            p => p
        );

    /// <summary>
    /// Pieces are only turned, so they must already stand off the axis to be spread around it.
    /// </summary>
    static IEnumerable<Surface> Around(int count, Surface piece) =>
        Enumerable.Range(0, count).Select(i => Turned(piece, Matrix4x4.CreateRotationY(i * MathF.Tau / count)));

    static Surface Moved(Surface piece, Vector3 way) => Turned(piece, Matrix4x4.CreateTranslation(way));

    /// <summary>
    /// Fills a new array and leaves the piece as it was, so Around can turn the same one many
    /// times.
    /// </summary>
    static Surface Turned(Surface piece, Matrix4x4 turn) =>
        piece with
        {
            Points = Array.ConvertAll(piece.Points, p => Vector3.Transform(p, turn)),
        };

    /// <summary>
    /// Gives count + 1 values with both ends: 4 gives 0, 0.25, 0.5, 0.75 and 1. The count must not
    /// be 0, as 0 / 0 is NaN.
    /// </summary>
    static IEnumerable<float> Steps(int count) => Enumerable.Range(0, count + 1).Select(i => (float)i / count);
}
