/*
 * Gives the colour of blazers and tracksuits at a point of the body. The blazer's body and sleeves
 * share the darker wool and the seam from Sewn, while the tracksuit takes the cap's colour as it
 * is. Fronts and backs part at Z = 0, and small things such as buttons, zip and badge are laid
 * over the finished cloth. The badge comes from the KitPaint that is passed in.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>Paints what is worn off the field: blazers at the toss, and tracksuits on the bench.</summary>
sealed class JacketPaint(Costume costume, KitPaint kit)
{
    public static readonly Vector3 Linen = new(0.82f, 0.82f, 0.80f);

    static readonly Vector3 brass = new(0.70f, 0.48f, 0.12f);

    readonly float side = costume.IsMirrored ? -1 : 1;

    // Wool is deeper in colour than a cap's cotton.
    readonly Vector3 wool = costume.Cap * 0.6f;

    /// <summary>In the colour of the cap, open over the shirt, with the badge on the breast.</summary>
    public Vector3 Blazer(Vector3 p)
    {
        // Runs from left to right as seen from the front, and is flipped for mirrored bodies. Only
        // what lies on one side, such as the badge and the row of buttons, needs its sign.
        var x = -p.X * side;
        var cloth = Sewn(wool, p) * Form(p);
        if (p.Z < 0)
            return cloth * (1 - BackSeam(p));
        // The shirt reaches up under the lapels, as far as they go.
        var under = Ramp.Mix(0.004f, -0.002f, SoftStep.Between(Lapels.Top - 0.014f, Lapels.Top - 0.008f, p.Y));
        if (MathF.Abs(x) < Lapels.Opening(p.Y) + under && p.Y > Lapels.Button)
            return Linen;

        // Below the button the two fronts meet, so the edge moves to the middle and its shadow
        // gets narrower.
        var edge = p.Y > Lapels.Button ? Lapels.Edge(p.Y) : 0;
        var shadow =
            SoftStep.Between(p.Y > Lapels.Button ? 0.013f : 0.004f, 0.001f, MathF.Abs(x) - edge) * SoftStep.Between(1.415f, 1.395f, p.Y);
        // The strongest shade wins, so that crossing ones don't pile up. Where the edge's 0.65
        // meets the dart's 0.30, the cloth keeps 0.35 of its light; multiplied, it would keep only
        // 0.245.
        var colour = cloth * (1 - MathF.Max(0.65f * shadow, MathF.Max(UnderFlap(p), Dart(p))));
        foreach (var height in (ReadOnlySpan<float>)[Lapels.Button - 0.022f, Lapels.Button - 0.110f, Lapels.Button - 0.198f])
            colour = Vector3.Lerp(colour, brass, SoftStep.Between(0.0100f, 0.0080f, new Vector2(x + 0.012f, p.Y - height).Length()));
        return kit.Badge.On(colour, new Vector2(x - 0.118f, p.Y - 1.300f), 0.0480f);
    }

    /// <summary>
    /// Body and sleeve both call this with the same kind of point, so the dark line meets from
    /// either side of the armhole.
    /// </summary>
    static Vector3 Sewn(Vector3 colour, Vector3 p) =>
        colour * (1 - 0.34f * SoftStep.Between(0.0042f, 0.0010f, MathF.Abs(Bodies.Clothes.Shirt.Armhole(p))));

    /// <summary>Chest and shoulders catch the light, and skirts and sides lie in the shade of the arms.</summary>
    static float Form(Vector3 p) => Ramp.Mix(0.74f, 1.06f, SoftStep.Between(0.88f, 1.32f, p.Y - 0.35f * MathF.Abs(p.X)));

    static float UnderFlap(Vector3 p)
    {
        // The shade is full within the pocket's bounds and fades out 0.010 below and beside them.
        // The second factor cuts it off at the upper edge.
        var (low, high, inner, outer) = Lapels.Pocket;
        var beside = MathF.Max(inner - MathF.Abs(p.X), MathF.Abs(p.X) - outer);
        return 0.55f * SoftStep.Between(0.010f, 0.001f, MathF.Max(low - p.Y, beside)) * SoftStep.Between(high + 0.003f, high - 0.004f, p.Y);
    }

    /// <summary>The seam that draws the front in, from under the chest to the pocket.</summary>
    static float Dart(Vector3 p) =>
        0.30f
        * SoftStep.Between(0.0036f, 0.0010f, MathF.Abs(MathF.Abs(p.X) - 0.112f))
        * SoftStep.Between(Lapels.Pocket.High, Lapels.Pocket.High + 0.004f, p.Y)
        * SoftStep.Between(1.250f, 1.215f, p.Y);

    /// <summary>
    /// Below 1.03 the line gets wider and twice as dark, like a slit in the cloth.
    /// </summary>
    static float BackSeam(Vector3 p) =>
        p.Y > 1.03f
            ? 0.25f * SoftStep.Between(0.0036f, 0.0012f, MathF.Abs(p.X))
            : 0.5f * SoftStep.Between(0.0055f, 0.0030f, MathF.Abs(p.X));

    /// <summary>
    /// Lighter than the cloth around it even at its brightest, where Form gives 1.06.
    /// </summary>
    public Vector3 Lapel(Vector3 p) => wool * 1.25f;

    public Vector3 Tie(Vector3 p) => costume.Second * (p.Y > 1.446f ? 0.75f : 1);

    public Vector3 BlazerSleeve(Vector3 p) => Vector3.Lerp(Sewn(wool, p), Linen, SoftStep.Between(0.508f, 0.512f, BodySide.ToArm(p).Y));

    public Vector3 TrackTop(Vector3 p)
    {
        var x = -p.X * side;
        // Zero on a line that rises towards the arms, from 1.36 in the middle to 1.41 at 0.2
        // beside it. Above it is the shirt's colour, below it the cap's.
        var yoke = p.Y - 1.36f - MathF.Abs(p.X) * 0.25f;
        var colour = Vector3.Lerp(costume.Cap, costume.Shirt, SoftStep.Between(-0.002f, 0.002f, yoke));
        colour =
            Vector3.Lerp(colour, costume.Third, SoftStep.Between(0.0065f, 0.0050f, MathF.Abs(yoke + 0.012f)))
            * (1 + 0.03f * Noise.Layered(p * 50, 2));
        // X has the opposite sign here, because the back is seen from behind and the word would be
        // mirrored otherwise. Zip and badge are left out by returning now.
        if (p.Z < 0)
            return KitPaint.Write(colour, new Vector2(p.X * side, p.Y - 1.22f), costume.Chest, 0.055f, 0.30f, costume.Third, costume.Cap);
        colour = Vector3.Lerp(colour, costume.Third, SoftStep.Between(0.0038f, 0.0026f, MathF.Abs(x)));
        return kit.Badge.On(colour, new Vector2(x - 0.082f, p.Y - 1.300f), 0.0500f);
    }

    public Vector3 TrackSleeve(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        // Folding Z twice makes two stripes out of one distance: it is zero at 0.014 and at
        // -0.014, and 0.014 in between, where the cloth stays plain.
        var stripe = MathF.Abs(MathF.Abs(arm.Z) - 0.014f);
        var colour = Vector3.Lerp(costume.Cap, costume.Third, arm.X > 0 ? SoftStep.Between(0.0065f, 0.0050f, stripe) : 0);
        return colour * (1 + 0.03f * Noise.Layered(p * 50, 2));
    }

    public Vector3 TrackTrousers(Vector3 p)
    {
        var stripe = MathF.Abs(MathF.Abs(p.Z + 0.002f) - 0.014f);
        var colour = Vector3.Lerp(costume.Cap, costume.Third, MathF.Abs(p.X) > 0.11f ? SoftStep.Between(0.0065f, 0.0050f, stripe) : 0);
        return colour * (1 + 0.03f * Noise.Layered(p * 50, 2));
    }
}
