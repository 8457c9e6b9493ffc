using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>Collars, each of which stands up around the neck and folds down to lie on the shoulders.</summary>
static class Collars
{
    public static readonly Part Polo = Make(
        "polo collar",
        "collar",
        new(Shirt.Trunk, Wider: 0, Stand: 0.014f, Fall: 0.029f, Gap: 0.04f, Points: 0.018f)
    );

    /// <summary>Closed around the knot of a tie. It lies above the blazer and the skin at the throat.</summary>
    public static readonly Part Formal = Make(
        "formal collar",
        "collar",
        new(p => Jacket.Trunk(p) - 0.005f * SoftStep.Between(-0.070f, -0.030f, p.Z), 0.001f, 0.024f, 0.015f, 0.02f, 0.029f)
        {
            Closed = 0.017f,
        }
    );

    public static readonly Part Blazer = Make("blazer collar", "lapel", new(Jacket.Trunk, 0.010f, 0.017f, 0.026f, 0.92f, 0.008f));

    public static readonly Part Round = Make("round neck", "collar", new(Shirt.Trunk, 0, 0.005f, 0.011f, 0, 0));

    public static readonly Part Zipped = Make("zipped collar", "collar", new(Jacket.Trunk, 0.002f, 0.028f, 0.008f, 0.05f, 0));

    /// <summary>How a collar is cut, in metres.</summary>
    /// <param name="Cloth">The top on which it lies, without its sleeves.</param>
    /// <param name="Wider">How far outside the neckline its foot runs.</param>
    /// <param name="Stand">How high it stands up before it folds down.</param>
    /// <param name="Fall">How far it reaches down over the cloth.</param>
    /// <param name="Gap">The angle from the throat at which it ends, in radians.</param>
    /// <param name="Points">How much farther its ends reach.</param>
    sealed record CollarCut(Func<Vector3, float> Cloth, float Wider, float Stand, float Fall, float Gap, float Points)
    {
        /// <summary>How much closer it lies to the throat than the neckline does.</summary>
        public float Closed { get; init; }

        public bool IsOnShirt => Cloth == Clothes.Shirt.Trunk;
    }

    static Part Make(string name, string paint, CollarCut cut) =>
        new()
        {
            Name = name,
            Paint = paint,
            Handmade = level => Sew(cut, level),
            // The collar moves with the cloth below it, which would come through when a shoulder is raised.
            Pull = p => cut.IsOnShirt ? BodyParts.Shirt.Pull(Solid.Nearest(cut.Cloth, p, 0.004f)) : Joints.Torso(p),
            // The cut edge is lit like the cloth under it. A dark edge would look like a dashed line from afar.
            Facing = (p, normal) =>
                Vector3.Normalize(
                    Vector3.Lerp(
                        normal,
                        Solid.Normal(cut.Cloth, p, 0.004f),
                        SoftStep.Between(0.006f, 0.016f, Neckline.Outside(p) - cut.Wider)
                    )
                ),
            DarkestAt = p => Ramp.Mix(0.25f, 0.80f, SoftStep.Between(-0.006f, 0.002f, Neckline.Outside(p) - cut.Wider)),
            Shades = false,
        };

    /// <summary>Sews the same profile all around the neck.</summary>
    static Surface Sew(CollarCut cut, int level)
    {
        var around = level switch
        {
            0 => 36,
            1 => 20,
            _ => 10,
        };
        // Coarse necks bulge, and would tear a closer collar into teeth.
        float room = 0.0035f * Math.Min(level + 1, 3);
        var rings = Enumerable
            .Range(0, around + 1)
            .Select(i => Profile(cut, room, Ramp.Mix(cut.Gap, MathF.Tau - cut.Gap, (float)i / around)))
            .ToArray();
        // From afar, hem, fold and inner edge are enough.
        int[] kept = level < 2 ? [0, 1, 2, 3, 4, 5, 6, 7] : [1, 5, 7];
        return Surface.Sheet(kept.Length, rings.Length, false, (i, ring) => rings[ring][kept[i]]);
    }

    /// <summary>The collar at one angle, from its hem up over the fold and down inside.</summary>
    static Vector3[] Profile(CollarCut cut, float room, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var outwards = new Vector3(sin, 0, cos);
        var end = SoftStep.Between(cut.Gap + 0.9f, cut.Gap - 0.2f, MathF.Min(angle, MathF.Tau - angle));
        var wider = cut.Wider - cut.Closed * MathF.Max(0, cos);
        var foot = Neckline.On(cut.Cloth, angle, wider + room);
        var fold = foot + new Vector3(0, cut.Stand * (1 - 0.65f * end), 0) - outwards * (0.002f + 0.30f * cut.Stand * (1 - end));

        var spread = Vector3.Normalize(outwards + new Vector3(MathF.Sign(sin) * end * cut.Points * 45, 0, 0));
        var normal = Solid.Normal(cut.Cloth, foot, 0.004f);
        var down = Vector3.Normalize(spread - normal * Vector3.Dot(spread, normal));
        var edge = Solid.Nearest(cut.Cloth, foot + down * (cut.Fall + cut.Points * end), 0.004f);
        // A thick edge would end in teeth where it meets the folds of the cloth. Coarse cloth needs more room.
        var hem = edge + normal * (cut.IsOnShirt ? 0.0018f + 0.3f * room : 0.0042f);
        return
        [
            // The collar goes down to the cloth. Otherwise one could look in under it from behind a bowed back.
            edge - normal * 0.010f - down * 0.004f,
            hem,
            // A point close behind the edge keeps the fold crisp.
            Vector3.Lerp(hem, fold, 0.05f)
                + normal * 0.0006f,
            Vector3.Lerp(hem, fold, 0.40f) + normal * 0.0008f,
            Vector3.Lerp(hem, fold, 0.82f) + normal * 0.0022f + outwards * 0.001f,
            fold + new Vector3(0, 0.002f, 0),
            fold - outwards * 0.003f,
            // The collar covers the rim of the cloth, which would show beside the neck.
            Neckline.On(cut.Cloth, angle, wider - 0.005f) + new Vector3(0, 0.003f, 0),
        ];
    }
}
