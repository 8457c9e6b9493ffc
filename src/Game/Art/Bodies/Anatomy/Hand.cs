using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// A hand with spread fingers. Points are given from the wrist: x to the palm's side, y down to the fingertips, z to the thumb.
/// </summary>
static class Hand
{
    public const float Wrist = 0.54f;

    public const float Knuckles = 0.090f;

    // Where two fingers meet, a strip of this width belongs to both.
    const float Shared = 0.0015f;

    static readonly Finger[] fingers =
    [
        new(Bone.RightIndex, 0.0875f, 0.0305f, 0.94f, 0.0104f, 6.5f, 0),
        new(Bone.RightFingers, Knuckles, 0.0100f, 1.04f, 0.0106f, 1.5f, 0),
        new(Bone.RightFingers, 0.0870f, -0.0103f, 0.97f, 0.0102f, -4, 2),
        new(Bone.RightLittle, 0.0790f, -0.0295f, 0.79f, 0.0092f, -10, 6),
    ];

    /// <param name="padding">How much thicker than bare skin a glove makes it.</param>
    /// <param name="spread">How much farther apart the fingers lie, so that thick ones have room.</param>
    public static float Distance(Vector3 p, float padding = 0, float spread = 1)
    {
        if (p.Y < -0.05f || p.Y > 0.24f)
            return MathF.Max(-0.05f - p.Y, p.Y - 0.24f) + 0.02f;
        var palm = Solid.Box(
            p,
            new Vector3(-0.2f * padding, 0.046f, 0),
            new Vector3(0.0130f + padding, 0.044f, 0.0400f * (0.5f + 0.5f * spread) + padding),
            0.0125f + padding * 0.8f
        );
        palm = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.0095f, 0.036f, 0.025f), new Vector3(0.0165f + padding, 0.030f, 0.018f)),
            0.014f
        );
        palm = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.0080f, 0.042f, -0.027f), new Vector3(0.0145f + padding, 0.036f, 0.015f)),
            0.014f
        );
        palm = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.0060f, 0.070f, 0.001f), new Vector3(0.0122f + padding, 0.0240f, 0.037f)),
            0.016f
        );

        var all = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.001f, 0.010f, 0), new Vector3(0.0185f + padding, 0.038f, 0.0325f + padding)),
            0.018f
        );
        var nearest = float.MaxValue;
        foreach (var finger in fingers)
            nearest = MathF.Min(nearest, finger.Distance(finger.Own(p, spread), padding));
        return Solid.Join(Solid.Join(all, nearest, 0.007f), Thumb.Distance(p, padding, spread), 0.010f);
    }

    /// <summary>How far down the middle finger a point of any finger would lie.</summary>
    public static float Down(Vector3 p, float spread = 1)
    {
        var (finger, _, _, _) = Nearest(p, 0, spread);
        return finger.Down(finger.Own(p, spread));
    }

    /// <summary>How far on the palm's side of its finger, or of the palm, a point lies.</summary>
    public static float Inside(Vector3 p, float padding = 0, float spread = 1) =>
        p.X - OfThumb(p, padding, spread) * Thumb.Depth * SoftStep.Between(0.040f, 0.065f, p.Y);

    public static float Flank(Vector3 p, float padding, float spread)
    {
        var (_, _, _, lead) = Nearest(p, padding, spread);
        return SoftStep.Between(0.014f, 0.006f, lead) * SoftStep.Between(Knuckles - 0.012f, Knuckles + 0.004f, p.Y);
    }

    public static float Nail(Vector3 p)
    {
        var (finger, _, _, _) = Nearest(p, 0, 1);
        var own = finger.Own(p, 1);
        var along = (finger.Down(own) - Knuckles - 0.0800f) / 0.0068f;
        return SoftStep.Between(1.2f, 0.8f, MathF.Pow(along, 4) + MathF.Pow(own.Z / (0.62f * finger.Radius), 4));
    }

    public static Vector3 Rest(Vector3 p, float padding = 0, float spread = 1)
    {
        var (finger, other, share, _) = Nearest(p, padding, spread);
        var rest = finger.Rest(finger.Own(p, spread), spread);
        if (share < 1)
            rest = Vector3.Lerp(other.Rest(other.Own(p, spread), spread), rest, share);
        return Vector3.Lerp(rest, Thumb.Rest(p, spread), OfThumb(p, padding, spread));
    }

    public static (Bone Bone, float Strength)[] Pull(Vector3 p, float padding = 0, float spread = 1)
    {
        var (finger, other, share, _) = Nearest(p, padding, spread);
        var thumb = OfThumb(p, padding, spread);
        var thumbTip = Thumb.Beyond(p, spread) * thumb;
        var (bend, tip) = finger.Beyond(finger.Own(p, spread));
        var (otherBend, otherTip) = other.Beyond(other.Own(p, spread));
        var hand = 1 - share * bend - (1 - share) * otherBend;
        return
        [
            (Bone.RightHand, hand * (1 - thumb)),
            (Bone.RightThumb, thumb - thumbTip),
            (Bone.RightThumbTip, thumbTip),
            (finger.Bone, share * (bend - tip) * (1 - thumb)),
            (finger.Bone + 1, share * tip * (1 - thumb)),
            (other.Bone, (1 - share) * (otherBend - otherTip) * (1 - thumb)),
            (other.Bone + 1, (1 - share) * otherTip * (1 - thumb)),
        ];
    }

    public static float OfThumb(Vector3 p, float padding, float spread)
    {
        var (finger, _, _, _) = Nearest(p, padding, spread);
        var fingerNear = finger.Distance(finger.Own(p, spread), padding);
        // The thicker the glove, the farther the thumb rests from its modelled place, and the softer the skin between must give way.
        var web = 0.007f + 0.016f * (spread - 1);
        return SoftStep.Between(-web, web, fingerNear - Thumb.Distance(p, padding, spread))
            * SoftStep.Between(0.018f, 0.050f, p.Y)
            * SoftStep.Between(0.014f, 0.034f, p.Z + p.X * 0.4f);
    }

    // The finger to which a point belongs, the next one, the first one's share of the point, and how much farther away the next one is.
    static (Finger Finger, Finger Other, float Share, float Lead) Nearest(Vector3 p, float padding, float spread)
    {
        var (finger, other) = (fingers[0], fingers[0]);
        var (least, next) = (float.MaxValue, float.MaxValue);
        foreach (var one in fingers)
        {
            var distance = one.Distance(one.Own(p, spread), padding);
            if (distance < least)
                (finger, other, least, next) = (one, finger, distance, least);
            else if (distance < next)
                (other, next) = (one, distance);
        }
        return (finger, other, 0.5f + 0.5f * SoftStep.Between(0, Shared, next - least), next - least);
    }
}
