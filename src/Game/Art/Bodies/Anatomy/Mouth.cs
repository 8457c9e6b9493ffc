using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// Lips and teeth, by points of the head. Those called ajar belong to the model, whose lower lip hangs; m is a closed mouth's.
/// </summary>
static class Mouth
{
    /// <summary>Half the width of the lips, and the height at which they meet.</summary>
    public const float HalfWidth = 0.0270f;
    public const float Height = -0.0645f;

    // How far the lower lip hangs in the model.
    const float Ajar = 0.0060f;

    // How far forward the curve of the teeth stands, how far its ends lie behind that, and half its width.
    const float TeethFront = 0.0895f;
    const float TeethDepth = 0.0170f;
    const float TeethWidth = 0.0300f;

    static readonly Vector3 tooth = new(0.74f, 0.70f, 0.63f);
    static readonly Vector3 gum = new(0.24f, 0.10f, 0.08f);

    /// <summary>How far a point lies above the line at which the lips meet.</summary>
    public static float Above(Vector3 m)
    {
        var u = MathF.Min(1.25f, MathF.Abs(m.X) / HalfWidth);
        return m.Y - Height - 0.0021f * u * u - 0.0012f * Ramp.Hill(u - 0.42f, 0.26f);
    }

    /// <summary>From 1 in the middle of the lips to 0 at their ends.</summary>
    public static float Fullness(Vector3 m) => MathF.Max(0, 1 - m.X * m.X / (HalfWidth * HalfWidth));

    /// <summary>How far the lips stand out from the face, or lie back.</summary>
    public static float Lips(Vector3 m)
    {
        var above = Above(m);
        if (MathF.Abs(above) > 0.035f)
            return 0;
        var full = SoftStep.Between(0, 1, Fullness(m));
        var lips = 0.0048f * Ramp.Hill(above - 0.0036f, 0.0052f) + 0.0052f * Ramp.Hill(above + 0.0058f, 0.0046f);
        var hollows = 0.0016f * Ramp.Hill(above, 0.0020f) + 0.0028f * Ramp.Hill(above + 0.0165f, 0.0055f);
        return (lips - hollows) * full - 0.0016f * Ramp.Hill(m.X - HalfWidth - 0.001f, 0.0050f) * Ramp.Hill(above, 0.0060f);
    }

    /// <summary>How deep a point of the ajar model lies between the lips. Outside it is below 0.</summary>
    public static float Within(Vector3 ajar) =>
        MathF.Min(MathF.Min(-Above(ajar), Above(ajar) + Ajar * Openness(ajar)), HalfWidth - MathF.Abs(ajar.X));

    /// <summary>How far down in the open mouth a point lies, from 0 to 1.</summary>
    public static float DownOpening(Vector3 ajar) => Ramp.Clamp(-Above(ajar) / (Ajar * MathF.Max(0.1f, Openness(ajar))));

    /// <summary>Whether a point lies on what a shout pulls out of shape.</summary>
    public static bool IsLip(Vector3 ajar) =>
        ajar.Z > 0.06f && MathF.Abs(ajar.X) < HalfWidth * 1.1f && Above(ajar) is > -0.016f and < 0.008f;

    /// <summary>The distance to a head whose mouth is ajar, given the one to the head with closed lips.</summary>
    public static float WithOpening(float head, Vector3 ajar)
    {
        const float soft = 0.0010f;
        // Beside and behind the mouth there is nothing to cut.
        var away = MathF.Max(MathF.Abs(ajar.X) - HalfWidth, 0.062f - ajar.Z);
        return away > soft - head ? head : Solid.Carve(head, MathF.Max(-Within(ajar), away), soft);
    }

    /// <summary>Moves a point of the ajar model to where it is while the mouth is shut.</summary>
    public static Vector3 Close(Vector3 ajar) => ajar with { Y = ajar.Y + Ajar * JawShare(ajar) };

    /// <summary>How much a point moves with the jaw, from 0 for the upper lip to 1 for the middle of the lower one.</summary>
    public static float JawShare(Vector3 ajar)
    {
        var below = -Above(ajar);
        if (below <= 0 || ajar.Z < -0.012f)
            return 0;
        var open = Openness(ajar);
        var lip = MathF.Min(open, below / Ajar);
        return Ramp.Mix(lip, 1, SoftStep.Between(Ajar * open, 0.036f, below))
            * SoftStep.Between(-0.012f, 0.050f, ajar.Z)
            * SoftStep.Between(-0.165f, -0.126f, ajar.Y);
    }

    /// <summary>How much a point moves when the upper lip rises off the teeth.</summary>
    public static float UpperLipShare(Vector3 ajar) =>
        Above(ajar) is > -0.4f * Ajar and var above
            ? SoftStep.Between(0.024f, 0.006f, above) * Openness(ajar) * SoftStep.Between(0.02f, 0.05f, ajar.Z)
            : 0;

    /// <summary>How much a point moves with the cheek when somebody smiles, from 0 to 1.</summary>
    public static float CheekShare(Vector3 m)
    {
        var above = Above(m);
        var outwards = m.X < HalfWidth ? MathF.Pow(1 - Fullness(m), 1.8f) : Ramp.Hill(m.X - HalfWidth, 0.022f);
        var beside = SoftStep.Between(0.012f, 0.030f, m.X);
        var reach = above < 0 ? 0.016f : Ramp.Mix(0.014f, 0.042f, beside);
        // The lower lid stays on the eyeball.
        var belowEye = SoftStep.Between(-0.010f, -0.028f, m.Y);
        return outwards * Ramp.Hill(above, reach) * SoftStep.Between(0.02f, 0.05f, m.Z) * belowEye;
    }

    /// <summary>The upper teeth. The lower ones are left out: with two rows, every laugh would bare the teeth.</summary>
    public static Surface Teeth(int level)
    {
        var half =
            level == 0 ? 6
            : level == 1 ? 3
            : 2;
        const float gums = 0.0210f;
        const float middle = 0.0030f;
        const float edge = -0.0042f;
        return Surface.Sheet(2 * half + 1, 3, false, (column, row) =>
        {
            var u = (float)column / half - 1;
            var height =
                row == 0 ? gums
                : row == 1 ? middle
                : edge + 0.0150f * u * u * u * u;
            return Head.FromHead(new(u * TeethWidth, Height + height, TeethFront - TeethDepth * u * u));
        });
    }

    /// <summary>The light on teeth. It is dim under the lip and towards the corners of the mouth.</summary>
    public static Vector3 ToothColour(Vector3 p)
    {
        var m = Head.ToHead(p);
        var corner = SoftStep.Between(0.034f, 0.019f, MathF.Abs(m.X));
        var lip = SoftStep.Between(Height + 0.0180f, Height + 0.0080f, m.Y);
        return Vector3.Lerp(gum, tooth, lip) * Ramp.Mix(0.35f, 1, corner);
    }

    /// <summary>How far the lips are apart, from 1 in the middle of the mouth to 0 at its ends.</summary>
    static float Openness(Vector3 m) => MathF.Pow(Fullness(m), 0.45f);
}
