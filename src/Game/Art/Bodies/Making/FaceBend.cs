using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// Turns the one modelled head into somebody's: bends the space around it, so that skin, eyes, beard, hair and helmet
/// follow alike and paint stays where it belongs.
/// </summary>
sealed class FaceBend(FaceShape shape)
{
    static readonly Vector3 noseTip = new(0, -0.036f, 0.104f);
    static readonly Vector3 mouth = new(0, -0.074f, 0.092f);
    static readonly Vector3 earRoot = new(0.074f, -0.012f, -0.004f);

    public Vector3 At(Vector3 p)
    {
        if (p.Y < 1.50f)
            return p;
        var q = Head.ToHead(p);
        var side = q.X < 0 ? -1 : 1;
        var m = Side.Fold(q);
        var bent = Features(m);
        // The neck stays where the collar is.
        bent = Vector3.Lerp(m, Skull(bent), Ramp.Ease(-0.175f, -0.120f, m.Y));
        bent.X *= side;
        return Head.FromHead(bent);
    }

    Vector3 Features(Vector3 m)
    {
        var moved = m;
        var nose = Ramp.Hill(m - noseTip, new(0.022f, 0.022f, 0.026f));
        moved.X += m.X * 0.42f * shape.NoseWidth * nose;
        moved.Z += 0.0080f * shape.NoseLength * nose;
        moved.Y -= 0.0050f * shape.NoseLength * nose;
        moved.Z += 0.0058f * shape.NoseBridge * Ramp.Hill(m - new Vector3(0, -0.006f, 0.094f), new(0.011f, 0.016f, 0.020f));

        var brow = Ramp.Hill(m - new Vector3(0.028f, 0.020f, 0.086f), new(0.034f, 0.011f, 0.026f));
        moved.Z += 0.0058f * shape.Brow * brow;
        moved.Y -= 0.0030f * shape.Brow * brow;

        var eye = m - Head.Eye;
        var lids = Ramp.Hill(eye, new(0.021f, 0.016f, 0.026f));
        moved.X += (eye.X * 0.13f * shape.EyeSize + 0.0032f * shape.EyeSpacing) * lids;
        moved.Y += (eye.Y * 0.20f * shape.EyeSize + eye.X * 0.11f * shape.EyeTilt) * lids;

        var lips = Ramp.Hill(m - mouth, new(0.032f, 0.015f, 0.024f));
        moved.X += m.X * 0.17f * shape.MouthWidth * lips;
        moved.Y += (m.Y - mouth.Y) * 0.42f * shape.Lips * lips;
        moved.Z += 0.0040f * shape.Lips * lips;

        // Corners up and back, and the cheeks rise with them.
        var corner = Ramp.Hill(m - new Vector3(0.0270f, -0.0740f, 0.084f), new(0.0100f, 0.0100f, 0.016f));
        moved.Y +=
            0.0042f * shape.Smile * corner
            + 0.0012f * shape.Smile * Ramp.Hill(m - new Vector3(0.038f, -0.046f, 0.070f), new(0.016f, 0.016f, 0.022f));
        moved.X += 0.0016f * shape.Smile * corner;

        var cheek = Ramp.Hill(m - new Vector3(0.050f, -0.048f, 0.042f), new(0.028f, 0.032f, 0.042f));
        moved.X += 0.0088f * shape.Cheeks * cheek;
        moved.Z += 0.0045f * shape.Cheeks * cheek;

        var jaw = Ramp.Hill(m - new Vector3(0.050f, -0.085f, 0.012f), new(0.040f, 0.036f, 0.058f));
        moved.X += m.X * 0.165f * shape.Jaw * jaw;
        var chin = Ramp.Hill(m - new Vector3(0, -0.112f, 0.085f), new(0.028f, 0.020f, 0.034f));
        moved.Z += 0.0080f * shape.Chin * chin;
        moved.Y -= 0.0070f * shape.Chin * chin;

        var ear = Ramp.Ease(0.074f, 0.082f, m.X) * Ramp.Hill(m - earRoot, new(0.06f, 0.05f, 0.034f));
        moved += (m - earRoot) * 0.24f * shape.Ears * ear + new Vector3(0.0040f * shape.Ears * ear, 0, 0);
        return moved;
    }

    /// <summary>Long and narrow, or round and broad.</summary>
    Vector3 Skull(Vector3 m)
    {
        var below = Ramp.Ease(0.02f, -0.10f, m.Y);
        return new Vector3(m.X * (1 - 0.060f * shape.Length), m.Y - 0.0100f * shape.Length * below, m.Z);
    }
}
