using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>Where a man's beard grows, from 0 to 1, and what each style leaves of it.</summary>
static class BeardGrowth
{
    public static float Anywhere(Vector3 m) => MathF.Max(Cheeks(m), Moustache(m)) * (1 - Lips(m));

    public static float Of(BeardStyle style, Vector3 m) =>
        style switch
        {
            BeardStyle.Moustache => Moustache(m) * (1 - Lips(m)),
            BeardStyle.Goatee => MathF.Max(Moustache(m), Cheeks(m) * Ramp.Ease(0.036f, 0.027f, m.X + MathF.Max(0, -0.105f - m.Y) * 0.3f))
                * (1 - Lips(m)),
            BeardStyle.Short or BeardStyle.Full => Anywhere(m),
            _ => 0,
        };

    /// <summary>From the sideburns along the jaw, round under the chin.</summary>
    static float Cheeks(Vector3 m)
    {
        var u = Ramp.Clamp((m.X - 0.030f) / 0.042f);
        var top = -0.068f + 0.070f * u * (0.45f + 0.55f * u);
        var bottom = -0.100f - 0.034f * Ramp.Clamp(m.Z / 0.075f);
        var back = -0.004f - 0.10f * (m.Y + 0.04f);
        return Ramp.Ease(top + 0.007f, top - 0.010f, m.Y)
            * Ramp.Ease(bottom - 0.014f, bottom + 0.006f, m.Y)
            * Ramp.Ease(back - 0.008f, back + 0.012f, m.Z);
    }

    /// <summary>Two wings that part under the nose and droop around the mouth.</summary>
    static float Moustache(Vector3 m)
    {
        if (m.Z < 0.05f || m.X > 0.040f)
            return 0;
        var (above, half) = Head.MouthGap(m);
        var u = m.X / 0.036f;
        var top = half + 0.0180f - 0.0100f * u * u - 0.0030f * Ramp.Hill(m.X, 0.003f);
        var bottom = half + 0.0040f - 0.0150f * u * u * u;
        return Ramp.Ease(1.02f, 0.80f, u)
            * Ramp.Ease(top + 0.002f, top - 0.003f, above)
            * Ramp.Ease(bottom - 0.004f, bottom + 0.002f, above);
    }

    static float Lips(Vector3 m)
    {
        if (m.Z < 0.05f || m.X > 0.034f)
            return 0;
        var (above, half) = Head.MouthGap(m);
        var v = above > 0 ? above / (half + 0.0086f) : -above / (half + 0.0112f);
        return Ramp.Ease(1.10f, 0.88f, new Vector2(m.X / 0.0285f, v).Length());
    }
}
