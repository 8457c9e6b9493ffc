using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// An open, relaxed hand. Points are given from the wrist: x to the palm's side, y down to the fingertips, z to the thumb.
/// </summary>
static class Hand
{
    /// <summary>How far down the arm the wrist lies.</summary>
    public const float Wrist = 0.54f;

    // Knuckle, middle joint, last joint and tip of the middle finger; the others are shorter and lie beside it.
    static readonly Vector3[] finger = [new(0.000f, 0.088f, 0), new(0.004f, 0.131f, 0), new(0.014f, 0.155f, 0), new(0.029f, 0.171f, 0)];

    // From the forefinger to the little one, each is bent a little further than the one before.
    static readonly (float Place, float Spread, float Length, float Thickness, float Curl)[] fingers =
    [
        (0.0296f, 0.0022f, 0.92f, 1.10f, 0.8f),
        (0.0098f, 0.0006f, 1.03f, 1.13f, 1.0f),
        (-0.0100f, -0.0008f, 0.95f, 1.07f, 1.35f),
        (-0.0288f, -0.0034f, 0.75f, 0.94f, 1.75f),
    ];

    /// <summary>How far behind the middle of palm and fingers a point lies, where knuckles and nails are.</summary>
    public static float Behind(Vector3 p)
    {
        var joint =
            p.Y < finger[1].Y ? 0
            : p.Y < finger[2].Y ? 1
            : 2;
        var (from, to) = (finger[joint], finger[joint + 1]);
        return from.X + (to.X - from.X) * Ramp.Clamp((p.Y - from.Y) / (to.Y - from.Y)) - p.X;
    }

    /// <param name="p">A point from the wrist.</param>
    /// <param name="padding">How much thicker than bare skin: a glove.</param>
    /// <param name="spread">How much farther apart the fingers lie, so that thick ones stay apart.</param>
    public static float Distance(Vector3 p, float padding = 0, float spread = 1)
    {
        if (p.Y < -0.05f || p.Y > 0.24f)
            return MathF.Max(-0.05f - p.Y, p.Y - 0.24f) + 0.02f;
        var palm = Solid.Box(
            p,
            new Vector3(0, 0.047f, 0.001f),
            new Vector3(0.0125f + padding, 0.046f, 0.0405f + padding),
            0.0122f + padding * 0.5f
        );
        palm = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.0085f, 0.040f, 0.026f), new Vector3(0.0145f + padding, 0.030f, 0.016f)),
            0.016f
        );
        palm = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.0075f, 0.045f, -0.026f), new Vector3(0.0125f + padding, 0.034f, 0.014f)),
            0.016f
        );

        // The heel of the hand leads into the wrist.
        var all = Solid.Join(
            palm,
            Solid.Ellipsoid(p, new Vector3(0.001f, 0.010f, 0), new Vector3(0.0180f + padding, 0.038f, 0.0320f + padding)),
            0.018f
        );
        foreach (var (place, fan, length, thickness, curl) in fingers)
            all = Solid.Join(
                all,
                Finger(p, place * spread, fan * spread, (length, curl), 0.0090f * thickness + padding),
                padding > 0 ? 0.0035f : 0.006f
            );
        return Solid.Join(all, Thumb(p, padding), 0.012f);
    }

    /// <summary>How surely a point of the back of the hand lies on a nail, from 0 to 1.</summary>
    public static float Nail(Vector3 p)
    {
        var nail = 0f;
        foreach (var (place, fan, length, thickness, curl) in fingers)
        {
            var tip = Joint(3, place, fan, (length, curl));
            var along = (p.Y - tip.Y + 0.0015f) / 0.0075f;
            var across = (p.Z - tip.Z) / (0.0056f * thickness);
            nail = MathF.Max(nail, Ramp.Ease(1.2f, 0.8f, MathF.Pow(along, 4) + MathF.Pow(across, 4)));
        }
        return nail;
    }

    static Vector3 Joint(int joint, float place, float fan, (float Length, float Curl) form)
    {
        var at = finger[joint];
        var outwards = (at.Y - finger[0].Y) * form.Length;
        return new Vector3(at.X * form.Curl, finger[0].Y - MathF.Abs(place) * 0.12f + outwards, place + fan * outwards / 0.088f);
    }

    static float Finger(Vector3 p, float place, float fan, (float Length, float Curl) form, float radius)
    {
        var distance = float.MaxValue;
        for (var i = 0; i < 3; i++)
            distance = MathF.Min(distance, Solid.Capsule(p, At(i), At(i + 1), radius * (1.08f - i * 0.15f), radius * (0.93f - i * 0.15f)));
        // Knuckle and middle joint stand out a little on the back.
        distance = Solid.Join(distance, Solid.Ball(p, At(1) - new Vector3(0.0012f, 0, 0), radius * 0.98f), 0.004f);
        return distance;

        Vector3 At(int joint) => Joint(joint, place, fan, form);
    }

    static float Thumb(Vector3 p, float padding)
    {
        var middle = new Vector3(0.016f, 0.066f, 0.0535f);
        var ball = Solid.Capsule(p, new Vector3(0.006f, 0.016f, 0.027f), middle, 0.0135f + padding, 0.0108f + padding);
        return Solid.Join(
            ball,
            Solid.Capsule(p, middle, new Vector3(0.022f, 0.098f, 0.0600f), 0.0108f + padding, 0.0088f + padding),
            0.003f
        );
    }

    /// <summary>Which bones move a point of the hand, once the wrist has handed over: whatever finger it is nearest to.</summary>
    public static (Bone Bone, float Strength)[] Pull(Vector3 p, float padding = 0, float spread = 1)
    {
        Span<float> near = stackalloc float[fingers.Length];
        for (var i = 0; i < near.Length; i++)
        {
            var (place, fan, length, thickness, curl) = fingers[i];
            near[i] = Finger(p, place * spread, fan * spread, (length, curl), 0.0090f * thickness + padding);
        }
        var others = MathF.Min(near[1], MathF.Min(near[2], near[3]));
        var fingersNear = MathF.Min(near[0], others);

        var thumb =
            Ramp.Ease(0.006f, -0.005f, Thumb(p, padding) - MathF.Max(-0.004f, fingersNear))
            * Ramp.Ease(0.018f, 0.050f, p.Y)
            * Ramp.Ease(0.016f, 0.034f, p.Z + p.X * 0.4f);
        var bend = Ramp.Ease(0.076f, 0.100f, p.Y) * (1 - thumb);
        var tip = Ramp.Ease(0.120f, 0.140f, p.Y + MathF.Max(0, -0.02f * spread - p.Z) * 0.7f) * bend;
        var index = Ramp.Ease(-0.0015f, 0.0015f, others - near[0]);
        return
        [
            (Bone.RightHand, 1 - thumb - bend),
            (Bone.RightThumb, thumb),
            (Bone.RightIndex, (bend - tip) * index),
            (Bone.RightIndexTip, tip * index),
            (Bone.RightFingers, (bend - tip) * (1 - index)),
            (Bone.RightFingersTip, tip * (1 - index)),
        ];
    }
}
