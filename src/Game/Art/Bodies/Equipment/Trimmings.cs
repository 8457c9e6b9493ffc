/*
 * Keeps a table of accessories as ready parts and hands out those whose flags are set. Their
 * shapes are drawn in the frame of the head or of an arm and brought to the body by Head.FromHead
 * or BodySide.FromArm. Lenses, rims and bridge share the curve of BeforeEyes, which keeps them on
 * one surface. The colour methods go back to the same frames, so their bounds depend on the
 * numbers in the shapes.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>The shapes of <see cref="Accessories"/>.</summary>
static class Trimmings
{
    /// <summary>
    /// Sunglasses have two entries, because lenses and frame differ in gloss and paint. Of returns
    /// both.
    /// </summary>
    static readonly (Accessories Which, Part Part)[] all =
    [
        (Accessories.Sunglasses, Make("sunglasses", Lenses, Pull.Only(Bone.Head), 0.9f)),
        (
            Accessories.Sunglasses,
            Make("frame of sunglasses", level => Surface.Of(Temple(1, level), Temple(-1, level)), Pull.Only(Bone.Head), 0.6f, "frame")
        ),
        (Accessories.Spectacles, Make("spectacles", Spectacles, Pull.Only(Bone.Head), 0.6f, "frame")),
        (Accessories.Earrings, Make("earrings", _ => Surface.Of(Earring(1), Earring(-1)), Pull.Only(Bone.Head), 0.9f)),
        (Accessories.WristBands, Make("wrist bands", WristBands, Arm.Pull, 0.02f)),
        (Accessories.Microphone, Make("microphone", Microphone, Pull.Only(Bone.LeftHand), 0.2f)),
    ];

    public static IEnumerable<Part> Of(Accessories worn) => all.Where(one => worn.HasFlag(one.Which)).Select(one => one.Part);

    public static Vector3 LensColour(Vector3 p) =>
        Vector3.Lerp(new(0.55f, 0.16f, 0.02f), new(0.03f, 0.015f, 0.09f), SoftStep.Between(-0.022f, 0.010f, Head.ToHead(p).Y));

    /// <summary>
    /// Microphone lays the height of its profile along the arm's Z, so 0.10 falls between the
    /// shaft's last ring at 0.099 and the head's first at 0.102.
    /// </summary>
    public static Vector3 MicrophoneColour(Vector3 p) => BodySide.ToArm(p).Z > 0.10f ? new(0.60f, 0.03f, 0.08f) : new(0.02f);

    static Part Make(string name, Func<int, Surface> surface, Func<Vector3, Pull> pull, float gloss, string? paint = null) =>
        new()
        {
            Name = name,
            Paint = paint,
            Handmade = surface,
            Pull = pull,
            Gloss = _ => gloss,
            DarkestAt = _ => 0.85f,
            Shades = false,
            LastLevel = 2,
        };

    /// <summary>
    /// The fourth power hardly counts near the nose but bends the sides back: it takes off 0.0008
    /// at x = 0.034 and already 0.0128 at 0.068.
    /// </summary>
    static Vector3 BeforeEyes(float x, float y) => Head.FromHead(new(x, y, 0.1000f - 3.2f * x * x - 600 * x * x * x * x - 6 * y * y));

    static Surface Lenses(int level)
    {
        // Both counts are odd, so that one column falls on x = 0, in the middle of the notch for
        // the nose.
        var columns = level == 0 ? 29 : 11;
        return Surface.Sheet(columns, 4, false, (column, row) =>
        {
            var x = 0.068f * (column * 2f / (columns - 1) - 1);
            var bottom = -0.021f + 0.023f * Ramp.Hill(x, 0.012f) + 0.018f * SoftStep.Between(0.042f, 0.074f, MathF.Abs(x));
            return BeforeEyes(x, Ramp.Mix(0.015f, bottom, row / 3f));
        });
    }

    static Surface Spectacles(int level) =>
        Surface.Of(
            Rim(1, level),
            Rim(-1, level),
            Temple(1, level),
            Temple(-1, level),
            WireShape.Along(4, 4, 0.0016f, t => BeforeEyes(Ramp.Mix(-0.010f, 0.010f, t), 0.004f + 0.003f * MathF.Sin(t * MathF.PI)))
        );

    static Surface Rim(int side, int level)
    {
        var around = level == 0 ? 28 : 12;
        // The extra step lands on the first one again and closes the rim.
        return Surface.Sheet(4, around + 1, true, (i, step) =>
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / around);
            var (outwards, forwards) = MathF.SinCos(i * MathF.Tau / 4);
            // Makes the outline squarer than an ellipse: the factor is 1 along either axis and
            // about 1.12 at 45 degrees.
            var square = MathF.Pow(MathF.Pow(MathF.Abs(sin), 3) + MathF.Pow(MathF.Abs(cos), 3), -1 / 3f);
            var (x, y) = (cos * (square * 0.0250f + outwards * 0.0016f), sin * (square * 0.0165f + outwards * 0.0016f));
            return BeforeEyes(side * 0.0340f + x, y - 0.002f) + new Vector3(0, 0, forwards * 0.002f);
        });
    }

    /// <summary>
    /// The root makes the wire swing outwards early. A quarter of the way back, it has covered
    /// three quarters of the way from 0.059 to 0.079, and from there it runs almost straight.
    /// </summary>
    static Surface Temple(int side, int level) =>
        WireShape.Along(level == 0 ? 8 : 3, 4, 0.0020f, t =>
            Head.FromHead(
                new(side * Ramp.Mix(0.059f, 0.0790f, MathF.Sin(MathF.Sqrt(t) * 1.7f)), 0.008f + 0.006f * t, Ramp.Mix(0.081f, -0.012f, t))
            )
        );

    static Surface Earring(int side) => WireShape.Along(12, 5, 0.0022f, t =>
        {
            // Goes from 0.2 to 6.1 radians, short of a full turn, which leaves a small gap at the
            // top.
            var (sin, cos) = MathF.SinCos(0.2f + t * 5.9f);
            return Head.FromHead(new(side * (0.0790f + 0.0070f * sin), -0.0470f + 0.0100f * cos, 0.008f - 0.0070f * sin));
        });

    /// <summary>
    /// Two mirrorings cancel out on either side, so the faces keep their direction: FromArm and
    /// -side on the right, FromArm and the last factor on the left.
    /// </summary>
    static Surface WristBands(int level)
    {
        (float Radius, float Height)[] profile = [(0.026f, 0.455f), (0.040f, 0.458f), (0.039f, 0.480f), (0.035f, 0.512f), (0.022f, 0.516f)];
        return Surface.Of(Band(1), Band(-1));

        // Laying a thing along the right arm mirrors it, and so does taking it over to the left one.
        Surface Band(int side) =>
            Lathe.Turn(profile, level == 0 ? 16 : 8, p =>
                BodySide.FromArm(new(p.X * 0.88f * -side, p.Y, p.Z * 1.08f)) * new Vector3(side, 1, 1)
            );
    }

    static Surface Microphone(int level)
    {
        (float Radius, float Height)[] profile =
        [
            (0, -0.075f),
            (0.011f, -0.074f),
            (0.015f, 0.092f),
            (0.015f, 0.099f),
            (0.023f, 0.102f),
            (0.029f, 0.125f),
            (0.026f, 0.150f),
            (0.014f, 0.164f),
            (0, 0.167f),
        ];
        // The microphone lies across the arm, 0.082 beyond the wrist. Swapping Y and Z mirrors it
        // and negating X mirrors it back, while the last factor makes up for FromArm.
        return Lathe.Turn(profile, level == 0 ? 14 : 6, p =>
            BodySide.FromArm(new(-0.026f - p.X, Hand.Wrist + 0.082f + p.Z, p.Y)) * new Vector3(-1, 1, 1)
        );
    }
}
