using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// The right eye with its lids and its brow, by points of the head on its right side, in metres. It is larger and flatter than in life,
/// which keeps it from staring.
/// </summary>
static class Eye
{
    public const float EyeballRadius = 0.0200f;
    public static readonly Vector3 EyeballCentre = new(0.0295f, 0, 0.0600f);

    /// <summary>How far the pupil lies from the middle of the face. Any farther out, eyes would stare past everything.</summary>
    public const float PupilX = 0.0310f;

    /// <summary>The middle of the opening between the lids, and half its width.</summary>
    public const float OpeningX = 0.0325f;
    public const float HalfWidth = 0.0165f;

    // The skin up to this far above the edge of the upper lid moves wholly with it, and the lashes with it.
    const float WholeLid = 0.0043f;

    // How far the socket lies behind the front of the eyeball. If it were less, skin would show through the pupil from afar.
    const float SocketDepth = 0.0070f;

    /// <summary>Where between the corners of the eye a point lies, from −1 at the nose to 1 at the temple.</summary>
    public static float Across(Vector3 m) => (m.X - OpeningX) / HalfWidth;

    /// <summary>How high the edges of the open lids are at a place between the corners of the eye.</summary>
    public static (float Top, float Bottom) Lids(float across)
    {
        var u = Math.Clamp(across, -1, 1);
        // The line from corner to corner rises towards the temple. From it, the lids bend away, the upper one more on the side of the nose
        // and the lower one more on that of the temple.
        var corners = -0.0010f + 0.0010f * u;
        var bend = 1 - u * u;
        var above = 0.0098f * MathF.Pow(bend, 0.72f) * (1 - 0.14f * u);
        var below = 0.0057f * MathF.Pow(bend, 0.80f) * (1 + 0.18f * u);
        return (corners + above, corners - below);
    }

    /// <summary>The distance to a head with lids and an open socket, given the one to the head without them.</summary>
    public static float WithLids(float head, Vector3 m)
    {
        if (Vector3.DistanceSquared(m, EyeballCentre) > 0.0020f)
            return head;
        head = Solid.Join(
            head,
            Solid.Sphere(m, EyeballCentre, EyeballRadius + 0.0022f + 0.0004f * SoftStep.Between(-0.004f, 0.004f, m.Y)),
            0.004f
        );
        var u = Across(m);
        var (top, bottom) = Lids(u);
        var outsideOpening = MathF.Max(MathF.Max(m.Y - top, bottom - m.Y), (MathF.Abs(u) - 1) * HalfWidth);
        var behindSocket = EyeballRadius - SocketDepth - Vector3.Distance(m, EyeballCentre);
        return m.Z > EyeballCentre.Z ? Solid.Carve(head, MathF.Max(outsideOpening, behindSocket), 0.0012f) : head;
    }

    /// <summary>
    /// How much a point moves with the upper lid, which slides over the eyeball and draws the skin under the brow along.
    /// </summary>
    public static float UpperLidShare(Vector3 m) => Openness(m) * UpperLid(m);

    /// <summary>How much a point moves with the lower lid, from 0 to 1.</summary>
    public static float LowerLidShare(Vector3 m) => Openness(m) * Lid(m, side: -1, end: -0.0190f, full: 0.002f);

    /// <summary>How much a point belongs to the upper lid, from 0 to 1.</summary>
    public static float UpperLid(Vector3 m) => Lid(m, side: 1, end: 0.0152f, full: WholeLid);

    /// <summary>
    /// How far the eye is open at a point, from 0 at its corners to 1. Each point of a lid moves by as much, so that the lids meet in one
    /// curve.
    /// </summary>
    static float Openness(Vector3 m)
    {
        const float wideOpen = 0.0150f; // a little less than the distance between the lids in the middle
        var (top, bottom) = Lids(Across(m));
        return Ramp.Clamp((top - bottom) / wideOpen);
    }

    /// <param name="side">1 above the middle of the opening, and -1 below.</param>
    /// <param name="end">How high the skin ends that moves along.</param>
    /// <param name="full">How far from the edge the skin still moves wholly along.</param>
    static float Lid(Vector3 m, int side, float end, float full)
    {
        var u = Across(m);
        if (m.Z < EyeballCentre.Z || MathF.Abs(u) > 1)
            return 0;
        var (top, bottom) = Lids(u);
        var middle = (top + bottom) / 2;
        return SoftStep.Between(middle - side * 0.001f, middle + side * 0.001f, m.Y)
            * SoftStep.Between(end, (side > 0 ? top : bottom) + side * full, m.Y);
    }

    /// <summary>Whether a point lies on the part of the upper lid that is folded while the eye is open.</summary>
    public static bool IsFold(Vector3 m) => IsLid(m) && m.Y > Lids(Across(m)).Top - 0.0010f;

    /// <summary>Whether a point lies on the lids, or on the eyeball between them.</summary>
    public static bool IsLid(Vector3 m) => m.Z > EyeballCentre.Z && MathF.Abs(Across(m)) < 1.2f && m.Y is > -0.012f and < 0.0165f;

    /// <summary>The direction in which a point of either eyeball looks.</summary>
    public static Vector3 Facing(Vector3 q) => Vector3.Normalize(q - EyeballCentre * new Vector3(q.X < 0 ? -1 : 1, 1, 1));

    /// <summary>How much a point moves with the brow, from 0 to 1.</summary>
    public static float BrowShare(Vector3 m)
    {
        // A frown fades out down the bridge of the nose, or the skin would fold to a line from brow to brow.
        var beside = SoftStep.Between(0.005f, 0.016f, m.X);
        var above = SoftStep.Between(Ramp.Mix(-0.014f, 0.004f, beside), Ramp.Mix(0.026f, 0.017f, beside), m.Y);
        // The skin between the brows stays behind. Otherwise, a deep frown would be a crease across the nose.
        var between = Ramp.Mix(0.5f, 1, SoftStep.Between(0, 0.013f, m.X));
        return between
            * SoftStep.Between(0.070f, 0.050f, m.X)
            * above
            * SoftStep.Between(0.062f, 0.030f, m.Y)
            * SoftStep.Between(0.03f, 0.06f, m.Z);
    }

    /// <summary>The fronts of both eyeballs.</summary>
    public static Surface Eyeballs(int level)
    {
        var (around, rings) = level switch
        {
            0 => (20, 9),
            1 => (12, 5),
            _ => (8, 3),
        };
        return Surface.Of(Eyeball(1), Eyeball(-1));

        Surface Eyeball(int side) => Surface.Sheet(around, rings, true, (i, ring) =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                var (outwards, front) = MathF.SinCos(MathF.PI * 0.42f * ring / (rings - 1));
                return Head.FromHead(
                    EyeballCentre * new Vector3(side, 1, 1) + new Vector3(cos * outwards, sin * outwards, front) * EyeballRadius
                );
            });
    }
}
