using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>
/// The ways in which a worn shirt hangs, each with its mirror image. Around the trunk, 0 is the breastbone, 0.25 the right side and 0.5 the
/// spine.
/// </summary>
static class ShirtFolds
{
    /// <summary>Below every hem, so that a fold that begins here reaches the hem at full height.</summary>
    const float Below = 0.76f;

    // How many times as broad as its table says a fold is.
    const float Broad = 1.9f;

    public static readonly Drape[] Trunk = Both(
        // The shirt falls straight from the chest, in pipes that open towards the hem.
        [
            Pipe(-0.175f, 1.20f, 0.036f, 0.05f),
            Pipe(-0.085f, 1.12f, 0.030f, -0.04f),
            Pipe(0.015f, 1.17f, 0.034f, 0.05f),
            Pipe(0.120f, 1.24f, 0.038f, -0.07f),
            Pipe(0.205f, 1.10f, 0.032f, 0.03f),
            Pipe(0.330f, 1.26f, 0.040f, 0.06f),
            Pipe(0.435f, 1.16f, 0.036f, -0.05f),
            Pipe(0.545f, 1.22f, 0.038f, 0.05f),
            Pipe(0.660f, 1.25f, 0.038f, -0.05f),
            Drag(0.165f, 1.410f, 0.055f, 1.110f, 0.032f, -0.08f),
            Drag(-0.150f, 1.405f, -0.090f, 1.130f, 0.030f, 0.08f),
            Drag(0.205f, 1.330f, 0.085f, 1.245f, 0.026f, -0.12f),
            Drag(-0.205f, 1.325f, -0.110f, 1.190f, 0.030f, 0.10f),
            Drag(0.300f, 1.330f, 0.420f, 1.190f, 0.032f, 0.12f),
            Drag(-0.300f, 1.330f, -0.440f, 1.250f, 0.030f, -0.12f),
        ],
        // One shoulder is higher. From there the cloth is drawn across the belly, and on the other side it sags.
        [
            Drag(0.200f, 1.340f, -0.120f, 1.020f, 0.044f, -0.10f),
            Drag(0.215f, 1.290f, 0.000f, 0.930f, 0.042f, -0.12f),
            Drag(0.225f, 1.240f, 0.115f, 0.890f, 0.036f, -0.10f),
            Drag(0.150f, 1.400f, -0.070f, 1.260f, 0.030f, -0.10f),
            Drag(-0.240f, 1.130f, -0.060f, 1.060f, 0.034f, 0.24f),
            Drag(-0.260f, 1.050f, -0.080f, 0.975f, 0.034f, 0.24f),
            Pipe(-0.200f, 1.04f, 0.034f, 0.04f),
            Drag(0.310f, 1.330f, 0.600f, 1.060f, 0.042f, 0.12f),
            Drag(0.300f, 1.260f, 0.480f, 0.960f, 0.042f, 0.12f),
            Drag(-0.330f, 1.300f, -0.400f, 1.020f, 0.036f, -0.10f),
            Pipe(0.640f, 1.08f, 0.036f, 0.04f),
        ],
        // The shirt has slid up from the belt, and lies in rolls around the waist.
        [
            Drag(0.285f, 1.120f, 0.050f, 1.075f, 0.028f, -0.20f),
            Drag(0.290f, 1.045f, 0.020f, 1.010f, 0.030f, -0.16f),
            Drag(-0.290f, 1.085f, -0.030f, 1.045f, 0.030f, 0.18f),
            Drag(-0.280f, 1.010f, -0.060f, 0.965f, 0.028f, 0.16f),
            Drag(0.300f, 1.090f, 0.530f, 1.050f, 0.030f, 0.16f),
            Drag(-0.300f, 1.040f, -0.540f, 1.000f, 0.030f, -0.16f),
            Drag(0.195f, 1.330f, 0.115f, 1.130f, 0.036f, 0.12f),
            Drag(-0.195f, 1.330f, -0.060f, 1.150f, 0.038f, 0.10f),
            Drag(0.325f, 1.330f, 0.420f, 1.130f, 0.036f, 0.10f),
            Drag(-0.320f, 1.340f, -0.450f, 1.140f, 0.036f, 0.10f),
            Pipe(0.110f, 0.99f, 0.036f, 0.04f),
            Pipe(-0.120f, 0.97f, 0.036f, -0.04f),
        ],
        // A breeze presses it to the chest, and gathers it on the lee side.
        [
            Drag(-0.210f, 1.330f, 0.080f, 1.110f, 0.040f, 0.16f),
            Drag(-0.225f, 1.260f, 0.170f, 0.960f, 0.042f, 0.14f),
            Drag(-0.240f, 1.170f, 0.060f, 0.890f, 0.040f, 0.12f),
            Pipe(0.165f, 1.13f, 0.034f, -0.08f),
            Pipe(0.235f, 1.24f, 0.034f, -0.06f),
            Pipe(0.310f, 1.18f, 0.036f, -0.06f),
            Drag(0.150f, 1.390f, 0.215f, 1.250f, 0.026f, 0.12f),
            Drag(-0.310f, 1.330f, -0.560f, 1.060f, 0.042f, -0.12f),
            Drag(-0.300f, 1.240f, -0.460f, 0.950f, 0.040f, -0.10f),
            Pipe(0.470f, 1.20f, 0.038f, 0.06f),
        ]
    );

    /// <summary>For both sleeves: down from the shoulder's seam, and around from under the arm.</summary>
    public static readonly Drape[] Sleeve =
    [
        Sewn([.. Around(4), Drag(0.030f, 0.040f, 0.060f, 0.230f, 0.022f, 0.08f), Drag(-0.060f, 0.070f, -0.020f, 0.230f, 0.020f, 0.06f)]),
        Sewn([.. Around(9), Drag(0.090f, 0.050f, -0.010f, 0.190f, 0.024f, -0.12f), Drag(-0.120f, 0.070f, 0.020f, 0.140f, 0.022f, 0.16f)]),
    ];

    /// <summary>Each set of folds, and its mirror image.</summary>
    static Drape[] Both(params Fold[][] sets) => [.. sets.SelectMany(set => new[] { Hung(set), Hung(set.Select(fold => fold.Mirrored)) })];

    static Drape Hung(IEnumerable<Fold> folds) => Printed(Shirt.AroundTrunk().Lay(folds).Lay(Sides));

    /// <summary>The cloth with a print across the chest, which no fold may cut.</summary>
    public static Drape Printed(Drape cloth) => cloth.Stiffen(0, 1.215f, 0.092f, 0.052f, 0.85f);

    /// <summary>Under the arms it always hangs free.</summary>
    static Fold[] Sides =>
        [
            Pipe(0.222f, 1.13f, 0.022f, 0.03f),
            Pipe(0.282f, 1.20f, 0.024f, -0.03f),
            Pipe(-0.228f, 1.20f, 0.024f, -0.02f),
            Pipe(-0.285f, 1.10f, 0.022f, 0.03f),
        ];

    static Drape Sewn(IEnumerable<Fold> folds) => Shirt.AroundSleeve().Lay(folds);

    /// <summary>A fold that hangs down to the hem. Around and lean are metres around the trunk.</summary>
    static Fold Pipe(float around, float top, float width, float lean) =>
        new(new(around, Below), new(around + lean, top + 0.04f), Broad * width, 0.80f * width, lean);

    /// <summary>
    /// A fold between two places around and up the trunk. Short folds are flat, because deep ones would look like slits.
    /// </summary>
    /// <param name="bow">How far it curves, as a share of its length.</param>
    static Fold Drag(float fromX, float fromY, float toX, float toY, float width, float bow)
    {
        Vector2 from = new(fromX, fromY);
        Vector2 to = new(toX, toY);
        return new(from, to, Broad * width, width * MathF.Min(0.34f, 3.0f * Vector2.Distance(from, to)), bow);
    }

    /// <summary>The folds around a sleeve, from under the arm to both sides.</summary>
    static IEnumerable<Fold> Around(int seed) =>
        Fold.Fan(new(-0.094f, 0.090f), -35, 62, 3, 0.18f, 0.027f, 0.0120f, seed)
            .Concat(Fold.Fan(new(-0.094f, 0.090f), 215, 118, 3, 0.18f, 0.027f, 0.0120f, seed + 5));
}
