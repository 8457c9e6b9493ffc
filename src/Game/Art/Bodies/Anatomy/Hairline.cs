using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>Where hair grows on the head.</summary>
static class Hairline
{
    /// <summary>How far above the edge of the hair a point of the head lies: over the brow, around the ears, down to the nape.</summary>
    public static float Above(Vector3 m)
    {
        var brow =
            0.068f - 0.003f * Ramp.Ease(0.030f, 0, m.X) + 0.004f * Ramp.Ease(0.015f, 0.040f, m.X) - 0.040f * Ramp.Ease(0.038f, 0.072f, m.X);
        var sideburn = Ramp.Mix(brow, -0.030f, Ramp.Ease(0.034f, 0.012f, m.Z) * Ramp.Ease(0.045f, 0.062f, m.X));
        var ear = Ramp.Mix(sideburn, 0.022f, Ramp.Ease(0.010f, 0.002f, m.Z) * Ramp.Ease(-0.036f, -0.028f, m.Z));
        var nape = Ramp.Mix(ear, -0.078f, Ramp.Ease(-0.030f, -0.044f, m.Z));
        return m.Y - nape;
    }

    public static float Cover(Vector3 m) => m.X > 0.0800f && m.Y < 0.025f ? 0 : Ramp.Ease(-0.004f, 0.005f, Above(m));
}
