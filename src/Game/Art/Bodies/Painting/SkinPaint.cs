/*
 * Computes the colour of a point on an arm or a hand. Arm and Hand each turn the point into their
 * own limb's coordinates, start from the person's skin with a little noise, and multiply shades
 * onto it step by step. Both use the same tint where they meet at the wrist. Nothing changes
 * between calls, so they may come in any order.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>Arms and hands: paler inside, darker over elbows and knuckles, with nails.</summary>
sealed class SkinPaint(Person person)
{
    static readonly Vector3 hands = new(0.98f, 0.94f, 0.91f);

    readonly Vector3 skin = person.Skin;

    public Vector3 Arm(Vector3 p)
    {
        var arm = BodySide.ToArm(p);
        var colour = skin * (1 + 0.05f * Noise.Layered(p * 45, 3));
        // Arms are a little browner than a face. The inside lies in the body's shade.
        var outside = SoftStep.Between(-0.022f, 0.020f, arm.X + 0.3f * arm.Z);
        colour *= Vector3.Lerp(
            Vector3.Lerp(new(0.95f, 0.87f, 0.82f), new(0.97f, 0.89f, 0.84f), outside),
            hands,
            SoftStep.Between(0.46f, 0.53f, arm.Y)
        );
        // The shade at the back fades out between 0.46 and 0.53, over the same stretch where the
        // tint of the hands takes over.
        colour *= 1 - 0.08f * SoftStep.Between(0.004f, -0.034f, arm.Z) * SoftStep.Between(0.53f, 0.46f, arm.Y);
        var elbow = Ramp.Hill(arm.Y - 0.290f, 0.022f) * SoftStep.Between(-0.012f, -0.034f, arm.Z);
        colour *= Vector3.Lerp(Vector3.One, new(0.80f, 0.66f, 0.64f), elbow);
        colour *= 1 - 0.24f * Anatomy.Arm.Furrow(arm);
        // The darkening is a full 42% up to the end of the sleeve and gone 0.030 beyond it.
        return colour * (1 - 0.42f * SoftStep.Between(Shirt.SleeveEnd + 0.030f, Shirt.SleeveEnd, arm.Y));
    }

    public Vector3 Hand(Vector3 p)
    {
        var hand = Anatomy.Arm.FromWrist(BodySide.ToArm(p));
        var colour = skin * (1 + 0.05f * Noise.Layered(p * 70, 3));
        // Palms are paler, most of all on dark hands, but not at the edge of the hand, where its two pictures meet.
        var towardsPalm = Anatomy.Hand.TowardsPalm(hand);
        // The second factor is 0 at the wrist, so the palm sets in without a step where the arm
        // ends.
        var palm = SoftStep.Between(0.005f, 0.013f, towardsPalm) * SoftStep.Between(0.004f, 0.040f, hand.Y);
        if (palm > 0)
            palm *= 1 - Anatomy.Hand.ThumbShare(hand, 0, 1);
        // The fixed tone is mixed in only where green is below 0.25, and reaches its most, 42%, at
        // 0.05.
        var pale = Vector3.Lerp(
            skin * new Vector3(1.08f, 1.03f, 1.00f),
            new(0.62f, 0.38f, 0.30f),
            SoftStep.Between(0.25f, 0.05f, skin.Y) * 0.42f
        );
        colour = Vector3.Lerp(colour, pale * (1 + 0.05f * Noise.Layered(p * 70, 2)), palm * 0.85f);
        // The two lines cross at Z = -0.032, where the sum reaches 2 and the crease is twice as
        // dark.
        var creases =
            SoftStep.Between(0.0018f, 0.0004f, MathF.Abs(hand.Y - 0.074f - 0.2f * hand.Z))
            + SoftStep.Between(0.0018f, 0.0004f, MathF.Abs(hand.Y - 0.058f + 0.3f * hand.Z));
        colour *= 1 - 0.20f * palm * creases * SoftStep.Between(0.04f, 0.03f, MathF.Abs(hand.Z));
        var down = Anatomy.Hand.DownMiddleFinger(hand);
        var knuckles = MathF.Max(Ramp.Hill(down - Anatomy.Hand.Knuckles, 0.005f), Ramp.Hill(down - 0.131f, 0.004f));
        colour *= 1 - 0.14f * (1 - palm) * knuckles;
        colour *= hands;
        var nail = Anatomy.Hand.Nail(hand) * SoftStep.Between(0.003f, 0.007f, -towardsPalm);
        return Vector3.Lerp(colour, Vector3.Lerp(skin, new(0.78f, 0.52f, 0.45f), 0.45f), nail * 0.3f);
    }
}
