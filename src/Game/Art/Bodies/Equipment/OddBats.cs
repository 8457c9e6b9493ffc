/*
 * Builds the meshes and colours of odd bats from one table of designs, keyed by id. Of wraps a
 * design's shape as a Part, and Colour answers for points in the same coordinates. The shapes hang
 * down the Y axis, from the hands at 0 to -0.86 at the lowest, and are turned on a lathe or bent
 * from wire. Colours are chosen by position too, so whoever moves a piece of a shape must move the
 * bounds of its colour as well.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>Things that can hit a ball though nobody made them for cricket. All hang from the hands like a bat.</summary>
static class OddBats
{
    sealed record Design(string Name, Func<int, Surface> Shape, Func<Vector3, Vector3> Colour, float Gloss);

    // A profile that ended on its very axis would have no direction there.
    const float Tip = 0.001f;

    /// <summary>
    /// Width and length count from the middle, so the hoop reaches from -0.815 up to -0.475 and is
    /// 0.25 wide.
    /// </summary>
    const float HoopMiddle = -0.645f;
    const float HoopWidth = 0.125f;
    const float HoopLength = 0.170f;
    const float PanMiddle = -0.665f;

    static readonly int[] sidesByLevel = [24, 14, 8];

    static readonly Vector3 bark = new(0.27f, 0.135f, 0.055f);
    static readonly Vector3 ash = new(0.80f, 0.60f, 0.34f);
    static readonly Vector3 tape = new(0.045f, 0.05f, 0.07f);
    static readonly Vector3 iron = new(0.060f, 0.064f, 0.075f);
    static readonly Vector3 red = new(0.62f, 0.03f, 0.04f);
    static readonly Vector3 gold = new(0.90f, 0.58f, 0.10f);
    static readonly Vector3 teak = new(0.52f, 0.14f, 0.028f);

    // The outlines of what is turned on a lathe.
    // csharpier-ignore-start
    static readonly (float Radius, float Height)[] baseball =
    [
        (Tip, -0.860f), (0.028f, -0.858f), (0.035f, -0.835f), (0.0355f, -0.640f), (0.028f, -0.480f), (0.0165f, -0.300f),
        (0.0145f, -0.060f), (0.022f, -0.022f), (0.021f, 0), (Tip, 0),
    ];

    static readonly (float Radius, float Height)[] club =
    [
        (Tip, -0.850f), (0.034f, -0.848f), (0.058f, -0.800f), (0.066f, -0.700f), (0.052f, -0.540f), (0.028f, -0.380f),
        (0.0165f, -0.270f), (0.0150f, -0.065f), (0.027f, -0.030f), (0.024f, 0), (Tip, 0),
    ];

    /// <summary>
    /// Runs out along the underside, up the wall and back along the inside. The floor lies between
    /// -0.016 and -0.009, and the pan's colour changes at -0.012, between its two faces.
    /// </summary>
    static readonly (float Radius, float Height)[] pan =
    [
        (Tip, -0.016f), (0.096f, -0.016f), (0.122f, 0.022f), (0.117f, 0.024f), (0.094f, -0.009f), (Tip, -0.009f),
    ];
    // csharpier-ignore-end

    static readonly Dictionary<int, Design> designs = new()
    {
        [1] = new("coconut trunk", Trunk, p => bark * (0.75f + 0.55f * Ring(p.Y)) * (1 + 0.2f * Noise.At(p * 60)), 0.05f),
        [2] = new(
            "racket",
            Racket,
            p =>
                p.Y > -0.30f ? tape
                : IsString(p) ? new(0.85f, 0.86f, 0.80f)
                : red,
            0.7f
        ),
        [4] = new("frying pan", Pan, p => p.Y > -0.40f ? teak * 0.5f : iron * (p.Z > -0.012f ? 1.7f : 1), 0.6f),
        [5] = new("baseball bat", sides => Upright(baseball, sides), p => Grip(p) ?? (MathF.Abs(p.Y + 0.60f) < 0.022f ? red : ash), 0.45f),
        [6] = new("club", sides => Upright(club, sides), p => Grip(p) ?? (IsBand(p.Y) ? gold : teak), 0.5f),
    };

    /// <summary>
    /// Of and Colour index the table and throw for an unknown id, such as 3, so ask here first.
    /// </summary>
    public static bool Exists(int id) => designs.ContainsKey(id);

    /// <summary>
    /// Levels past the end of the list keep its last entry: level 5 becomes index 2, which is 8
    /// sides. Only one bone pulls, so the bat stays rigid.
    /// </summary>
    public static Part Of(int id) =>
        new()
        {
            Name = designs[id].Name,
            Handmade = level => designs[id].Shape(sidesByLevel[Math.Min(level, sidesByLevel.Length - 1)]),
            Pull = Pull.Only(Bone.Prop),
            Gloss = _ => designs[id].Gloss,
            Shades = false,
        };

    public static Vector3 Colour(int id, Vector3 p) => designs[id].Colour(p);

    static Surface Upright((float Radius, float Height)[] profile, int sides) => Lathe.Turn(Lathe.Round(profile), sides, static p => p);

    static Surface Trunk(int sides)
    {
        // A ring of the bark is about 0.047 high and a row 0.013, which leaves three to four rows
        // for each swelling.
        const int rows = 64;
        var rings = Enumerable
            .Range(0, rows + 1)
            .Select(row => -0.85f + 0.85f * row / rows)
            .Select(y => (Ramp.Mix(0.0175f, 0.056f, SoftStep.Between(-0.27f, -0.42f, y)) + 0.0045f * Ring(y), y));
        return Lathe.Turn([(Tip, -0.85f), .. rings, (Tip, 0)], sides, static p => p);
    }

    static Surface Racket(int sides)
    {
        var strings = new List<Surface>();
        for (var i = -4; i <= 4; i++)
        {
            var part = i / 5f;
            // The squares of part and half add up to 1, which puts the ends on the hoop. For i = 3
            // they are 0.6 and 0.8: one string starts at (0.075, 0.136) and runs down, the other
            // at (0.1, 0.102) and runs across.
            var half = MathF.Sqrt(1 - part * part);
            strings.Add(StringFrom(new(part * HoopWidth, half * HoopLength, 0)));
            strings.Add(StringFrom(new(half * HoopWidth, part * HoopLength, 0)));
        }
        var throat = new Vector3(0, -0.37f, 0);
        return Surface.Of([
            Upright([(Tip, -0.38f), (0.014f, -0.38f), (0.0155f, -0.30f), (0.0175f, -0.02f), (0.0185f, 0), (Tip, 0)], sides),
            Half(1),
            Half(-1),
            Arm(1),
            Arm(-1),
            .. strings,
        ]);

        Surface Half(int side) => WireShape.Along(sides, 6, 0.0105f, t =>
            {
                var (sin, cos) = MathF.SinCos(t * MathF.PI);
                return new Vector3(side * sin * HoopWidth, HoopMiddle + cos * HoopLength, 0);
            });

        // The arm ends at 0.6 of the hoop's width and 0.8 of its length, which is a point on the
        // hoop.
        Surface Arm(int side) => WireShape.Along(2, 6, 0.0090f, t => Vector3.Lerp(throat, new(side * 0.075f, HoopMiddle + 0.136f, 0), t));

        // From one end on the hoop to the other. Upright where the end lies farther above the middle than beside it, and across otherwise.
        static Surface StringFrom(Vector3 end)
        {
            var middle = new Vector3(0, HoopMiddle, 0);
            var isUpright = MathF.Abs(end.Y) / HoopLength > MathF.Abs(end.X) / HoopWidth;
            var other = isUpright ? end with { Y = -end.Y } : end with { X = -end.X };
            return WireShape.Along(1, 3, 0.0016f, t => middle + Vector3.Lerp(end, other, t));
        }
    }

    /// <summary>
    /// Laying the pan's axis along Z is a turn and no mirroring, so its faces keep their direction.
    /// The handle begins at -0.57, below the rim's top at -0.665 + 0.122 = -0.543, and so overlaps
    /// the pan.
    /// </summary>
    static Surface Pan(int sides) =>
        Surface.Of(
            Lathe.Turn(pan, sides * 2, static p => new Vector3(p.X, PanMiddle - p.Z, p.Y)),
            Upright(
                [(Tip, -0.57f), (0.010f, -0.57f), (0.0120f, -0.40f), (0.0175f, -0.30f), (0.0165f, -0.02f), (0.014f, 0), (Tip, 0)],
                sides
            )
        );

    static float Ring(float height) => 0.5f + 0.5f * MathF.Sin(height * 135);

    /// <summary>
    /// Dividing by width and length makes the hoop a circle of radius 1. The strings, 0.0016 thick,
    /// stay within 0.0025 of its plane.
    /// </summary>
    static bool IsString(Vector3 p) =>
        MathF.Abs(p.Z) < 0.0025f && new Vector2(p.X / HoopWidth, (p.Y - HoopMiddle) / HoopLength).Length() < 1.01f;

    static bool IsBand(float height) => MathF.Abs(height + 0.46f) < 0.014f || MathF.Abs(height + 0.775f) < 0.016f;

    /// <summary>
    /// Null lets the caller's own colour through. Tripling the height makes the windings a third as
    /// high as the rings of the bark.
    /// </summary>
    static Vector3? Grip(Vector3 p) => p.Y is < -0.28f or > -0.03f ? null : tape * (0.8f + 0.5f * Ring(p.Y * 3));
}
