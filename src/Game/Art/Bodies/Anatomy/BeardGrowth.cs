using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>Where a man's beard grows, from 0 to 1, and what each style leaves of it.</summary>
static class BeardGrowth
{
    // How far aside a moustache reaches that runs into a beard.
    const float IntoBeard = 0.034f;

    /// <summary>How thick the beard is at a point of the head's right side.</summary>
    public static float Of(BeardStyle style, Vector3 m) =>
        m.Y > 0.01f || m.Z < -0.03f
            ? 0
            : style switch
            {
                BeardStyle.Stubble => Stubble(m),
                BeardStyle.Moustache => Moustache(m, Mouth.HalfWidth),
                BeardStyle.Goatee => MathF.Max(
                    Moustache(m, Mouth.HalfWidth),
                    Jaw(m) * SoftStep.Between(0.042f, 0.028f, m.X) * SoftStep.Between(0.03f, 0.055f, m.Z)
                ),
                _ => MathF.Max(Moustache(m, IntoBeard), Jaw(m)),
            };

    /// <summary>How far the beard stands off the skin. Under the chin it lies flat, or it would end in a step.</summary>
    public static float Depth(BeardStyle style, Vector3 m) =>
        style switch
        {
            BeardStyle.Shaven or BeardStyle.Stubble => 0,
            BeardStyle.Full => Of(style, m)
                * (0.0030f + 0.0085f * SoftStep.Between(-0.065f, -0.100f, m.Y) * SoftStep.Between(-0.132f, -0.104f, m.Y)),
            _ => Of(style, m) * 0.0022f,
        };

    /// <summary>The beard on jaw and chin, with a bare place around the lips.</summary>
    static float Jaw(Vector3 m)
    {
        var bare = new Vector2(m.X / 0.0300f, (Mouth.Above(m) + 0.004f) / (0.0150f - 0.0045f * Ramp.Hill(m.X, 0.007f))).Length();
        return Below(-0.057f, 0.013f, m)
            * (
                m.Z > 0.05f
                    ? SoftStep.Between(0.80f, 1.20f, bare)
                        * SoftStep.Between(0.004f, -0.004f, Mouth.Above(m) - MathF.Max(0, m.X - 0.026f) * 2)
                    : 1
            );
    }

    /// <summary>In such thin growth, bare patches would look like dirt.</summary>
    static float Stubble(Vector3 m) => Below(Ramp.Mix(-0.044f, -0.057f, SoftStep.Between(0.014f, 0.042f, m.X)), 0.010f, m);

    /// <summary>The jaw under a line across the cheek, which rises to the sideburns.</summary>
    static float Below(float cheek, float soft, Vector3 m)
    {
        var top = cheek + 0.010f * SoftStep.Between(0.040f, 0.064f, m.X) + 0.050f * SoftStep.Between(0.046f, 0.014f, m.Z);
        var bottom = -0.098f - 0.015f * Ramp.Clamp(m.Z / 0.06f);
        var back = 0.002f + 0.10f * (m.Y + 0.03f);
        return SoftStep.Between(top + soft, top - soft, m.Y)
            * SoftStep.Between(bottom - 0.005f, bottom + 0.008f, m.Y)
            * SoftStep.Between(back - 0.008f, back + 0.008f, m.Z)
            * SoftStep.Between(0.003f, -0.005f, Head.BelowJaw(m));
    }

    /// <summary>
    /// Two wings that part under the nose. Without a beard below they end on the lip, or a smile would draw them over the cheek.
    /// </summary>
    static float Moustache(Vector3 m, float reach)
    {
        if (m.Z < 0.05f || m.X > 0.040f)
            return 0;
        var above = Mouth.Above(m);
        var u = m.X / reach;
        var top = 0.0182f - 0.0130f * u * u * u - 0.0020f * Ramp.Hill(m.X, 0.003f);
        var bottom = 0.0050f - 0.0045f * u * u * u * u;
        return SoftStep.Between(1.10f, 0.85f, u)
            * SoftStep.Between(top + 0.0025f, top - 0.0025f, above)
            * SoftStep.Between(bottom - 0.0015f, bottom + 0.0015f, above);
    }
}
