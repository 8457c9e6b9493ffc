using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// A man's head and neck. Points are given from between the eyes, in metres. It is modelled with the mouth ajar, so that
/// the lips are two; <see cref="Close"/> shuts it for the resting body.
/// </summary>
static class Head
{
    // A little larger than life, as people seen from far away must be. The eyes stay on the axis of their lids.
    public const float Size = 1.07f;
    static readonly Vector3 origin = new(0, 1.705f, 0.070f * (1 - Size));

    public static readonly Vector3 Eye = new(0.033f, 0, 0.070f);
    public const float EyeRadius = 0.0145f;

    const float Ajar = 0.075f;
    static readonly Vector3 hinge = ToHead(Skeleton.Joint(Bone.Jaw) / Skeleton.Metre);

    /// <summary>A point of the body as the face knows it: from between the eyes.</summary>
    public static Vector3 ToHead(Vector3 p) => (p - origin) / Size;

    public static Vector3 FromHead(Vector3 q) => q * Size + origin;

    public static float Distance(Vector3 p)
    {
        var m = Side.Fold(ToHead(p));
        var jaw = Turn(m, Ajar);
        var head = Solid.Join(Skull(m), Jaw(jaw), 0.018f);
        head = Solid.Join(head, Muzzle(m), 0.016f);
        if (m.Z > 0.03f)
        {
            head = Eyes(head, m);
            head = Nose(head, m);
            head = Mouth(head, m, jaw);
        }
        if (m.X > 0.05f)
            head = Solid.Join(head, Ear.Distance(m), 0.006f);
        return Solid.Join(head, Neck(m), 0.024f) * Size;
    }

    /// <summary>The head without ears and features, as hair and hats see it.</summary>
    public static float Smooth(Vector3 m) => Solid.Join(Skull(m), Neck(m), 0.024f);

    static float Skull(Vector3 m)
    {
        var skull = Solid.Ellipsoid(m, new(0, 0.033f, -0.014f), new(0.0785f, 0.088f, 0.102f));
        skull = Solid.Join(skull, Solid.Ellipsoid(m, new(0, 0.042f, 0.028f), new(0.063f, 0.052f, 0.060f)), 0.030f);
        skull = Solid.Join(skull, Solid.Ellipsoid(m, new(0, -0.030f, 0.022f), new(0.060f, 0.070f, 0.066f)), 0.030f);
        var cheekbone = Solid.Join(
            Solid.Ellipsoid(m, new(0.045f, -0.026f, 0.052f), new(0.022f, 0.014f, 0.022f)),
            Solid.Capsule(m, new(0.056f, -0.022f, 0.040f), new(0.067f, -0.013f, 0.002f), 0.010f, 0.008f),
            0.014f
        );
        skull = Solid.Join(skull, cheekbone, 0.026f);
        skull = Solid.Join(skull, Solid.Ellipsoid(m, new(0.036f, -0.056f, 0.040f), new(0.022f, 0.032f, 0.030f)), 0.026f);
        var brow = Solid.Capsule(m, new(0.010f, 0.0205f, 0.0865f), new(0.046f, 0.0215f, 0.0640f), 0.0088f, 0.0075f);
        return Solid.Join(skull, brow, 0.016f);
    }

    static float Muzzle(Vector3 m) => Solid.Ellipsoid(m, new(0, -0.064f, 0.064f), new(0.034f, 0.026f, 0.033f));

    static float Jaw(Vector3 m)
    {
        var bone = Solid.Join(
            Solid.Capsule(m, new(0.0550f, -0.030f, 0.000f), new(0.0460f, -0.078f, 0.010f), 0.0145f, 0.0140f),
            Solid.Capsule(m, new(0.0450f, -0.081f, 0.012f), new(0.014f, -0.110f, 0.070f), 0.0140f, 0.0140f),
            0.016f
        );
        bone = Solid.Join(bone, Solid.Ellipsoid(m, new(0, -0.108f, 0.0790f), new(0.0190f, 0.0150f, 0.0165f)), 0.016f);
        bone = Solid.Join(bone, Solid.Ellipsoid(m, new(0, -0.088f, 0.060f), new(0.034f, 0.022f, 0.028f)), 0.020f);
        bone = Solid.Join(bone, Solid.Ellipsoid(m, new(0, -0.107f, 0.052f), new(0.036f, 0.0145f, 0.036f)), 0.022f);
        return Solid.Join(bone, Solid.Ellipsoid(m, new(0, -0.092f, 0.030f), new(0.046f, 0.020f, 0.045f)), 0.028f);
    }

    static float Eyes(float head, Vector3 m)
    {
        head = Solid.Carve(head, Solid.Ellipsoid(m, new(0.0335f, 0.002f, 0.0955f), new(0.0190f, 0.0120f, 0.0170f)), 0.012f);
        head = Solid.Carve(head, Solid.Ellipsoid(m, new(0.0165f, 0.003f, 0.0945f), new(0.0070f, 0.0090f, 0.0095f)), 0.010f);
        head = Solid.Join(head, Solid.Ball(m, Eye, EyeRadius + 0.0016f), 0.004f);
        var (top, bottom) = Lids(m.X - Eye.X);
        var gap = MathF.Max(MathF.Abs(m.Y - (top + bottom) / 2) - (top - bottom) / 2, MathF.Abs(m.X - Eye.X) - EyeOpening);
        return Solid.Carve(head, MathF.Max(gap, Eye.Z + 0.002f - m.Z), 0.0012f);
    }

    /// <summary>Half the width of the opening between the lids.</summary>
    public const float EyeOpening = 0.0152f;

    /// <summary>The edges of the upper and the lower lid so far from the eye's middle: an almond, a little higher outside.</summary>
    public static (float Top, float Bottom) Lids(float outwards)
    {
        var u = outwards / EyeOpening;
        var open = MathF.Max(0, 1 - u * u);
        var tilt = outwards * 0.09f;
        return (0.0053f * MathF.Pow(open, 0.70f) + tilt, -0.0046f * MathF.Pow(open, 0.85f) + tilt);
    }

    static float Nose(float head, Vector3 m)
    {
        var nose = Solid.Capsule(m, new(0, 0.012f, 0.0855f), new(0, -0.032f, 0.1050f), 0.0068f, 0.0094f);
        nose = Solid.Join(nose, Solid.Ellipsoid(m, new(0, -0.0375f, 0.1060f), new(0.0108f, 0.0095f, 0.0100f)), 0.010f);
        nose = Solid.Join(nose, Solid.Ellipsoid(m, new(0.0118f, -0.0420f, 0.0965f), new(0.0076f, 0.0070f, 0.0105f)), 0.009f);
        nose = Solid.Join(nose, Solid.Capsule(m, new(0.0085f, -0.004f, 0.0780f), new(0.0130f, -0.036f, 0.0862f), 0.0075f, 0.0085f), 0.010f);
        head = Solid.Join(head, nose, 0.016f);
        return Solid.Carve(head, Solid.Ellipsoid(m, new(0.0072f, -0.0520f, 0.0995f), new(0.0040f, 0.0040f, 0.0056f)), 0.003f);
    }

    static float Mouth(float head, Vector3 m, Vector3 jaw)
    {
        head = Solid.Carve(head, Solid.Capsule(m, new(0, -0.050f, 0.1010f), new(0, -0.062f, 0.1015f), 0.0030f, 0.0030f), 0.006f);
        var upper = Solid.Join(
            Solid.Ellipsoid(m, new(0.0064f, -0.0676f, 0.0895f), new(0.0125f, 0.0062f, 0.0125f)),
            Solid.Ellipsoid(m, new(0.0150f, -0.0695f, 0.0860f), new(0.0105f, 0.0046f, 0.0100f)),
            0.005f
        );
        upper = Solid.Join(upper, Solid.Ellipsoid(m, new(0, -0.0690f, 0.0895f), new(0.0060f, 0.0052f, 0.0125f)), 0.005f);
        var lower = Solid.Ellipsoid(jaw, new(0, -0.0800f, 0.0880f), new(0.0190f, 0.0074f, 0.0125f));
        head = Solid.Join(head, upper, 0.006f);
        head = Solid.Join(head, lower, 0.007f);
        head = Solid.Carve(head, Solid.Capsule(jaw, new(0, -0.0925f, 0.1010f), new(0.012f, -0.0915f, 0.0980f), 0.0040f, 0.0030f), 0.012f);
        var (above, half) = MouthGap(m);
        return Solid.Carve(head, MathF.Max(MathF.Abs(above) - half, MathF.Max(m.X - MouthWidth, 0.060f - m.Z)), 0.0012f);
    }

    /// <summary>Half the width of the mouth.</summary>
    public const float MouthWidth = 0.0255f;

    /// <summary>How far a point lies above the middle of the open mouth, and how far the lips are from it there.</summary>
    public static (float Above, float Half) MouthGap(Vector3 m)
    {
        var u = MathF.Min(1, m.X / MouthWidth);
        var line = -0.0738f + 0.0016f * u * u;
        return (Turn(m, Ajar / 2).Y - line, 0.0029f * MathF.Sqrt(MathF.Max(0, 1 - u * u)));
    }

    static float Neck(Vector3 m)
    {
        var neck = Solid.Capsule(m, new(0, -0.250f, -0.024f), new(0, -0.085f, -0.015f), 0.0560f, 0.0505f);
        neck = Solid.Join(neck, Solid.Capsule(m, new(0.014f, -0.115f, -0.042f), new(0.066f, -0.215f, -0.030f), 0.026f, 0.020f), 0.035f);
        // Under the collar it keeps out of the shirt's way.
        neck = Solid.Common(neck, new Vector2(m.X, m.Z + 0.020f).Length() - 0.0585f - 0.60f * MathF.Max(0, m.Y + 0.176f), 0.020f);
        neck = Solid.Join(neck, Solid.Capsule(m, new(0.016f, -0.225f, 0.014f), new(0.052f, -0.065f, -0.018f), 0.014f, 0.012f), 0.030f);
        return Solid.Join(neck, Solid.Ball(m, new(0, -0.146f, 0.0225f), 0.0090f), 0.028f);
    }

    /// <summary>From the ajar model to the closed mouth of the resting body.</summary>
    public static Vector3 Close(Vector3 p)
    {
        var q = ToHead(p);
        return FromHead(Turn(q, Ajar * JawShare(q)));
    }

    public static Pull Pull(Vector3 p)
    {
        var q = ToHead(p);
        var high = p.Y + MathF.Max(0, p.Z) * 0.45f;
        var neck = Ramp.Ease(1.455f, 1.53f, p.Y);
        var head = Ramp.Ease(1.54f, 1.60f, high);
        var (jaw, lid) = (JawShare(q), LidShare(Side.Fold(q)));
        return new Pull(
            (Bone.Chest, (1 - neck) * (1 - head)),
            (Bone.Neck, neck * (1 - head)),
            (Bone.Head, head * (1 - jaw) * (1 - lid)),
            (Bone.Jaw, head * jaw),
            (Bone.Eyelids, head * lid)
        );
    }

    /// <summary>How far a point goes with the jaw: all of the lower lip, none of the upper, gently across the cheeks.</summary>
    static float JawShare(Vector3 q)
    {
        var (above, half) = MouthGap(Side.Fold(q));
        var width = 0.0012f + 0.25f * half + 0.022f * Ramp.Ease(0.0240f, 0.0480f, MathF.Abs(q.X)) + 0.02f * Ramp.Ease(0.075f, 0.050f, q.Z);
        return Ramp.Ease(width, -width, above) * Ramp.Ease(-0.012f, 0.040f, q.Z) * Ramp.Ease(-0.185f, -0.134f, q.Y);
    }

    /// <summary>The upper lid slides over the eyeball and draws the skin under the brow after it.</summary>
    static float LidShare(Vector3 m)
    {
        var around = m - Eye;
        if (around.Z < 0 || around.LengthSquared() > 0.0005f)
            return 0;
        var height = MathF.Atan2(around.Y, around.Z);
        return Ramp.Ease(0.02f, 0.10f, height)
            * Ramp.Ease(1.05f, 0.45f, height)
            * Ramp.Ease(0.0190f, 0.0145f, MathF.Abs(around.X))
            * Ramp.Ease(0.0195f, 0.0170f, around.Length());
    }

    static Vector3 Turn(Vector3 q, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var (y, z) = (q.Y - hinge.Y, q.Z - hinge.Z);
        return new Vector3(q.X, hinge.Y + y * cos + z * sin, hinge.Z + z * cos - y * sin);
    }
}
