using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// The head. Points are given from between the eyes, in metres; those called m lie on its right side. It is modelled with the mouth ajar,
/// so that there are two lips; <see cref="Close"/> shuts it for the resting body.
/// </summary>
static class Head
{
    // A little larger than life, because people are seen from far away.
    public const float Size = 1.15f;

    // No beard grows below this height.
    const float BelowChin = -0.124f;

    // The eyeballs turn about their middles.
    static readonly Vector3 origin =
        Skeleton.Joint(Bone.RightEye) / Skeleton.Metre * new Vector3(0, 1, 1) - new Vector3(0, 0, Eye.EyeballCentre.Z * Size);

    static readonly Vector3 besideChin = new(0.028f, -0.1000f, 0.064f);
    static readonly Vector3 cornerOfJaw = new(0.0575f, -0.0600f, 0.002f);
    static readonly Vector3 underEar = new(0.0660f, -0.0300f, -0.004f);

    static readonly Loft face = new(
        new(At: -0.130f, CentreX: 0, CentreZ: 0, HalfWidth: 0.040f, Front: 0.078f, Back: 0.020f),
        new(-0.105f, 0, 0, 0.051f, 0.0835f, 0.022f, 2.05f),
        new(-0.085f, 0, 0, 0.0595f, 0.0865f, 0.024f, 2.05f),
        new(-0.065f, 0, 0, 0.0655f, 0.0915f, 0.026f, 2.05f),
        new(-0.045f, 0, 0, 0.0695f, 0.0900f, 0.030f, 2.05f),
        new(-0.022f, 0, 0, 0.0720f, 0.0865f, 0.030f, 2.15f),
        new(0.000f, 0, 0, 0.0715f, 0.0840f, 0.030f, 2.35f),
        new(0.022f, 0, 0, 0.0705f, 0.0870f, 0.030f, 2.6f),
        new(0.048f, 0, 0, 0.0660f, 0.0830f, 0.030f, 2.55f),
        new(0.075f, 0, 0, 0.0460f, 0.0600f, 0.030f, 2.4f)
    );

    /// <summary>A point of the body as the head has it.</summary>
    public static Vector3 ToHead(Vector3 p) => (p - origin) / Size;

    /// <summary>The reverse of <see cref="ToHead"/>.</summary>
    public static Vector3 FromHead(Vector3 q) => q * Size + origin;

    /// <summary>How far outside head and neck a point of the body lies, in metres. Inside it is below 0.</summary>
    public static float Distance(Vector3 p)
    {
        var ajar = BodySide.ToRight(ToHead(p));
        var m = Mouth.Close(ajar);
        var head = Form(m);
        if (m.Z > 0 && head < 0.02f)
            head -= Flesh(m) * SoftStep.Between(0, 0.024f, m.Z);
        if (m.Z > 0.03f && head < 0.04f)
            head = Mouth.WithOpening(WithNose(Eye.WithLids(head - Mouth.Lips(m), m), m), ajar);
        if (m.X > 0.05f)
            head = Solid.Join(head, Ear.Distance(m), 0.005f);
        // Under the jaw the throat begins with a crease. The nape runs smoothly into the skull.
        return Solid.Join(head * Size, Neck.Distance(p), Ramp.Mix(0.022f, 0.009f, SoftStep.Between(-0.030f, 0.005f, m.Z)));
    }

    /// <summary>The head and the nape without ears and features, on which hair and hats lie.</summary>
    public static float Smooth(Vector3 m) => Solid.Join(Form(m) * Size, Neck.Column(FromHead(m)), 0.012f) / Size;

    /// <summary>How far a point lies under the plane from the chin to the corners of the jaw.</summary>
    public static float BelowJaw(Vector3 m) => -0.875f * (m.Y + 0.1135f) - 0.485f * (m.Z - 0.075f);

    /// <summary>Where a point of the throat finds its paint. At its own height, it would get a piece of the beard in front of it.</summary>
    public static Vector3 OutOfChinsWay(Vector3 p)
    {
        var m = ToHead(p);
        var hidden = SoftStep.Between(0.003f, 0.009f, BelowJaw(m)) * SoftStep.Between(0, 0.020f, m.Z);
        m.Y -= hidden * MathF.Max(0, m.Y - BelowChin);
        return FromHead(m);
    }

    /// <summary>Skull, face and jawbone, without features.</summary>
    static float Form(Vector3 m)
    {
        var back = Solid.Ellipsoid(m, new(0, 0.028f, -0.009f), new(0.0765f, 0.081f, 0.095f));
        var forehead = Solid.Ellipsoid(m, new(0, 0.050f, 0.014f), new(0.0620f, 0.050f, 0.068f));
        var skull = Solid.Join(back, forehead, 0.014f);
        var aboveChin = Solid.Common(BelowJaw(m), -0.114f - m.Y, 0.008f);
        var front = Solid.Common(face.Distance(m.Y, m.X, m.Z), aboveChin, 0.017f);
        return Solid.Join(Solid.Join(skull, front, 0.012f), Jawbone(m), 0.014f);
    }

    static float Jawbone(Vector3 m) =>
        MathF.Min(Solid.Capsule(m, besideChin, cornerOfJaw, 0.0075f, 0.0095f), Solid.Capsule(m, cornerOfJaw, underEar, 0.0095f, 0.0070f));

    /// <summary>How far features stand out from the form of the head, or lie back.</summary>
    static float Flesh(Vector3 m)
    {
        var cheek = 0.0052f * Ramp.Hill(m - new Vector3(0.046f, -0.026f, 0.066f), new(0.022f, 0.016f, 0.035f));
        var chin = 0.0100f * Ramp.Hill(m - new Vector3(0, -0.101f, 0.085f), new(0.020f, 0.012f, 0.030f));
        var brow = 0.0058f * Ramp.Hill(m - new Vector3(0.028f, 0.0205f, 0.080f), new(0.025f, 0.0085f, 0.040f));
        var socket = 0.0055f * Ramp.Hill(m - new Vector3(0.028f, 0.002f, 0.080f), new(0.020f, 0.011f, 0.040f));
        var cornerOfEye = 0.0032f * Ramp.Hill(m - new Vector3(0.0150f, 0.0050f, 0.085f), new(0.0055f, 0.0100f, 0.030f));
        var hollowOfCheek = 0.0022f * Ramp.Hill(m - new Vector3(0.055f, -0.054f, 0.040f), new(0.022f, 0.020f, 0.030f));
        var cheekbone = 0.0022f * Ramp.Hill(m - new Vector3(0.066f, -0.020f, 0.034f), new(0.020f, 0.0130f, 0.028f));
        var temple = 0.0024f * Ramp.Hill(m - new Vector3(0.066f, 0.028f, 0.045f), new(0.020f, 0.018f, 0.022f));
        return cheek + chin + brow - socket - cornerOfEye - hollowOfCheek + cheekbone - temple;
    }

    /// <summary>The distance to a head with a nose, given the one to the head without it.</summary>
    static float WithNose(float head, Vector3 m)
    {
        var ridge = Solid.Capsule(m, new(0, 0.006f, 0.0765f), new(0, -0.028f, 0.0962f), 0.0082f, 0.0090f);
        var tip = Solid.Ellipsoid(m, new(0, -0.0325f, 0.0980f), new(0.0118f, 0.0098f, 0.0110f));
        var wing = Solid.Ellipsoid(m, new(0.0115f, -0.0355f, 0.0905f), new(0.0074f, 0.0066f, 0.0090f));
        var nostril = Solid.Ellipsoid(m, new(0.0080f, -0.0436f, 0.0955f), new(0.0038f, 0.0020f, 0.0042f));
        var nose = Solid.Join(Solid.Join(ridge, tip, 0.008f), wing, 0.006f);
        head = Solid.Join(head, nose, Ramp.Mix(0.006f, 0.020f, SoftStep.Between(-0.040f, -0.020f, m.Y)));
        return Solid.Carve(head, nostril, 0.003f);
    }

    /// <summary>The least sky light that may reach a point. Lids get much, because they are open to the sky once they are shut.</summary>
    public static float Darkest(Vector3 ajar) =>
        Mouth.Within(ajar) > -0.001f && FromHead(ajar).Z is > 0.03f and < 0.085f ? 0.55f : Ramp.Mix(0.62f, 1, LidSkin(FromHead(ajar)));

    /// <summary>How much a point is skin that covers the eyeball when the eye shuts, from 0 to 1.</summary>
    public static float LidSkin(Vector3 p) => SoftStep.Between(0, 0.25f, Eye.UpperLidShare(BodySide.ToRight(ToHead(p))));

    /// <summary>
    /// Folded skin is lit as if it lay on the eyeball already. The underside of a nose is lit from ahead, or its shade would look like a
    /// moustache.
    /// </summary>
    public static Vector3 Facing(Vector3 p, Vector3 normal)
    {
        var m = BodySide.ToRight(ToHead(p));
        if (normal.Y < 0 && m.Z > 0.080f && m.X < 0.024f && m.Y is > -0.050f and < -0.030f)
            return Vector3.Normalize(normal with { Y = normal.Y * 0.3f, Z = MathF.Max(normal.Z, 0.4f) });
        var lid = LidSkin(p);
        return lid == 0 ? normal : Vector3.Normalize(Vector3.Lerp(normal, Eye.Facing(ToHead(p)), lid));
    }

    /// <summary>How short the edges of the triangles must be. Lips bend, and an eye would show through coarse lids.</summary>
    public static float Stiffness(Vector3 ajar) =>
        IsNose(BodySide.ToRight(ajar)) ? 0.22f
        : Mouth.IsLip(ajar) ? 0.5f
        : Eye.IsFold(BodySide.ToRight(ajar)) ? 0.15f
        : Eye.IsLid(BodySide.ToRight(ajar)) ? 0.5f
        : 1;

    static bool IsNose(Vector3 m) => m.Z > 0.082f && m.X < 0.020f && m.Y is > -0.045f and < -0.020f;

    /// <summary>From the model with its mouth ajar to the closed mouth of the resting body.</summary>
    public static Vector3 Close(Vector3 p) => FromHead(Mouth.Close(ToHead(p)));

    public static Pull Pull(Vector3 p)
    {
        var m = BodySide.ToRight(ToHead(p));
        // The nape bends above the collar, which stays on the back.
        var nape = 0.030f * SoftStep.Between(-0.020f, -0.070f, p.Z);
        var neck = SoftStep.Between(1.485f + nape, 1.55f + nape, p.Y);
        var head = SoftStep.Between(1.555f, 1.605f, p.Y + MathF.Max(0, p.Z) * 0.6f);
        var (lid, cheek) = (Eye.UpperLidShare(m), Mouth.CheekShare(Mouth.Close(m)));
        var lower = Eye.LowerLidShare(m) * (1 - cheek);
        var (jaw, lip) = (Mouth.JawShare(m) * (1 - cheek), Mouth.UpperLipShare(m) * (1 - cheek));
        var brow = Eye.BrowShare(m) * (1 - Eye.UpperLid(m));
        var isRight = p.X >= 0;
        return new Pull(
            (Bone.Chest, (1 - neck) * (1 - head)),
            (Bone.Neck, neck * (1 - head)),
            (Bone.Head, head * MathF.Max(0, 1 - jaw - lid - lower - brow - cheek - lip)),
            (Bone.Jaw, head * jaw),
            (Bone.Eyelids, head * lid),
            (Bone.LowerLids, head * lower),
            (Bone.UpperLip, head * lip),
            (isRight ? Bone.RightBrow : Bone.LeftBrow, head * brow),
            (isRight ? Bone.RightCheek : Bone.LeftCheek, head * cheek)
        );
    }
}
