using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// Turns the one modelled head into a certain person's. It bends the space around the head, so that skin, eyes, hair and helmet all follow.
/// </summary>
sealed class FaceBend(Person person)
{
    static readonly Vector3 noseTip = new(0, -0.034f, 0.100f);
    static readonly Vector3 mouth = new(0, Mouth.Height, 0.090f);
    static readonly Vector3 earRoot = new(0.072f, -0.012f, 0);

    // How much more chin everybody has than the model, so that it stands out under the lips from the side, too.
    const float Firm = 0.35f;

    readonly FaceShape shape = Softened(person.Face.OnItsHead(), person.Softness);
    readonly float softness = person.Softness;

    // Without hair, a skull as high as the others' would look like an egg.
    readonly float bald = person.HairStyle is HairStyle.Shaven or HairStyle.Buzz or HairStyle.Balding ? 1 : 0;

    public Vector3 At(Vector3 p)
    {
        if (p.Y < 1.50f)
            return p;
        var q = Head.ToHead(p);
        var m = BodySide.ToRight(q);
        var bent = m + Beard(m) + Outline(m);
        // The bars in front of a face run evenly, whatever nose is behind them.
        if (m.Z > 0.03f)
            bent += (Features(m) + new Vector3(0, 0, Profile(m))) * SoftStep.Between(0.123f, 0.112f, m.Z);
        bent.Y += (q.X < 0 ? -1 : 1) * shape.Slant * Unevenness(m);
        // The neck stays where the collar is.
        bent = Vector3.Lerp(m, Skull(WithSmallerJaw(bent)), SoftStep.Between(-0.168f, -0.125f, m.Y));
        bent.X *= q.X < 0 ? -1 : 1;
        return Head.FromHead(bent);
    }

    static FaceShape Softened(FaceShape face, float by) =>
        face with
        {
            Jaw = Limited(face.Jaw, 0.1f, 0.45f) - 1.0f * by,
            Chin = Limited(Raised(face.Chin + Firm, 0.4f, 0.2f), 0.4f, 0.7f) - 0.5f * by,
            ChinWidth = Limited(face.ChinWidth, 0.2f, 0.8f),
            NoseWidth = face.NoseWidth - 0.2f - 0.55f * by,
            NoseLength = Raised(face.NoseLength, -0.3f, -0.9f) - 0.3f - 0.7f * by,
            NoseBridge = face.NoseBridge - 0.5f * by,
            Brow = face.Brow - 0.6f * by,
            EyeSize = face.EyeSize + 0.8f * by,
            MouthWidth = Raised(Limited(face.MouthWidth, 0.3f, 0.8f), -0.1f, -0.35f) - 0.4f * by,
            Lips = Limited(face.Lips, 0.3f, 0.9f),
            // Under a helmet, a longer face would be all jaw from half aside.
            Length = Limited(Raised(face.Length, -0.1f, -0.5f), -0.1f, 0.3f),
        };

    /// <summary>Limits a feature when its head pulls the same way. Otherwise a broad jaw would look like a block.</summary>
    /// <param name="free">Up to this value, the feature isn't limited.</param>
    /// <param name="most">The value that nobody exceeds.</param>
    static float Limited(float value, float free, float most) =>
        value < free ? value : most - (most - free) * MathF.Exp((free - value) / (most - free));

    /// <summary>The same downwards: above the free value nothing changes, and nobody falls below the least.</summary>
    static float Raised(float value, float free, float least) => -Limited(-value, -free, -least);

    Vector3 Beard(Vector3 m) =>
        BeardGrowth.Depth(person.Beard, m) is > 0 and var depth ? Vector3.Normalize(m - new Vector3(0, -0.045f, 0.02f)) * depth : default;

    /// <summary>How nose, brow, eyes and mouth move.</summary>
    Vector3 Features(Vector3 m)
    {
        var moved = Vector3.Zero;

        var nose = Ramp.Hill(m - noseTip, new(0.022f, 0.017f, 0.024f));
        moved += new Vector3(m.X * 0.42f * shape.NoseWidth, -0.0056f * shape.NoseLength, 0.0062f * shape.NoseLength) * nose;
        moved.Y -= 0.0048f * shape.NoseTip * Ramp.Hill(m - noseTip, new(0.011f, 0.011f, 0.016f));
        moved.Z += 0.0060f * shape.NoseBridge * Ramp.Hill(m - new Vector3(0, -0.010f, 0.092f), new(0.017f, 0.017f, 0.022f));
        moved +=
            new Vector3(0, -0.0028f, 0.0052f)
            * shape.Brow
            * Ramp.Hill(m - new Vector3(0.028f, 0.022f, 0.084f), new(0.034f, 0.011f, 0.026f));

        var eye = m - new Vector3(Eye.PupilX, 0, 0.076f);
        var lids = Ramp.Hill(eye, new(0.026f, 0.020f, 0.034f)) * SoftStep.Between(0, 0.014f, m.X);
        var size = 2.65f + 0.5f * shape.EyeSize;
        moved.X += (eye.X * 0.15f * size + 0.0034f * shape.EyeSpacing) * lids;
        moved.Y += (eye.Y * 0.31f * size + eye.X * 0.15f * shape.EyeTilt) * lids;

        var lips = Ramp.Hill(m - mouth, new(0.036f, 0.015f, 0.030f));
        moved += new Vector3(m.X * (0.23f + 0.22f * shape.MouthWidth), (m.Y - mouth.Y) * 0.52f * shape.Lips, 0.0036f * shape.Lips) * lips;
        return moved + new Vector3(m.X * 0.05f, 0.0046f, -0.0012f) * (0.40f + 0.7f * shape.Smile) * Mouth.CheekShare(m);
    }

    /// <summary>From afar, people are recognised by their eyes and brows, so mouth and jaw make room for them.</summary>
    static Vector3 WithSmallerJaw(Vector3 m)
    {
        var front = SoftStep.Between(-0.050f, 0.010f, m.Z);
        var lower = -0.006f * SoftStep.Between(-0.010f, -0.055f, m.Y) + 0.015f * SoftStep.Between(-0.068f, -0.114f, m.Y);
        var jaw = SoftStep.Between(-0.018f, -0.088f, m.Y);
        return new Vector3(m.X * (1 - 0.25f * jaw * front), m.Y + lower * front, m.Z);
    }

    /// <summary>How a face looks from the side: the nose stands out in front of the eyes, and the ends of the mouth lie back.</summary>
    float Profile(Vector3 m)
    {
        // A nose that is long by itself needs less of it.
        var root =
            (0.0068f - 0.0035f * Ramp.Clamp(shape.NoseBridge)) * Ramp.Hill(m - new Vector3(0, 0.014f, 0.085f), new(0.017f, 0.026f, 0.034f));
        var nose =
            (0.0060f - 0.0070f * Ramp.Clamp(shape.NoseLength))
            * Ramp.Hill(m - new Vector3(0, -0.026f, 0.094f), new(0.021f, 0.024f, 0.034f));
        var corner =
            0.0040f * SoftStep.Between(0.006f, 0.034f, m.X) * Ramp.Hill(m.Y - Mouth.Height, 0.034f) * SoftStep.Between(0.035f, 0.070f, m.Z);
        var chin = 0.0060f * Ramp.Hill(m - new Vector3(0, -0.104f, 0.080f), new(0.030f, 0.020f, 0.034f));
        return (root + nose + chin) * (1 - 0.8f * softness) - corner;
    }

    /// <summary>How much one side of mouth and brows is higher than the other.</summary>
    static float Unevenness(Vector3 m) =>
        SoftStep.Between(0, 0.012f, m.X)
        * (0.0010f * Mouth.CheekShare(m) + 0.0018f * Eye.BrowShare(m) * SoftStep.Between(0.010f, 0.020f, m.Y));

    /// <summary>How cheeks, jaw, chin, forehead and ears change the outline of the head.</summary>
    Vector3 Outline(Vector3 m)
    {
        var cheek = Ramp.Hill(m - new Vector3(0.054f, -0.046f, 0.046f), new(0.034f, 0.040f, 0.046f));
        var jaw = Ramp.Hill(m - new Vector3(0.045f, -0.092f, 0.025f), new(0.050f, 0.036f, 0.065f));
        var chin = Ramp.Hill(m - new Vector3(0, -0.112f, 0.080f), new(0.034f, 0.022f, 0.034f));
        var ear = SoftStep.Between(0.073f, 0.082f, m.X) * Ramp.Hill(m - earRoot, new(0.06f, 0.04f, 0.034f));
        return new Vector3(m.X * (shape.Cheeks > 0 ? 0.075f : 0.115f), 0, 0.0045f) * shape.Cheeks * cheek
            + new Vector3(m.X * 0.22f, -0.003f, 0) * shape.Jaw * jaw
            + new Vector3(m.X * 0.28f * shape.ChinWidth, -0.0065f * shape.Chin, 0.0080f * shape.Chin) * chin
            + new Vector3(0, 0.0065f, 0.0030f) * shape.Forehead * SoftStep.Between(0.025f, 0.100f, m.Y)
            + new Vector3(m.X * 0.05f, -0.0110f, 0) * bald * SoftStep.Between(0.025f, 0.105f, m.Y)
            + ((m - earRoot) * 0.26f + new Vector3(0.0045f, 0, 0)) * shape.Ears * ear;
    }

    /// <summary>Makes the whole head longer or shorter, and a little larger than life. The neck stays on its collar.</summary>
    Vector3 Skull(Vector3 m)
    {
        var below = SoftStep.Between(0.01f, -0.12f, m.Y);
        // Behind the chin, even a long face ends above the collar. Otherwise it would sink into the shoulders.
        var onCollar = SoftStep.Between(-0.080f, -0.122f, m.Y) * SoftStep.Between(0.060f, 0.030f, m.Z);
        var length = shape.Length > 0 ? shape.Length * (1 - onCollar) : shape.Length;
        var underJaw = SoftStep.Between(-0.006f, 0.047f, Head.BelowJaw(m));
        var neck =
            underJaw
            * SoftStep.Between(-0.02f, -0.08f, m.Y)
            * SoftStep.Between(0.12f, 0.06f, new Vector2(m.X, m.Z + 0.02f).Length())
            * (0.6f + 0.4f * softness);
        var shaped = new Vector3(
            m.X * (1 - 0.060f * length - 0.03f * neck),
            m.Y + (0.0085f * softness - 0.0120f * length) * below,
            m.Z - (m.Z + 0.015f) * 0.05f * neck
        );
        return shaped + (shaped - new Vector3(0, 0.01f, Eye.EyeballCentre.Z)) * (0.34f + 0.03f * softness) * (1 - neck);
    }
}
