using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>
/// A wicket-keeper's glove, in which one broad pad holds all fingers and a web joins it to the thumb. Points are the hand's.
/// </summary>
static class KeeperGlove
{
    // As those of a hand. The spread only tells how far the thumb is modelled off the pad.
    const float Padding = 0.0055f;
    const float Spread = 1.35f;

    // How far the pad is bent at rest, as a share of a hand's fingers.
    const float Cupped = 0.5f;

    // How far the thumb follows that of a bare hand.
    const float Yielding = 0.6f;

    // The pad, by how far down the hand and how far aside: its middle, half its size, and how round its edges are.
    static readonly Vector2 padMiddle = new(0.112f, 0);
    static readonly Vector2 padSize = new(0.076f, 0.0610f);
    const float Rounding = 0.0165f;

    // The corners of the web, measured in the same way.
    static readonly Vector2 betweenThumbAndPalm = new(0.040f, 0.044f);
    static readonly Vector2 thumbTip = new(0.096f, 0.084f);
    static readonly Vector2 forefinger = new(0.124f, 0.050f);

    // How far aside the seams between the fingers run.
    static readonly float[] grooves = [0.0275f, 0, -0.0270f];

    static readonly Finger pad = new(Bone.RightFingers, Hand.Knuckles, 0, 1.04f, 0.0106f, 0, 0);

    static readonly Loft cuff = new(
        new(At: 0.440f, CentreX: 0, CentreZ: 0, HalfWidth: 0.060f, Front: 0.069f, Back: 0.067f, Squareness: 2.4f),
        new(0.456f, 0, 0, 0.062f, 0.071f, 0.069f, 2.4f),
        new(0.500f, 0, 0, 0.049f, 0.059f, 0.057f, 2.4f),
        new(0.545f, 0, 0, 0.037f, 0.051f, 0.050f, 2.4f),
        new(0.580f, 0, 0, 0.031f, 0.050f, 0.050f, 2.5f)
    );

    public static readonly Part Pair = Gloves.Make(
        "keeper's gloves",
        Distance,
        p => Arm.Pull(p, Pull),
        p => Arm.ToRest(p, ToRest),
        TowardsPalm
    );

    /// <inheritdoc cref="Hand.TowardsPalm"/>
    public static float TowardsPalm(Vector3 hand) => hand.X - ThumbShare(hand) * Thumb.TowardsPalm;

    /// <summary>How much a point lies in the seams between the fingers, from 0 to 1.</summary>
    public static float Groove(Vector3 hand)
    {
        var groove = 0f;
        foreach (var place in grooves)
            groove = MathF.Max(groove, Ramp.Hill(hand.Z - place, 0.0034f));
        return groove * SoftStep.Between(0.084f, 0.104f, hand.Y) * (1 - ThumbShare(hand));
    }

    static float Distance(Vector3 arm)
    {
        var hand = Arm.FromWrist(arm);
        var palm = Solid.Box(hand, new(0, 0.044f, 0), new(0.0210f, 0.046f, 0.0525f), 0.0180f);
        var glove = Solid.Join(palm, Pad(hand), 0.016f) + 0.0030f * Groove(hand);
        glove = Solid.Join(glove, Thumb.Distance(hand, Padding, Spread), 0.008f);
        glove = Solid.Join(glove, Web(hand), 0.008f);
        return Solid.Join(glove, cuff.Distance(arm.Y, arm.X, arm.Z), 0.012f);
    }

    static float Pad(Vector3 hand)
    {
        const float corner = 0.050f;
        var beyond = Vector2.Abs(new Vector2(hand.Y, hand.Z) - padMiddle) - padSize + new Vector2(corner);
        var outline = Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(0, MathF.Max(beyond.X, beyond.Y)) - corner;
        var edge = new Vector2(outline + Rounding, MathF.Abs(hand.X) - 0.0195f + Rounding);
        return Vector2.Max(edge, Vector2.Zero).Length() + MathF.Min(0, MathF.Max(edge.X, edge.Y)) - Rounding;
    }

    static float Web(Vector3 hand)
    {
        var at = new Vector2(hand.Y, hand.Z);
        var outline = MathF.Max(
            Beyond(thumbTip, forefinger),
            MathF.Max(Beyond(betweenThumbAndPalm, thumbTip), Beyond(forefinger, betweenThumbAndPalm))
        );
        return MathF.Max(outline, MathF.Abs(hand.X - 0.003f - 0.30f * (hand.Z - 0.046f)) - 0.0050f);

        float Beyond(Vector2 from, Vector2 to)
        {
            var along = Vector2.Normalize(to - from);
            return (at.Y - from.Y) * along.X - (at.X - from.X) * along.Y;
        }
    }

    static float ThumbShare(Vector3 hand)
    {
        const float shared = 0.004f;
        var fromPad = MathF.Max(0, Pad(hand)) + shared;
        var fromThumb = MathF.Max(0, Thumb.Distance(hand, Padding, Spread)) + shared;
        return SoftStep.Between(0.25f, 0.75f, fromPad / (fromPad + fromThumb))
            * SoftStep.Between(0.018f, 0.050f, hand.Y)
            * SoftStep.Between(0.020f, 0.044f, hand.Z);
    }

    static Vector3 ToRest(Vector3 hand) =>
        Vector3.Lerp(pad.ToRest(pad.FromKnuckle(hand, 1), 1, Cupped), Thumb.ToRest(hand, Spread), ThumbShare(hand));

    static (Bone Bone, float Strength)[] Pull(Vector3 hand)
    {
        var thumb = ThumbShare(hand);
        var (bend, tip) = pad.BeyondJoints(pad.FromKnuckle(hand, 1));
        // The thick leather bends only half as far as a hand, and only at the knuckles.
        var bent = 0.5f * (bend + tip);
        // So does the thumb, but only at its root. Otherwise, a closed hand would crumple the web.
        return
        [
            (Bone.RightHand, (1 - bent) * (1 - thumb) + (1 - Yielding) * thumb),
            (Bone.RightThumb, Yielding * thumb),
            (pad.Bone, bent * (1 - thumb)),
        ];
    }
}
