using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// A hand with spread fingers, bare or in a glove. Points are given from the wrist, in metres: x to the palm's side, y down to the
/// fingertips, z to the thumb.
/// </summary>
/// <remarks>
/// Padding is how much thicker than bare skin a glove makes the hand, in metres. Spread is how many times as far apart as bare fingers
/// those in the glove lie, so that they have room.
/// </remarks>
static class Hand
{
    /// <summary>How far down the arm the wrist is, from the shoulder.</summary>
    public const float Wrist = 0.54f;

    /// <summary>How far down from the wrist the knuckle of the middle finger is.</summary>
    public const float Knuckles = 0.090f;

    // Where two fingers meet, a strip of this width belongs to both.
    const float Shared = 0.0015f;

    static readonly Finger[] fingers =
    [
        new(Bone.RightIndex, Knuckle: 0.0875f, Aside: 0.0305f, Length: 0.94f, Radius: 0.0104f, FanDegrees: 6.5f, CurlDegrees: 0),
        new(Bone.RightFingers, Knuckles, 0.0100f, 1.04f, 0.0106f, 1.5f, 0),
        new(Bone.RightFingers, 0.0870f, -0.0103f, 0.97f, 0.0102f, -4, 2),
        new(Bone.RightLittle, 0.0790f, -0.0295f, 0.79f, 0.0092f, -10, 6),
    ];

    /// <summary>How far outside the hand a point lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p, float padding = 0, float spread = 1)
    {
        if (p.Y < -0.05f || p.Y > 0.24f)
            return MathF.Max(-0.05f - p.Y, p.Y - 0.24f) + 0.02f;
        var nearestFinger = float.MaxValue;
        foreach (var finger in fingers)
            nearestFinger = MathF.Min(nearestFinger, finger.Distance(finger.FromKnuckle(p, spread), padding));
        var fingersAndPalm = Solid.Join(Palm(p, padding, spread), nearestFinger, 0.007f);
        return Solid.Join(fingersAndPalm, Thumb.Distance(p, padding, spread), 0.010f);
    }

    /// <summary>A flat box with soft flesh under the thumb, along the outer edge, under the fingers and at the wrist.</summary>
    static float Palm(Vector3 p, float padding, float spread)
    {
        var flat = Solid.Box(
            p,
            new Vector3(-0.2f * padding, 0.046f, 0),
            new Vector3(0.0130f + padding, 0.044f, 0.0400f * (0.5f + 0.5f * spread) + padding),
            0.0125f + padding * 0.8f
        );
        var underThumb = Solid.Ellipsoid(p, new Vector3(0.0095f, 0.036f, 0.025f), new Vector3(0.0165f + padding, 0.030f, 0.018f));
        var outerEdge = Solid.Ellipsoid(p, new Vector3(0.0080f, 0.042f, -0.027f), new Vector3(0.0145f + padding, 0.036f, 0.015f));
        var underFingers = Solid.Ellipsoid(p, new Vector3(0.0060f, 0.070f, 0.001f), new Vector3(0.0122f + padding, 0.0240f, 0.037f));
        var wrist = Solid.Ellipsoid(p, new Vector3(0.001f, 0.010f, 0), new Vector3(0.0185f + padding, 0.038f, 0.0325f + padding));
        var palm = Solid.Join(Solid.Join(flat, underThumb, 0.014f), outerEdge, 0.014f);
        return Solid.Join(Solid.Join(palm, underFingers, 0.016f), wrist, 0.018f);
    }

    /// <summary>How far down the middle finger a point of any finger would lie, in metres from the wrist.</summary>
    public static float DownMiddleFinger(Vector3 p, float spread = 1)
    {
        var (finger, _, _, _) = Nearest(p, 0, spread);
        return finger.DownMiddleFinger(finger.FromKnuckle(p, spread));
    }

    /// <summary>How far on the palm's side of its finger, or of the palm, a point lies, in metres. On the back it is below 0.</summary>
    public static float TowardsPalm(Vector3 p, float padding = 0, float spread = 1) =>
        p.X - ThumbShare(p, padding, spread) * Thumb.TowardsPalm * SoftStep.Between(0.040f, 0.065f, p.Y);

    /// <summary>How much a point lies where two fingers touch, from 0 to 1.</summary>
    public static float BetweenFingers(Vector3 p, float padding, float spread)
    {
        var (_, _, _, lead) = Nearest(p, padding, spread);
        return SoftStep.Between(0.014f, 0.006f, lead) * SoftStep.Between(Knuckles - 0.012f, Knuckles + 0.004f, p.Y);
    }

    /// <summary>How much a point of a bare hand lies on a nail, or opposite it on the palm's side, from 0 to 1.</summary>
    public static float Nail(Vector3 p)
    {
        var (finger, _, _, _) = Nearest(p, 0, 1);
        var fromKnuckle = finger.FromKnuckle(p, 1);
        var along = (finger.DownMiddleFinger(fromKnuckle) - Knuckles - 0.0800f) / 0.0068f;
        return SoftStep.Between(1.2f, 0.8f, MathF.Pow(along, 4) + MathF.Pow(fromKnuckle.Z / (0.62f * finger.Radius), 4));
    }

    /// <summary>Where a point of the modelled hand lies in the resting one.</summary>
    public static Vector3 ToRest(Vector3 p, float padding = 0, float spread = 1)
    {
        var (finger, other, share, _) = Nearest(p, padding, spread);
        var rest = finger.ToRest(finger.FromKnuckle(p, spread), spread);
        if (share < 1)
            rest = Vector3.Lerp(other.ToRest(other.FromKnuckle(p, spread), spread), rest, share);
        return Vector3.Lerp(rest, Thumb.ToRest(p, spread), ThumbShare(p, padding, spread));
    }

    /// <summary>The right hand's bones that move a point. Their strengths add up to 1.</summary>
    public static (Bone Bone, float Strength)[] Pull(Vector3 p, float padding = 0, float spread = 1)
    {
        var (finger, other, share, _) = Nearest(p, padding, spread);
        var thumb = ThumbShare(p, padding, spread);
        var thumbTip = Thumb.BeyondKnuckle(p, spread) * thumb;
        var (bend, tip) = finger.BeyondJoints(finger.FromKnuckle(p, spread));
        var (otherBend, otherTip) = other.BeyondJoints(other.FromKnuckle(p, spread));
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

    /// <summary>How much a point belongs to the thumb and not to the rest of the hand, from 0 to 1.</summary>
    public static float ThumbShare(Vector3 p, float padding, float spread)
    {
        var (finger, _, _, _) = Nearest(p, padding, spread);
        var fromFinger = finger.Distance(finger.FromKnuckle(p, spread), padding);
        // The thicker the glove, the farther the thumb rests from its modelled place, and the softer the skin between must give way.
        var web = 0.007f + 0.016f * (spread - 1);
        return SoftStep.Between(-web, web, fromFinger - Thumb.Distance(p, padding, spread))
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
            var distance = one.Distance(one.FromKnuckle(p, spread), padding);
            if (distance < least)
                (finger, other, least, next) = (one, finger, distance, least);
            else if (distance < next)
                (other, next) = (one, distance);
        }
        return (finger, other, 0.5f + 0.5f * SoftStep.Between(0, Shared, next - least), next - least);
    }
}
